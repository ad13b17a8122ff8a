import { expect, test } from 'vitest';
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
import { addMember, address, callAs, phone, Token } from '../testServer';

const request = (endpoint: string, body: string, headers?: Record<string, string>) =>
  fetch(`${address}/${endpoint}`, { method: 'POST', headers: { 'Content-Type': 'application/json', ...headers }, body });

const signIn = (inputs: unknown) => JSON.stringify({ version: LoginFlow.version(), inputs });

test.each([
  ['an action that does not exist', 'screenservices/Gm_Profile_MCS/ActionFly', '{}', 404, 'unknown action'],
  ['no JSON', LoginFlow.endpoint, '{"version":', 400, 'malformed'],
  ['JSON that is no record', LoginFlow.endpoint, 'null', 409, 'outdated'],
  ['an interface of another day', LoginFlow.endpoint, '{"version":"AAAAAAAAAAAAAAAAAAAAAA","inputs":{}}', 409, 'outdated'],
  ['no inputs', LoginFlow.endpoint, signIn(undefined), 400, 'malformed'],
  ['an input of a wrong type', LoginFlow.endpoint, signIn({ Request: { userName: 7 }, Token }), 400, 'malformed'],
  ['no access token', LoginFlow.endpoint, signIn({ Request: { userName: 'a' } }), 401, 'token refused'],
  ['more than a server wants to read', LoginFlow.endpoint, signIn({ Request: { userName: 'a'.repeat(200_000) }, Token }), 400, 'malformed'],
  ['a file of nobody', MultipartUpload.endpoint, signIn({ File: 'a'.repeat(11_000_000) }), 401, 'session ended'],
])('a request with %s is refused in words, and the server goes on', async (_, endpoint, body, status, failure) => {
  const answer = await request(endpoint, body);
  expect(answer.status).toBe(status);
  expect(await answer.json()).toEqual({ failure, message: expect.any(String) });
  expect((await PostAccessToken()).Response.Token_type).toBe('Bearer');
});

test('a member may send a file, but not thousands of small things, which take long to read', async () => {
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

test('a session that nobody has opened is none', async () => {
  const UserID = String(addMember());
  phone.session = 'made up';
  await expect(GetSettings({ UserID, Authorization: Token })).rejects.toMatchObject({ failure: 'session ended' });
});

test('members hear whether anybody has written anything since', async () => {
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

test("the app may call from a phone's shell, and no other page may", async () => {
  const callFrom = (Origin: string) => request(GetOneSignalAPPID.endpoint, '', { Origin });
  // Other websites may send these content types without the browser asking us first.
  for (const kind of ['text/plain', 'application/x-www-form-urlencoded', 'multipart/form-data; boundary=application/json']) {
    expect((await request(PostAccessToken.endpoint, signIn({}), { 'Content-Type': kind })).status).toBe(400);
  }
  // A website may read an answer only if we allow it. That applies to errors too.
  expect((await callFrom('capacitor://localhost')).headers.get('Access-Control-Allow-Origin')).toBe('capacitor://localhost');
  expect((await callFrom('https://elsewhere.example')).headers.get('Access-Control-Allow-Origin')).toBeNull();
});
