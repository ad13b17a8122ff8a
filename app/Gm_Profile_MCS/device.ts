import { deviceInformation } from '../platform/device';
import { pushAvailability, registerForPush, subscribeToPush } from '../platform/push';
import { run } from '../runtime/database/localDatabase';
import { log } from '../runtime/log';
import { dateTimeText } from '../runtime/texts/format';
import { ask, call } from './call';
import { endLeftSessions } from './leftSessions';
import { LocalLoginDetails, LocalOneSignal, OnBoardingScreen } from './localTables';
import * as server from './serverActions';

/** Tells the server of this phone, and who has signed out on it. `userID` is 0 while nobody is signed in. */
export async function RegisterUserDevice(userID: number): Promise<void> {
  await endLeftSessions();
  await call(server.RegisterUserDevice, { Request: { Userid: userID, ...deviceInformation() } });
}

const category = 'GM Oneginal';
const inWords = ({ IsSuccess, ErrorMessage }: { IsSuccess: boolean; ErrorMessage: string }) => (IsSuccess ? 'True' : 'False') + ErrorMessage;

/** Registers the phone and the member for push notifications, unless they were switched off on this phone. */
export async function RegisterForNotification(): Promise<void> {
  const { userID: UserID } = await LocalLoginDetails.first({ orderBy: 'DOB' });
  const availability = pushAvailability();
  log(category, inWords(availability));
  const [choice] = await LocalOneSignal.read({ max: 2 });
  if (!availability.IsSuccess || (choice && !choice.isEnable)) return;
  const { OneSignalID } = await ask(server.GetOneSignalAPPID);
  log(category, OneSignalID);
  log(category, `After Register ${inWords(await registerForPush(OneSignalID, deviceInformation().Uuid))}`);
  // A member who has just signed in may hold a phone that still counts as a guest's.
  await RegisterUserDevice(UserID);
  // The member may have switched them off while the phone was registering.
  await EnableDisableNotification((await LocalOneSignal.read({ max: 1 }))[0]?.isEnable ?? true);
}

/** The phone's one choice: it also holds for the next member who signs in on it. */
export async function EnableDisableNotification(isEnable: boolean): Promise<void> {
  const { username: UserName, userID: UserID } = await LocalLoginDetails.first({ orderBy: 'DOB' });
  const before = await LocalOneSignal.read();
  await run(LocalOneSignal.replacement([{ Id: 1, UserID, isEnable }]));
  if (!pushAvailability().IsSuccess) return;
  try {
    await (isEnable ? call(server.RegisterNotification, { UserName }) : call(server.UnregisterNotification));
  } catch (error) {
    await run(LocalOneSignal.replacement(before));
    throw error;
  }
  if (isEnable !== (before[0]?.isEnable ?? true)) await subscribeToPush(isEnable);
}

export async function OnBoardingScreenShown(): Promise<void> {
  await OnBoardingScreen.Create({ Id: 0, IsShown: true, CreatedOn: dateTimeText(new Date()) });
}
