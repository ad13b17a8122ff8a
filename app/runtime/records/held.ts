import { type AnyRecord, type Kind, list, record, type Value } from './record';

/** A record around one structure, in a field of its name that need not be given. In JSON the field is called `name`. */
export function wrapperOf<R extends AnyRecord>(structure: R, name: string = structure.name): Kind<{ [Field in R['name']]: Value<R> }> {
  return record(`${name}Record`, { [structure.name]: { ...structure, jsonName: name, isMandatory: false } }) as never;
}

/** The structures in the fields of one, and in theirs. */
function partsOf({ fields }: AnyRecord): AnyRecord[] {
  const parts = Object.values(fields).map((field) => (field.item ?? field) as AnyRecord);
  return parts.filter(({ type }) => type === 'record').flatMap((part) => [part, ...partsOf(part)]);
}

const withNextNumber = (name: string) => name.replace(/\d*$/, (number) => String(Number(number || 1) + 1));

/**
 * The types under which a module holds structures and their parts: for each `X` an `XRecord`, an `XList` and an `XRecordList`.
 * The keys of an object say how the module calls them. Where a name is taken by another structure, the next free number ends it.
 */
export function held(...groups: (AnyRecord[] | Record<string, AnyRecord>)[]): Record<string, Kind<any>> {
  const structures: Record<string, AnyRecord> = {};
  const hold = (structure: AnyRecord, wanted = structure.name) => {
    if (Object.values(structures).some(({ signature }) => signature === structure.signature)) return;
    let name = wanted;
    while (name in structures) name = withNextNumber(name);
    structures[name] = structure;
  };
  for (const group of groups) {
    for (const [key, structure] of Object.entries(group)) {
      hold(structure, Array.isArray(group) ? structure.name : key);
      for (const part of partsOf(structure)) hold(part);
    }
  }
  return Object.fromEntries(
    Object.entries(structures).flatMap(([name, structure]) => {
      const wrapper = wrapperOf(structure, name);
      return [
        [`${name}Record`, wrapper],
        [`${name}List`, list(structure)],
        [`${name}RecordList`, list(wrapper)],
      ];
    }),
  );
}
