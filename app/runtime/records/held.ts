import { type AnyRecord, type Kind, list, record, type Value } from './record';

// The app uses only `wrapperOf`. The rest builds types that other callers may send.

/** Wraps a record in another one, whose only field is optional and named after the inner record. In JSON, the field is called `name`. */
export function wrapperOf<R extends AnyRecord>(structure: R, name: string = structure.name): Kind<{ [Field in R['name']]: Value<R> }> {
  return record(`${name}Record`, { [structure.name]: { ...structure, jsonName: name, isMandatory: false } }) as never;
}

/** All records inside a record, at any depth. */
function partsOf({ fields }: AnyRecord): AnyRecord[] {
  const parts = Object.values(fields).map((field) => (field.item ?? field) as AnyRecord);
  return parts.filter(({ type }) => type === 'record').flatMap((part) => [part, ...partsOf(part)]);
}

const withNextNumber = (name: string) => name.replace(/\d*$/, (number) => String(Number(number || 1) + 1));

/**
 * The types that a module derives from its records and their parts: for each `X` an `XRecord`, an `XList` and an `XRecordList`. An
 * object's keys are the names that the module uses. If a name is already taken by another record, the next free number is added.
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
