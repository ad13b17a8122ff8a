import { SubscribeNewsLetter } from '../Gm_Profile_IS/preLogin';
import type { Datum8 } from '../Gm_Profile_IS/profile';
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
import { ask, call } from '../runtime/calls/call';
import type { ServerAction } from '../runtime/calls/serverAction';
import { run } from '../runtime/database/localDatabase';
import { changeRows } from '../runtime/deeds/changeRows';
import { type DeedOptions, perform, reloadAfter } from '../runtime/deeds/deeds';
import type { ListQuestion } from '../runtime/questions/list';
import type { ToGive } from '../runtime/records/known';
import type { Value } from '../runtime/records/record';
import { largestPicture } from '../runtime/records/sizes';
import { LocalLoginDetails, LocalProfilePersonalDetails } from './localTables';
import { keepProfile } from './SyncProfile';
import * as server from './serverActions';

/** The whole profile of the signed-in member, from the server. */
export function GetProfile(): Promise<Value<typeof Datum8>> {
  return ask(server.GetUserProfileWrapper);
}

/** `ImgBinary` may be a full-size photo from the phone's camera. */
export async function ChangeProfilePic(Request: Value<typeof PostChangeProfilePicRequest>, ImgBinary: string, deed: DeedOptions): Promise<void> {
  // If the phone can't read the file, it is sent unchanged, and the server says what is wrong with it.
  const Base64 = await scalePicture(ImgBinary, largestPicture).catch(() => ImgBinary);
  await perform(server.ChangeProfilePic, { Request: { ...Request, Base64 } }, deed);
}

// The new picture shows at once, without waiting for a sync, even if it was sent late.
reloadAfter(server.ChangeProfilePic, async ({ Request }) => {
  const [UserID, picture] = [Number(Request.UserID), Request.Base64];
  await run([LocalLoginDetails.change({ profilepic: picture }, { userID: UserID }), LocalProfilePersonalDetails.change({ IMAGEBINARY: picture }, { UserID })]);
});

export async function AddAwardCertificate(IsAward: boolean, Request: ToGive<typeof AddAward>, deed: DeedOptions): Promise<void> {
  await perform(IsAward ? server.AddAward : server.AddCertificates, { Request }, deed);
}

/** `ACID` is the id of the award or of the certificate. */
export async function DeleteAwardCertficate(IsAward: boolean, ACID: number): Promise<void> {
  await (IsAward ? perform(server.DeleteAward, { AwardID: ACID }) : perform(server.DeleteCertificate, { CertID: ACID }));
}

export async function ShareAchievement(Request: Value<typeof PostShareAchievementRequest>, deed: DeedOptions): Promise<void> {
  await perform(server.ShareAchievement, { Request }, deed);
}

export async function UpdatePersonalInfo(Request: ToGive<typeof PostUpdateUserPerDetailsRequest>, deed: DeedOptions): Promise<void> {
  await perform(server.UpdatePersonalInformation, { Request }, deed);
}

export async function UpdateSchoolInfo(Request: ToGive<typeof PostUpdateUserSchoolDetsRequest>, deed: DeedOptions): Promise<void> {
  await perform(server.UpdateSchoolInformation, { Request }, deed);
}

export async function UpdateHighSchoolInfo(Request: ToGive<typeof PostUpdateUserHigheduDetsRequest>, deed: DeedOptions): Promise<void> {
  await perform(server.UpdateHighSchoolInformation, { Request }, deed);
}

export async function UpdateContactInfo(Request: ToGive<typeof PostUpdateUserAddressRequest>, deed: DeedOptions): Promise<void> {
  await perform(server.UpdateContactInformation, { Request }, deed);
}

export async function UpdateEmploymentInfo(Request: ToGive<typeof PostUpdateUserEmpInfoRequest>, deed: DeedOptions): Promise<void> {
  await perform(server.UpdateEmploymentDetails, { Request }, deed);
}

export async function UpdateEmploymentStatus(Request: ToGive<typeof PostUpdateUserEmpStatusRequest>, deed: DeedOptions): Promise<void> {
  await perform(server.UpdateEmploymentStatus, { Request }, deed);
}

const changes: ServerAction<any, typeof server.changedProfile>[] = [
  server.AddAward,
  server.AddCertificates,
  server.DeleteAward,
  server.DeleteCertificate,
  server.UpdatePersonalInformation,
  server.UpdateSchoolInformation,
  server.UpdateHighSchoolInformation,
  server.UpdateContactInformation,
  server.UpdateEmploymentDetails,
  server.UpdateEmploymentStatus,
];
// The profile and its open forms show the new values at once, without waiting for a sync, even if they were sent late.
for (const change of changes) reloadAfter(change, (_, answer) => keepProfile(answer));

/** Whether the member gets the newsletter, as a list of one. */
export const newsletter: ListQuestion<Value<typeof SubscribeNewsLetter>> = {
  name: 'newsletter',
  row: SubscribeNewsLetter,
  key: 'UserID',
  ask: async () => (await GetProfile()).UserPersonalDetails.map(({ UserID, IsSubscribed }) => ({ UserID, IsSubscribed })),
  isOnePage: true,
};

export function subscribeToNewsletter(UserID: number, IsSubscribed: boolean): Promise<unknown> {
  return changeRows(
    SubscribeNewsLetter,
    (row) => ({ ...row, IsSubscribed }),
    () => perform(server.PostSubscribeNewsLetterWrapper, { Request: { UserID, IsSubscribed } }),
  );
}

/** For somebody who has just registered and isn't signed in yet. */
export async function NewsletterSubscribe(Request: Value<typeof SubscribeNewsLetter>): Promise<void> {
  await call(server.PostSubscribeNewsLetterWrapper, { Request });
}
