import { run } from '../runtime/database/localDatabase';
import { AnsweredPrompt } from './localTables';

export type Prompt = 'profile' | 'newsletter';

const fortnight = 14 * 24 * 60 * 60 * 1000;

/** Whether the prompt must stay hidden, because the member has answered it in the last two weeks. */
export async function isSilent(Prompt: Prompt): Promise<boolean> {
  return (await AnsweredPrompt.first({ where: { Prompt } })).SilentUntil > Date.now();
}

export async function silence(Prompt: Prompt): Promise<void> {
  await run([AnsweredPrompt.removal({ Prompt }), AnsweredPrompt.addition([{ Id: 0, Prompt, SilentUntil: Date.now() + fortnight }])]);
}
