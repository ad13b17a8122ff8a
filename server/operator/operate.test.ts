import { mkdirSync, mkdtempSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, expect, test, vi } from 'vitest';

const folder = mkdtempSync(join(tmpdir(), 'gradum-operator-'));
vi.stubEnv('DATABASE', join(folder, 'gradum.db'));
vi.stubEnv('TMPDIR', folder);
afterAll(() => rmSync(folder, { recursive: true }));

/** Starts the server again with the same database. */
async function startServer() {
  vi.resetModules();
  const actions = { ...(await import('../../app/Gm_Profile_MCS/serverActions')), ...(await import('../../app/Gm_Profile_MCW/serverActions')) };
  const careers = await import('../../app/Gm_Career_MCW/serverActions');
  const gallery = await import('../../app/Gm_Gallery_MCS/serverActions');
  const networking = await import('../../app/Gm_Networking_MCS/serverActions');
  const events = await import('../../app/Gm_Events_MCS/serverActions');
  const feeds = await import('../../app/Gm_Feeds_MCS/serverActions');
  return { ...(await import('../testServer')), ...(await import('../database')), actions, careers, gallery, networking, events, feeds };
}

const Source = 'Mobile';
const { actions, careers, gallery, networking, events, feeds, all, run, addMember, address, callAs, Token: Authorization } = await startServer();
const { operate } = await import('./operate');
const { Mistake } = await import('../mistakes');
const { settings } = await import('../settings');

/** Runs a command. The width of columns is ignored, because it depends on the contents. */
async function operator(...words: string[]): Promise<{ isDone: boolean; says: string }> {
  try {
    return { isDone: true, says: (await operate(words)).replace(/ +\|/g, ' |') };
  } catch (error) {
    if (!(error instanceof Mistake)) throw error;
    return { isDone: false, says: error.message };
  }
}

/** A photograph straight from a camera, with its location. */
const photograph = sharp({ create: { width: 3000, height: 2000, channels: 3, background: '#da0462' } }).withExif({ IFD3: { GPSLatitude: '51/1 27/1 0/1' } });

async function partsOf(picture: string) {
  const { width, exif, format } = await sharp(await (await fetch(address + picture)).arrayBuffer()).metadata();
  return { width, exif, format };
}

const id = addMember({ UserName: 'amara@example.org' });
const userid = String(id);

test('the app shows what the operator publishes, the newest first, until it is withdrawn', async () => {
  const titles = async () => (await actions.GetNewsArticle_IS({ Source, Authorization })).Response.Result.Data.NewsArticle.map(({ Title }) => Title);
  const [text, picture] = [join(folder, 'text'), join(folder, 'picture')];
  writeFileSync(text, 'Doors open at six.\n');
  await photograph.jpeg().toFile(picture);
  expect((await operator('news', 'add', 'Reunion', text)).isDone).toBe(true);
  expect((await operator('news', 'add', 'New library', text, picture)).says).toContain('2 | New library');
  const { NewsArticle } = (await actions.GetNewsArticle_IS({ Source, Authorization })).Response.Result.Data;
  expect(NewsArticle).toMatchObject([
    { Title: 'New library', Descrp: 'Doors open at six.', IMG: expect.stringMatching(/^\/pictures\/.{32}-1280x853$/) },
    { Title: 'Reunion', IMG: '' },
  ]);
  expect(await partsOf(NewsArticle[0]!.IMG)).toEqual({ width: 1280, exif: undefined, format: 'jpeg' });
  await operator('news', 'withdraw', '2');
  expect(await titles()).toEqual(['Reunion']);
  await operator('news', 'publish', '2');
  expect(await titles()).toEqual(['New library', 'Reunion']);
});

test('members get one notification for each published article', async () => {
  const text = join(folder, 'text');
  writeFileSync(text, 'Bring a coat.\n');
  callAs(id);
  const told = async () =>
    (await feeds.GetNotification({ userid, Source, pgno: '0', count: 10, Authorization })).Response.Result.Data.NotificationsList.filter(
      ({ ReferenceID }) => ReferenceID === article,
    ).map(({ Type, NotificationMsg }) => [Type, NotificationMsg]);
  const article = Number(/^\d+/m.exec((await operator('news', 'add', 'Winter regatta', text)).says));
  await operator('news', 'publish', String(article));
  expect(await told()).toEqual([['News', 'News: Winter regatta']]);
  await operator('news', 'withdraw', String(article));
  expect(await told()).toEqual([]);
});

test('if publishing an article was interrupted, publishing it again notifies the other members', async () => {
  const others = Array.from({ length: 250 }, () => addMember());
  const told = () => all`SELECT MemberID AS ID FROM Notification WHERE Module = 'News' AND ReferenceID = 1 ORDER BY MemberID`;
  run`DELETE FROM Notification WHERE Module = 'News'`;
  run`INSERT INTO Notification (MemberID, Module, ReferenceID, Content) SELECT ID, 'News', 1, '' FROM Member WHERE ID < ${others[100]!}`;
  await operator('news', 'publish', '1');
  expect(told()).toEqual(all`SELECT ID FROM Member ORDER BY ID`);
  await operator('news', 'withdraw', '1');
  expect(told()).toEqual([]);
  run`DELETE FROM Member WHERE ID >= ${others[0]!}`;
});

test('a new installation gets its schools, its contact page and its invitation from the operator', async () => {
  const text = join(folder, 'text');
  writeFileSync(text, 'Come and see!\n');
  await operator('schools', 'add', 'Lakeside High', 'LH', text);
  await operator('schools', 'set', '1', 'telephone', '+44 113 496 0142');
  await operator('contact', 'set', 'position', '51.45, -2.59');
  await operator('contact', 'set', 'email', 'office@example.org');
  await operator('careers', 'set', 'brenn', 'https://brenn.example/');
  await operator('invitation', text);

  const { SchoolList } = (await actions.GETPreLoginContentWrapper({ Source, Authorization })).Response.Result.Data;
  expect(SchoolList).toMatchObject([{ BSU_ID: 1, BSU_NAME: 'Lakeside High', BSU_SHORTNAME: 'LH' }]);
  const school = (await actions.GetSchoolDetails({ SchoolID: '1', Authorization })).Response.Result.Data.Table;
  expect(school).toMatchObject([{ SchoolDescription: 'Come and see!', Telephone: '+44 113 496 0142' }]);
  expect((await actions.GETContactUS_Sync({ LastUpdatedOn: '' })).ContactUses).toMatchObject([{ Email: 'office@example.org', Latitude: 51.45 }]);
  callAs(id);
  expect(await actions.GetSitePropertyInviteDesc()).toEqual({ Invitedescp: 'Come and see!' });
  expect(await careers.GetCareersLinks()).toEqual({
    CareersMailAddress: '',
    CampuslinkPageURL: '',
    CollegerouteSiteURL: '',
    BrennSiteURL: 'https://brenn.example/',
  });
});

test.each([
  [['news', 'publish', '99'], 'There is no article 99'],
  [['news', 'add', 'Title', 'nowhere.txt'], "nowhere.txt can't be read"],
  [['news', 'add', 'Title', 'readme.png'], "readme.png isn't a plain text file"],
  [['news', 'add', 'Title', 'package.json', 'package.json'], "package.json isn't a readable picture"],
  [['news', 'add', 'Title', '/dev/null'], '/dev/null is empty'],
  [['backup', '/not/there/gradum.db'], 'There is no folder /not/there'],
  [['schools', 'xyz'], 'There is no school xyz'],
  [['schools', 'add', 'Jay', '', 'package.json'], "The text can't be empty"],
  [['member-schools', 'set', '99', '1', '2016'], 'There is no entry 99'],
  [['member', 'block', 'nobody@example.org'], 'Nobody has the user name nobody@example.org'],
  [['mentor', 'approve', 'amara@example.org'], "hasn't applied"],
  [['member', 'block'], 'member block <user name>'],
  [['members', 'of', 'mine'], 'members [school id]'],
  [['schools', 'remove', '1'], 'schools delete <id>'],
  [['membres'], 'There is no command "membres"'],
  [['schools', 'set', '1', 'motto', 'Onwards'], 'only name, initials'],
  [['schools', 'set', '1', 'colour', 'red'], 'such as "#0f766f"'],
  [['schools', 'set', '1', 'website', 'alder.example'], 'such as https://'],
  [['schools', 'set', '1', 'name', ' '], "The text can't be empty"],
  [['albums', 'delete', '1', ''], "The text can't be empty"],
  [['contact', 'set', 'position', 'north'], 'such as "51.4545'],
  [['contact', 'set', 'email', 'nonsense'], 'an e-mail address'],
  [['careers', 'set', 'brenn', 'javascript:alert(1)'], 'such as https://'],
  [['events', 'add', 'Picnic', 'package.json', '2027-02-30 18:00', 'The meadow'], "2027-02-30 18:00 isn't a date and time"],
  [['events', 'add', 'Picnic', 'package.json', '2020-06-12 18:00', 'The meadow'], '2020-06-12 18:00 is in the past'],
  [['events', 'registered', 'x'], 'There is no event x'],
])('%j fails with a helpful message', async (words, sentence) => {
  expect(await operator(...words)).toEqual({ isDone: false, says: expect.stringContaining(sentence) });
});

test("blocked members are told that they are blocked, and can't do anything else", async () => {
  callAs(id);
  const flags = async () => (await actions.GetProfileComplet({ userid, source: Source, Authorization })).Response.Result.Data.Response[0];
  const people = async () => (await actions.Get_PeopleList({ Source, Authorization, searchstring: '' })).Response.Result.Data.PeopleList.length;
  await operator('member', 'block', 'Amara@Example.org');
  expect(await flags()).toMatchObject({ ISUSERBLOCKED: true });
  await expect(actions.GetUserProfileWrapper({ userid, Authorization })).rejects.toMatchObject({ failure: 'blocked' });
  callAs(0);
  expect(await people()).toBe(0);
  await operator('member', 'unblock', 'amara@example.org');
  expect(await people()).toBe(1);
});

test('the list of reports names the authors of groups and posts, which the operator can delete', async () => {
  callAs(id);
  const Group = { ...networking.CreateGroup.inputs.make().Request, Name: 'Cheap flats', Createdby: id };
  await networking.CreateGroup({ Authorization, Request: Group });
  const groups = async () => (await networking.GetMyGroupByUsers({ source: Source, userid, Authorization })).Response.Result.Data.GroupList;
  const Reportedgroupid = (await groups())[0]!.GroupID;
  const { ReasonID } = run<{ ReasonID: number }>`INSERT INTO Choice (List, ID, Name) VALUES ('ReportReason', 1, 'Spam') RETURNING ID AS ReasonID`[0]!;
  await networking.ReportGroup({ Authorization, Request: { Reporteduserid: 0, ReasonID, ReasonDescp: 'There is no flat', ReportedBy: id, Reportedgroupid } });
  const author = addMember({ UserName: 'kofi@example.org' });
  const { ID: post } = run<{ ID: number }>`INSERT INTO Post (MemberID, Content) VALUES (${author}, 'Buy now') RETURNING ID`[0]!;
  run`INSERT INTO PostReport (ReportedBy, PostID, Reason) VALUES (${id}, ${post}, 'Advertises')`;
  const { says } = await operator('reports');
  expect(says).toContain(`amara@example.org | group ${Reportedgroupid} of amara@example.org, Cheap flats | Spam | There is no flat`);
  expect(says).toContain(`amara@example.org | post ${post} of kofi@example.org, Buy now | Advertises`);
  await operator('group', 'delete', String(Reportedgroupid));
  expect(await groups()).toEqual([]);
  await operator('post', 'delete', String(post));
  expect((await operator('reports')).says).toBe('Nothing found.');
});

test('the operator can list members and newsletter subscribers, and save everything that is stored about a member', async () => {
  const lena = addMember({ UserName: 'lena@example.org', FName: 'Lena', SchoolID: 7 });
  run`UPDATE Member SET IsSubscribed = 1, SecEmail = 'lena@work.example', IsComSecEmail = 1 WHERE ID = ${lena}`;
  // This member hasn't logged in yet, so the address isn't confirmed.
  run`UPDATE Member SET IsSubscribed = 1, MustChangePassword = 1 WHERE ID = ${addMember({ SchoolID: 8 })}`;
  expect((await operator('members', '7')).says).toMatch(/^User name \| Name .*\nlena@example.org \| Lena Osei \|.*$/);
  expect((await operator('newsletter')).says).toBe('Address | Name\nlena@work.example | Lena Osei');
  run`INSERT INTO StoredFile (Key, OwnerID, Name, Mimetype, Content) VALUES ('key', ${lena}, 'letter.pdf', 'application/pdf', x'25')`;
  const copy = JSON.parse((await operator('member', 'show', 'lena@example.org')).says);
  expect(copy).toMatchObject({ Account: [{ 'First name': 'Lena' }], Documents: [{ Name: 'letter.pdf' }] });
  expect((await fetch(address + copy.Documents[0].Document.replace(settings.address, ''))).status).toBe(200);
  const saved = join(folder, 'lena');
  await operator('member', 'show', 'lena@example.org', saved);
  expect(readdirSync(saved)).toEqual(['key.pdf', 'member.json']);
  expect(statSync(saved).mode & 0o077).toBe(0);
  expect((await operator('member', 'show', 'amara@example.org', saved)).says).toContain("isn't empty");
  await operator('member', 'delete', 'lena@example.org');
  expect((await operator('members', '7')).says).toBe('Nothing found.');
});

test("a school's badge changes with its initials, and only a school that nobody has attended can be deleted", async () => {
  const badge = async () =>
    (await actions.GETPreLoginContentWrapper({ Source, Authorization })).Response.Result.Data.SchoolList.find(({ BSU_NAME }) => BSU_NAME === 'Alder')
      ?.SchoolLogo;
  const text = join(folder, 'text');
  writeFileSync(text, 'Under the trees.\n');
  const add = async () => /^\d+/m.exec((await operator('schools', 'add', 'Alder', 'AL', text)).says)![0];
  const school = await add();
  const first = await badge();
  await operator('schools', 'set', school, 'telephone', '+44 113 496 0142');
  expect(await badge()).toBe(first);
  await operator('schools', 'set', school, 'initials', 'AD');
  expect(await badge()).not.toBe(first);
  const drawing = await fetch(address + (await badge()));
  expect(drawing.headers.get('Content-Type')).toBe('image/svg+xml');
  await operator('schools', 'set', school, 'initials', 'äd');
  expect(await (await fetch(address + (await badge()))).text()).toBe(await drawing.text());
  const member = addMember({ SchoolID: Number(school) });
  expect((await operator('schools', 'delete', school)).says).toContain('Members have attended Alder');
  run`DELETE FROM Member WHERE ID = ${member}`;
  await operator('schools', 'delete', school);
  expect(await badge()).toBeUndefined();
  expect(await add(), 'a school that was chosen before').not.toBe(school);
});

test("the operator can correct a member's school and year", async () => {
  run`INSERT INTO School (ID, Name, ShortName) VALUES (21, 'Birch', 'BI'), (22, 'Cedar', 'CE')`;
  run`INSERT INTO Choice (List, ID, Name) VALUES ('Batch', 16, '2016'), ('Batch', 26, '2026')`;
  const lena = addMember({ UserName: 'lena@example.org', SchoolID: 22, BatchID: 26 });
  run`INSERT INTO SchoolEntry (ID, UserID, SchoolID, BatchID) VALUES (50, ${lena}, 21, 16), (51, ${lena}, 22, 26)`;
  const membership = async () => (await operator('members', '21')).says;
  expect((await operator('member-schools', 'lena@example.org')).says).toBe('ID | School | Year\n51 | Cedar | 2026\n50 | Birch | 2016');
  expect(await membership()).toBe('Nothing found.');
  await operator('member-schools', 'delete', '51');
  expect(await membership()).toContain('| Birch | 2016 |');
  expect((await operator('member-schools', 'delete', '50')).says).toContain('Every member belongs to a school');
  await operator('member-schools', 'set', '50', '21', '2026');
  expect(await membership()).toContain('| Birch | 2026 |');
});

test('the operator can publish and change an event, and list who has registered', async () => {
  callAs(id);
  const text = join(folder, 'text');
  writeFileSync(text, 'Bring a blanket.\n');
  await operator('events', 'add', 'Picnic', text, '2090-06-12 18:00', 'The meadow');
  for (const [detail, value] of [
    ['time-zone', 'Asia/Tokyo'],
    ['deadline', '2090-06-10'],
    ['position', '51.4545, -2.5879'],
  ] as const) {
    expect(await operator('events', 'set', '1', detail, value)).toMatchObject({ isDone: true });
  }
  expect((await operator('events', 'set', '1', 'time-zone', '+09:00')).says).toContain("isn't a time zone");
  expect((await operator('events', 'set', '1', 'end', '2090-06-12 17:00')).says).toContain('before it starts');
  await operator('events', 'set', '1', 'end', '2090-06-12 20:00');
  expect((await operator('events', 'set', '1', 'start', '2090-06-13 18:30')).says).toMatch(/^end +2090-06-13 20:30:00$/m);
  await events.RegisterEvent({ Authorization, Request: { EventID: 1, UserID: id, Name: 'Amara Osei', Email: 'amara@example.org', Mobileno: '07700 900123' } });
  expect((await operator('events', 'registered', '1')).says).toContain('Amara Osei | amara@example.org | 07700 900123');
  expect((await operator('events', 'delete', '1')).says).toContain('Members have registered');
  await operator('events', 'cancel', '1');
  await operator('events', 'add', 'Picknick', text, '2090-06-12 18:00', 'The meadow');
  expect((await operator('events', 'delete', '2')).says).toBe('Picknick is deleted.');
  const { EventList } = (await events.getAllEvents({ source: Source, userid, Authorization, pgno: '0' })).Response.Result.Data;
  expect(EventList).toMatchObject([{ StartTime: '2090-06-13 18:30:00', EnrollTill: '2090-06-10 23:59:00', Lat: 51.4545, Long: -2.5879, IsCancelled: true }]);
});

test('a folder of photographs becomes an album without their location data, and single pictures can be deleted', async () => {
  const party = join(folder, 'party');
  mkdirSync(party);
  for (const name of ['10.jpg', '9.jpg']) await photograph.jpeg().toFile(join(party, name));
  await operator('albums', 'add', 'Summer party', '2026-07-04', 'The meadow', party);

  callAs(id);
  const albums = async () => (await gallery.Get_Event({ source: Source, userid, Authorization })).Response.Result.Data.EventGalleryList;
  const [album] = await albums();
  expect(album).toMatchObject({ Eventname: 'Summer party', Startdate: '2026-07-04', Files: [{ Filename: '9.jpg' }, { Filename: '10.jpg' }] });
  const ninth = address + album!.Files[0]!.Fileurl;
  expect(await partsOf(album!.Files[0]!.Fileurl)).toEqual({ width: 1280, exif: undefined, format: 'jpeg' });

  await operator('albums', 'delete', '1', '9.jpg');
  expect((await fetch(ninth)).status).toBe(404);
  expect((await albums())[0]?.Files).toMatchObject([{ Filename: '10.jpg' }]);
});

test('what members enter is available to the operator and after a restart, but not to other users of the machine', async () => {
  callAs(id);
  const AppFeedback = { Id: 0, Comments: 'Lovely\u001b[2J\nreally', UserID: id, DateAndTime: '', Feedback: 'Great', UserName: 'somebody.else@example.org' };
  await actions.CreateOrUpdateAppFeedback({ Source: { AppFeedback } });
  expect((await operator('feedback')).says).toContain('amara@example.org | Great | Lovely [2J really');
  const Request = { ...actions.UpdatePersonalInformation.inputs.make().Request, UserID: id, FName: 'Ama', CountryID: 0, MobNo: '' };
  await actions.UpdatePersonalInformation({ Token: Authorization, Request });

  const files = readdirSync(folder).filter((name) => name.startsWith('gradum.db'));
  expect(files.map((name) => statSync(join(folder, name)).mode & 0o077)).toEqual([0, 0, 0]);

  const restarted = await startServer();
  restarted.callAs(id);
  const { Response } = await restarted.actions.GetUserProfileWrapper({ userid, Authorization: restarted.Token });
  expect(Response.Result.Data.UserPersonalDetails[0]?.FName).toBe('Ama');
});
