import { Login, LogoutLocal, SocialLogin, type Stranger, sessionInReserve } from '../../Gm_Profile_MCS/account';
import { LeftSession } from '../../Gm_Profile_MCS/leftSessions';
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

/** The secret of an earlier sign-in stands in for the password, once the phone has recognised its owner. */
export async function signInWithSecret(UserName: string, Password: string, signal: AbortSignal): Promise<SignInOutcome> {
  try {
    const outcome = await Login({ UserName, Password, IsTouchID: true, IsSocialLogin: false }, true, signal);
    await signOutIfLeft(signal);
    return outcome;
  } catch (error) {
    if (error instanceof Refused) await orNothing(forgetSecret);
    throw error;
  }
}

/** Gives the stranger, where it was no member who came back from the provider's page with that ticket. */
export async function signInWithProvider(ticket: string, signal: AbortSignal): Promise<Stranger | undefined> {
  const stranger = await SocialLogin(ticket, signal);
  await signOutIfLeft(signal);
  return stranger;
}

/** An account elsewhere, by whose owner's password it is to sign him in from now on. Who is signed in stays so if that fails. */
export async function claimAccount(Account: string, Username: string, Password: string): Promise<void> {
  await call(ClaimSocialAccount, { Account, Username, Password }).catch((error) => logError('ClaimSocialAccount', error));
}

/** Who has left the form is not signed in behind the back of whoever holds the phone now. */
async function signOutIfLeft(signal: AbortSignal): Promise<void> {
  if (!signal.aborted) return;
  await LogoutLocal();
  signal.throwIfAborted();
}

/** Nothing where the phone knows neither fingers nor faces, or keeps no secret for them. */
export async function biometricSecret(): Promise<string | undefined> {
  return orNothing(async () => ((await hasBiometrics()) ? secureKeyStore.read(secretName) : undefined));
}

/** Whoever was remembered under that user name wants to be so after a new password, too. */
export async function isRemembered(UserName: string): Promise<boolean> {
  const { username, isRememberMe } = await LocalLoginDetails.first();
  return isRememberMe && username === UserName;
}

async function rememberUserName(username: string, isRememberMe: boolean): Promise<void> {
  const remembered = { ...LocalLoginDetails.blank(), Id: 1, username, isRememberMe, isLogout: true };
  await run(LocalLoginDetails.replacement(isRememberMe ? [remembered] : []));
}

async function renewSecret(UserName: string, isWanted: boolean): Promise<void> {
  await orNothing(async () => {
    await forgetSecret();
    if (isWanted && (await hasBiometrics())) await secureKeyStore.write(secretName, await sessionInReserve(UserName));
  });
}

async function forgetSecret(): Promise<void> {
  const Session = await secureKeyStore.read(secretName);
  if (Session) await LeftSession.Create({ Id: 0, Session });
  await secureKeyStore.remove(secretName);
}

/** Signing in works without fingers and faces, so what fails there stops nobody. */
async function orNothing<T>(work: () => Promise<T>): Promise<T | undefined> {
  try {
    return await work();
  } catch (error) {
    logError('biometric sign-in', error);
    return undefined;
  }
}
