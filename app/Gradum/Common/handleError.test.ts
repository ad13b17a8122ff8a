import { expect, test } from 'vitest';
import { addMember } from '../../../server/testServer';
import { isSignedIn } from '../../Gm_Profile_MCS/account';
import { CallFailed } from '../../runtime/calls/serverCall';
import { PasswordHash, signInAs } from '../testPhone';
import { handleSessionEnd } from './handleError';

test("the end of a previous member's session doesn't sign out the current one", async () => {
  addMember({ UserName: 'noor@example.org', PasswordHash });
  await signInAs('noor@example.org');
  handleSessionEnd(new CallFailed('session ended', 'Only a signed-in member may call this'));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(await isSignedIn()).toBe(true);
});
