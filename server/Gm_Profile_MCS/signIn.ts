import { EndSession, LoginFlow } from '../../app/Gm_Profile_MCS/serverActions';
import { answerEverybody } from '../calls/answer';
import { type Caller, endSession, memberOfSession } from '../calls/caller';
import { limitTries } from '../calls/limits';
import { memberDetails } from '../community/people';
import { one, run } from '../database';
import { isPassword } from '../signIn/passwords';
import { introduce, ownerOf } from '../signIn/socialAccounts';
import { accountOfReturn } from '../signIn/socialSignIn';

interface Member {
  ID: number;
  MustChangePassword: number;
  PasswordHash: string;
}

/** Limits the number of wrong passwords. */
export const guesses = limitTries({ forUserName: 10, fromAddress: 50, minutes: 15 });

answerEverybody(LoginFlow, async ({ Request: { UserName, Password, IsTouchID, IsSocialLogin } }, caller) => {
  if (IsSocialLogin) return signInFromProvider(Password, caller);
  const member = IsTouchID ? memberWithSession(UserName, Password) : await memberWithPassword(UserName, Password, caller);
  if (!member) return { Message: IsTouchID ? 'Please log in with your password this time.' : "This e-mail address and password don't match." };
  if (member.MustChangePassword) return { SuccessFlag: true, IsChangePassword: true };
  caller.openSession(member.ID);
  return { SuccessFlag: true, UserLists: { UserDetails: [memberDetails(member.ID)] } };
});

async function signInFromProvider(ticket: string, caller: Caller) {
  const account = await accountOfReturn(ticket, caller);
  const memberId = ownerOf(account);
  if (!memberId) return { SuccessFlag: true, SocialProfile: await introduce(account, caller) };
  // Members who sign in this way need no first password, so the one in their mail stops working.
  run`UPDATE Member SET MustChangePassword = 0, PasswordHash = '' WHERE ID = ${memberId} AND MustChangePassword`;
  caller.openSession(memberId);
  return { SuccessFlag: true, UserLists: { UserDetails: [memberDetails(memberId)] } };
}

answerEverybody(EndSession, ({ Session }) => {
  endSession(Session);
  return {};
});

/** The member with this user name and password. The number of wrong attempts is limited. */
export function memberWithPassword(userName: string, password: string, caller: Caller): Promise<Member | undefined> {
  return guesses.count(userName, caller, async (takeBack) => {
    const member = one<Member>`SELECT ID, MustChangePassword, PasswordHash FROM Member WHERE UserName = ${userName.trim()}`;
    // First passwords are copied from a mail, often with spaces around them.
    const given = member?.MustChangePassword ? password.trim() : password;
    const isRight = await isPassword(given, member?.PasswordHash, caller.site);
    const proved = isRight && member && hasSamePassword(member) ? member : undefined;
    if (proved) takeBack();
    return proved;
  });
}

/** Ask again after waiting for anything: the member may have been deleted, or may have changed the password. */
export const hasSamePassword = ({ ID, PasswordHash }: Member) => !!one`SELECT 1 FROM Member WHERE ID = ${ID} AND PasswordHash = ${PasswordHash}`;

/** For biometric sign-in, the phone keeps the session of an earlier sign-in and sends it instead of a password. */
function memberWithSession(userName: string, session: string): Member | undefined {
  return one<Member>`SELECT ID, MustChangePassword, PasswordHash FROM Member WHERE ID = ${memberOfSession(session)} AND UserName = ${userName.trim()}`;
}
