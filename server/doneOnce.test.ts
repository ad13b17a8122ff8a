import { expect, test } from 'vitest';
import { AppFeedback } from '../app/Gm_Profile_CS/records';
import { ChangePassword, CreateOrUpdateAppFeedback } from '../app/Gm_Profile_MCS/serverActions';
import { all, one } from './database';
import { hashPassword } from './passwords';
import { addMember, callAs, phone, Token } from './testServer';

test('a write is done once for each draft and member, also when it is sent again at the same time', async () => {
  const [first, second] = [addMember(), addMember()];
  const [draft, another] = [crypto.randomUUID(), crypto.randomUUID()];
  const send = (UserID: number, draft: string) =>
    CreateOrUpdateAppFeedback.send({ Source: { AppFeedback: { ...AppFeedback.make(), UserID, Feedback: 'Good' } } }, { draft });
  callAs(first);
  const [answer, ...others] = await Promise.all([send(first, draft), send(first, draft), send(first, draft)]);
  expect(others).toEqual([answer, answer]);
  await send(first, another);
  callAs(second);
  await send(second, draft);
  expect(all`SELECT UserID FROM AppFeedback`).toEqual([{ UserID: first }, { UserID: first }, { UserID: second }]);
});

test('who changes the password keeps the session of the lost answer, which nobody finds in the database', async () => {
  const PasswordHash = await hashPassword('correct horse');
  callAs(addMember({ UserName: 'farid@example.org', PasswordHash }));
  const ended = phone.session;
  const draft = crypto.randomUUID();
  const change = (OldPassword: string) =>
    ChangePassword.send({ Token, Request: { Username: 'farid@example.org', OldPassword, NewPassword: 'battery staple' } }, { draft });

  // A refusal has changed nothing, and does not stand in the way of the next try.
  expect((await change('a guess')).Response.Result.SuccessFlag).toBe('False');
  const answer = await change('correct horse');
  const opened = phone.session;
  expect(opened).not.toBe(ended);
  phone.session = ended;
  expect(await change('correct horse')).toEqual(answer);
  expect(phone.session).toBe(opened);

  const { Content } = one<{ Content: ArrayBuffer }>`SELECT Content FROM KeptAnswer ORDER BY KeptOn DESC LIMIT 1`!;
  expect(Buffer.from(Content).toString('latin1')).not.toMatch(new RegExp(`${opened}|SuccessFlag`, 'i'));
});
