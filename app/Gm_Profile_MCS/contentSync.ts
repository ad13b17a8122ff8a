import { run } from '../runtime/localDatabase';
import { successful } from '../runtime/reply';
import { clientKind } from './clientKind';
import { withToken } from './GetToken';
import * as tables from './localTables';
import { runForMember } from './SyncProfile';
import * as server from './serverActions';

const Source = clientKind;

/** Every entry comes each time, so that one that was withdrawn disappears from the phone too. */
const LastUpdatedOn = '';

/** A newer article has a higher id, by which the screens put the newest first. */
export async function SyncGetNews(): Promise<void> {
  const { Response } = await withToken((Authorization) => server.GetNewsArticle_IS({ Source, Authorization }));
  const articles = successful(Response).Result.Data.NewsArticle;
  await run(
    tables.LocalNews.replacement(articles.map(({ ID: Id, Title: NewsTitle, IMG: NewsImg, Descrp: NewsDesc }) => ({ Id, NewsTitle, NewsImg, NewsDesc }))),
  );
}

export async function SyncNotificationCount(): Promise<void> {
  const { userID, isLogout } = await tables.LocalLoginDetails.first();
  if (!userID || isLogout) return;
  const { Count: NotificationCount } = await GetUnreadNotificationCount();
  await runForMember(userID, tables.LocalNotificationCount.replacement([{ Id: 1, NotificationCount }]));
}

export async function GetUnreadNotificationCount(): Promise<{ Count: number }> {
  const { userID } = await tables.LocalLoginDetails.first();
  const { Response } = await withToken((Authorization) => server.GetUnreadNotificationCount({ userid: String(userID), Source, Authorization }));
  return { Count: successful(Response).Result.UnreadCount };
}

export async function SyncPreLoginContent(): Promise<void> {
  const { Response } = await withToken((Authorization) => server.GETPreLoginContentWrapper({ Authorization, Source }));
  const { PreLoginBanner, SchoolList } = successful(Response).Result.Data;
  const schools = SchoolList.map((school, position) => ({
    Id: school.BSU_ID,
    BadgeURL: school.SchoolLogo,
    SchoolName: school.BSU_NAME,
    ShortName: school.BSU_SHORTNAME,
    Index: position + 1,
  }));
  await run([
    ...tables.LocalImgBanner.replacement(PreLoginBanner.map(({ ID: Id, IMG: Img, Title, Descp: Descptn }) => ({ Id, Img, Title, Descptn }))),
    ...tables.LocalSchools.replacement([{ Id: 0, BadgeURL: '', SchoolName: 'Select', ShortName: '', Index: 0 }, ...schools]),
  ]);
}

export async function SyncFAQs(): Promise<void> {
  const { FAQs } = await server.GETFAQs_Sync({ LastUpdatedOn });
  await run(tables.LocalFAQs.replacement(FAQs));
}

export async function SyncAboutUS(): Promise<void> {
  const { AboutUses } = await server.GETAboutUS_Sync({ LastUpdatedOn });
  await run(tables.LocalAboutUs.replacement(AboutUses.map(({ AboutUs, AboutUsImage }) => ({ ...AboutUs, Image: AboutUsImage.Image }))));
}

export async function SyncContactUS(): Promise<void> {
  const { ContactUses } = await server.GETContactUS_Sync({ LastUpdatedOn });
  await run(tables.LocalContactUs.replacement(ContactUses));
}
