import { expect, test } from 'vitest';
import { AppFeedback } from '../../app/Gm_Profile_CS/records';
import { UserLogin } from '../../app/Gm_Profile_IS/access';
import { AddAward as Award } from '../../app/Gm_Profile_IS/profileRequests';
import { AddAward, ChangePassword, CreateOrUpdateAppFeedback, GetUserProfileWrapper, LoginFlow } from '../../app/Gm_Profile_MCS/serverActions';
import { all, one, run, type Sql, sql } from '../database';
import { hashPassword } from '../signIn/passwords';
import { addMember, callAs, phone, Token } from '../testServer';
import { memberOfSession } from './caller';

test('each deed of a member is done once, even if the request is repeated at the same time', async () => {
  const [first, second] = [addMember(), addMember()];
  const [deed, another] = [crypto.randomUUID(), crypto.randomUUID()];
  const send = (UserID: number, deed: string) =>
    CreateOrUpdateAppFeedback.send({ Source: { AppFeedback: { ...AppFeedback.make(), UserID, Feedback: 'Good' } } }, { deed });
  callAs(first);
  const [answer, ...others] = await Promise.all([send(first, deed), send(first, deed), send(first, deed)]);
  expect(others).toEqual([answer, answer]);
  await send(first, another);
  callAs(second);
  await send(second, deed);
  expect(all`SELECT UserID FROM AppFeedback`).toEqual([{ UserID: first }, { UserID: first }, { UserID: second }]);
});

test('a call that changes nothing is answered again, without storing anything', async () => {
  const UserID = addMember();
  callAs(UserID);
  const deed = crypto.randomUUID();
  const ask = () => GetUserProfileWrapper.send({ userid: String(UserID), Authorization: Token }, { deed });
  await ask();
  run`UPDATE Member SET FName = 'Ama' WHERE ID = ${UserID}`;
  expect((await ask()).Response.Result.Data.UserPersonalDetails[0]?.FName).toBe('Ama');
  expect(one`SELECT 1 FROM KeptAnswer WHERE length(Content) > 500`).toBeUndefined();
});

test('a member who has had too many answers stored is refused, instead of having something done twice', async () => {
  const UserID = addMember();
  callAs(UserID);
  run`INSERT INTO Achievement (UserID, IsAward, Title, Issue_by) VALUES (${UserID}, 1, 'Prize', ${'a'.repeat(12_000_000)})`;
  const add = (Title: string, deed: string) => AddAward.send({ Authorization: Token, Request: { ...Award.make(), UserID, Title } }, { deed });
  const first = crypto.randomUUID();
  await add('First', first);
  await add('Second', crypto.randomUUID());
  await expect(add('Third', crypto.randomUUID())).rejects.toMatchObject({ failure: 'too many' });
  await add('First', first);
  expect(all`SELECT Title FROM Achievement ORDER BY ID`).toEqual([{ Title: 'Prize' }, { Title: 'First' }, { Title: 'Second' }]);
});

test('after a password change, only the phone that made it stays signed in, even if the answer was lost', async () => {
  const PasswordHash = await hashPassword('correct horse');
  const farid = addMember({ UserName: 'farid@example.org', PasswordHash });
  callAs(farid);
  const elsewhere = phone.session;
  callAs(farid);
  const here = phone.session;
  const deed = crypto.randomUUID();
  const change = (OldPassword: string) =>
    ChangePassword.send({ Token, Request: { Username: 'farid@example.org', OldPassword, NewPassword: 'battery staple' } }, { deed });

  // A refused request has changed nothing, so it can be repeated.
  expect((await change('a guess')).Response.Result.SuccessFlag).toBe('False');
  const answer = await change('correct horse');
  expect(await change('correct horse')).toEqual(answer);
  expect(phone.session).toBe(here);
  expect([here, elsewhere].map(memberOfSession)).toEqual([farid, 0]);
});

test('a repeated login gets the same session, which the database contains only in encrypted form', async () => {
  addMember({ UserName: 'amara@example.org', PasswordHash: await hashPassword('correct horse') });
  callAs(0);
  const deed = crypto.randomUUID();
  const logIn = () => LoginFlow.send({ Token, Request: { ...UserLogin.make(), UserName: 'amara@example.org', Password: 'correct horse' } }, { deed });
  const answer = await logIn();
  const opened = phone.session;
  callAs(0);
  expect(await logIn()).toEqual(answer);
  expect(phone.session).toBe(opened);
  const { Content } = one<{ Content: ArrayBuffer }>`SELECT Content FROM KeptAnswer ORDER BY KeptOn DESC LIMIT 1`!;
  expect(Buffer.from(Content).toString('latin1')).not.toMatch(new RegExp(`${opened}|SuccessFlag`, 'i'));
});

test.each<[rows: string, days: number, table: Sql, key: Sql, date: Sql, other: Sql]>([
  ['answers', 14, sql`KeptAnswer`, sql`Deed`, sql`KeptOn`, sql`Content`],
  ['sessions', 90, sql`Session`, sql`Hash`, sql`UsedOn`, sql`MemberID`],
  ['phones', 365, sql`Device`, sql`Uuid`, sql`UpdatedOn`, sql`MemberID`],
])('%s that have not been used for %i days are deleted, some of them with each change', async (_, days, table, key, date, other) => {
  const UserID = addMember();
  callAs(UserID);
  const add = (name: string, age: number) => run`INSERT INTO ${table} (${key}, ${date}, ${other}) VALUES (${name}, datetime('now', ${`${-age} days`}), 0)`;
  add('recent', days - 1);
  for (let old = 0; old < 15; old += 1) add(`old ${old}`, days + 2);
  const left = () => all<{ Name: string }>`SELECT ${key} AS Name FROM ${table} WHERE ${key} GLOB 'old *' OR ${key} = 'recent'`.map(({ Name }) => Name);
  const change = () => CreateOrUpdateAppFeedback.send({ Source: { AppFeedback: { ...AppFeedback.make(), UserID } } }, { deed: crypto.randomUUID() });
  await change();
  expect(left()).toHaveLength(6);
  await change();
  expect(left()).toEqual(['recent']);
});

test('however many answers were stored for the guests of a network, others there can log in', async () => {
  const UserName = 'ben@example.org';
  callAs(addMember({ UserName }));
  run`UPDATE Member SET AboutMe = ${'a'.repeat(12_000_000)} WHERE UserName = ${UserName}`;
  const Request = { ...UserLogin.make(), UserName, Password: phone.session, IsTouchID: true };
  for (let count = 0; count < 3; count += 1) {
    callAs(0);
    await LoginFlow.send({ Token, Request }, { deed: crypto.randomUUID() });
    expect(phone.session).not.toBe('');
  }
});
