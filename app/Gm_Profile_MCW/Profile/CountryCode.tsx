import { optionsOf } from '../../ui/forms/options';
import { SearchedSelect } from '../../ui/forms/SearchedSelect';
import type { Countries } from './CountryAndCity';

interface CountryCodeProps {
  countries: Countries;
  /** The current code, shown until the member chooses another one. */
  present?: string;
  error?: string;
  SelectedCode: string;
  OnItemChange(Id: string): void;
}

/** The dialling code of a phone number, searchable by country. */
export function CountryCode({ countries, ...choice }: CountryCodeProps) {
  const codes = optionsOf(countries, ({ Id, PhoneCode, CountryName }) => (Id ? `${PhoneCode} ${CountryName}` : CountryName));
  return <SearchedSelect label="Country code" thing="country" Options={codes} {...choice} />;
}
