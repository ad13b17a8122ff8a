import { LocalCityList, LocalCountryList } from '../../Gm_Profile_MCS/localTables';
import { type ListState, useStoredList } from '../../runtime/listState';
import type { RowOf } from '../../runtime/localTable';
import { optionsOf } from '../../ui/options';
import { SearchedSelect } from '../../ui/SearchedSelect';

interface Place {
  CountryID: number;
  CityID: number;
}

interface CountryAndCityProps {
  place: Place;
  countries: ListState<RowOf<typeof LocalCountryList>>;
  errorOf(name: keyof Place): string | undefined;
  onChange(place: Partial<Place>): void;
}

export const useCountries = () => useStoredList(LocalCountryList, { orderBy: 'Order' });

/** The city is asked for anew in another country. */
export function CountryAndCity({ place, countries, errorOf, onChange }: CountryAndCityProps) {
  const country = countries.is === 'ready' ? countries.rows.find(({ Id }) => Id === place.CountryID) : undefined;
  const cities = useStoredList(LocalCityList, { where: { CountryISO: country?.CountryISO ?? '' }, orderBy: 'CityName' });
  const chooseCountry = (code: string) => Number(code) !== place.CountryID && onChange({ CountryID: Number(code), CityID: 0 });
  return (
    <>
      <SearchedSelect
        label="Country"
        thing="country"
        Options={optionsOf(countries, ({ CountryName }) => CountryName)}
        SelectedCode={String(place.CountryID)}
        error={errorOf('CountryID')}
        OnItemChange={chooseCountry}
      />
      <SearchedSelect
        label="City"
        thing="city"
        Options={optionsOf(cities, ({ CityName }) => CityName)}
        SelectedCode={String(place.CityID)}
        error={errorOf('CityID')}
        OnItemChange={(code) => onChange({ CityID: Number(code) })}
      />
    </>
  );
}
