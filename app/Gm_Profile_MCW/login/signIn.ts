import { Login, LogoutLocal, SocialLogin, type Stranger, sessionInReserve } from '../../Gm_Profile_MCS/account';
import { endLeftSessions, LeftSession } from '../../Gm_Profile_MCS/leftSessions';
import { LocalLoginDetails } from '../../Gm_Profile_MCS/localTables';
import { ClaimSocialAccount } from '../../Gm_Profile_MCS/serverActions';
import { hasBiometrics } from '../../platform/biometrics';
import { secureKeyStore } from '../../platform/secureKeyStore';
import { call } from '../../runtime/calls/call';
import { run } from '../../runtime/database/localDatabase';
import { logError } from '../../runtime/log';
import { Refused } from '../../runtime/records/reply';

type SignInOutcome = Awaited<ReturnType<typeof Login>>;

const secretName = 'biometric sign-in';

export async function signInWithPassword(UserName: string, Password: string, IsRememberMe: boolean, signal: AbortSignal): Promise<SignInOutcome> {
  const outcome = await Login({ UserName, Password, IsTouchID: false, IsSocialLogin: false }, IsRememberMe, signal);
  if (outcome.IsChangePassword) await rememberUserName(UserName, IsRememberMe);
  else await renewSecret(UserName, IsRememberMe);
  await signOutIfLeft(signal);
  return outcome;
}

/** Signs in with the secret of an earlier sign-in instead of the password, once the phone has recognised its owner. */
export async function signInWithSecret(UserName: string, Password: string, signal: AbortSignal): Promise<SignInOutcome> {
  try {
    const outcome = await Login({ UserName, Password, IsTouchID: true, IsSocialLogin: false }, true, signal);
    await signOutIfLeft(signal);
    return outcome;
  } catch (error) {
    if (error instanceof Refused) await ignoreErrors(forgetSecret);
    throw error;
  }
}

/** Signs in the person who came back with this ticket or, if their account isn't linked to a member, returns what the provider says about them. */
export async function signInWithProvider(ticket: string, signal: AbortSignal): Promise<Stranger | undefined> {
  const stranger = await SocialLogin(ticket, signal);
  await signOutIfLeft(signal);
  return stranger;
}

/** Links a provider's account to the member with this password. Errors are only logged, because the login itself has worked. */
export async function claimAccount(Account: string, Username: string, Password: string): Promise<void> {
  await call(ClaimSocialAccount, { Account, Username, Password }).catch((error) => logError('ClaimSocialAccount', error));
}

/** Signs out again if the member left the form before the answer came: somebody else may have the phone by now. */
async function signOutIfLeft(signal: AbortSignal): Promise<void> {
  if (!signal.aborted) return;
  await LogoutLocal();
  signal.throwIfAborted();
}

/** The secret that replaces the password; `undefined` if the phone has no biometrics, or has stored no secret. */
export async function biometricSecret(): Promise<string | undefined> {
  return ignoreErrors(async () => ((await hasBiometrics()) ? secureKeyStore.read(secretName) : undefined));
}

/** Whether the phone remembers this user name. If so, it still does after a change of password. */
export async function isRemembered(UserName: string): Promise<boolean> {
  const { username, isRememberMe } = await LocalLoginDetails.first();
  return isRememberMe && username === UserName;
}

async function rememberUserName(username: string, isRememberMe: boolean): Promise<void> {
  const remembered = { ...LocalLoginDetails.blank(), Id: 1, username, isRememberMe, isLogout: true };
  await run(LocalLoginDetails.replacement(isRememberMe ? [remembered] : []));
}

async function renewSecret(UserName: string, isWanted: boolean): Promise<void> {
  await ignoreErrors(async () => {
    await forgetSecret();
    if (isWanted && (await hasBiometrics())) await secureKeyStore.write(secretName, await sessionInReserve(UserName));
  });
}

async function forgetSecret(): Promise<void> {
  const Session = await secureKeyStore.read(secretName);
  if (Session) await LeftSession.Create({ Id: 0, Session });
  await secureKeyStore.remove(secretName);
  void endLeftSessions();
}

/** Biometrics are optional, so errors are logged and ignored. */
async function ignoreErrors<T>(work: () => Promise<T>): Promise<T | undefined> {
  try {
    return await work();
  } catch (error) {
    logError('biometric sign-in', error);
    return undefined;
  }
}
