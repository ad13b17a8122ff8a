import { type AnyRecord, as, type Kind, list, record, type Value } from './record';

type Structures = Record<string, AnyRecord>;
type Wrapped<R extends AnyRecord> = { [Field in R['name']]: Value<R> };

/** The types under which a module holds structures: for each `X` of them an `XRecord`, an `XList` and an `XRecordList`. */
export type Held<S extends Structures> = { [Name in keyof S & string as `${Name}Record`]: Kind<Wrapped<S[Name]>> } & {
  [Name in keyof S & string as `${Name}List`]: Kind<Value<S[Name]>[]>;
} & { [Name in keyof S & string as `${Name}RecordList`]: Kind<Wrapped<S[Name]>[]> };

/** The key of a structure is its name in the module; where two structures share a name, one takes a number there. */
export function held<const S extends Structures>(structures: S): Held<S> {
  return Object.fromEntries(
    Object.entries(structures).flatMap(([name, structure]) => {
      const wrapper = record(`${name}Record`, { [structure.name]: as(name, structure) });
      return [
        [`${name}Record`, wrapper],
        [`${name}List`, list(structure)],
        [`${name}RecordList`, list(wrapper)],
      ];
    }),
  ) as Held<S>;
}

/** The structures of the rows of local tables. */
export function rowsOf<T extends Record<string, { row: AnyRecord }>>(tables: T): { [Name in keyof T]: T[Name]['row'] } {
  return Object.fromEntries(Object.entries(tables).map(([name, { row }]) => [name, row])) as never;
}
