import { useState } from 'react';
import { run, type Statement } from './database/localDatabase';
import { localTable } from './database/localTable';
import { logError } from './log';
import { long, record, text } from './records/record';
import { store } from './store';

/** What a member has written and neither sent nor thrown away. Each field has a row of its own, for one of them may hold a picture. */
export const DraftField = localTable('run', record('DraftField', { Id: long, Draft: text, Field: text, Content: text }), { ofMember: true });

/** Those with a name that somebody has looked at since the member came. */
const drafts = new Map<string, ReturnType<typeof openDraft<any>>>();

/** For a member who is leaving, before his rows do: what is still written to one of his drafts is kept nowhere. */
export const forgetDrafts = () => drafts.clear();

const withoutNothing = <Fields extends object>(some: Fields) => Object.fromEntries(Object.entries(some).filter(([, value]) => value !== undefined)) as Fields;

const failed = (error: unknown) => logError('drafts', error);

function openDraft<Fields extends object>(name = '') {
  const { get: now, set, use: useFields } = store<Partial<Fields>>({});

  async function read(): Promise<void> {
    const kept = name ? await DraftField.read({ where: { Draft: name } }) : [];
    // What has been typed by then counts more.
    if (kept.length) set({ ...Object.fromEntries(kept.map(({ Field, Content }) => [Field, JSON.parse(Content)])), ...now() });
  }

  async function keep(...statements: Statement[]): Promise<void> {
    if (drafts.get(name) === draft) await run(statements).catch(failed);
  }

  /** Changes what the screen shows, and leaves on the phone what is there. */
  const show = (some: Partial<Fields>) => set(withoutNothing({ ...now(), ...some }));

  const draft = {
    now,
    useFields,
    /** Ends when the phone has told what an earlier visit has left. */
    isRead: read().catch(failed),
    show,
    /** What becomes `undefined` counts as not written. */
    write(some: Partial<Fields>): void {
      show(some);
      const rows = Object.entries(withoutNothing(some)).map(([Field, value]) => ({ Id: 0, Draft: name, Field, Content: JSON.stringify(value) }));
      void keep(...Object.keys(some).map((Field) => DraftField.removal({ Draft: name, Field })), DraftField.addition(rows));
    },
    /** What has been changed since it was `sent` stays. */
    discard(sent = now()): void {
      const fields = (Object.keys(now()) as (keyof Fields)[]).filter((field) => now()[field] === sent[field]);
      draft.write(Object.fromEntries(fields.map((field) => [field, undefined])) as Partial<Fields>);
    },
  };
  return draft;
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
