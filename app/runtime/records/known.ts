import { type AnyRecord, type Fields, type Kind, type RecordKind, text, type Value } from './record';

/** What the app knows by itself: nobody has to give it to a call. */
export interface KnownKind<T, As extends Known = Known> extends Kind<T> {
  readonly known: As;
}

type Known = 'access token' | 'client' | 'caller' | 'member';

function knownAs<As extends Known, T>(known: As, kind: Kind<T>): KnownKind<T, As> {
  return { ...kind, known };
}

/** The installation's, without which the server answers nothing that asks for it. */
export const accessToken = knownAs('access token', text);

/** What the app calls itself. */
export const clientName = knownAs('client', text);

/** The id of the member who calls, 0 for a guest: the app fills it in, and the server accepts no other. */
export const ofCaller = <T>(kind: Kind<T>) => knownAs('caller', kind);

/** The id of any member: where none is given, of the one who calls. */
export const ofAnyMember = <T>(kind: Kind<T>) => knownAs('member', kind);

/** The fields that the app knows, or that may be left out. */
type NeedlessIn<F extends Fields> = { [Name in keyof F]: F[Name] extends KnownKind<any> ? Name : undefined extends Value<F[Name]> ? Name : never }[keyof F];

/** What has to be given for a value. What the app knows may be given too. */
export type ToGive<K> =
  K extends RecordKind<string, infer F>
    ? { [Name in Exclude<keyof F, NeedlessIn<F>>]: ToGive<F[Name]> } & { [Name in NeedlessIn<F>]?: Value<F[Name]> }
    : Value<K>;

export const isKnown = (kind: Kind<unknown>): kind is KnownKind<unknown> => 'known' in kind;

/** Completes what was given for a record with what the app knows. */
export function withKnown({ fields }: AnyRecord, given: Record<string, any>, known: Record<Known, string | number>): Record<string, unknown> {
  const complete = (name: string, kind: Kind<unknown>) => {
    if ('fields' in kind) return withKnown(kind as AnyRecord, given[name], known);
    if (!isKnown(kind) || given[name] !== undefined) return given[name];
    return kind.type === 'text' ? String(known[kind.known]) : known[kind.known];
  };
  return Object.fromEntries(Object.entries(fields).map(([name, kind]) => [name, complete(name, kind)]));
}
