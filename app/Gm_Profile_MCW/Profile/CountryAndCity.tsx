import { LocalCityList, LocalCountryList } from '../../Gm_Profile_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import type { ListState } from '../../runtime/questions/listState';
import { useStoredList } from '../../runtime/questions/storedList';
import { optionsOf } from '../../ui/forms/options';
import { SearchedSelect } from '../../ui/forms/SearchedSelect';

interface Place {
  CountryID: number;
  CityID: number;
}

export type Countries = ListState<RowOf<typeof LocalCountryList>>;
type Cities = ListState<RowOf<typeof LocalCityList>>;

interface CountryAndCityProps {
  place: Place;
  countries: Countries;
  cities: Cities;
  isOptional?: boolean;
  errorOf(name: keyof Place): string | undefined;
  onChange(place: Partial<Place>): void;
}

export const useCountries = () => useStoredList(LocalCountryList, { orderBy: 'Order' });

export function useCities(countries: Countries, CountryID: number): Cities {
  const country = countries.is === 'ready' ? countries.rows.find(({ Id }) => Id === CountryID) : undefined;
  return useStoredList(LocalCityList, { where: { CountryISO: country?.CountryISO ?? '' }, orderBy: 'CityName' });
}

/** The city is optional if its country has none to offer, or if the list hasn't loaded. */
export const cityFault = (CityID: number, cities: Cities) => (CityID || cities.is === 'empty' || cities.is === 'failed' ? '' : 'Choose your city.');

/** Choosing another country clears the city. */
export function CountryAndCity({ place, countries, cities, isOptional, errorOf, onChange }: CountryAndCityProps) {
  const chooseCountry = (code: string) => Number(code) !== place.CountryID && onChange({ CountryID: Number(code), CityID: 0 });
  return (
    <>
      <SearchedSelect
        label={isOptional ? 'Country (optional)' : 'Country'}
        thing="country"
        Options={optionsOf(countries, ({ CountryName }) => CountryName)}
        SelectedCode={String(place.CountryID)}
        error={errorOf('CountryID')}
        OnItemChange={chooseCountry}
      />
      {place.CountryID !== 0 && (
        <SearchedSelect
          label="City"
          thing="city"
          Options={optionsOf(cities, ({ CityName }) => CityName)}
          SelectedCode={String(place.CityID)}
          error={errorOf('CityID')}
          OnItemChange={(code) => onChange({ CityID: Number(code) })}
        />
      )}
    </>
  );
}
