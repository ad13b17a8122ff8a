/*
 * Turns names of countries, cities, universities, choices and years into ids, and fills the tables
 * that hold them. Ids are calculated from a name's position in the constant lists and never read
 * back from the database, so the lists and the stored rows must agree. Inserting or reordering
 * names shifts the ids after them, while a database that is already filled keeps its old rows.
 */
import { inTransaction, one, run } from '../database';
import { anotherUniversity, type Choices, choices, firstYear } from './content/choices';
import { citiesOfCountry } from './content/cities';
import { countriesByRegion } from './content/countries';
import { universitiesOfCountry } from './content/universities';

const inAlphabet = new Intl.Collator('en').compare;

interface Country {
  iso2: string;
  iso3: string;
  callCode: string;
  name: string;
  region: string;
  subregion: string;
}

const countries: Country[] = Object.entries(countriesByRegion)
  .flatMap(([region, subregions]) =>
    Object.entries(subregions).flatMap(([subregion, entries]) =>
      entries.map((entry) => {
        // The first three words are codes and the rest is the name, which may contain spaces: "GB
        // GBR 44 United Kingdom" gives the name "United Kingdom" and the call code "+44".
        const [iso2 = '', iso3 = '', callCode = '', ...name] = entry.split(' ');
        return { iso2, iso3, callCode: `+${callCode}`, name: name.join(' '), region, subregion };
      }),
    ),
  )
  .sort((one, other) => inAlphabet(one.name, other.name));

const cities = Object.entries(citiesOfCountry).flatMap(([country, names]) => names.split(', ').map((name) => ({ country, name })));

/**
 * The catch-all entry is added after sorting, so that it stays last.
 */
const universities = [...Object.values(universitiesOfCountry).flat().sort(inAlphabet), anotherUniversity];

/** Returns a function that finds the position of a name in a list, counted from 1. */
function idsOf(names: readonly string[]): (name: string) => number {
  const ids = new Map(names.map((name, place) => [name, place + 1]));
  return (name) => {
    // Ids start at 1, so a missing name is the only case that fails this test.
    const id = ids.get(name);
    if (!id) throw new Error(`There is no ${name} in the list`);
    return id;
  };
}

export const countryId = idsOf(countries.map(({ iso2 }) => iso2));
/**
 * The country is part of the key, because cities in different countries can share a name.
 */
const cityIdOf = idsOf(cities.map(({ country, name }) => `${country} ${name}`));
export const cityId = (country: string, name: string) => cityIdOf(`${country} ${name}`);
export const universityId = idsOf(universities);
/**
 * Unlike the other lookups, this gives 0 for an unknown name instead of throwing.
 */
export const choiceId = <List extends keyof Choices>(list: List, name: Choices[List][number]) => (choices[list] as readonly string[]).indexOf(name) + 1;

/** Pickers show the lowest id first, so later years get lower ids. */
export const yearId = (year: number) => 3000 - year;

/** The lists that every installation needs, even without demo content. */
export function prepareLookupLists(): void {
  inTransaction(() => {
    // Countries and cities are filled only once, together. Choices are checked list by list, and
    // years are topped up on every call.
    if (!one`SELECT 1 FROM Country LIMIT 1`) fillPlaces();
    fillChoices();
    addYears();
  });
}

/** Adds all years up to the current one. */
export function addYears(): void {
  for (let year = firstYear; year <= new Date().getFullYear(); year += 1) {
    for (const list of ['Batch', 'StartYear', 'EndYear']) {
      // Years that are already there are ignored, so this can run again when a new year begins.
      // The class of 2016 gets id 984.
      run`INSERT OR IGNORE INTO Choice (List, ID, Name) VALUES (${list}, ${yearId(year)}, ${String(year)})`;
    }
  }
}

function fillPlaces(): void {
  for (const { iso2, iso3, callCode, name, region, subregion } of countries) {
    run`
      INSERT INTO Country (ID, Name, CallCode, Iso2, Iso3, Region, Subregion)
      VALUES (${countryId(iso2)}, ${name}, ${callCode}, ${iso2}, ${iso3}, ${region}, ${subregion})`;
  }
  for (const { country, name } of cities) run`INSERT INTO City (ID, Name, CountryISO) VALUES (${cityId(country, name)}, ${name}, ${country})`;
}

/** Fills lists that are still empty, including those that are new in this version. */
function fillChoices(): void {
  for (const [list, names] of Object.entries({ ...choices, University: universities })) {
    // A list with even one row is skipped as a whole, so a name added to it later does not reach
    // an existing database.
    if (one`SELECT 1 FROM Choice WHERE List = ${list} LIMIT 1`) continue;
    for (const [place, name] of names.entries()) run`INSERT INTO Choice (List, ID, Name) VALUES (${list}, ${place + 1}, ${name})`;
  }
}
