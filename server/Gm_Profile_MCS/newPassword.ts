import { ChangePassword, ChangePasswordAfterOTP, OTPValidationWrapper, PostGetOTPWrapper } from '../../app/Gm_Profile_MCS/serverActions';
import { answerEverybody } from '../calls/answer';
import { type Caller, endSessionsOf, forgetPhonesBut, hashOf } from '../calls/caller';
import { limitTries } from '../calls/limits';
import { refusal, success } from '../calls/replies';
import { one, run, sql } from '../database';
import { sendMail } from '../mail';
import { report } from '../mistakes';
import { hashPassword, isPassword, randomCode } from '../signIn/passwords';
import { forgetAccountsOf } from '../signIn/socialAccounts';
import { guesses, hasSamePassword, memberWithPassword } from './signIn';

const triesPerCode = 5;
const codesAsked = limitTries({ forUserName: 5, fromAddress: 50, onKnownPhones: 10, minutes: 60 });
// A four-digit code is easy to guess. With this daily limit for all members together, guessing one takes months.
const codesGuessed = limitTries({
  forUserName: 5,
  fromAddress: 50,
  onKnownPhones: 10,
  forAll: {
    most: 100,
    warning: 'Somebody seems to be guessing password codes: there were 100 wrong ones within a day. For now, each network gets only one wrong guess a day.',
  },
  minutes: 24 * 60,
});

interface Member {
  ID: number;
  UserName: string;
  FName: string;
}

interface Code {
  MemberID: number;
  CodeHash: string;
}

const memberNamed = (userName: string) => one<Member>`SELECT ID, UserName, FName FROM Member WHERE UserName = ${userName.trim()}`;

answerEverybody(PostGetOTPWrapper, async ({ Username }, caller) => {
  const code = randomCode();
  const CodeHash = await codesAsked.count(Username, caller, () => hashPassword(code, caller.site));
  const member = memberNamed(Username);
  if (member) {
    run`INSERT OR REPLACE INTO OneTimePassword (MemberID, CodeHash) VALUES (${member.ID}, ${CodeHash})`;
    // Don't wait for the mail: the response time would reveal whether the address belongs to a member.
    sendMail(codeMail(member, code)).catch(report);
  }
  return { Response: success() };
});

const codeMail = ({ UserName, FName }: Member, code: string) => ({
  to: UserName,
  subject: `${code} is your Gradum code`,
  text: `Hello ${FName},

${code} is your code for a new password. It works for 10 minutes.

If you didn't ask for it, just ignore this e-mail. Your password stays as it is.

Your Gradum team`,
});

answerEverybody(OTPValidationWrapper, async ({ Token, Request: { Otp, Username } }, caller) => {
  const code = one<Code>`SELECT MemberID, CodeHash FROM OneTimePassword WHERE MemberID = ${memberNamed(Username)?.ID ?? 0} AND ${isOpen}`;
  const judge = async (takeBack: () => void) => {
    const isRight = await isPassword(Otp, code?.CodeHash, caller.site);
    const isAccepted = isRight && code !== undefined && accept(code, Token);
    if (isAccepted) takeBack();
    else if (code) run`UPDATE OneTimePassword SET Tries = Tries + 1 WHERE MemberID = ${code.MemberID} AND CodeHash = ${code.CodeHash}`;
    return isAccepted;
  };
  if (!(await codesGuessed.count(Username, caller, judge, !code))) {
    return { Response: refusal('This code is wrong or too old. Please use the one in our latest e-mail, or ask for a new one.') };
  }
  guesses.forgetAll(Username, caller);
  return { Response: success() };
});

const isOpen = sql`Tries < ${triesPerCode} AND AcceptedOn = '' AND CreatedOn > datetime('now', '-10 minutes')`;

/** Returns false if the code was used or replaced while it was being checked. */
function accept({ MemberID, CodeHash }: Code, token: string): boolean {
  const accepted = run`
    UPDATE OneTimePassword SET AcceptedOn = datetime('now'), AcceptedFrom = ${hashOf(token)}
    WHERE MemberID = ${MemberID} AND CodeHash = ${CodeHash} AND ${isOpen} RETURNING MemberID`;
  return accepted.length > 0;
}

answerEverybody(ChangePasswordAfterOTP, async ({ Token, Request: { Username, NewPassword } }, caller) => {
  if (!isLongEnough(NewPassword)) return { Response: tooShort };
  const opened = one<{ MemberID: number }>`
    SELECT MemberID FROM OneTimePassword
    WHERE MemberID = ${memberNamed(Username)?.ID ?? 0} AND AcceptedFrom = ${hashOf(Token)} AND AcceptedOn > datetime('now', '-10 minutes')`;
  if (!opened) return { Response: codeIsOver };
  const PasswordHash = await hashPassword(NewPassword, caller.site);
  const used = run`DELETE FROM OneTimePassword WHERE MemberID = ${opened.MemberID} AND AcceptedFrom = ${hashOf(Token)} RETURNING MemberID`;
  if (!used.length) return { Response: codeIsOver };
  setPassword(opened.MemberID, PasswordHash, caller);
  return { Response: success() };
});

answerEverybody(ChangePassword, async ({ Request: { Username, OldPassword, NewPassword } }, caller) => {
  if (!isLongEnough(NewPassword)) return { Response: tooShort };
  const member = await memberWithPassword(Username, OldPassword, caller);
  if (!member) return { Response: hasPassword(caller) ? isWrong : hasNone };
  if (NewPassword === OldPassword) return { Response: refusal("That's your current password. Please choose another one.") };
  const PasswordHash = await hashPassword(NewPassword, caller.site);
  if (!hasSamePassword(member)) return { Response: isWrong };
  setPassword(member.ID, PasswordHash, caller);
  return { Response: success() };
});

/** Members who registered through a provider, such as Google, have no password. Only they themselves are told so. */
const hasPassword = ({ memberId }: Caller) => !one`SELECT 1 FROM Member WHERE ID = ${memberId} AND PasswordHash = ''`;

const isLongEnough = (password: string) => password.length >= 8;
const isWrong = refusal("Your current password isn't right.");
const codeIsOver = refusal('Your code is no longer valid. Please ask for a new one.');
const hasNone = refusal('You don\'t have a password yet, because you log in with another account. To get one, log out and tap "Forgot password?".');
const tooShort = refusal('Please choose a password of at least 8 characters.');

/** Signs the member out on all other phones. Unless this is the first password, provider accounts are unlinked too. */
function setPassword(memberId: number, PasswordHash: string, caller: Caller): void {
  const isFirst = one`SELECT 1 FROM Member WHERE ID = ${memberId} AND MustChangePassword`;
  if (!isFirst) forgetAccountsOf(memberId);
  forgetPhonesBut(caller.phone, memberId);
  run`UPDATE Member SET PasswordHash = ${PasswordHash}, MustChangePassword = 0 WHERE ID = ${memberId}`;
  endSessionsOf(memberId, caller.session);
}
