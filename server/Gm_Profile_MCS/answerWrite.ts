import type { Masters } from '../../app/Gm_Profile_IS/masters';
import type { Fields, Kind, Value } from '../../app/runtime/record';
import type { ServerAction } from '../../app/runtime/serverAction';
import { answer } from '../answer';
import { demand, outcomeOf } from '../replies';

const longestText = 5000;

/** The handler of an action by which members change their own profile, and nobody else's. */
export function answerWrite<I extends Fields & { Request: Kind<any> }>(
  action: ServerAction<I, { Response: typeof Masters }>,
  write: (request: Value<I['Request']>) => void,
): void {
  answer(action, ({ Request }, caller) => {
    caller.mustBe(Request.UserID);
    const isLong = Object.entries(Request).some(([field, value]) => field !== 'Base64' && String(value).length > longestText);
    const Response = outcomeOf(() => {
      demand(!isLong, `Please write at most ${longestText} characters.`);
      write(Request);
    });
    return { Response };
  });
}
