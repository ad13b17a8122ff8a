import * as Gm_Profile_MCS from '../Gm_Profile_MCS/device';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';

/** Tells the server who uses this phone now. */
export async function RegisterUserDevice(): Promise<void> {
  await Gm_Profile_MCS.RegisterUserDevice((await LocalLoginDetails.first()).userID);
}
