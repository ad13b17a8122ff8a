import type { ChangedProfile, Datum8, ResponseItem } from '../Gm_Profile_IS/profile';
import { ask } from '../runtime/calls/call';
import { run, type Statement } from '../runtime/database/localDatabase';
import { startTurn } from '../runtime/questions/kept';
import type { Value } from '../runtime/records/record';
import * as tables from './localTables';
import { ownDetails } from './ownDetails';
import { GetUserProfileNetworkGroupCount, GetUserProfileWrapper } from './serverActions';
import { askVerdict } from './verdict';

/** Converts a profile record to a row of its local table, where the key is called `Id`. */
const rowOf = <Item extends { ID: number }>({ ID: Id, ...others }: Item) => ({ Id, ...others });

/** Copies the signed-in member's profile to the phone. All screens show it from there. */
export async function SyncProfile(): Promise<Statement[]> {
  return profileRows(...(await Promise.all([ask(GetUserProfileWrapper), askVerdict(), ask(GetUserProfileNetworkGroupCount)])));
}

type Counts = Record<'NetworkCount' | 'GroupCount', number>;

function profileRows(
  sections: Value<typeof Datum8>,
  { PROFILEPERCT: ProfilePercentage, MissingPart }: Value<typeof ResponseItem>,
  { NetworkCount, GroupCount }: Counts,
): Statement[] {
  const personal = sections.UserPersonalDetails.map((item) => ({ ...rowOf(item), ProfilePercentage, MissingPart, NetworkCount, GroupCount }));
  return [
    ...tables.LocalProfilePersonalDetails.replacement(personal),
    ...tables.LocalProfileSchoolDetails.replacement(sections.UserSchoolDetails.map(rowOf)),
    ...tables.LocalProfileHigherEduDetails.replacement(sections.UserHigherEduDetails.map(rowOf)),
    ...tables.LocalProfileEmploymentStatus.replacement(sections.UserEmploymentStatus.map(rowOf)),
    ...tables.LocalProfileEmploymentDetails.replacement(sections.UserEmploymentDetails.map(rowOf)),
    ...tables.LocalProfileContactDetails.replacement(sections.UserAddress.map(rowOf)),
    ...tables.LocalProfileAwards.replacement(sections.UserAwards),
    ...tables.LocalProfileCertificate.replacement(sections.UserCertificates),
    ...sections.UserPersonalDetails.map((member) => tables.LocalLoginDetails.change(ownDetails(member))),
  ];
}

/** Stores the profile that the server returned after a change. The change then shows at once, even if the phone has gone offline. */
export async function keepProfile({ Profile: { Sections, Completeness } }: { Profile: Value<typeof ChangedProfile> }): Promise<void> {
  // If a sync is still running, its result is ignored: it may not contain the change.
  startTurn('Profile');
  const userID = Sections.UserPersonalDetails[0]?.UserID;
  const statements = profileRows(Sections, Completeness, await tables.LocalProfilePersonalDetails.first());
  await run(statements, tables.LocalLoginDetails.exists({ userID, isLogout: false }));
}
