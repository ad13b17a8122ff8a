import type { ForgotPwdChange, PostOTPVerificationRequest, PostProfileRequest2, SocialProfile, UserLogin } from '../Gm_Profile_IS/access';
import type { UserDetailItem } from '../Gm_Profile_IS/profile';
import { CreateSocialdata, LocalSocialData } from '../Gm_Social_LIB/socialData';
import { readDeviceInformation } from '../platform/device';
import { forgetPictures } from '../platform/pictures';
import { leavePush } from '../platform/push';
import { call } from '../runtime/calls/call';
import { forgetAnswers } from '../runtime/calls/knownAnswers';
import { MemberSession, readSession } from '../runtime/calls/memberSession';
import { isLost } from '../runtime/calls/serverCall';
import { run } from '../runtime/database/localDatabase';
import { memberRowsRemoval, not, type RowOf } from '../runtime/database/localTable';
import { forgetWaiters } from '../runtime/deeds/deeds';
import { logError } from '../runtime/log';
import { queryClient } from '../runtime/questions/queries';
import type { ToGive } from '../runtime/records/known';
import type { Value } from '../runtime/records/record';
import { Refused } from '../runtime/records/reply';
import { forgetDrafts } from '../runtime/screens/drafts';
import { RegisterUserDevice } from './device';
import { endLeftSessions, sessionLeaving } from './leftSessions';
import { LocalLoginDetails } from './localTables';
import { ownDetails } from './ownDetails';
import {
  AddFirstPicture,
  ChangePassword,
  ChangePasswordAfterOTP,
  LoginFlow,
  OTPValidationWrapper,
  PostGetOTPWrapper,
  PostProfileWrapper,
} from './serverActions';

/** What a provider says about somebody who came back from its page and isn't signed in yet. */
export type Stranger = Value<typeof SocialProfile>;

interface SignInOutcome {
  /** The member must choose a new password before being signed in. */
  IsChangePassword: boolean;
}

export async function Login(Request: ToGive<typeof UserLogin>, IsRememberMe: boolean, signal?: AbortSignal): Promise<SignInOutcome> {
  const { IsChangePassword, UserLists } = await call(LoginFlow, { Request }, { signal });
  const member = UserLists.UserDetails[0];
  if (!IsChangePassword && member) await storeMember(loginRow(Request.UserName, member, IsRememberMe));
  return { IsChangePassword };
}

/** Returns a session that can later replace the password, even after signing out. The phone continues with a new one. */
export async function sessionInReserve(UserName: string): Promise<string> {
  const session = await readSession();
  await call(LoginFlow, { Request: { UserName, Password: session, IsTouchID: true, IsSocialLogin: false } });
  return session;
}

/**
 * Signs in the person who came back from a provider's page with this ticket. If their account isn't linked to a member, returns what
 * the provider says about them. That is also stored to fill in the registration form, unless the e-mail address belongs to a member.
 */
export async function SocialLogin(ticket: string, signal?: AbortSignal): Promise<Stranger | undefined> {
  await readDeviceInformation();
  const Request = { UserName: '', Password: ticket, IsTouchID: false, IsSocialLogin: true };
  const { UserLists, SocialProfile } = await call(LoginFlow, { Request }, { signal });
  const member = UserLists.UserDetails[0];
  if (member) {
    await storeMember(loginRow(member.PrimaryEmail, member, false));
    return;
  }
  const { Account, IsAddressKnown, ...profile } = SocialProfile;
  if (!IsAddressKnown) await CreateSocialdata({ ...LocalSocialData.blank(), ...profile });
  return SocialProfile;
}

const loginRow = (username: string, member: Value<typeof UserDetailItem>, isRememberMe: boolean): RowOf<typeof LocalLoginDetails> => ({
  Id: 1,
  username,
  userID: member.UserID,
  isRememberMe,
  isLogout: false,
  ...ownDetails(member),
});

/** Stores who is signed in, and deletes everything that an earlier member left behind. */
async function storeMember(row: RowOf<typeof LocalLoginDetails>): Promise<void> {
  await forgetPictures();
  await run([...memberRowsRemoval(MemberSession), ...LocalLoginDetails.replacement([row])]);
  forgetWhatThisTabKnows();
}

function forgetWhatThisTabKnows(): void {
  forgetWaiters();
  queryClient.clear();
  forgetAnswers();
  globalThis.sessionStorage?.clear();
}

export async function isSignedIn(): Promise<boolean> {
  return (await run([LocalLoginDetails.exists({ userID: not(0), isLogout: false })])).length > 0;
}

/** Signs the member out on this phone. Only the remembered user name is kept. */
export async function LogoutLocal(): Promise<void> {
  forgetDrafts();
  const { username, isRememberMe } = await LocalLoginDetails.first();
  const blank = LocalLoginDetails.blank();
  const remembered = isRememberMe ? [{ ...blank, Id: 1, username, isRememberMe, isLogout: true }] : [];
  await run([sessionLeaving, ...memberRowsRemoval(), ...LocalLoginDetails.replacement(remembered)]);
  await forgetPictures();
  forgetWhatThisTabKnows();
  void leavePush();
  void endLeftSessions();
  RegisterUserDevice(0).catch((error) => logError('RegisterDevice', error));
}

/** Registers a new member, without signing them in, and returns their id. Succeeds even if the picture can't be saved. */
export async function SignUp(Request: Value<typeof PostProfileRequest2>, picture: string): Promise<string> {
  // Every attempt has a new captcha solution, so leave it out of `content`, which shows that a request is a repeated one.
  const { CaptchaResponse, ...content } = Request;
  const { Userid: UserID } = await call(PostProfileWrapper, { Request }, { content });
  if (picture) await call(AddFirstPicture, { UserID, Picture: picture }).catch((error) => logError('AddFirstPicture', error));
  return UserID;
}

/** The member whose last password change got no answer. */
let unanswered = '';

export async function ChangePwd(Request: Value<typeof ForgotPwdChange>, IsAfterOTP: boolean): Promise<void> {
  try {
    await call(IsAfterOTP ? ChangePasswordAfterOTP : ChangePassword, { Request });
  } catch (error) {
    if (isLost(error)) unanswered = Request.Username;
    // The unanswered change may have succeeded. Then the old password is no longer right, and the server refuses this attempt.
    const mayHold = error instanceof Refused && unanswered === Request.Username;
    throw mayHold ? new Refused('Your first attempt may have worked. Try logging in with the password you chose then.') : error;
  }
  unanswered = '';
}

/** Sends a one-time code to the member with that user name. */
export async function GETOTP(Username: string, signal?: AbortSignal): Promise<void> {
  await call(PostGetOTPWrapper, { Username }, { signal });
}

export async function ValidateOTP(Request: Value<typeof PostOTPVerificationRequest>, signal?: AbortSignal): Promise<void> {
  await call(OTPValidationWrapper, { Request }, { signal });
}
