import { type AnyRecord, type Fields, type Kind, type RecordKind, text, type Value } from './record';

/** A value that the app fills in itself, so that callers don't have to pass it. */
export interface KnownKind<T, As extends Known = Known> extends Kind<T> {
  readonly known: As;
}

type Known = 'access token' | 'client' | 'caller' | 'member';

function knownAs<As extends Known, T>(known: As, kind: Kind<T>): KnownKind<T, As> {
  return { ...kind, known };
}

/** The installation's access token. The server rejects calls of actions with this input if the token isn't valid. */
export const accessToken = knownAs('access token', text);

/** The kind of app that makes the call. */
export const clientName = knownAs('client', text);

/** The id of the member who is calling, 0 for a guest. The app fills it in, and the server accepts no other. */
export const ofCaller = <T>(kind: Kind<T>) => knownAs('caller', kind);

/** The id of any member; by default, that of the caller. */
export const ofAnyMember = <T>(kind: Kind<T>) => knownAs('member', kind);

/** Fields that the app fills in, or that are optional. */
type NeedlessIn<F extends Fields> = { [Name in keyof F]: F[Name] extends KnownKind<any> ? Name : undefined extends Value<F[Name]> ? Name : never }[keyof F];

/** What a caller has to pass for a record. Values that the app knows are optional. */
export type ToGive<K> =
  K extends RecordKind<string, infer F>
    ? { [Name in Exclude<keyof F, NeedlessIn<F>>]: ToGive<F[Name]> } & { [Name in NeedlessIn<F>]?: Value<F[Name]> }
    : Value<K>;

export const isKnown = (kind: Kind<unknown>): kind is KnownKind<unknown> => 'known' in kind;

/** Adds what the app knows to the values that were passed. */
export function withKnown({ fields }: AnyRecord, given: Record<string, any>, known: Record<Known, string | number>): Record<string, unknown> {
  const complete = (name: string, kind: Kind<unknown>) => {
    // A request that has waited since an earlier version of the app may lack a record.
    if ('fields' in kind) return withKnown(kind as AnyRecord, given[name] ?? {}, known);
    if (!isKnown(kind) || given[name] !== undefined) return given[name];
    return kind.type === 'text' ? String(known[kind.known]) : known[kind.known];
  };
  return Object.fromEntries(Object.entries(fields).map(([name, kind]) => [name, complete(name, kind)]));
}
