import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { CreatePostComment, DeleteMyComments, ReadUnreadNotification } from '../../app/Gm_Feeds_MCS/serverActions';
import { EndSession, RegisterNotification, RegisterUserDevice, UnregisterNotification } from '../../app/Gm_Profile_MCS/serverActions';
import { startPushService } from '../../e2e/standInPushService';

vi.mock('node:timers/promises', () => ({ setTimeout: async () => {} }));

const service = await startPushService();
Object.assign(process.env, service.settings);
// Set the environment first: the server reads its settings when it starts.
const { addMember, callAs, phone, Token } = await import('../testServer');
const { inTransaction, run } = await import('../database');
const { notify, withdrawNotification } = await import('./notifications');

afterAll(service.stop);
beforeEach(() => {
  Object.assign(service, { status: 200, heard: [] });
});

/** From now on, calls come from this phone, where the member has allowed notifications. */
async function signInOn(Uuid: string, memberId: number): Promise<void> {
  callAs(memberId);
  const described = { Platform: 'android', Version: '16', Model: 'P', Manufacturer: 'M', IsVirtual: false, SerialNo: '' };
  await RegisterUserDevice({ Authorization: Token, Request: { ...described, Uuid, Userid: memberId } });
  await RegisterNotification({ UserName: '', UserID: memberId, Authorization: Token });
}

/** Gives a busy machine enough time. */
const soon = (expectation: () => void) => vi.waitFor(expectation, 10_000);
const phonesThatHeard = () => service.heard.map((message) => message.include_aliases.external_id.sort());

test('notifications are pushed to the phones where the member is signed in and allows them, without any names', async () => {
  const [mira, farid] = [addMember(), addMember({ FName: 'Farid' })];
  await signInOn('of Farid', farid);
  for (const name of ['signed out', 'switched off', 'tablet', 'telephone']) {
    await signInOn(name, mira);
    if (name === 'signed out') await EndSession({ Session: phone.session });
    if (name === 'switched off') await UnregisterNotification({ UserID: mira, Authorization: Token });
  }
  notify(mira, 'Comment', 7, 'Farid Osei commented on your post: See you at nine', farid);
  await soon(() => expect(phonesThatHeard()).toEqual([['tablet', 'telephone']]));
  expect(service.heard[0]).toMatchObject({ app_id: 'gradum', target_channel: 'push', data: { Module: 'Comment', ReferenceID: '7' } });
  expect(JSON.stringify(service.heard)).not.toMatch(/Farid|nine/);

  run`UPDATE Member SET IsBlocked = 1 WHERE ID = ${mira}`;
  notify(mira, 'Comment', 8, 'Another');
  notify(farid, 'Chat', 9, 'Somebody sent you a message.');
  await soon(() => expect(phonesThatHeard().slice(1)).toEqual([['of Farid']]));
});

test('nothing is pushed if the transaction fails, or if the notification is withdrawn at once', async () => {
  const [mira, farid] = [addMember(), addMember()];
  await signInOn('telephone', mira);
  const failing = () =>
    inTransaction(() => {
      notify(mira, 'Group', 1, 'It goes wrong after this');
      throw new Error('on purpose');
    });
  expect(failing).toThrow('on purpose');
  notify(mira, 'Request', farid, 'Farid would like to connect.', farid);
  withdrawNotification(mira, 'Request', farid, farid);
  notify(mira, 'News', 3, 'The last one');
  await soon(() => expect(service.heard.map(({ data }) => data.Module)).toEqual(['News']));
});

test('a request that is withdrawn and sent again is pushed once, but every message is pushed', async () => {
  const [mira, farid] = [addMember(), addMember()];
  await signInOn('telephone', mira);
  for (let time = 1; time <= 3; time += 1) {
    notify(mira, 'Request', farid, 'Farid would like to connect.', farid);
    notify(mira, 'Chat', 5, 'Farid sent you a message.', farid);
    await soon(() => expect(service.heard.filter(({ data }) => data.Module === 'Chat')).toHaveLength(time));
    withdrawNotification(mira, 'Request', farid, farid);
  }
  expect(service.heard.filter(({ data }) => data.Module === 'Request')).toHaveLength(1);
});

test("deleting the latest of several comments doesn't make the author's phone ring again", async () => {
  const [mira, farid] = [addMember(), addMember()];
  const { ID: Postid } = run<{ ID: number }>`INSERT INTO Post (MemberID, Audience, AudienceID) VALUES (${mira}, 'school', 1) RETURNING ID`[0]!;
  await signInOn('telephone', mira);
  callAs(farid);
  for (const [index, Comment] of ['first', 'second'].entries()) {
    await CreatePostComment({ Authorization: Token, Request: { Postid, Comment, DraftID: crypto.randomUUID(), Createdby: farid } });
    await soon(() => expect(service.heard).toHaveLength(index + 1));
  }
  const { ID: commentid } = run<{ ID: number }>`SELECT max(ID) AS ID FROM PostComment`[0]!;
  await DeleteMyComments({ userid: String(farid), Source: 'Mobile', commentid: String(commentid), Authorization: Token });
  notify(mira, 'News', 3, 'The last one');
  await soon(() => expect(service.heard.map(({ data }) => data.Module)).toEqual(['Comment', 'Comment', 'News']));
});

test('opening a withdrawn notification on the phone marks no newer one as read', async () => {
  const [mira, farid] = [addMember(), addMember()];
  await signInOn('telephone', mira);
  notify(mira, 'Request', farid, 'Farid would like to connect.', farid);
  await soon(() => expect(service.heard).toHaveLength(1));
  withdrawNotification(mira, 'Request', farid, farid);
  notify(mira, 'News', 1, 'There is a new library');
  await soon(() => expect(service.heard).toHaveLength(2));
  const Notificationid = Number(service.heard[0]!.data.notificationID);
  const { Response } = await ReadUnreadNotification({ Authorization: Token, Request: { Notificationid, Source: 'Mobile', UserID: mira, IsRead: true } });
  expect(Response.Result.Unreadcount).toBe(1);
});

test('if the push service fails, each notification is tried three times, and the failure is logged once', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  service.status = 503;
  const mira = addMember();
  await signInOn('telephone', mira);
  notify(mira, 'News', 1, 'One');
  notify(mira, 'News', 2, 'Two');
  await soon(() => expect(service.heard).toHaveLength(6));
  expect(new Set(service.heard.map(({ idempotency_key }) => idempotency_key)).size).toBe(2);

  service.status = 200;
  notify(mira, 'News', 3, 'Three');
  await soon(() => expect(service.heard.slice(6).map(({ data }) => data.ReferenceID)).toEqual(['3']));
  expect(log).toHaveBeenCalledOnce();
});
