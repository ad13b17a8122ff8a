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
import { logError } from '../runtime/log';
import { queryClient } from '../runtime/questions/queries';
import type { ToGive } from '../runtime/records/known';
import type { Value } from '../runtime/records/record';
import { Refused } from '../runtime/records/reply';
import { forgetDrafts } from '../runtime/screens/drafts';
import { RegisterUserDevice } from './device';
import { sessionLeaving } from './leftSessions';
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

/** Somebody whom an account elsewhere does not sign in yet, as its provider tells of him. */
export type Stranger = Value<typeof SocialProfile>;

interface SignInOutcome {
  /** The member must choose a new password first, and is not signed in until then. */
  IsChangePassword: boolean;
}

export async function Login(Request: ToGive<typeof UserLogin>, IsRememberMe: boolean, signal?: AbortSignal): Promise<SignInOutcome> {
  const { IsChangePassword, UserLists } = await call(LoginFlow, { Request }, { signal });
  const member = UserLists.UserDetails[0];
  if (!IsChangePassword && member) await storeMember(loginRow(Request.UserName, member, IsRememberMe));
  return { IsChangePassword };
}

/** Gives a session that can stand in for the password, also after a sign-out. The phone goes on with another one. */
export async function sessionInReserve(UserName: string): Promise<string> {
  const session = await readSession();
  await call(LoginFlow, { Request: { UserName, Password: session, IsTouchID: true, IsSocialLogin: false } });
  return session;
}

/**
 * Signs in whoever comes back from a provider's page with that ticket, or gives the stranger. What is
 * told of him fills in the registration, unless his e-mail address has an account here already.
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

/** Nothing of an earlier member stays behind the new one. */
async function storeMember(row: RowOf<typeof LocalLoginDetails>): Promise<void> {
  await forgetPictures();
  await run([...memberRowsRemoval(MemberSession), ...LocalLoginDetails.replacement([row])]);
  forgetWhatThisTabKnows();
}

function forgetWhatThisTabKnows(): void {
  queryClient.clear();
  forgetAnswers();
  globalThis.sessionStorage?.clear();
}

export async function isSignedIn(): Promise<boolean> {
  return (await run([LocalLoginDetails.exists({ userID: not(0), isLogout: false })])).length > 0;
}

/** Signs the member out on this phone. Only a remembered user name stays. */
export async function LogoutLocal(): Promise<void> {
  forgetDrafts();
  const { username, isRememberMe } = await LocalLoginDetails.first();
  const blank = LocalLoginDetails.blank();
  const remembered = isRememberMe ? [{ ...blank, Id: 1, username, isRememberMe, isLogout: true }] : [];
  await run([sessionLeaving, ...memberRowsRemoval(), ...LocalLoginDetails.replacement(remembered)]);
  await forgetPictures();
  forgetWhatThisTabKnows();
  void leavePush();
  // The member's session and notifications end there too. Without a network, the next start tells the server.
  RegisterUserDevice(0).catch((error) => logError('RegisterDevice', error));
}

/** Registers a new member, who signs in afterwards, and gives his id. Without his picture he is one all the same. */
export async function SignUp(Request: Value<typeof PostProfileRequest2>, picture: string, signal?: AbortSignal): Promise<string> {
  // Each try solves another captcha.
  const { CaptchaResponse, ...content } = Request;
  const { Userid: UserID } = await call(PostProfileWrapper, { Request }, { signal, content });
  if (picture) await call(AddFirstPicture, { UserID, Picture: picture }).catch((error) => logError('AddFirstPicture', error));
  return UserID;
}

/** Whose latest choice brought no answer. */
let unanswered = '';

export async function ChangePwd(Request: Value<typeof ForgotPwdChange>, IsAfterOTP: boolean): Promise<void> {
  try {
    await call(IsAfterOTP ? ChangePasswordAfterOTP : ChangePassword, { Request });
  } catch (error) {
    if (isLost(error)) unanswered = Request.Username;
    // The server knows that choice as the present password, and refuses the next one for it.
    const mayHold = error instanceof Refused && unanswered === Request.Username;
    throw mayHold ? new Refused('The password that you chose first may hold already. Try to log in with it.') : error;
  }
  unanswered = '';
}

/** Sends a one-time password to the member of that user name. */
export async function GETOTP(Username: string, signal?: AbortSignal): Promise<void> {
  await call(PostGetOTPWrapper, { Username }, { signal });
}

export async function ValidateOTP(Request: Value<typeof PostOTPVerificationRequest>, signal?: AbortSignal): Promise<void> {
  await call(OTPValidationWrapper, { Request }, { signal });
}
