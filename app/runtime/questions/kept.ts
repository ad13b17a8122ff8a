import { replaceEqualDeep, useQuery } from '@tanstack/react-query';
import { isSameSession, readSession } from '../calls/memberSession';
import { run, type Statement } from '../database/localDatabase';
import { type LocalTable, localTable } from '../database/localTable';
import { logError } from '../log';
import { fromJsonText, type Given, type Kind, long, record, text, toJsonText } from '../records/record';
import { queryClient } from './queries';

/** The server's last answers. They belong to the person who asked, and are deleted when a member signs in or out. The newest have the highest ids. */
export const KeptAnswer = localTable('run', record('KeptAnswer', { Id: long, Question: text, Answer: text }), { ofMember: true });

const most = 300;
const oldestRemoval = {
  sql: `DELETE FROM "${KeptAnswer.name}" WHERE "Id" <= (SELECT "Id" FROM "${KeptAnswer.name}" ORDER BY "Id" DESC LIMIT 1 OFFSET ${most})`,
};

/** Where an answer is stored on the phone, for use offline and at the next start. */
export interface AnswerStorage<Answer> {
  /** `undefined` if nothing is stored. */
  read(): Promise<Answer | undefined>;
  replacement(answer: Answer): Statement[];
}

export const storageOf = <Answer>(Question: string, kind: Kind<Answer>): AnswerStorage<Answer> => ({
  async read() {
    const [kept] = await KeptAnswer.read({ where: { Question } });
    try {
      return kept && fromJsonText(kind, kept.Answer);
    } catch {
      // Stored by an older version of the app, in another format.
      return undefined;
    }
  },
  replacement: (answer) => [
    KeptAnswer.removal({ Question }),
    KeptAnswer.addition([{ Id: 0, Question, Answer: toJsonText(kind, answer as Given<Answer>) }]),
    oldestRemoval,
  ],
});

/** Stores the rows of a list in a table, in the same order. */
export const storageIn = <Row, Kept extends { Id: number }>(table: LocalTable<Kept>, row: Kind<Row>): AnswerStorage<Row[]> => ({
  async read() {
    const kept = await table.read();
    return kept.length ? kept.map(({ Id, ...stored }) => ({ ...row.make(), ...stored })) : undefined;
  },
  replacement: (rows) => table.replacement(rows.map((one, position) => ({ ...table.blank(), ...one, Id: position + 1 }))),
});

/** How many times each query has been sent. */
const turns = new Map<string, number>();

/** The returned function says whether the latest request for the query is still the same. */
export function thisTurn(name: string): () => boolean {
  const turn = turns.get(name);
  return () => turns.get(name) === turn;
}

/** Call this before sending a query: its earlier requests are then out of date. The returned function says whether this one is still the latest. */
export function startTurn(name: string): () => boolean {
  turns.set(name, (turns.get(name) ?? 0) + 1);
  return thisTurn(name);
}

/**
 * Sends a query and stores its answer on the phone, unless it equals `known`. Answers that arrive after the member has signed out,
 * or after the query was sent again, aren't stored.
 */
export async function askAndKeep<Answer>(name: string, storage: AnswerStorage<Answer>, ask: () => Promise<Answer>, known?: Answer): Promise<Answer> {
  const isLatest = startTurn(name);
  const session = await readSession();
  const answer = await ask();
  const isNew = known === undefined || replaceEqualDeep(known, answer) !== known;
  // Don't wait for the phone to store it.
  if (isNew && isLatest()) run(storage.replacement(answer), isSameSession(session)).catch((error) => logError('kept answers', error));
  return answer;
}

const keptKey = (name: string) => ['kept answers', name];

/** Updates a stored answer on the screen after it has changed. */
export const readKeptAgain = (name: string) => queryClient.refetchQueries({ queryKey: keptKey(name) });

/** The stored answer, while there is no newer one; `undefined` until it has been read, or if there is none. */
export function useKept<Answer>(name: string, storage: AnswerStorage<Answer>, isNeeded: boolean): Answer | undefined {
  const { data } = useQuery({
    queryKey: keptKey(name),
    queryFn: async () => ({ answer: await storage.read() }),
    networkMode: 'always',
    enabled: isNeeded,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });
  return data?.answer;
}
