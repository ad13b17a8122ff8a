/*
 * Checks the demo content through the server actions that the app calls and through queries on the
 * tables. The database is filled once, before the tests, and they all read that same data. Most of
 * the queries select the rows that break a rule, so an empty result means success and a failure
 * names the culprits.
 */
import { expect, test, vi } from 'vitest';
import { GetNetworkCounts } from '../../app/Gm_Networking_MCS/serverActions';
import { GetProfileRefreshHome_M, LoginFlow } from '../../app/Gm_Profile_MCS/serverActions';
import { all } from '../database';
import { Token } from '../testServer';
import { demoMember, prepareDemoContent } from '.';

/** The members, with their pictures and their network. */
const people = (query: typeof all) => [
  query`SELECT ID, UserName, DOB, MobNo, CityID, SchoolID, BatchID, Title, AboutMe, PictureID FROM Member`,
  query`SELECT ID, Content FROM Picture`,
  query`SELECT MemberID, OtherID, State FROM Relation`,
];

await prepareDemoContent();

test('the demo member can sign in, and has a lively network', async () => {
  const Request = { UserName: demoMember.userName, Password: demoMember.password, Source: 'Mobile', IsTouchID: false, IsSocialLogin: false };
  // Later calls need the id that this sign-in returns, as a string.
  const { SuccessFlag, IsChangePassword, UserLists } = await LoginFlow({ Request, Token });
  expect({ SuccessFlag, IsChangePassword }).toEqual({ SuccessFlag: true, IsChangePassword: false });
  const userid = String(UserLists.UserDetails[0]!.UserID);
  const { Response } = await GetProfileRefreshHome_M({ userid, Authorization: Token });
  // These figures follow from the demo content as a whole, so a change to its members or chats can
  // move them. The 52 has to agree with Closentwrk below.
  expect(Response).toMatchObject({ ProfilePercentage: 80, NetworkCount: 52, UnreadCount: 4 });
  const counts = (await GetNetworkCounts({ source: 'Mobile', userid, Authorization: Token })).Response.Result;
  expect(counts).toMatchObject({ Closentwrk: 52, Schoolnetwrk: 146, Widernetwrk: 360 });
});

test('only an empty database gets demo content, which is always the same', async () => {
  const before = people(all);
  // The database is already full here, so this second call must change nothing.
  await prepareDemoContent();
  expect(people(all)).toEqual(before);

  // Forgets the loaded modules, so that the imports below run them afresh with a new, empty
  // database. Both come after the reset and therefore share it, while the "all" imported at the
  // top still reads the old one.
  vi.resetModules();
  const another = { ...(await import('../database')), ...(await import('.')) };
  expect(people(another.all)).toEqual([[], [], []]);
  await another.prepareDemoContent();
  expect(people(another.all)).toEqual(before);
});

test('every country can be dialled and has a city', () => {
  // '+44' passes; '44' and '+044' would be listed.
  expect(all`
    SELECT Name FROM Country WHERE CallCode NOT GLOB '+[1-9]*' OR NOT EXISTS (SELECT 1 FROM City WHERE CountryISO = Iso2)`).toEqual([]);
});

test('the list of years begins with the newest', () => {
  expect(all`SELECT Name FROM Choice WHERE List = 'Batch' ORDER BY ID LIMIT 1`).toEqual([{ Name: String(new Date().getFullYear()) }]);
});

test('members live in a city of their country, and everything they have chosen is in the lists', () => {
  // The left joins keep members without a match, whose joined ids are then NULL. A city counts
  // only if it lies in the member's own country. The last condition finds curly brackets left in a
  // text.
  expect(all`
    SELECT Member.ID FROM Member
    LEFT JOIN Country ON Country.ID = Member.CountryID
    LEFT JOIN City ON City.ID = Member.CityID AND CountryISO = Iso2
    LEFT JOIN School ON School.ID = SchoolID
    LEFT JOIN Choice ON List = 'Batch' AND Choice.ID = BatchID
    WHERE City.ID IS NULL OR School.ID IS NULL OR Choice.ID IS NULL OR Title = '' OR AboutMe GLOB '*[{}]*'`).toEqual([]);
  // An EndYrID of 0 stands for no end year and is accepted, but any other value must exist in the
  // list and not lie before the start.
  expect(all`
    SELECT Job.ID FROM Job
    LEFT JOIN Choice AS Start ON Start.List = 'StartYear' AND Start.ID = StrtYrID
    LEFT JOIN Choice AS End ON End.List = 'EndYear' AND End.ID = EndYrID
    WHERE NOT EmpTypeID OR NOT EmpSectorID OR Start.Name IS NULL OR (EndYrID AND End.Name IS NULL) OR Start.Name > End.Name`).toEqual([]);
});

test('no text is empty, and no picture is missing', () => {
  // The column names come from the first SELECT, so Text covers all four tables. Content is the
  // picture's, and ifnull turns a missing picture into an empty one.
  expect(all`
    SELECT Title FROM (
      SELECT Title, Descrp AS Text, PictureID FROM NewsArticle
      UNION ALL SELECT Title, Descp, PictureID FROM Banner
      UNION ALL SELECT Title, Content, PictureID FROM AboutUs
      UNION ALL SELECT Name, Description, PictureID FROM School)
    LEFT JOIN Picture ON Picture.ID = PictureID
    WHERE Title = '' OR Text = '' OR ifnull(Content, '') = ''`).toEqual([]);
  expect(all`SELECT Name FROM School WHERE length(Description) < 300 OR Telephone = '' OR Address = ''`).toEqual([]);
});
