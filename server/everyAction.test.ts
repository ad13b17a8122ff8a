import { expect, test } from 'vitest';
import type { ServerAction } from '../app/runtime/calls/serverAction';
import { sessionHeader } from '../app/runtime/calls/serverCall';
import { isKnown } from '../app/runtime/records/known';
import type { AnyRecord, Fields, Kind } from '../app/runtime/records/record';
import { mostOf } from '../app/runtime/records/sizes';
import { invite } from './community/groups';
import { acceptRequest, askToConnect, block } from './community/relations';
import { all, rowsWritten, run } from './database';
import { settings } from './settings';
import { firstName, herId, name, secret } from './testMember';
import { addMember, address, callAs, phone, Token } from './testServer';

type Action = ServerAction<Fields, Fields>;

// Finds every declared action, so that new ones are tested too.
const modules = Object.values(import.meta.glob<Record<string, unknown>>('../app/**/serverActions.ts', { eager: true }));
const isAction = (value: unknown): value is Action => typeof value === 'function' && 'endpoint' in value;
const actions = modules
  .flatMap((module) => Object.values(module))
  .filter(isAction)
  .map((action) => [action.endpoint, action] as const);

const [stranger, blocked, reporter] = [addMember(), addMember(), addMember()];
askToConnect(blocked, herId);
acceptRequest(herId, blocked);
invite(herId, herId, [blocked]);
block(herId, blocked);
run`INSERT INTO MemberReport (ReportedBy, ReportedID) VALUES (${reporter}, ${herId})`;

const callers = [
  { who: 'a stranger', id: stranger, mayNotRead: [secret] },
  { who: 'somebody blocked', id: blocked, mayNotRead: [secret, firstName] },
  { who: 'a guest', id: 0, mayNotRead: [secret] },
  // Once the office has blocked her, nobody may read her name, not even in their own lists.
  { who: 'somebody who had reported her', id: reporter, mayNotRead: [secret, firstName], isShutOut: true },
].map((caller) => {
  callAs(caller.id);
  return { ...caller, session: phone.session };
});

interface Offer {
  text(most: number): string;
  number: number;
  flag: boolean;
  /** For actions that accept any member's id: the caller passes their own instead of hers. */
  isAboutCaller?: boolean;
  /** Fills texts, lists and files to their maximum size. */
  isLong?: boolean;
}

const hers = { text: () => name, number: herId, flag: true };
const everyWord = Array.from({ length: 5000 }, (_, place) => place.toString(36)).join(' ');
const offers: Record<string, Offer> = {
  'her ids and all flags': hers,
  'her ids and empty texts': { ...hers, text: () => '' },
  'her ids and no flags': { ...hers, flag: false },
  "her ids, but the caller's own as the member": { ...hers, flag: false, isAboutCaller: true },
  'the maximum size': { ...hers, text: (most) => everyWord.slice(0, most), isLong: true },
  'the name of a built-in property': { text: () => 'constructor', number: -1, flag: true },
  'a negative fraction': { text: () => '-1.5', number: 2 ** 31, flag: true },
  'special characters': { text: () => `"'*%\\`, number: Number.MAX_SAFE_INTEGER, flag: true },
};

/** Inputs that choose a part of a list. */
const amounts: Record<string, number> = { pgno: 0, pageno: 0, page: 0, StartIndex: 0, MaxRecords: 100, totalcount: 100 };
const photograph = btoa('\xff\xd8\xff');

function inputsOf({ fields }: AnyRecord, offer: Offer, callerId: number): Record<string, unknown> {
  const amountOf = (field: string, kind: Kind<unknown>) => (kind.type === 'text' ? String(amounts[field]) : amounts[field]);
  const isAmount = (field: string) => offer.number === herId && field in amounts;
  return Object.fromEntries(Object.entries(fields).map(([field, kind]) => [field, isAmount(field) ? amountOf(field, kind) : valueFor(kind, offer, callerId)]));
}

function valueFor(kind: Kind<unknown>, offer: Offer, callerId: number): unknown {
  if ('fields' in kind) return inputsOf(kind as AnyRecord, offer, callerId);
  const most = mostOf(kind) ?? 0;
  if (kind.item) return Array(offer.isLong ? most : 1).fill(valueFor(kind.item, offer, callerId));
  if (isKnown(kind)) {
    const known = { 'access token': Token, client: 'Mobile', caller: callerId, member: offer.isAboutCaller ? callerId : herId }[kind.known];
    return kind.type === 'text' ? String(known) : known;
  }
  const file = photograph.padEnd(offer.isLong ? Math.floor(most / 3) * 4 : 0, 'A');
  const values: Partial<Record<typeof kind.type, unknown>> = {
    text: offer.text(most),
    boolean: offer.flag,
    'binary data': file,
    'date-time': '1980-05-14 00:00:00',
  };
  try {
    return kind.read(values[kind.type] ?? offer.number, '');
  } catch {
    return kind.make();
  }
}

settings.isBehindProxy = true;
let calls = 0;

async function call(action: Action, inputs: object, session: string) {
  calls += 1;
  // A different address for each call, so that the limits per address don't stop the test.
  const headers = { 'Content-Type': 'application/json', [sessionHeader]: session, 'X-Forwarded-For': `10.0.${calls >> 8}.${calls & 255}` };
  const body = JSON.stringify({ version: action.version(), inputs: action.inputs.write(inputs) });
  const start = process.cpuUsage();
  const response = await fetch(`${address}/${action.endpoint}`, { method: 'POST', headers, body });
  const text = await response.text();
  const { user, system } = process.cpuUsage(start);
  return { status: response.status, text, secondsOfWork: (user + system) / 1_000_000 };
}

/** All rows that don't contain the caller's id. */
function rowsOfOthers(callerId: number): Set<string> {
  // Leaves out the internal tables of the search indexes.
  const tables = all<{ name: string }>`SELECT name FROM pragma_table_list WHERE type = 'table' AND schema = 'main' AND name NOT LIKE 'sqlite%'`;
  const rowsOf = (table: string) => all<object>([`SELECT * FROM ${table}`] as unknown as TemplateStringsArray);
  const isOfOthers = (row: object) => !callerId || !Object.values(row).includes(callerId);
  return new Set(
    tables.flatMap((table) =>
      rowsOf(table.name)
        .filter(isOfOthers)
        .map((row) => `${table.name} ${JSON.stringify(row)}`),
    ),
  );
}

/**
 * In seconds of processor time, which hardly depends on how busy the machine is. Real faults took from 3 to 35, and normal actions
 * take less than half a second.
 */
const maxWork = 2;

test('the test member has a row in every table about members, so that the next test covers them all', () => {
  const columns = all<{ place: string; name: string }>`
    SELECT Place.name AS place, Field.name FROM sqlite_schema AS Place JOIN pragma_table_info(Place.name) AS Field
    LEFT JOIN pragma_foreign_key_list(Place.name) AS Reference ON "from" = Field.name
    WHERE Place.type = 'table' AND (Reference."table" = 'Member' OR Field.name IN ('MemberID', 'UserID', 'OwnerID'))`;
  const hers = columns.filter(({ place, name }) => all([`SELECT 1 FROM ${place} WHERE ${name} = ${herId} LIMIT 1`] as unknown as TemplateStringsArray).length);
  const known = new Set(hers.map(({ place }) => place));
  const missing = columns.map(({ place }) => place).filter((place) => !known.has(place));
  expect(missing, 'Add a row for each of these tables to server/testMember.ts').toEqual([]);
});

test.each(actions)("%s has a handler, which neither reveals nor changes other members' data, and doesn't take long", async (_, action) => {
  for (const { who, id, session, mayNotRead, isShutOut = false } of callers) {
    run`UPDATE Member SET IsBlocked = ${isShutOut} WHERE ID = ${herId}`;
    for (const [offer, values] of Object.entries(offers)) {
      run`BEGIN`;
      const writtenBefore = rowsWritten();
      const { status, text, secondsOfWork } = await call(action, inputsOf(action.inputs, values, id), session);
      const after = rowsWritten() === writtenBefore ? undefined : rowsOfOthers(id);
      run`ROLLBACK`;
      const told = mayNotRead.filter((word) => text.includes(word));
      const changed = after ? [...rowsOfOthers(id)].filter((row) => !after.has(row)) : [];
      const failure = status === 404 || status >= 500 ? text : '';
      const sent = `${who} sent ${offer}`;
      expect(failure, `The call failed when ${sent}. Is the handler's file listed in server/handlers.ts?`).toBe('');
      expect(told, `The answer contained hidden data when ${sent}. Does the query use isSeenBy? For texts that everyone may read, see testMember.ts`).toEqual(
        [],
      );
      expect(changed, `Rows of other members changed when ${sent}. Does the handler check whose rows they are?`).toEqual([]);
      expect(secondsOfWork, `The call took too long when ${sent}`).toBeLessThan(maxWork);
    }
  }
});

const namesCaller = ({ fields }: AnyRecord): boolean =>
  Object.values(fields).some((kind) => ('fields' in kind ? namesCaller(kind as AnyRecord) : isKnown(kind) && kind.known === 'caller'));

test.each(actions.filter(([, { inputs }]) => namesCaller(inputs)))('%s refuses callers who claim to be another member', async (_, action) => {
  for (const { id, session } of callers) {
    const { text } = await call(action, inputsOf(action.inputs, hers, herId), session);
    expect(JSON.parse(text).failure).toMatch(id ? /^refused$/ : /^session ended$/);
  }
});
