import * as Gm_Profile_MCS from '../Gm_Profile_MCS/device';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';

/** Tells the server whose phone this is now. */
export async function RegisterUserDevice(): Promise<void> {
  await Gm_Profile_MCS.RegisterUserDevice((await LocalLoginDetails.first()).userID);
}
