import { expect, test } from 'vitest';
import { AppFeedback } from '../../app/Gm_Profile_CS/records';
import { UserLogin } from '../../app/Gm_Profile_IS/access';
import { ChangePassword, CreateOrUpdateAppFeedback, LoginFlow } from '../../app/Gm_Profile_MCS/serverActions';
import { all, one } from '../database';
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
