import type { HelpAndSupport } from '../Gm_CMS_CS/records';
import { type DeedOptions, perform } from '../runtime/deeds/deeds';
import { dateTime, long, record, text, type Value } from '../runtime/records/record';
import * as server from './serverActions';

/** What the feedback pop-up sends. */
export const AppRequest = record('AppRequest', { UserId: long, FeedBack: text, Comments: text, DateandTime: dateTime, Username: text });

export async function AppFeeBack(Request: Value<typeof AppRequest>, deed: DeedOptions): Promise<void> {
  const { UserId: UserID, FeedBack: Feedback, Comments, DateandTime, Username: UserName } = Request;
  // Only the date matters, not the time.
  const DateAndTime = DateandTime && `${DateandTime.slice(0, 10)} 00:00:00`;
  const Source = { AppFeedback: { Id: 0, Comments, UserID, DateAndTime, Feedback, UserName } };
  await perform(server.CreateOrUpdateAppFeedback, { Source }, { ...deed, subject: 'Your feedback' });
}

export async function CreateHelpNSupport(request: Value<typeof HelpAndSupport>, deed: DeedOptions): Promise<void> {
  await perform(server.CreateHelpAndSupport, { Source: { HelpAndSupport: { ...request, Id: 0 } } }, { ...deed, subject: 'Your message' });
}
