import { replaceEqualDeep, useQuery } from '@tanstack/react-query';
import { isSameSession, readSession } from '../calls/memberSession';
import { run, type Statement } from '../database/localDatabase';
import { type LocalTable, localTable } from '../database/localTable';
import { logError } from '../log';
import { fromJsonText, type Given, type Kind, long, record, text, toJsonText } from '../records/record';

/** What the server answered last. It belongs to whoever asked, and goes when a member signs in or out. The latest answers have the highest ids. */
export const KeptAnswer = localTable('run', record('KeptAnswer', { Id: long, Question: text, Answer: text }), { ofMember: true });

const most = 300;
const oldestRemoval = {
  sql: `DELETE FROM "${KeptAnswer.name}" WHERE "Id" <= (SELECT "Id" FROM "${KeptAnswer.name}" ORDER BY "Id" DESC LIMIT 1 OFFSET ${most})`,
};

/** Where an answer stands on the phone, for a time without a network and for the next start. */
export interface Place<Answer> {
  /** Nothing where none is kept. */
  read(): Promise<Answer | undefined>;
  replacement(answer: Answer): Statement[];
}

export const placeOf = <Answer>(Question: string, kind: Kind<Answer>): Place<Answer> => ({
  async read() {
    const [kept] = await KeptAnswer.read({ where: { Question } });
    try {
      return kept && fromJsonText(kind, kept.Answer);
    } catch {
      // An earlier version of the app has kept something else.
      return undefined;
    }
  },
  replacement: (answer) => [
    KeptAnswer.removal({ Question }),
    KeptAnswer.addition([{ Id: 0, Question, Answer: toJsonText(kind, answer as Given<Answer>) }]),
    oldestRemoval,
  ],
});

/** A table that keeps the rows of one list, in the list's order. */
export const placeIn = <Row, Kept extends { Id: number }>(table: LocalTable<Kept>, row: Kind<Row>): Place<Row[]> => ({
  async read() {
    const kept = await table.read();
    return kept.length ? kept.map(({ Id, ...stored }) => ({ ...row.make(), ...stored })) : undefined;
  },
  replacement: (rows) => table.replacement(rows.map((one, position) => ({ ...table.blank(), ...one, Id: position + 1 }))),
});

/** How often each question has been asked. */
const turns = new Map<string, number>();

/** What is on its way then is no longer the latest. */
export function passTurn(name: string): () => boolean {
  const turn = (turns.get(name) ?? 0) + 1;
  turns.set(name, turn);
  return () => turns.get(name) === turn;
}

/**
 * Asks, and keeps the answer on the phone, unless it is the one `known` already. An answer stays out that comes after its
 * member has left the phone, or after the question was asked anew.
 */
export async function askAndKeep<Answer>(name: string, place: Place<Answer>, ask: () => Promise<Answer>, known?: Answer): Promise<Answer> {
  const isLatest = passTurn(name);
  const session = await readSession();
  const answer = await ask();
  const isNew = known === undefined || replaceEqualDeep(known, answer) !== known;
  // Nobody waits until the phone has kept it.
  if (isNew && isLatest()) run(place.replacement(answer), isSameSession(session)).catch((error) => logError('kept answers', error));
  return answer;
}

/** What is kept, for as long as it is needed in place of an answer; `undefined` where there is nothing, and until it has been read. */
export function useKept<Answer>(name: string, place: Place<Answer>, isNeeded: boolean): Answer | undefined {
  const { data } = useQuery({
    queryKey: ['kept answers', name],
    queryFn: async () => ({ answer: await place.read() }),
    networkMode: 'always',
    enabled: isNeeded,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });
  return data?.answer;
}
