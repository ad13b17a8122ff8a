import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';

/** The id of the signed-in member. */
export const ownId = async () => (await LocalLoginDetails.first()).userID;
