import { deviceInformation } from '../platform/device';
import { pushAvailability, registerForPush, subscribeToPush } from '../platform/push';
import { ask, call } from '../runtime/calls/call';
import { run } from '../runtime/database/localDatabase';
import { perform } from '../runtime/deeds/deeds';
import { log } from '../runtime/log';
import { endLeftSessions } from './leftSessions';
import { LocalLoginDetails, LocalOneSignal } from './localTables';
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
  const availability = pushAvailability();
  log(category, inWords(availability));
  if (!availability.IsSuccess || !(await isWanted())) return;
  await registerPhone();
  // The member may have switched them off while the phone was registering.
  await EnableDisableNotification(await isWanted());
}

/** Who has never decided wants them. */
const isWanted = async () => (await LocalOneSignal.read({ max: 1 }))[0]?.isEnable ?? true;

async function registerPhone(): Promise<void> {
  const { OneSignalID } = await ask(server.GetOneSignalAPPID);
  log(category, OneSignalID);
  log(category, `After Register ${inWords(await registerForPush(OneSignalID, deviceInformation().Uuid))}`);
  // A member who has just signed in may hold a phone that still counts as a guest's.
  await RegisterUserDevice((await LocalLoginDetails.first({ orderBy: 'DOB' })).userID);
}

/** The phone's one choice: it also holds for the next member who signs in on it. */
export async function EnableDisableNotification(isEnable: boolean): Promise<void> {
  const { username: UserName, userID: UserID } = await LocalLoginDetails.first({ orderBy: 'DOB' });
  const isChanged = isEnable !== (await isWanted());
  await run(LocalOneSignal.replacement([{ Id: 1, UserID, isEnable }]));
  if (!pushAvailability().IsSuccess) return;
  if (isChanged && isEnable) await registerPhone();
  // The member may have changed his mind since.
  if (isChanged) await subscribeToPush(await isWanted());
  const lane = { lane: 'notifications' };
  await (isEnable ? perform(server.RegisterNotification, { UserName }, lane) : perform(server.UnregisterNotification, {}, lane));
}
