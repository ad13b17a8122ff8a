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
import { ask, type CallOptions, call } from '../runtime/calls/call';
import { run } from '../runtime/database/localDatabase';
import type { ToGive } from '../runtime/records/known';
import type { Value } from '../runtime/records/record';
import { largestPicture } from '../runtime/records/sizes';
import { LocalLoginDetails, LocalProfilePersonalDetails } from './localTables';
import * as server from './serverActions';

/** The whole profile of the signed-in member, from the server. */
export function GetProfile(): Promise<Value<typeof Datum8>> {
  return ask(server.GetUserProfileWrapper);
}

/** What the server makes of the signed-in member: how complete the profile is, what to prompt for, and who is blocked. */
export async function GetProfileComplet(): Promise<Value<typeof ResponseItem>> {
  return (await ask(server.GetProfileComplet)).Response[0] ?? ResponseItem.make();
}

/** `ImgBinary` may be as large as a phone's camera makes it. The new picture shows at once: no synchronisation follows it. */
export async function ChangeProfilePic(Request: Value<typeof PostChangeProfilePicRequest>, ImgBinary: string): Promise<void> {
  // What the phone cannot read goes as it is: the server says what is wrong with it.
  const Base64 = await scalePicture(ImgBinary, largestPicture).catch(() => ImgBinary);
  await call(server.ChangeProfilePic, { Request: { ...Request, Base64 } });
  const UserID = Number(Request.UserID);
  await run([LocalLoginDetails.change({ profilepic: Base64 }, { userID: UserID }), LocalProfilePersonalDetails.change({ IMAGEBINARY: Base64 }, { UserID })]);
}

export async function AddAwardCertificate(IsAward: boolean, Request: ToGive<typeof AddAward>, options?: CallOptions): Promise<void> {
  await call(IsAward ? server.AddAward : server.AddCertificates, { Request }, options);
}

/** `ACID` is the id of the award or of the certificate. */
export async function DeleteAwardCertficate(IsAward: boolean, ACID: number): Promise<void> {
  await (IsAward ? call(server.DeleteAward, { AwardID: ACID }) : call(server.DeleteCertificate, { CertID: ACID }));
}

export async function ShareAchievement(Request: Value<typeof PostShareAchievementRequest>): Promise<void> {
  await call(server.ShareAchievement, { Request });
}

export async function UpdatePersonalInfo(Request: ToGive<typeof PostUpdateUserPerDetailsRequest>): Promise<void> {
  await call(server.UpdatePersonalInformation, { Request });
}

export async function UpdateSchoolInfo(Request: ToGive<typeof PostUpdateUserSchoolDetsRequest>): Promise<void> {
  await call(server.UpdateSchoolInformation, { Request });
}

export async function UpdateHighSchoolInfo(Request: ToGive<typeof PostUpdateUserHigheduDetsRequest>): Promise<void> {
  await call(server.UpdateHighSchoolInformation, { Request });
}

export async function UpdateContactInfo(Request: ToGive<typeof PostUpdateUserAddressRequest>): Promise<void> {
  await call(server.UpdateContactInformation, { Request });
}

/** Saves a job, new or changed. */
export async function UpdateEmploymentInfo(Request: ToGive<typeof PostUpdateUserEmpInfoRequest>): Promise<void> {
  await call(server.UpdateEmploymentDetails, { Request });
}

export async function UpdateEmploymentStatus(Request: ToGive<typeof PostUpdateUserEmpStatusRequest>): Promise<void> {
  await call(server.UpdateEmploymentStatus, { Request });
}

/** Whether the member gets the newsletter: one row. */
export async function GetNewsletterChoice(): Promise<Value<typeof SubscribeNewsLetter>[]> {
  return (await GetProfile()).UserPersonalDetails.map(({ UserID, IsSubscribed }) => ({ UserID, IsSubscribed }));
}

export async function NewsletterSubscribe(Request: Value<typeof SubscribeNewsLetter>): Promise<void> {
  await call(server.PostSubscribeNewsLetterWrapper, { Request });
}
