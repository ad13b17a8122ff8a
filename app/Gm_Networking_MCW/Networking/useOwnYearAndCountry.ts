import { useMember } from '../../Gm_Profile_MCS/member';
import { classOf, countryInWords } from '../../runtime/texts/format';

/** The member's school year and country, worded for a sentence, for searches by year and country. */
export function useOwnYearAndCountry(): { year: string; country: string } {
  const { batchname = '', countryname = '' } = useMember() ?? {};
  return { year: batchname ? `the ${classOf(batchname)}` : 'your year', country: countryInWords(countryname) || 'your country' };
}
