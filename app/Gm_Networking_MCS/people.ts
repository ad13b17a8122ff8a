import { Datum8 } from '../Gm_Profile_IS/profile';
import { boolean, type Given, long, record, text, type Value } from '../runtime/records/record';

/** A member as every list on the phone keeps one, with what is between the two. */
export const Person = record('Person', {
  UserID: long,
  FName: text,
  LName: text,
  Title: text,
  SchoolName: text,
  /** The address of the school's badge, or the empty text. */
  BadgeURL: text,
  BatchName: text,
  /** The address of the picture, or the empty text. */
  IMAGEBINARY: text,
  IsClose: boolean,
  /** One of the two has asked the other to connect. */
  IsPending: boolean,
  /** It was the other who asked. */
  IsAsked: boolean,
  /** The signed-in member may write to this one. */
  CanChat: boolean,
});

export type Person = Value<typeof Person>;

/** What a member lets another one see, with what is between the two. */
export const MemberProfile = record('MemberProfile', { ...Person.fields, NetworkCount: long, GroupCount: long, Details: Datum8 });

export type MemberProfile = Value<typeof MemberProfile>;

const blank = Person.make();
const fields = Object.keys(blank) as (keyof Person)[];

/** The server's lists say what is between the two in several ways, or by being that list. */
export function personFrom(
  item: Omit<Given<Person>, 'IsClose' | 'IsPending'> & { IsClose?: number; IsCloseFrnd?: number; IsPending?: number | boolean },
): Person {
  const { IsClose = item.IsCloseFrnd, IsPending } = item;
  const known: Given<Person> = { ...item, IsClose: IsClose === 1, IsPending: Boolean(IsPending) };
  // Thousands may come at once, and each has been read already.
  return Object.fromEntries(fields.map((field) => [field, known[field] ?? blank[field]])) as Person;
}

export const fullName = ({ FName, LName }: { FName: string; LName: string }) => `${FName} ${LName}`.trim();
