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

/** Texts for the lock screen, where anybody can read them, so they contain no names. */
const sentences: Record<NotificationType, string> = {
  Like: 'Someone likes your post.',
  Comment: 'There is a new comment on your post.',
  Tag: 'Someone tagged you in a post.',
  Request: 'Someone would like to connect.',
  Network: 'You have a new connection.',
  Group: 'There is news from one of your groups.',
  Chat: 'You have a new message.',
  Event: 'There is news about an event.',
  News: 'There is a new article in the news.',
  Mentoring: 'There is news about your mentoring.',
};

export const hasPushService = () => Boolean(settings.pushAppId && settings.pushKey);

const service = reportsOn('The push service');

const inTurn = takeTurns({ atOnce: 8, waiting: 5000 });

/** A set, because ids can repeat: after a rollback, the next notification gets the same id. */
const waiting = new Set<number>();

/** Sends a notification to the member's phones too, once the current transaction is over. It runs in the background. */
export function pushLater(notificationId: number): void {
  if (!hasPushService() || waiting.has(notificationId)) return;
  waiting.add(notificationId);
  setImmediate(async () => {
    try {
      await inTurn('', () => push(notificationId));
    } catch (error) {
      // Too much is waiting, because the push service has been failing for a while.
      waiting.delete(notificationId);
      service.fails(error as Error);
    }
  });
}

const pausesAfterFailures = [2000, 20_000, 0];

/** Stops somebody from making a phone ring again and again by sending and withdrawing a request. */
const rings = limit(1, 10);

/** Whether the same person has just caused the same notification. Messages and comments always ring, because each one is new. */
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
    // By now, it may have been withdrawn or read, or the member may have signed out.
    const message = messageAbout(notificationId);
    if (!message) return;
    try {
      await send({ ...message, idempotency_key });
      return;
    } catch (error) {
      service.fails(error as Error);
    }
    // With `ref: false`, the operator's command can end while a retry is waiting.
    await pause(milliseconds, undefined, { ref: false });
  }
}

/** `undefined` if there is nothing to send. Notifications older than ten minutes aren't sent. */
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
    // Newer notifications about the same thing replace older ones on the phone.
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
