import { ResponseItem } from '../Gm_Profile_IS/profile';
import { ask } from '../runtime/calls/call';
import type { Statement } from '../runtime/database/localDatabase';
import * as tables from './localTables';
import { ownDetails } from './ownDetails';
import { GetProfileComplet, GetUserProfileNetworkGroupCount, GetUserProfileWrapper } from './serverActions';

/** An entry as its local table keeps it, with the key under that table's name. */
const rowOf = <Item extends { ID: number }>({ ID: Id, ...others }: Item) => ({ Id, ...others });

/** The signed-in member's profile. What every screen says of the member follows it. */
export async function SyncProfile(): Promise<Statement[]> {
  const [sections, completeness, { NetworkCount, GroupCount }] = await Promise.all([
    ask(GetUserProfileWrapper),
    ask(GetProfileComplet),
    ask(GetUserProfileNetworkGroupCount),
  ]);
  const { PROFILEPERCT: ProfilePercentage, MissingPart } = completeness.Response[0] ?? ResponseItem.make();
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
