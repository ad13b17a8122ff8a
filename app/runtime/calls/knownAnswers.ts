interface Answer<Content> {
  /** Identifies this version of the answer; missing if the server sent none. */
  mark?: string;
  content: Content;
}

const most = 100;

/** The last answer to each query, most recently used last. */
const answers = new Map<string, Answer<unknown>>();

export function forgetAnswers(): void {
  answers.clear();
}

/**
 * Returns the same object as before if the answer hasn't changed. `ask` gets the mark of the last answer, and returns `undefined` if
 * that answer is still valid.
 */
export async function askAgain<Content>(question: string, ask: (known: string) => Promise<Answer<Content> | undefined>): Promise<Content> {
  const last = answers.get(question) as Answer<Content> | undefined;
  const answer = (await ask(last?.mark ?? '')) ?? last!;
  answers.delete(question);
  if (answer.mark) answers.set(question, answer);
  if (answers.size > most) answers.delete(answers.keys().next().value!);
  return answer.content;
}
