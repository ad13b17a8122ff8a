import type { ChangedProfile, Datum8, ResponseItem } from '../Gm_Profile_IS/profile';
import { ask } from '../runtime/calls/call';
import { run, type Statement } from '../runtime/database/localDatabase';
import { passTurn } from '../runtime/questions/kept';
import type { Value } from '../runtime/records/record';
import * as tables from './localTables';
import { ownDetails } from './ownDetails';
import { GetUserProfileNetworkGroupCount, GetUserProfileWrapper } from './serverActions';
import { askVerdict } from './verdict';

/** An entry as its local table keeps it, with the key under that table's name. */
const rowOf = <Item extends { ID: number }>({ ID: Id, ...others }: Item) => ({ Id, ...others });

/** The signed-in member's profile. What every screen says of the member follows it. */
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

/** What the member has changed shows at once, also where the network is gone by now. */
export async function keepProfile({ Profile: { Sections, Completeness } }: { Profile: Value<typeof ChangedProfile> }): Promise<void> {
  // A copy that is on its way does not know of the change.
  passTurn('Profile');
  const userID = Sections.UserPersonalDetails[0]?.UserID;
  const statements = profileRows(Sections, Completeness, await tables.LocalProfilePersonalDetails.first());
  await run(statements, tables.LocalLoginDetails.exists({ userID, isLogout: false }));
}
