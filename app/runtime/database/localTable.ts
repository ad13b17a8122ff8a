import type { Fields, Kind, RecordKind, Values, ValueType } from '../records/record';
import { type LocalDatabase, provideLocalDatabase, recall, run, type SqlValue, type Statement } from './localDatabase';
import type { SyncUnit } from './syncUnits';

const columnTypes: Partial<Record<ValueType, string>> = {
  text: 'TEXT',
  integer: 'INTEGER',
  'long integer': 'INTEGER',
  decimal: 'REAL',
  boolean: 'INTEGER',
  'date-time': 'TEXT',
  'binary data': 'TEXT',
};

interface Not<T> {
  not: T;
}

export const not = <T>(value: T): Not<T> => ({ not: value });

export interface Query<Row> {
  where?: { [Column in keyof Row]?: Row[Column] | Not<Row[Column]> };
  /** By default, rows are sorted by their key. */
  orderBy?: keyof Row & string;
  isDescending?: boolean;
  max?: number;
}

interface TableOptions {
  /** The sync unit that fills the table. */
  SyncUnit?: SyncUnit;
  /** The rows belong to the signed-in member, and are deleted when they sign out. */
  ofMember?: boolean;
}

export interface LocalTable<Row> extends TableOptions {
  readonly name: string;
  readonly columns: string[];
  /** A row of default values. */
  blank(): Row;
  /** Stores a new row and returns its key. If the key is 0, the row gets a free one. */
  Create(row: Row): Promise<number>;
  /** Keeps the row's key, even if it is 0. */
  CreateOrUpdate(row: Row): Promise<number>;
  CreateOrUpdateAll(rows: Row[]): Promise<void>;
  Update(row: Row): Promise<void>;
  DeleteAll(): Promise<void>;
  read(query?: Query<Row>): Promise<Row[]>;
  /** The first row, or a row of default values if there is none. */
  first(query?: Query<Row>): Promise<Row>;
  /** Statements that replace the whole contents of the table with these rows. */
  replacement(rows: Row[]): Statement[];
  /** A statement that adds rows. Those whose key is 0 get a free one. */
  addition(rows: Row[]): Statement;
  /** A statement that removes the matching rows; without a condition, all of them. */
  removal(where?: Query<Row>['where']): Statement;
  /** A statement that changes some columns of the matching rows. */
  change(values: Partial<Row>, where?: Query<Row>['where']): Statement;
  /** A condition for `run`: such a row exists. */
  exists(where: Query<Row>['where']): Statement;
}

export type RowOf<Table> = Table extends LocalTable<infer Row> ? Row : never;

const quoted = (name: string) => `"${name}"`;
const toSql = (value: unknown) => (typeof value === 'boolean' ? Number(value) : (value as SqlValue));

/** `moduleCode` is the three-character code of the owning module, which is part of the table's name. */
export function localTable<Name extends string, F extends Fields, const Options extends TableOptions = TableOptions>(
  moduleCode: string,
  row: RecordKind<Name, F>,
  options = {} as Options,
): LocalTable<Values<F>> & Options & { row: RecordKind<Name, F> } {
  type Row = Values<F>;
  const name = `OSUSR_${moduleCode}_${row.name}`;
  const table = quoted(name);
  const fields = Object.entries(row.fields) as [keyof Row & string, Kind<unknown>][];
  const key = fields[0]![0];
  const columnNames = fields.map(([field]) => quoted(field)).join(', ');
  const valuesOf = (given: Row) => fields.map(([field]) => toSql(given[field]));

  const insert = (rows: Row[], orReplace = '') => ({
    sql: `INSERT ${orReplace} INTO ${table} (${columnNames}) VALUES (${fields.map(() => '?').join(', ')}) RETURNING ${quoted(key)}`,
    values: rows.map(valuesOf),
    changes: name,
  });

  function condition(where: Query<Row>['where'] = {}): { sql: string; values: SqlValue[] } {
    const entries = Object.entries(where);
    const isExclusion = (value: unknown): value is Not<unknown> => typeof value === 'object' && value !== null;
    return {
      sql: entries.length ? ` WHERE ${entries.map(([column, value]) => `${quoted(column)} ${isExclusion(value) ? '<>' : '='} ?`).join(' AND ')}` : '',
      values: entries.map(([, value]) => toSql(isExclusion(value) ? value.not : value)),
    };
  }

  function change(values: Partial<Row>, where?: Query<Row>['where']): Statement {
    const changed = Object.entries(values);
    const { sql, values: compared } = condition(where);
    return {
      sql: `UPDATE ${table} SET ${changed.map(([column]) => `${quoted(column)} = ?`).join(', ')}${sql}`,
      values: [[...changed.map(([, value]) => toSql(value)), ...compared]],
      changes: name,
    };
  }

  function removal(where?: Query<Row>['where']): Statement {
    const { sql, values } = condition(where);
    // Without a condition, SQLite would use a shortcut that rewrites even an empty table.
    return { sql: `DELETE FROM ${table}${sql || ' WHERE true'}`, values: [values], changes: name };
  }

  const addition = (rows: Row[]) => insert(rows.map((row) => ({ ...row, [key]: row[key] || null })));

  function selection({ where, orderBy = key, isDescending, max = 0 }: Query<Row>): Statement {
    const { sql, values } = condition(where);
    const limit = max > 0 ? ` LIMIT ${Math.trunc(max)}` : '';
    return {
      sql: `SELECT ${columnNames} FROM ${table}${sql} ORDER BY ${quoted(orderBy)}${isDescending ? ' DESC' : ''}, ${quoted(key)}${limit}`,
      values: [values],
    };
  }

  function rowFrom(stored: SqlValue[]): Row {
    const entries = fields.map(([field, kind], index) => [field, kind.type === 'boolean' ? stored[index] === 1 : stored[index]]);
    return Object.fromEntries(entries) as Row;
  }

  return {
    ...options,
    name,
    row,
    columns: fields.map(([field, kind], index) =>
      index === 0 ? `${quoted(field)} INTEGER PRIMARY KEY` : `${quoted(field)} ${columnTypes[kind.type]} NOT NULL DEFAULT ${literal(kind.make())}`,
    ),
    blank: row.make,
    async Create(given) {
      return (await run([addition([given])]))[0]![0] as number;
    },
    async CreateOrUpdate(given) {
      return (await run([insert([given], 'OR REPLACE')]))[0]![0] as number;
    },
    async CreateOrUpdateAll(rows) {
      if (rows.length) await run([insert(rows, 'OR REPLACE')]);
    },
    async Update(given) {
      const { [key]: id, ...values } = given;
      await run([change(values as Partial<Row>, { [key]: id } as Query<Row>['where'])]);
    },
    async DeleteAll() {
      await run([removal()]);
    },
    read: async (query = {}) => (await run([selection(query)])).map(rowFrom),
    async first(query) {
      const [stored] = await recall(name, selection({ ...query, max: 1 }));
      return stored ? rowFrom(stored) : row.make();
    },
    replacement: (rows) => (rows.length ? [removal(), insert(rows, 'OR REPLACE')] : [removal()]),
    addition,
    removal,
    change,
    exists(where) {
      const { sql, values } = condition(where);
      return { sql: `SELECT 1 FROM ${table}${sql}`, values: [values] };
    },
  };
}

function literal(value: unknown): string {
  return typeof value === 'string' ? `'${value.replaceAll("'", "''")}'` : String(Number(value));
}

type AnyTable = Pick<LocalTable<never>, 'name' | 'columns' | 'ofMember' | 'removal'>;

let knownTables: AnyTable[] = [];

export async function prepareLocalTables(database: LocalDatabase, tables: AnyTable[]): Promise<void> {
  knownTables = tables;
  const addMissing = () => addMissingTables(database, tables);
  // Another tab may have added them at the same time. Then the second attempt has nothing left to do.
  await addMissing().catch(addMissing);
  provideLocalDatabase(database);
}

/**
 * Creates missing tables and columns. If a column has another type than before, or the key another name, the table is replaced by a new
 * one with the same rows.
 */
async function addMissingTables(database: LocalDatabase, tables: AnyTable[]): Promise<void> {
  const present = await database.run([
    {
      sql: `SELECT tables.name, '"' || columns.name || '" ' || columns.type || iif(columns.pk, ' PRIMARY KEY', '')
        FROM sqlite_schema AS tables, pragma_table_info(tables.name) AS columns WHERE tables.type = 'table'`,
    },
  ]);
  const nameOf = (column: string) => quoted(column.split('"')[1]!);
  const missing = tables.flatMap(({ name, columns }) => {
    const existing = present.filter(([table]) => table === name).map(([, column]) => column as string);
    const [table, former] = [quoted(name), quoted(`former ${name}`)];
    const creation = `CREATE TABLE ${table} (${columns.join(', ')})`;
    if (!existing.length) return [creation];
    const shared = columns.filter((column) => existing.some((one) => nameOf(one) === nameOf(column)));
    const isSame = existing.includes(columns[0]!) && shared.every((column) => existing.some((one) => column.startsWith(one)));
    if (isSame) return columns.filter((column) => !shared.includes(column)).map((column) => `ALTER TABLE ${table} ADD COLUMN ${column}`);
    const names = shared.map(nameOf).join(', ');
    return [`ALTER TABLE ${table} RENAME TO ${former}`, creation, `INSERT INTO ${table} (${names}) SELECT ${names} FROM ${former}`, `DROP TABLE ${former}`];
  });
  if (missing.length) await database.run(missing.map((sql) => ({ sql })));
}

/** Whether a statement changes the signed-in member's data. */
export const isOfMember = ({ changes }: Statement) => knownTables.some(({ name, ofMember }) => ofMember && name === changes);

/** Statements that delete the signed-in member's data from this phone, except in the given tables. */
export function memberRowsRemoval(...kept: { name: string }[]): Statement[] {
  const removed = knownTables.filter(({ name, ofMember }) => ofMember && !kept.some((table) => table.name === name));
  return removed.map((table) => table.removal());
}
