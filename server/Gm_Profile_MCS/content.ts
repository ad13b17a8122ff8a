import type { ContactUs, FAQs } from '../../app/Gm_CMS_CS/records';
import type { NewsArticleItem } from '../../app/Gm_CMS_IS/news';
import type { PreLoginBannerItem, SchoolListItem, TableItem } from '../../app/Gm_Profile_IS/preLogin';
import * as actions from '../../app/Gm_Profile_MCS/serverActions';
import type { Given, Value } from '../../app/runtime/records/record';
import { answerEverybody } from '../calls/answer';
import { success } from '../calls/replies';
import { countSeenBy, idsOf, isSeenBy, peopleSeenBy } from '../community/people';
import { all, sql } from '../database';

answerEverybody(actions.GETPreLoginContentWrapper, () => {
  const PreLoginBanner = all<Given<Value<typeof PreLoginBannerItem>>>`
    SELECT Banner.*, Picture.Address AS IMG, IsActive AS ISACTIVE FROM Banner LEFT JOIN Picture ON Picture.ID = PictureID WHERE IsActive ORDER BY Banner.ID`;
  const SchoolList = all<Given<Value<typeof SchoolListItem>>>`
    SELECT School.ID AS BSU_ID, ShortName AS BSU_SHORTNAME, Name AS BSU_NAME, CountryID AS BSU_COUNTRY_ID, Email AS BSU_EMAIL, City AS BSU_CITY,
      Picture.Address AS SchoolLogo
    FROM School LEFT JOIN Picture ON Picture.ID = PictureID ORDER BY Name`;
  return { Response: success({ PreLoginBanner, SchoolList }) };
});

answerEverybody(actions.GetSchoolDetails, (inputs, { memberId }) => {
  const SchoolID = Number(inputs.SchoolID);
  const Table = all<Given<Value<typeof TableItem>>>`
    SELECT Description AS SchoolDescription, Telephone, Email, Website, Address FROM School WHERE ID = ${SchoolID}`;
  const members = sql`FROM Member WHERE SchoolID = ${SchoolID} AND ${isSeenBy(memberId)}`;
  const Table2 = peopleSeenBy(memberId, idsOf(sql`SELECT ID ${members} ORDER BY ID DESC LIMIT ${actions.maxForGuests}`));
  return { Response: success({ Table, Table1: [{ Column1: countSeenBy(memberId, SchoolID) }], Table2 }) };
});

answerEverybody(actions.GetNewsArticle_IS, () => {
  const NewsArticle = all<Given<Value<typeof NewsArticleItem>>>`
    SELECT NewsArticle.*, Picture.Address AS IMG, IsActive AS ISACTIVE FROM NewsArticle LEFT JOIN Picture ON Picture.ID = PictureID
    WHERE IsActive ORDER BY NewsArticle.ID DESC LIMIT 50`;
  return { Response: success({ NewsArticle }) };
});

answerEverybody(actions.GETAboutUS_Sync, ({ LastUpdatedOn }) => {
  const entries = all<any>`
    SELECT AboutUs.ID AS Id, AboutUs.*, Picture.Address AS Image FROM AboutUs LEFT JOIN Picture ON Picture.ID = PictureID
    WHERE IsActive AND UpdatedOn > ${LastUpdatedOn} ORDER BY AboutUs.ID`;
  return { AboutUses: entries.map((entry) => ({ AboutUs: entry, AboutUsImage: entry })) };
});

answerEverybody(actions.GETContactUS_Sync, ({ LastUpdatedOn }) => ({
  ContactUses: all<Given<Value<typeof ContactUs>>>`SELECT ID AS Id, * FROM ContactUs WHERE IsActive AND UpdatedOn > ${LastUpdatedOn} ORDER BY ID`,
}));

answerEverybody(actions.GETFAQs_Sync, ({ LastUpdatedOn }) => ({
  FAQs: all<Given<Value<typeof FAQs>>>`
    SELECT ID AS Id, Position AS "Index", * FROM Question WHERE IsActive AND UpdatedOn > ${LastUpdatedOn} ORDER BY Position, ID`,
}));
