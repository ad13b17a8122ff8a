import type { SubscribeNewsLetter } from '../Gm_Profile_IS/preLogin';
import { type Datum8, ResponseItem } from '../Gm_Profile_IS/profile';
import type {
  AddAward,
  PostChangeProfilePicRequest,
  PostShareAchievementRequest,
  PostUpdateUserAddressRequest,
  PostUpdateUserEmpInfoRequest,
  PostUpdateUserEmpStatusRequest,
  PostUpdateUserHigheduDetsRequest,
  PostUpdateUserPerDetailsRequest,
  PostUpdateUserSchoolDetsRequest,
} from '../Gm_Profile_IS/profileRequests';
import { scalePicture } from '../platform/pictures';
import { run } from '../runtime/database/localDatabase';
import type { Value } from '../runtime/records/record';
import { type CallOptions, call } from './call';
import { largestPicture } from './largestPicture';
import { LocalLoginDetails, LocalProfilePersonalDetails } from './localTables';
import * as server from './serverActions';

/** What members say about themselves. Who they are, the phone knows. */
type Own<Request> = Omit<Value<Request>, 'UserID'>;

const own = async <Given>(given: Given) => ({ ...given, UserID: (await LocalLoginDetails.first()).userID });

/** The whole profile of the signed-in member, from the server. */
export async function GetProfile(): Promise<Value<typeof Datum8>> {
  return (await call(server.GetUserProfileWrapper)).Response.Result.Data;
}

/** What the server makes of the signed-in member: how complete the profile is, what to prompt for, and who is blocked. */
export async function GetProfileComplet(): Promise<Value<typeof ResponseItem>> {
  return (await call(server.GetProfileComplet)).Response.Result.Data.Response[0] ?? ResponseItem.make();
}

export async function GetUserNetGroupCount(): Promise<{ NetworkCount: number; GroupCount: number }> {
  const { NetworkCount, GroupCount } = (await call(server.GetUserProfileNetworkGroupCount)).Response.Result;
  return { NetworkCount, GroupCount };
}

/** `ImgBinary` may be as large as a phone's camera makes it. The new picture shows at once: no synchronisation follows it. */
export async function ChangeProfilePic(Request: Value<typeof PostChangeProfilePicRequest>, ImgBinary: string): Promise<void> {
  // What the phone cannot read goes as it is: the server says what is wrong with it.
  const Base64 = await scalePicture(ImgBinary, largestPicture).catch(() => ImgBinary);
  await call(server.ChangeProfilePic, { Request: { ...Request, Base64 } });
  const UserID = Number(Request.UserID);
  await run([LocalLoginDetails.change({ profilepic: Base64 }, { userID: UserID }), LocalProfilePersonalDetails.change({ IMAGEBINARY: Base64 }, { UserID })]);
}

export async function AddAwardCertificate(IsAward: boolean, given: Own<typeof AddAward>, options?: CallOptions): Promise<void> {
  const Request = await own(given);
  await call(IsAward ? server.AddAward : server.AddCertificates, { Request }, options);
}

/** `ACID` is the id of the award or of the certificate. */
export async function DeleteAwardCertficate(IsAward: boolean, ACID: number): Promise<void> {
  await (IsAward ? call(server.DeleteAward, { AwardID: ACID }) : call(server.DeleteCertificate, { CertID: ACID }));
}

export async function ShareAchievement(Request: Value<typeof PostShareAchievementRequest>): Promise<void> {
  await call(server.ShareAchievement, { Request });
}

export async function UpdatePersonalInfo(given: Own<typeof PostUpdateUserPerDetailsRequest>): Promise<void> {
  await call(server.UpdatePersonalInformation, { Request: await own(given) });
}

export async function UpdateSchoolInfo(given: Own<typeof PostUpdateUserSchoolDetsRequest>): Promise<void> {
  await call(server.UpdateSchoolInformation, { Request: await own(given) });
}

export async function UpdateHighSchoolInfo(given: Own<typeof PostUpdateUserHigheduDetsRequest>): Promise<void> {
  await call(server.UpdateHighSchoolInformation, { Request: await own(given) });
}

export async function UpdateContactInfo(given: Own<typeof PostUpdateUserAddressRequest>): Promise<void> {
  await call(server.UpdateContactInformation, { Request: await own(given) });
}

/** Saves a job, new or changed. */
export async function UpdateEmploymentInfo(given: Own<typeof PostUpdateUserEmpInfoRequest>): Promise<void> {
  await call(server.UpdateEmploymentDetails, { Request: await own(given) });
}

export async function UpdateEmploymentStatus(given: Own<typeof PostUpdateUserEmpStatusRequest>): Promise<void> {
  await call(server.UpdateEmploymentStatus, { Request: await own(given) });
}

export async function NewsletterSubscribe(Request: Value<typeof SubscribeNewsLetter>): Promise<void> {
  await call(server.PostSubscribeNewsLetterWrapper, { Request });
}
