import { randomUUID } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';
import type { NotificationType } from '../../app/Gm_Feeds_IS/notifications';
import { Data } from '../../app/Gradum/Common/pushPayload';
import { isInUse } from '../calls/caller';
import { limit } from '../calls/limits';
import { takeTurns } from '../calls/turns';
import { all, one } from '../database';
import { reportsOn } from '../mistakes';
import { settings } from '../settings';

/** What anybody may read who sees the phone lie on a table. */
const sentences: Record<NotificationType, string> = {
  Like: 'Somebody likes your post.',
  Comment: 'There is a new comment on your post.',
  Tag: 'Somebody tagged you in a post.',
  Request: 'Somebody would like to connect.',
  Network: 'You have a new connection.',
  Group: 'There is news from one of your groups.',
  Chat: 'You have a new message.',
  Event: 'There is news about an event.',
  News: 'There is news for you.',
  Mentoring: 'There is news about your mentoring.',
};

export const hasPushService = () => Boolean(settings.pushAppId && settings.pushKey);

const service = reportsOn('The push service');

const inTurn = takeTurns({ atOnce: 8, waiting: 5000 });

/** One that was never written, as its transaction failed, leaves its id to the next. */
const waiting = new Set<number>();

/** Tells the phones of the member, too, as soon as the transaction that tells him is over. Nobody waits for it. */
export function pushLater(notificationId: number): void {
  if (!hasPushService() || waiting.has(notificationId)) return;
  waiting.add(notificationId);
  setImmediate(async () => {
    try {
      await inTurn('', () => push(notificationId));
    } catch (error) {
      // Too many are waiting, for a service that has failed for long.
      waiting.delete(notificationId);
      service.fails(error as Error);
    }
  });
}

const pausesAfterFailures = [2000, 20_000, 0];

/** Whoever asks and withdraws in turn lets no phone ring again and again. */
const rings = limit(1, 10);

/** Whether somebody has just let the phone ring for the same. What he says is new each time. */
function hasJustRung(notificationId: number): boolean {
  const told = one<{ Key: string }>`
    SELECT concat_ws(' ', MemberID, Module, ReferenceID, ActorID) AS Key FROM Notification
    WHERE ID = ${notificationId} AND ActorID IS NOT NULL AND Module NOT IN ('Chat', 'Comment')`;
  if (!told) return false;
  if (!rings.hasRoom(told.Key)) return true;
  rings.add(told.Key);
  return false;
}

async function push(notificationId: number): Promise<void> {
  waiting.delete(notificationId);
  if (hasJustRung(notificationId)) return;
  const idempotency_key = randomUUID();
  for (const milliseconds of pausesAfterFailures) {
    // It may be withdrawn or read by now, and its member signed out.
    const message = messageAbout(notificationId);
    if (!message) return;
    try {
      await send({ ...message, idempotency_key });
      return;
    } catch (error) {
      service.fails(error as Error);
    }
    // The operator's command does not wait for a service that fails.
    await pause(milliseconds, undefined, { ref: false });
  }
}

/** Nothing where no phone is to hear of it. After ten minutes it is no news. */
function messageAbout(notificationId: number): object | undefined {
  const phones = all<{ Module: NotificationType; ReferenceID: number; Uuid: string }>`
    SELECT Module, ReferenceID, Uuid FROM Notification
    JOIN Member ON Member.ID = Notification.MemberID AND NOT IsBlocked
    JOIN Session ON Session.MemberID = Member.ID AND ${isInUse}
    JOIN Device ON Device.Session = Session.Hash AND IsPushed
    WHERE Notification.ID = ${notificationId} AND NOT IsRead AND Notification.CreatedOn > datetime('now', '-10 minutes')`;
  if (!phones[0]) return undefined;
  const { Module, ReferenceID } = phones[0];
  return {
    target_channel: 'push',
    include_aliases: { external_id: phones.map(({ Uuid }) => Uuid) },
    headings: { en: 'Gradum' },
    contents: { en: sentences[Module] },
    // A phone shows the latest only of those that tell of the same.
    collapse_id: `${Module} ${ReferenceID}`,
    data: Data.write({ ...Data.make(), Module, ReferenceID: String(ReferenceID), notificationID: String(notificationId) }),
  };
}

async function send(message: object): Promise<void> {
  const response = await fetch(`${settings.pushServer}/notifications`, {
    method: 'POST',
    headers: { Authorization: `Key ${settings.pushKey}`, 'Content-Type': 'application/json' },
    body: JSON.stringify({ app_id: settings.pushAppId, ...message }),
    signal: AbortSignal.timeout(5000),
  });
  const said = await response.text();
  if (!response.ok) throw new Error(`${response.status} ${said.slice(0, 200)}`);
  service.works();
}
