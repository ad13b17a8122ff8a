import { run } from '../runtime/database/localDatabase';
import { localTable, type RowOf } from '../runtime/database/localTable';
import { binary, long, record, text } from '../runtime/records/record';

/** The profile from the last social sign-in, used to fill in the registration form. At most one row. */
export const LocalSocialData = localTable(
  '935',
  record('LocalSocialData', { Id: long, SocialID: text, fname: text, lname: text, email: text, profilepic: binary, mediaType: text, imgURL: text }),
  { ofMember: true },
);

export async function CreateSocialdata(data: RowOf<typeof LocalSocialData>): Promise<void> {
  await run(LocalSocialData.replacement([{ ...data, Id: 1 }]));
}

export async function DeleteSocialdata(): Promise<void> {
  await LocalSocialData.DeleteAll();
}
