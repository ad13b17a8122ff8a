import { expect, test } from 'vitest';
import { one, run } from '../../server/database';
import { addMember } from '../../server/testServer';
import { markOpenedNotificationAsRead, openedPush } from './pushNotification';
import { PasswordHash, signInAs } from './testPhone';

const opened = (additionalData?: object) =>
  openedPush(JSON.stringify({ notification: { payload: { notificationId: 'of the push service', additionalData } } }));
const unread = () => one<{ IDs: string }>`SELECT ifnull(group_concat(ID), '') AS IDs FROM Notification WHERE NOT IsRead`!.IDs;

test('only the notification that the member has opened is marked as read', async () => {
  const id = addMember({ UserName: 'mira@example.org', PasswordHash });
  const other = addMember();
  run`INSERT INTO Notification (ID, MemberID, Content) VALUES (57, ${id}, ''), (58, ${id}, ''), (59, ${other}, '')`;
  await markOpenedNotificationAsRead(opened({ notificationID: '57' }));
  expect(unread(), 'while nobody is signed in').toBe('57,58,59');

  await signInAs('mira@example.org');
  for (const data of [undefined, { notificationID: '' }, { notificationID: 'x' }, { notificationID: '59' }]) await markOpenedNotificationAsRead(opened(data));
  expect(unread()).toBe('57,58,59');
  await markOpenedNotificationAsRead(opened({ notificationID: '57', ReferenceID: '3', Module: 'Event' }));
  expect(unread()).toBe('58,59');
});
