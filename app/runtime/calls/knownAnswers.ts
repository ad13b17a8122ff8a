interface Answer<Content> {
  /** Tells it from all others; none where the server did not say. */
  mark?: string;
  content: Content;
}

const most = 100;

/** The last answer to each question. What was asked last stands last. */
const answers = new Map<string, Answer<unknown>>();

export function forgetAnswers(): void {
  answers.clear();
}

/**
 * Gives the very same object as before where the answer is still the same. `ask` gets the mark of
 * the last answer, and gives nothing where that one still holds.
 */
export async function askAgain<Content>(question: string, ask: (known: string) => Promise<Answer<Content> | undefined>): Promise<Content> {
  const last = answers.get(question) as Answer<Content> | undefined;
  const answer = (await ask(last?.mark ?? '')) ?? last!;
  answers.delete(question);
  if (answer.mark) answers.set(question, answer);
  if (answers.size > most) answers.delete(answers.keys().next().value!);
  return answer.content;
}
