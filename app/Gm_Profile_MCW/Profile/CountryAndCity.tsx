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
  saved: Place;
  countries: Countries;
  cities: Cities;
  isOptional?: boolean;
  errorOf(name: keyof Place): string | undefined;
  onChange(place: Partial<Place>): void;
}

export const useCountries = () => useStoredList(LocalCountryList, { orderBy: 'Order' });

const citiesOf = (countries: Countries, CountryID: number) => {
  const country = countries.is === 'ready' ? countries.rows.find(({ Id }) => Id === CountryID) : undefined;
  return { where: { CountryISO: country?.CountryISO ?? '' }, orderBy: 'CityName' } as const;
};

export const useCities = (countries: Countries, CountryID: number): Cities => useStoredList(LocalCityList, citiesOf(countries, CountryID));

/** The city is optional if its country has none to offer, or if the list couldn't be loaded. */
export const cityFault = (CityID: number, cities: Cities) => (CityID || cities.is === 'empty' || cities.is === 'failed' ? '' : 'Choose your city.');

/**
 * Choosing another country clears the city, and going back to the saved country restores the saved city. If no city has been saved yet
 * and one is required, the first by name is chosen.
 */
export function CountryAndCity({ place, saved, countries, cities, isOptional, errorOf, onChange }: CountryAndCityProps) {
  async function cityAtFirst(CountryID: number): Promise<number> {
    if (CountryID === saved.CountryID) return saved.CityID;
    if (isOptional || saved.CityID) return 0;
    const [first] = await LocalCityList.read(citiesOf(countries, CountryID));
    return first?.Id ?? 0;
  }

  async function chooseCountry(code: string): Promise<void> {
    const CountryID = Number(code);
    if (CountryID !== place.CountryID) onChange({ CountryID, CityID: await cityAtFirst(CountryID) });
  }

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
