import { Datum8 } from '../Gm_Profile_IS/profile';
import { boolean, type Given, long, record, text, type Value } from '../runtime/records/record';

/** A member, as all lists on the phone store them, and how they are connected to the signed-in one. */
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
  /** A request to connect is pending, in either direction. */
  IsPending: boolean,
  /** For a pending request: true if the other member sent it. */
  IsAsked: boolean,
  /** The signed-in member may write to this member. */
  CanChat: boolean,
});

export type Person = Value<typeof Person>;

/** What a member shows of their profile to the signed-in one, and how the two are connected. */
export const MemberProfile = record('MemberProfile', { ...Person.fields, NetworkCount: long, GroupCount: long, Details: Datum8 });

export type MemberProfile = Value<typeof MemberProfile>;

const blank = Person.make();
const fields = Object.keys(blank) as (keyof Person)[];

/** Converts a row from any of the server's lists, which describe the connection in different ways. */
export function personFrom(
  item: Omit<Given<Person>, 'IsClose' | 'IsPending'> & { IsClose?: number; IsCloseFrnd?: number; IsPending?: number | boolean },
): Person {
  const { IsClose = item.IsCloseFrnd, IsPending } = item;
  const known: Given<Person> = { ...item, IsClose: IsClose === 1, IsPending: Boolean(IsPending) };
  // Not parsed again: there can be thousands of rows, and each has been checked before.
  return Object.fromEntries(fields.map((field) => [field, known[field] ?? blank[field]])) as Person;
}

export const fullName = ({ FName, LName }: { FName: string; LName: string }) => `${FName} ${LName}`.trim();
