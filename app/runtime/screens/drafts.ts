import { useState } from 'react';
import { run } from '../database/localDatabase';
import { localTable } from '../database/localTable';
import { logError } from '../log';
import { long, record, text } from '../records/record';
import { store } from '../store';

/** What a member has written and neither sent nor thrown away. Each field has a row of its own, for one of them may hold a picture. */
export const DraftField = localTable('run', record('DraftField', { Id: long, Draft: text, Field: text, Content: text }), { ofMember: true });

/** Those with a name that somebody has looked at since the member came. */
const drafts = new Map<string, ReturnType<typeof openDraft<any>>>();

/** For a member who is leaving, before his rows do: what is still written to one of his drafts is kept nowhere. */
export const forgetDrafts = () => drafts.clear();

/** What becomes `undefined` counts as not written. */
const written = <Fields extends object>(some: Fields) => Object.fromEntries(Object.entries(some).filter(([, value]) => value !== undefined)) as Fields;

const failed = (error: unknown) => logError('drafts', error);

async function read(Draft: string): Promise<object> {
  const kept = await DraftField.read({ where: { Draft } });
  return Object.fromEntries(kept.map(({ Field, Content }) => [Field, JSON.parse(Content)]));
}

const pauseMilliseconds = 300;

/**
 * Keeps fields on the phone as long as they are wanted there. It pauses between two writes: whoever types leaves time for
 * others in the phone's database. What has been sent leaves at once, so that it does not come back beside itself.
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
      const removals = Object.keys(waiting).map((Field) => DraftField.removal({ Draft, Field }));
      const rows = Object.entries(written(waiting)).map(([Field, value]) => ({ Id: 0, Draft, Field, Content: JSON.stringify(value) }));
      waiting = {};
      await run([...removals, DraftField.addition(rows)]).catch(failed);
      await new Promise<void>((resolve) => {
        endPause = resolve;
        setTimeout(resolve, pauseMilliseconds);
      });
    }
    isBusy = false;
  };
}

/** In characters: a photograph. A document takes a phone's database seconds, during which every screen would wait for it. */
const largest = 500_000;

/** What outlasts the app of fields that were written together: all of them or, with a document in them, none. */
const lasting = (some: object) => (JSON.stringify(some).length > largest ? Object.fromEntries(Object.keys(some).map((field) => [field, undefined])) : some);

function openDraft<Fields extends object>(name = '') {
  const { get: now, set, use: useFields } = store<Partial<Fields>>({});
  const keep = keeper(name, () => drafts.get(name) === draft);
  const draft = {
    now,
    useFields,
    /** Ends when the phone has told what an earlier visit has left. What has been typed by then counts more. */
    isRead: (name ? read(name) : Promise.resolve({})).then((left) => set({ ...left, ...now() })).catch(failed),
    /** Changes what the screen shows, and leaves on the phone what is there. */
    show: (some: Partial<Fields>) => set(written({ ...now(), ...some })),
    write(some: Partial<Fields>): void {
      draft.show(some);
      void keep(lasting(some));
    },
    /** What has been changed since it was `sent` stays. */
    discard(sent = now()): void {
      const fields = (Object.keys(now()) as (keyof Fields)[]).filter((field) => now()[field] === sent[field]);
      draft.write(Object.fromEntries(fields.map((field) => [field, undefined])) as Partial<Fields>);
    },
  };
  return draft;
}

/** For what has arrived though the form that sent it is long closed. */
export async function discardDraft(Draft: string): Promise<void> {
  drafts.get(Draft)?.discard();
  await run([DraftField.removal({ Draft })]);
}

/**
 * What is written under a name stays on the phone until it is discarded: through other screens, a restart and a time without a
 * network, but not after a sign-out. Without a name, it goes with the component.
 */
export function useDraft<Fields extends object>(name?: string) {
  const [draft] = useState(() => {
    const opened = (name && drafts.get(name)) || openDraft<Fields>(name);
    if (name) drafts.set(name, opened);
    return opened;
  });
  return { ...draft, written: draft.useFields() as Partial<Fields> };
}
