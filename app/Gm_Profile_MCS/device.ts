import { deviceInformation } from '../platform/device';
import { pushAvailability, registerForPush, subscribeToPush } from '../platform/push';
import { ask, call } from '../runtime/calls/call';
import { run } from '../runtime/database/localDatabase';
import { perform } from '../runtime/deeds/deeds';
import { log } from '../runtime/log';
import { LocalLoginDetails, LocalOneSignal } from './localTables';
import * as server from './serverActions';

/** Tells the server who uses this phone. `userID` is 0 if nobody is signed in. */
export async function RegisterUserDevice(userID: number): Promise<void> {
  await call(server.RegisterUserDevice, { Request: { Userid: userID, ...deviceInformation() } });
}

const category = 'GM Oneginal';
const inWords = ({ IsSuccess, ErrorMessage }: { IsSuccess: boolean; ErrorMessage: string }) => (IsSuccess ? 'True' : 'False') + ErrorMessage;

/** Turns on push notifications for this phone and member, unless they were switched off on this phone. */
export async function RegisterForNotification(): Promise<void> {
  const availability = pushAvailability();
  log(category, inWords(availability));
  if (!availability.IsSuccess || !(await isWanted())) return;
  await registerPhone();
  await tellChoice();
}

/** Notifications are on until somebody switches them off. */
const isWanted = async () => (await LocalOneSignal.read({ max: 1 }))[0]?.isEnable ?? true;

async function registerPhone(): Promise<void> {
  const { OneSignalID } = await ask(server.GetOneSignalAPPID);
  log(category, OneSignalID);
  log(category, `After Register ${inWords(await registerForPush(OneSignalID, deviceInformation().Uuid))}`);
  // For a member who has just signed in, the server may still have this phone listed as a guest's.
  await RegisterUserDevice((await LocalLoginDetails.first({ orderBy: 'DOB' })).userID);
}

/** Switches notifications on or off for this phone. The choice also applies to the next member who signs in here. */
export async function EnableDisableNotification(isEnable: boolean): Promise<void> {
  const { userID: UserID } = await LocalLoginDetails.first({ orderBy: 'DOB' });
  const isChanged = isEnable !== (await isWanted());
  await run(LocalOneSignal.replacement([{ Id: 1, UserID, isEnable }]));
  if (!pushAvailability().IsSuccess) return;
  if (isChanged && isEnable) await registerPhone();
  // The member may have switched again in the meantime.
  if (isChanged) await subscribeToPush(await isWanted());
  await tellChoice();
}

/** The member may switch at any time, so the choice is read just before it is sent. The latest one is then always sent last. */
async function tellChoice(): Promise<void> {
  const { username: UserName } = await LocalLoginDetails.first({ orderBy: 'DOB' });
  const lane = { lane: 'notifications' };
  await ((await isWanted()) ? perform(server.RegisterNotification, { UserName }, lane) : perform(server.UnregisterNotification, {}, lane));
}
