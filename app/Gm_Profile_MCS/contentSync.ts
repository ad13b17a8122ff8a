import { run } from '../runtime/database/localDatabase';
import { ask } from './call';
import * as tables from './localTables';
import { runForMember } from './runForMember';
import * as server from './serverActions';

/** Every entry comes each time, so that one that was withdrawn disappears from the phone too. */
const LastUpdatedOn = '';

/** A newer article has a higher id, by which the screens put the newest first. */
export async function SyncGetNews(): Promise<void> {
  const { NewsArticle: articles } = await ask(server.GetNewsArticle_IS);
  await run(
    tables.LocalNews.replacement(articles.map(({ ID: Id, Title: NewsTitle, IMG: NewsImg, Descrp: NewsDesc }) => ({ Id, NewsTitle, NewsImg, NewsDesc }))),
  );
}

export async function SyncNotificationCount(): Promise<void> {
  await runForMember(async () => {
    const { UnreadCount: NotificationCount } = await ask(server.GetUnreadNotificationCount);
    return tables.LocalNotificationCount.replacement([{ Id: 1, NotificationCount }]);
  });
}

export async function GetUnreadNotificationCount(): Promise<number> {
  return (await ask(server.GetUnreadNotificationCount)).UnreadCount;
}

export async function SyncPreLoginContent(): Promise<void> {
  const { PreLoginBanner, SchoolList } = await ask(server.GETPreLoginContentWrapper);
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
  const { FAQs } = await ask(server.GETFAQs_Sync, { LastUpdatedOn });
  await run(tables.LocalFAQs.replacement(FAQs));
}

export async function SyncAboutUS(): Promise<void> {
  const { AboutUses } = await ask(server.GETAboutUS_Sync, { LastUpdatedOn });
  await run(tables.LocalAboutUs.replacement(AboutUses.map(({ AboutUs, AboutUsImage }) => ({ ...AboutUs, Image: AboutUsImage.Image }))));
}

export async function SyncContactUS(): Promise<void> {
  const { ContactUses } = await ask(server.GETContactUS_Sync, { LastUpdatedOn });
  await run(tables.LocalContactUs.replacement(ContactUses));
}
