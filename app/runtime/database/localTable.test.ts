import { expect, test } from 'vitest';
import { boolean, decimal, long, record, text, withDefault } from '../records/record';
import { run } from './localDatabase';
import { localTable, not, prepareLocalTables } from './localTable';
import { databaseInMemory } from './testDatabase';

const fields = { Id: long, Title: text, Index: long, IsShown: withDefault(boolean, true), Latitude: decimal };
const Place = localTable('tst', record('Place', fields));
const row = (Id: number, Title: string, Index = 0) => ({ Id, Title, Index, IsShown: true, Latitude: 25.12345 });

const database = databaseInMemory();
// As an older version of the app would have left it: a table and several columns are missing.
await database.run([{ sql: `CREATE TABLE "${Place.name}" ("Id" INTEGER PRIMARY KEY, "Title" TEXT NOT NULL DEFAULT '')` }]);
await database.run([{ sql: `INSERT INTO "${Place.name}" VALUES (7, 'Old harbour')` }]);
const Later = localTable('tst', record('Later', { Id: long }));
await prepareLocalTables(database, [Place, Later]);

test('an update of the app keeps the rows, and adds missing tables and columns', async () => {
  expect(await Place.read()).toEqual([{ Id: 7, Title: 'Old harbour', Index: 0, IsShown: true, Latitude: 0 }]);
  expect(await Later.read()).toEqual([]);
});

test('an update can also change the type of a column and the name of the key', async () => {
  const phone = databaseInMemory();
  await phone.run([{ sql: `CREATE TABLE "${Place.name}" ("No" INTEGER PRIMARY KEY, "Title" INTEGER NOT NULL DEFAULT 0)` }]);
  await phone.run([{ sql: `INSERT INTO "${Place.name}" VALUES (7, 1984)` }]);
  await prepareLocalTables(phone, [Place]);
  await phone.run([Place.addition([row(0, '007')])]);
  expect(await phone.run([{ sql: `SELECT "Title" FROM "${Place.name}"` }])).toEqual([['1984'], ['007']]);
});

test('two tabs can start at the same time', async () => {
  const shared = databaseInMemory();
  await Promise.all([prepareLocalTables(shared, [Place, Later]), prepareLocalTables(shared, [Place, Later])]);
});

test('only `Create` replaces the key 0 with a free one', async () => {
  await Place.DeleteAll();
  const first = await Place.Create(row(0, 'a'));
  expect(await Place.Create(row(0, 'b'))).not.toBe(first);
  await expect(Place.Create(row(first, 'again'))).rejects.toThrow();
  expect(await Place.CreateOrUpdate(row(0, 'Select'))).toBe(0);
  await Place.CreateOrUpdateAll([row(0, 'Select'), row(first, 'changed')]);
  expect((await Place.read()).map(({ Title }) => Title)).toEqual(['Select', 'changed', 'b']);
});

test('rows can be filtered, sorted and limited', async () => {
  await run(Place.replacement([row(1, 'Select', 2), row(2, 'select', 10), row(3, "O'Hara; DROP TABLE", 9)]));
  expect((await Place.read({ where: { Title: not('Select') }, orderBy: 'Index' })).map(({ Id }) => Id)).toEqual([3, 2]);
  expect((await Place.read({ orderBy: 'Index', isDescending: true, max: 1 }))[0]).toEqual(row(2, 'select', 10));
  expect(await Place.read({ where: { Title: "O'Hara; DROP TABLE" } })).toHaveLength(1);
  expect(await Place.first({ where: { Id: 99 } })).toEqual({ Id: 0, Title: '', Index: 0, IsShown: true, Latitude: 0 });
});

test('`first` returns the row as it was at the time of the call, even if the table is changing', async () => {
  await run(Place.replacement([row(1, 'old')]));
  await Place.first();
  const asked = [Place.first(), run([Place.change({ Title: 'new' })]).then(Place.blank), Place.first()];
  expect((await Promise.all(asked)).map(({ Title }) => Title)).toEqual(['old', '', 'new']);
  expect(await Place.first()).toMatchObject({ Title: 'new' });
});

test('if a statement fails or the condition is not met, no row changes', async () => {
  await run(Place.replacement([row(1, 'kept')]));
  await expect(run([...Place.replacement([row(2, 'new')]), { sql: 'INSERT INTO "Nowhere" VALUES (1)' }])).rejects.toThrow();
  await run(Place.replacement([row(3, 'late')]), Place.exists({ Title: 'gone' }));
  expect((await Place.read()).map(({ Title }) => Title)).toEqual(['kept']);
});
