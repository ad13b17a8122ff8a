import { run, type Statement } from '../runtime/localDatabase';
import { callInBackground } from './call';
import * as tables from './localTables';
import { GetProfileComplet, GetUserProfileNetworkGroupCount, GetUserProfileWrapper } from './serverActions';

const { LocalLoginDetails } = tables;

/** An entry as its local table keeps it, with the key under that table's name. */
const rowOf = <Item extends { ID: number }>({ ID: Id, ...others }: Item) => ({ Id, ...others });

/** Copies the signed-in member's profile to the phone. */
export async function SyncProfile(): Promise<void> {
  const { userID, isLogout } = await LocalLoginDetails.first();
  if (!userID || isLogout) return;
  const [profile, completeness, counts] = await Promise.all([
    callInBackground(GetUserProfileWrapper),
    callInBackground(GetProfileComplet),
    callInBackground(GetUserProfileNetworkGroupCount),
  ]);
  const sections = profile.Response.Result.Data;
  const { NetworkCount, GroupCount } = counts.Response.Result;
  const ProfilePercentage = completeness.Response.Result.Data.Response[0]?.PROFILEPERCT ?? 0;
  const personal = sections.UserPersonalDetails.map((item) => ({ ...rowOf(item), ProfilePercentage, NetworkCount, GroupCount }));
  await runForMember(userID, [
    ...tables.LocalProfilePersonalDetails.replacement(personal),
    ...tables.LocalProfileSchoolDetails.replacement(sections.UserSchoolDetails.map(rowOf)),
    ...tables.LocalProfileHigherEduDetails.replacement(sections.UserHigherEduDetails.map(rowOf)),
    ...tables.LocalProfileEmploymentStatus.replacement(sections.UserEmploymentStatus.map(rowOf)),
    ...tables.LocalProfileEmploymentDetails.replacement(sections.UserEmploymentDetails.map(rowOf)),
    ...tables.LocalProfileContactDetails.replacement(sections.UserAddress.map(rowOf)),
    ...tables.LocalProfileAwards.replacement(sections.UserAwards),
    ...tables.LocalProfileCertificate.replacement(sections.UserCertificates),
    LocalLoginDetails.change({ profilepic: sections.UserPersonalDetails[0]?.IMAGEBINARY ?? '' }),
  ]);
}

/** Writes what the server said about a member, unless that member has signed out since it was asked. */
export async function runForMember(userID: number, statements: Statement[]): Promise<void> {
  await run(statements, LocalLoginDetails.exists({ userID, isLogout: false }));
}
