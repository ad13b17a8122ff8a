import type { Masters } from '../Gm_Profile_IS/masters';
import type { SubscribeNewsLetter } from '../Gm_Profile_IS/preLogin';
import type { GetProfileCompletnessResponse, UserProfile } from '../Gm_Profile_IS/profile';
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
import { run } from '../runtime/localDatabase';
import type { Value } from '../runtime/record';
import { isSuccessful } from '../runtime/reply';
import { clientKind } from './clientKind';
import { withToken } from './GetToken';
import { LocalLoginDetails } from './localTables';
import * as server from './serverActions';

interface Outcome {
  SuccessFlag: boolean;
  Message: string;
}

const outcomeOf = ({ Response }: { Response: Value<typeof Masters> }): Outcome => ({ SuccessFlag: isSuccessful(Response), Message: Response.Result.ErrorMsg });

/** The whole profile of the signed-in member, from the server. */
export async function GetProfile(): Promise<{ Response: Value<typeof UserProfile> }> {
  const { userID } = await LocalLoginDetails.first();
  return withToken((Authorization) => server.GetUserProfileWrapper({ userid: String(userID), Authorization }));
}

export function GetProfileComplet(userid: string): Promise<{ Response: Value<typeof GetProfileCompletnessResponse> }> {
  return withToken((Authorization) => server.GetProfileComplet({ userid, source: clientKind, Authorization }));
}

export function GetUserNetGroupCount(UserID: string): Promise<{ Response: Value<typeof Masters> }> {
  return withToken((Authorization) => server.GetUserProfileNetworkGroupCount({ Source: clientKind, UserID, Authorization }));
}

/** The new picture shows at once: no synchronisation follows it. */
export async function ChangeProfilePic(Request: Value<typeof PostChangeProfilePicRequest>, ImgBinary: string): Promise<Outcome> {
  const outcome = outcomeOf(await withToken((Authorization) => server.ChangeProfilePic({ Authorization, Request })));
  if (outcome.SuccessFlag) await run([LocalLoginDetails.change({ profilepic: ImgBinary }, { userID: Number(Request.UserID) })]);
  return outcome;
}

export async function AddAwardCertificate(IsAward: boolean, Request: Value<typeof AddAward>): Promise<Outcome> {
  const add = IsAward ? server.AddAward : server.AddCertificates;
  return outcomeOf(await withToken((Authorization) => add({ Authorization, Request })));
}

/** `ACID` is the id of the award or of the certificate. */
export async function DeleteAwardCertficate(IsAward: boolean, ACID: number): Promise<{ SuccessFlag: boolean }> {
  const source = clientKind;
  return outcomeOf(
    await withToken((Authorization) =>
      IsAward ? server.DeleteAward({ source, AwardID: ACID, Authorization }) : server.DeleteCertificate({ source, CertID: ACID, Authorization }),
    ),
  );
}

export async function ShareAchievement(Request: Value<typeof PostShareAchievementRequest>): Promise<Outcome> {
  return outcomeOf(await withToken((Authorization) => server.ShareAchievement({ Authorization, Request })));
}

export async function UpdatePersonalInfo(Request: Value<typeof PostUpdateUserPerDetailsRequest>): Promise<Outcome> {
  return outcomeOf(await withToken((Token) => server.UpdatePersonalInformation({ Token, Request })));
}

export async function UpdateSchoolInfo(Request: Value<typeof PostUpdateUserSchoolDetsRequest>): Promise<Outcome> {
  return outcomeOf(await withToken((Token) => server.UpdateSchoolInformation({ Token, Request })));
}

export async function UpdateHighSchoolInfo(Request: Value<typeof PostUpdateUserHigheduDetsRequest>): Promise<Outcome> {
  return outcomeOf(await withToken((Token) => server.UpdateHighSchoolInformation({ Token, Request })));
}

export async function UpdateContactInfo(Request: Value<typeof PostUpdateUserAddressRequest>): Promise<Outcome> {
  return outcomeOf(await withToken((Token) => server.UpdateContactInformation({ Token, Request })));
}

/** Saves a job, new or changed. */
export async function UpdateEmploymentInfo(Request: Value<typeof PostUpdateUserEmpInfoRequest>): Promise<Outcome> {
  return outcomeOf(await withToken((Authorization) => server.UpdateEmploymentDetails({ Authorization, Request })));
}

export async function UpdateEmploymentStatus(Request: Value<typeof PostUpdateUserEmpStatusRequest>): Promise<Outcome> {
  return outcomeOf(await withToken((Authorization) => server.UpdateEmploymentStatus({ Authorization, Request })));
}

export async function NewsletterSubscribe(Request: Value<typeof SubscribeNewsLetter>): Promise<{ SuccessFlag: boolean }> {
  const { Response } = await withToken((Authorization) => server.PostSubscribeNewsLetterWrapper({ Authorization, Request }));
  return { SuccessFlag: isSuccessful(Response) };
}
