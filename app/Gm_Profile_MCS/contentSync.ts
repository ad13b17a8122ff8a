import { ask } from '../runtime/calls/call';
import type { Statement } from '../runtime/database/localDatabase';
import * as tables from './localTables';
import * as server from './serverActions';

/** Empty, to get all entries every time. Withdrawn ones then disappear from the phone too. */
const LastUpdatedOn = '';

export async function SyncGetNews(): Promise<Statement[]> {
  const { NewsArticle } = await ask(server.GetNewsArticle_IS);
  return tables.LocalNews.replacement(
    NewsArticle.map(({ ID: Id, Title: NewsTitle, IMG: NewsImg, Descrp: NewsDesc }) => ({ Id, NewsTitle, NewsImg, NewsDesc })),
  );
}

export async function SyncNotificationCount(): Promise<Statement[]> {
  const { UnreadCount: NotificationCount } = await ask(server.GetUnreadNotificationCount);
  return tables.LocalNotificationCount.replacement([{ Id: 1, NotificationCount }]);
}

export async function SyncPreLoginContent(): Promise<Statement[]> {
  const { PreLoginBanner, SchoolList } = await ask(server.GETPreLoginContentWrapper);
  const schools = SchoolList.map((school, position) => ({
    Id: school.BSU_ID,
    BadgeURL: school.SchoolLogo,
    SchoolName: school.BSU_NAME,
    ShortName: school.BSU_SHORTNAME,
    Index: position + 1,
  }));
  return [
    ...tables.LocalImgBanner.replacement(PreLoginBanner.map(({ ID: Id, IMG: Img, Title, Descp: Descptn }) => ({ Id, Img, Title, Descptn }))),
    ...tables.LocalSchools.replacement([{ Id: 0, BadgeURL: '', SchoolName: 'Select', ShortName: '', Index: 0 }, ...schools]),
  ];
}

export async function SyncFAQs(): Promise<Statement[]> {
  const { FAQs } = await ask(server.GETFAQs_Sync, { LastUpdatedOn });
  return tables.LocalFAQs.replacement(FAQs);
}

export async function SyncAboutUS(): Promise<Statement[]> {
  const { AboutUses } = await ask(server.GETAboutUS_Sync, { LastUpdatedOn });
  return tables.LocalAboutUs.replacement(AboutUses.map(({ AboutUs, AboutUsImage }) => ({ ...AboutUs, Image: AboutUsImage.Image })));
}

export async function SyncContactUS(): Promise<Statement[]> {
  const { ContactUses } = await ask(server.GETContactUS_Sync, { LastUpdatedOn });
  return tables.LocalContactUs.replacement(ContactUses);
}
