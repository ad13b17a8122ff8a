import { isEmail } from '../community/personalData';
import { Mistake } from '../mistakes';
import { detailsOf, type Text } from './text';

/** A detail that the operator can change, such as an event's start. */
export interface Detail<Thing> {
  /** Converts the operator's input to the new values. */
  read(value: string): Partial<Thing> | Promise<Partial<Thing>>;
  show(thing: Thing): string | number;
}

export type Details<Thing> = Record<string, Detail<Thing>>;

/** What the operator types to clear a detail. */
export const none = 'none';

/** A detail that is stored in a single field. */
export const field = <Thing>(name: keyof Thing, read: (value: string) => unknown = textIn): Detail<Thing> => ({
  read: (value) => ({ [name]: read(value) }) as Partial<Thing>,
  show: (thing) => (thing[name] as string | number) || none,
});

/** The same for a detail that can be empty. */
export const openField = <Thing>(name: keyof Thing, read?: (value: string) => unknown, open: unknown = ''): Detail<Thing> =>
  field(name, (value) => (value === none ? open : (read ?? textIn)(value)));

export const namesOf = (details: object) => Object.keys(details).join(', ');

export async function withDetail<Thing>(thing: Thing, details: Details<Thing>, name: string, value: string): Promise<Thing> {
  const detail = Object.hasOwn(details, name) && details[name];
  if (!detail) throw new Mistake(`There is no detail ${name}, only ${namesOf(details)}.`);
  return { ...thing, ...(await detail.read(value)) };
}

export function shownDetails<Thing>(thing: Thing, details: Details<Thing>): Text {
  return detailsOf(Object.fromEntries(Object.entries(details).map(([name, { show }]) => [name, show(thing)])));
}

export function textIn(value: string): string {
  if (!value.trim()) throw new Mistake("The text can't be empty.");
  return value.trim();
}

export function emailIn(value: string): string {
  if (!isEmail(value)) throw new Mistake(`${value} isn't an e-mail address.`);
  return value;
}

export function pageIn(value: string): string {
  if (!/^https?:\/\/[^\s/]+/.test(value)) throw new Mistake(`${value} isn't a full web address, such as https://www.example.org/.`);
  return value;
}

interface Placed {
  /** Both are 0 if there is no position on the map. */
  Latitude: number;
  Longitude: number;
}

export const position: Detail<Placed> = {
  read(value) {
    if (value === none) return { Latitude: 0, Longitude: 0 };
    const [Latitude = Number.NaN, Longitude = Number.NaN, ...more] = value.split(',').map(Number);
    if (!(Math.abs(Latitude) <= 90 && Math.abs(Longitude) <= 180) || more.length) {
      throw new Mistake(`${value} isn't a position. Give a latitude and a longitude, such as "51.4545, -2.5879".`);
    }
    return { Latitude, Longitude };
  },
  show: ({ Latitude, Longitude }) => (Latitude || Longitude ? `${Latitude}, ${Longitude}` : none),
};
