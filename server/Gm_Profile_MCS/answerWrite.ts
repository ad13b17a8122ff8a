import type { Masters } from '../../app/Gm_Profile_IS/masters';
import type { ServerAction } from '../../app/runtime/calls/serverAction';
import type { KnownKind } from '../../app/runtime/records/known';
import type { Fields, RecordKind, Value } from '../../app/runtime/records/record';
import { answer } from '../answer';
import { demand, outcomeOf } from '../replies';

/** Another phone of the member's may have deleted it. */
export const isGone = 'This entry is no longer in your profile.';

/** The handler of an action by which members change their own profile, and nobody else's. */
export function answerWrite<I extends Fields & { Request: RecordKind<string, Fields & { UserID: KnownKind<any, 'caller'> }> }>(
  action: ServerAction<I, { Response: typeof Masters }>,
  write: (request: Value<I['Request']>) => void,
): void {
  answer(action, ({ Request }) => {
    const Response = outcomeOf(() => {
      demandShortTexts(Request);
      write(Request);
    });
    return { Response };
  });
}

/** Names and titles stand in everybody's lists. */
function demandShortTexts({ Base64, AboutMe = '', Description = '', ...lines }: Record<string, unknown>): void {
  demand(`${AboutMe}${Description}`.length <= 5000, 'Please write at most 5000 characters.');
  demand(
    Object.values(lines).every((line) => String(line).length <= 250),
    'Please write at most 250 characters in one line.',
  );
}
