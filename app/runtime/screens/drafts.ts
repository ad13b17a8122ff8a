import { useState } from 'react';
import { run, type Statement } from '../database/localDatabase';
import { localTable } from '../database/localTable';
import { logError } from '../log';
import { long, record, text } from '../records/record';
import { store } from '../store';

/** What a member has written but neither sent nor discarded. Each field has a row of its own, because one may contain a picture. */
export const DraftField = localTable('run', record('DraftField', { Id: long, Draft: text, Field: text, Content: text }), { ofMember: true });

/** The named drafts that have been used since the member signed in. */
const drafts = new Map<string, ReturnType<typeof openDraft<any>>>();

/** Call this when a member signs out, before their rows are deleted: later changes to the drafts aren't stored any more. */
export const forgetDrafts = () => drafts.clear();

/** Leaves out the fields that are `undefined`: they have been removed. */
const written = <Fields extends object>(some: Fields) => Object.fromEntries(Object.entries(some).filter(([, value]) => value !== undefined)) as Fields;

/** The statements that store some fields of a draft, and delete those that are `undefined`. */
function storing(Draft: string, some: object): Statement[] {
  const rows = Object.entries(written(some)).map(([Field, value]) => ({ Id: 0, Draft, Field, Content: JSON.stringify(value) }));
  return [...Object.keys(some).map((Field) => DraftField.removal({ Draft, Field })), DraftField.addition(rows)];
}

const failed = (error: unknown) => logError('drafts', error);

async function read(Draft: string): Promise<object> {
  const kept = await DraftField.read({ where: { Draft } });
  return Object.fromEntries(kept.map(({ Field, Content }) => [Field, JSON.parse(Content)]));
}

const pauseMilliseconds = 300;

/**
 * Stores a draft's fields on the phone. It pauses between writes, so that typing doesn't block the database. Removed fields are
 * deleted at once, so that a text that was sent doesn't reappear as a draft.
 */
function keeper(Draft: string, isWanted: () => boolean) {
  let waiting: object = {};
  let isBusy = false;
  let endPause = () => {};
  return async (some: object): Promise<void> => {
    waiting = { ...waiting, ...some };
    if (Object.values(some).includes(undefined)) endPause();
    if (isBusy) return;
    isBusy = true;
    while (Object.keys(waiting).length && isWanted()) {
      const statements = storing(Draft, waiting);
      waiting = {};
      await run(statements).catch(failed);
      await new Promise<void>((resolve) => {
        endPause = resolve;
        setTimeout(resolve, pauseMilliseconds);
      });
    }
    isBusy = false;
  };
}

/** A text in JSON that is longer than a photograph. Storing a document would block the phone's database, and with it every screen, for seconds. */
const largeFile = /"[^"]{500000}/;

/** Returns what to store of some fields. If there is a large file in them, all of them are removed from the phone. */
const lasting = (some: object) => (largeFile.test(JSON.stringify(some)) ? Object.fromEntries(Object.keys(some).map((field) => [field, undefined])) : some);

function openDraft<Fields extends object>(name = '') {
  const { get: now, set, use: useFields } = store<Partial<Fields>>({});
  const keep = keeper(name, () => drafts.get(name) === draft);
  const draft = {
    now,
    useFields,
    /** Resolves once the stored draft has been read. Anything typed in the meantime takes priority. */
    isRead: (name ? read(name) : Promise.resolve({})).then((left) => set({ ...left, ...now() })).catch(failed),
    /** Changes what the screen shows, but not what is stored. */
    show: (some: Partial<Fields>) => set(written({ ...now(), ...some })),
    write(some: Partial<Fields>): void {
      draft.show(some);
      void keep(lasting(some));
    },
    discard: () => draft.write(Object.fromEntries(Object.keys(now()).map((field) => [field, undefined])) as Partial<Fields>),
  };
  return draft;
}

/** Stores all drafts in full, even large documents. Call this before reloading the page. */
export async function storeDrafts(): Promise<void> {
  const filled = [...drafts].filter(([, { now }]) => Object.keys(now()).length);
  // Without drafts, don't wait for a database that may never open.
  if (filled.length) await run(filled.flatMap(([Draft, { now }]) => storing(Draft, now())));
}

/** Discards a draft whose form may be closed by now. */
export async function discardDraft(Draft: string): Promise<void> {
  const draft = drafts.get(Draft);
  // Fields that are still being read would reappear.
  await draft?.isRead;
  draft?.discard();
  await run([DraftField.removal({ Draft })]);
}

/**
 * A named draft is stored on the phone until it is discarded or the member signs out. It survives other screens, restarts and being
 * offline. A draft without a name lasts as long as the component.
 */
export function useDraft<Fields extends object>(name?: string) {
  const [draft] = useState(() => {
    const opened = (name && drafts.get(name)) || openDraft<Fields>(name);
    if (name) drafts.set(name, opened);
    return opened;
  });
  return { ...draft, written: draft.useFields() as Partial<Fields> };
}
