import { optionsOf } from '../../ui/forms/options';
import { SearchedSelect } from '../../ui/forms/SearchedSelect';
import type { Countries } from './CountryAndCity';

interface CountryCodeProps {
  countries: Countries;
  /** Holds until another one is chosen. */
  present?: string;
  error?: string;
  SelectedCode: string;
  OnItemChange(Id: string): void;
}

/** With what a telephone number begins, found by its country. */
export function CountryCode({ countries, ...choice }: CountryCodeProps) {
  const codes = optionsOf(countries, ({ Id, PhoneCode, CountryName }) => (Id ? `${PhoneCode} ${CountryName}` : CountryName));
  return <SearchedSelect label="Country code" thing="country" Options={codes} {...choice} />;
}
