import { useMember } from '../../Gm_Profile_MCS/member';
import { classOf, countryInWords } from '../../runtime/texts/format';

/** What the member shares with those whom a search by year or by country finds, as a sentence names it. */
export function useOwnYearAndCountry(): { year: string; country: string } {
  const { batchname = '', countryname = '' } = useMember() ?? {};
  return { year: batchname ? `the ${classOf(batchname)}` : 'your year', country: countryInWords(countryname) || 'your country' };
}
