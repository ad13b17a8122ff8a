/** The type of a value: its default, and how to read it from JSON and write it back. */
export interface Kind<T> {
  readonly type: ValueType;
  /** Describes the type in full: two interfaces are equal if their signatures are. */
  readonly signature: string;
  make(): T;
  read(json: unknown, where: string): T;
  write(value: Given<T>): unknown;
  /** The name in JSON, if it differs from the field's name. */
  readonly jsonName?: string;
  readonly isMandatory?: boolean;
  /** The type of a list's items. */
  readonly item?: Kind<any>;
}

export type ValueType = 'text' | 'integer' | 'long integer' | 'decimal' | 'boolean' | 'date-time' | 'binary data' | 'record' | 'list';

export type Fields = Record<string, Kind<any>>;
export type Value<K> = K extends Kind<infer T> ? T : never;
export type Values<F extends Fields> = { [Name in keyof F]: Value<F[Name]> };

/** A value in which fields may be missing. They get their defaults when the value is read. */
export type Given<T> = T extends (infer Item)[] ? Given<Item>[] : T extends object ? { [Name in keyof T]?: Given<T[Name]> } : T;

export interface RecordKind<Name extends string, F extends Fields> extends Kind<Values<F>> {
  readonly name: Name;
  readonly fields: F;
}

export type AnyRecord = RecordKind<string, Fields>;

export class WrongValue extends Error {
  constructor(where: string, expected: string) {
    super(`${where} must be ${expected}`);
  }
}

function basic<T>(type: ValueType, empty: T, expected: string, accepts: (json: unknown) => boolean): Kind<T> {
  return {
    type,
    signature: type,
    make: () => empty,
    read(json, where) {
      if (!accepts(json)) throw new WrongValue(where, expected);
      return json as T;
    },
    write: (value) => value,
  };
}

const isText = (json: unknown) => typeof json === 'string';
const isWholeUpTo = (limit: number) => (json: unknown) => Number.isInteger(json) && Math.abs(json as number) <= limit;
// Days up to the 28th, then the 29th to 31st of the months that have them, and 29 February.
const dateTimeForm = /^(\d{4}-((0[1-9]|1[0-2])-(0[1-9]|1\d|2[0-8])|(0[13-9]|1[0-2])-(29|30)|(0[13578]|1[02])-31|02-29) ([01]\d|2[0-3]):[0-5]\d:[0-5]\d)?$/;
const isLeapYear = (year: number) => year % 4 === 0 && (year % 100 !== 0 || year % 400 === 0);
const isDateTime = (json: unknown) =>
  typeof json === 'string' && dateTimeForm.test(json) && (json.slice(5, 10) !== '02-29' || isLeapYear(Number(json.slice(0, 4))));
const base64Form = /^[A-Za-z0-9+/]*={0,2}$/;

/** Databases cut a text at a NUL character, so none is allowed. */
export const text = basic<string>('text', '', 'a text', (json) => isText(json) && !(json as string).includes('\0'));
export const integer = basic<number>('integer', 0, 'a whole number', isWholeUpTo(2 ** 31));
export const long = basic<number>('long integer', 0, 'a whole number', isWholeUpTo(Number.MAX_SAFE_INTEGER));
export const decimal = basic<number>('decimal', 0, 'a number', Number.isFinite);
/** Databases return 1 and 0 for true and false, so `write` converts them. */
export const boolean: Kind<boolean> = { ...basic<boolean>('boolean', false, 'true or false', (json) => typeof json === 'boolean'), write: Boolean };
/** "yyyy-MM-dd HH:mm:ss"; an empty text if there is none. */
export const dateTime = basic<string>('date-time', '', 'a date and time', isDateTime);
/** Bytes, as Base64 text all the way from the server to the screen. */
export const binary = basic<string>('binary data', '', 'Base64 text', (json) => isText(json) && base64Form.test(json as string));

/** One of these texts; the first is the default. */
export const oneOf = <const Choice extends string>(...choices: [Choice, ...Choice[]]) =>
  basic<Choice>('text', choices[0], `one of "${choices.join('", "')}"`, (json) => choices.includes(json as Choice));

/** The address of a picture on the server; an empty text if there is none. */
export const picture = text;

export function withDefault<K extends Kind<any>>(kind: K, value: Value<K>): K {
  return { ...kind, make: () => value };
}

export function as<K extends Kind<any>>(jsonName: string, kind: K): K {
  return { ...kind, jsonName };
}

export function mandatory<K extends Kind<any>>(kind: K): K {
  return { ...kind, isMandatory: true };
}

export function list<T>(item: Kind<T>): Kind<T[]> {
  return {
    type: 'list',
    item,
    signature: `[${item.signature}]`,
    make: () => [],
    read(json, where) {
      if (!Array.isArray(json)) throw new WrongValue(where, 'a list');
      return json.map((element, index) => item.read(element, `${where}[${index}]`));
    },
    write: (values) => (values as Given<T>[]).map((value) => item.write(value)),
  };
}

type Changes<F extends Fields> = { [Name in keyof F]: Kind<Value<F[Name]> | undefined> };

/** Fields of a request that changes something. Those left out aren't changed, so that two phones don't undo each other's changes. */
export function changes<F extends Fields>(fields: F): Changes<F> {
  return Object.fromEntries(Object.entries(fields).map(([name, kind]) => [name, { ...kind, make: () => undefined }])) as Changes<F>;
}

export const lowerFirst = (name: string) => name.charAt(0).toLowerCase() + name.slice(1);

/** `jsonNameOf` returns the JSON name of every field that doesn't specify its own. */
export function record<const Name extends string, F extends Fields>(name: Name, fields: F, jsonNameOf = (field: string) => field): RecordKind<Name, F> {
  const members = Object.entries(fields).map(([field, kind]) => ({ field, kind, jsonName: kind.jsonName ?? jsonNameOf(field) }));
  const build = (valueFor: (member: (typeof members)[number]) => unknown) =>
    Object.fromEntries(members.map((member) => [member.field, valueFor(member)])) as Values<F>;
  return {
    type: 'record',
    name,
    fields,
    signature: `${name}{${members.map(({ jsonName, kind }) => `${jsonName}:${kind.signature}`).join()}}`,
    make: () => build(({ kind }) => kind.make()),
    read(json, where) {
      if (typeof json !== 'object' || json === null || Array.isArray(json)) throw new WrongValue(where, 'a record');
      return build(({ kind, jsonName }) => {
        const member = Object.hasOwn(json, jsonName) ? (json as Record<string, unknown>)[jsonName] : undefined;
        if (member !== undefined && member !== null) return kind.read(member, `${where}.${jsonName}`);
        if (kind.isMandatory) throw new WrongValue(`${where}.${jsonName}`, 'given');
        return kind.make();
      });
    },
    write(value) {
      const given = value as Record<string, any>;
      const json: Record<string, unknown> = {};
      for (const { field, kind, jsonName } of members) {
        if (given[field] !== undefined) json[jsonName] = kind.write(given[field]);
      }
      return json;
    },
  };
}

export function toJsonText<T>(kind: Kind<T>, value: Given<T>): string {
  return JSON.stringify(kind.write(value));
}

export function fromJsonText<T>(kind: Kind<T>, json: string): T {
  return json ? kind.read(JSON.parse(json), 'the record') : kind.make();
}
