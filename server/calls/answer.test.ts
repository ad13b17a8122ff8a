import { expect, test, vi } from 'vitest';
import { PostCreatePostRequest } from '../../app/Gm_Feeds_IS/posts';
import { CreatePost } from '../../app/Gm_Feeds_MCS/serverActions';
import {
  BinaryDataSize,
  CreateHelpAndSupport,
  GetOneSignalAPPID,
  GetSettings,
  LoginFlow,
  MultipartUpload,
  PostAccessToken,
} from '../../app/Gm_Profile_MCS/serverActions';
import { sessionHeader, stateHeader } from '../../app/runtime/calls/serverCall';
import { one, run } from '../database';
import { addMember, address, callAs, phone, Token } from '../testServer';
import { answerEverybody } from './answer';
import { memberOfSession } from './caller';

const request = (endpoint: string, body: string, headers?: Record<string, string>) =>
  fetch(`${address}/${endpoint}`, { method: 'POST', headers: { 'Content-Type': 'application/json', ...headers }, body });

const signIn = (inputs: unknown) => JSON.stringify({ version: LoginFlow.version(), inputs });

test.each([
  ['an unknown action', 'screenservices/Gm_Profile_MCS/ActionFly', '{}', 404, 'unknown action'],
  ['invalid JSON', LoginFlow.endpoint, '{"version":', 400, 'malformed'],
  ["JSON that isn't an object", LoginFlow.endpoint, 'null', 409, 'outdated'],
  ['an outdated interface', LoginFlow.endpoint, '{"version":"AAAAAAAAAAAAAAAAAAAAAA","inputs":{}}', 409, 'outdated'],
  ['no inputs', LoginFlow.endpoint, signIn(undefined), 400, 'malformed'],
  ['an input of the wrong type', LoginFlow.endpoint, signIn({ Request: { userName: 7 }, Token }), 400, 'malformed'],
  ['no access token', LoginFlow.endpoint, signIn({ Request: { userName: 'a' } }), 401, 'token refused'],
  ['too much text', LoginFlow.endpoint, signIn({ Request: { userName: 'a'.repeat(200_000) }, Token }), 400, 'malformed'],
  ['a file from a guest', MultipartUpload.endpoint, signIn({ File: 'a'.repeat(11_000_000) }), 401, 'session ended'],
])('a request with %s is refused with a reason, and the server keeps running', async (_, endpoint, body, status, failure) => {
  const answer = await request(endpoint, body);
  expect(answer.status).toBe(status);
  expect(await answer.json()).toEqual({ failure, message: expect.any(String) });
  expect((await PostAccessToken()).Response.Token_type).toBe('Bearer');
});

test('a member can send a large file, but not thousands of small values, which would take long to parse', async () => {
  callAs(addMember());
  expect((await BinaryDataSize({ BinaryData: 'A'.repeat(2_000_000) })).Size).toBe(1_500_000);
  const json = JSON.stringify({ version: BinaryDataSize.version(), inputs: {}, more: Array(50_000).fill([]) });
  const answer = await request(BinaryDataSize.endpoint, json, { [sessionHeader]: phone.session });
  expect(await answer.json()).toMatchObject({ failure: 'malformed', message: 'The request is too long' });
});

test('an input may be as large as its declaration says, and no larger', async () => {
  const Createdby = addMember();
  callAs(Createdby);
  const help = { Id: 0, FirstName: 'Amara', Email: 'amara@example.org', PhoneCode: '', Phone: '', Message: 'Help!' };
  const ask = (given: object) => CreateHelpAndSupport({ Source: { HelpAndSupport: { ...help, ...given } } });
  // These characters take up the most space in JSON.
  expect((await ask({ Message: '\x01'.repeat(5000) })).Id).toBeGreaterThan(0);
  await expect(ask({ Message: 'a'.repeat(5001) })).rejects.toThrow('Please write at most 5000 characters.');
  await expect(ask({ FirstName: 'a'.repeat(255) })).rejects.toMatchObject({ failure: 'malformed' });
  await expect(BinaryDataSize({ BinaryData: btoa('a'.repeat(2 ** 21 + 1)) })).rejects.toThrow('Please choose a smaller file.');
  const tagging = { ...PostCreatePostRequest.make(), Createdby, TaggedMembers: Array(101).fill(1) };
  await expect(CreatePost({ Authorization: Token, Request: tagging })).rejects.toThrow('Please choose at most 100.');
});

test.each<[name: string, change: (member: number) => unknown, status: number, failure: string]>([
  ['somebody with a made-up session', () => Object.assign(phone, { session: 'made up' }), 401, 'session ended'],
  ['a deleted member', (member) => run`DELETE FROM Member WHERE ID = ${member}`, 401, 'session ended'],
  ['a blocked member', (member) => run`UPDATE Member SET IsBlocked = 1 WHERE ID = ${member}`, 403, 'blocked'],
])('the request of %s is refused', async (_, change, status, failure) => {
  const member = addMember();
  callAs(member);
  change(member);
  const answer = await request(GetSettings.endpoint, '{}', { [sessionHeader]: phone.session });
  expect(answer.status).toBe(status);
  expect(await answer.json()).toMatchObject({ failure });
});

test('a session expires after 90 days without use, even if the clock was behind for a moment', async () => {
  const member = addMember();
  callAs(member);
  const callAfter = (days: number) => {
    run`UPDATE Session SET UsedOn = date('now', ${`${-days} days`}) WHERE MemberID = ${member}`;
    return GetSettings({ UserID: String(member), Authorization: Token });
  };
  await callAfter(89);
  await callAfter(-100);
  expect(one`SELECT UsedOn > date('now') AS IsKept FROM Session WHERE MemberID = ${member}`).toEqual({ IsKept: 1 });
  await expect(callAfter(90)).rejects.toMatchObject({ failure: 'session ended' });
});

test('members can still read when nothing can be written, for example because the disk is full', async () => {
  const member = addMember();
  callAs(member);
  run`UPDATE Session SET UsedOn = date('now', '-1 day') WHERE MemberID = ${member}`;
  run`PRAGMA query_only = 1`;
  const settings = GetSettings({ UserID: String(member), Authorization: Token });
  await expect(settings.finally(() => run`PRAGMA query_only = 0`)).resolves.toBeTruthy();
});

test('logging in again and again ends the oldest sessions, so that they never fill the disk', () => {
  const member = addMember();
  callAs(member);
  run`UPDATE Session SET UsedOn = date('now', '-1 day') WHERE MemberID = ${member}`;
  const oldest = phone.session;
  for (let count = 0; count < 100; count += 1) callAs(member);
  expect([oldest, phone.session].map(memberOfSession)).toEqual([0, member]);
  expect(one`SELECT count(*) AS Sessions FROM Session WHERE MemberID = ${member}`).toEqual({ Sessions: 100 });
});

test('answers to members show whether the database has changed', async () => {
  const member = addMember();
  callAs(member);
  const inputs = { UserID: String(member), Authorization: Token };
  const ask = () => request(GetSettings.endpoint, JSON.stringify({ version: GetSettings.version(), inputs }), { [sessionHeader]: phone.session });
  const hear = async () => (await ask()).headers.get(stateHeader);
  const before = await hear();
  expect(before).toBeTruthy();
  expect(await hear()).toBe(before);
  addMember();
  expect(await hear()).not.toBe(before);
});

test("the app in a phone's shell can call the server, but other websites can't", async () => {
  const callFrom = (Origin: string) => request(GetOneSignalAPPID.endpoint, '', { Origin });
  // Other websites may send these content types without the browser asking us first.
  for (const kind of ['text/plain', 'application/x-www-form-urlencoded', 'multipart/form-data; boundary=application/json']) {
    expect((await request(PostAccessToken.endpoint, signIn({}), { 'Content-Type': kind })).status).toBe(400);
  }
  // A website may read an answer only if we allow it. That applies to errors too.
  expect((await callFrom('capacitor://localhost')).headers.get('Access-Control-Allow-Origin')).toBe('capacitor://localhost');
  expect((await callFrom('https://elsewhere.example')).headers.get('Access-Control-Allow-Origin')).toBeNull();
});

test('an unexpected error is logged, and the caller learns nothing about it', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const error = new Error('no such column: PasswordHash');
  answerEverybody(GetOneSignalAPPID, () => {
    throw error;
  });
  const answer = await request(GetOneSignalAPPID.endpoint, JSON.stringify({ version: GetOneSignalAPPID.version(), inputs: {} }));
  expect(await answer.json()).toEqual({ failure: 'server error', message: 'The server failed' });
  expect(log).toHaveBeenCalledWith(expect.any(String), error);
});
