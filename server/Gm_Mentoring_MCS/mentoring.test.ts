import { beforeEach, expect, test } from 'vitest';
import * as chat from '../../app/Gm_Chat_MCS/serverActions';
import * as actions from '../../app/Gm_Mentoring_MCS/serverActions';
import { BlockUser, UnBlockUser } from '../../app/Gm_Networking_MCS/serverActions';
import { MultipartUpload } from '../../app/Gm_Profile_MCS/serverActions';
import { deleteExpired } from '../calls/expiry';
import { deleteMember } from '../community/memberDeletion';
import { decideOnMentor } from '../community/mentorApplications';
import * as relations from '../community/relations';
import { all, run } from '../database';
import { Token as Authorization, addMember, callAs } from '../testServer';

const Source = 'Mobile';
run`INSERT INTO Choice (List, ID, Name) VALUES ('Expertise', 1, 'First job'), ('Expertise', 2, 'Law'), ('Expertise', 3, 'Teaching')`;

let carla: number;
let ben: number;

beforeEach(() => {
  carla = addMember({ FName: 'Carla' });
  ben = addMember({ FName: 'Ben' });
  // Nineteen years old, whenever this test runs.
  run`UPDATE Member SET DOB = date('now', '-19 years', '-1 month') || ' 00:00:00' WHERE ID = ${ben}`;
  run`INSERT INTO Mentor (MemberID, Status, Expertises) VALUES (${carla}, 'approved', 'First job, Teaching')`;
});

async function ask(Userid = ben, MentorID = carla, Expertises = 'First job') {
  callAs(Userid);
  return (await actions.AskForMentorShipReq({ Authorization, Request: { Userid, MentorID, Expertises } })).Response.Result;
}

const answers = { accept: { Isaccepted: true }, reject: { Isrejected: true }, 'set aside': {}, leave: { Ismaybe: true }, withdraw: { Ismaybe: true } };

async function respond(caller: number, answer: keyof typeof answers) {
  callAs(caller);
  const Request = { MentorID: carla, Userid: ben, Isaccepted: false, Isrejected: false, Ismaybe: false, ...answers[answer] };
  return (await actions.MenteeReqRespond({ Authorization, Request, Act: answer === 'withdraw' ? 'withdraw' : 'leave' })).Response.Result;
}

/** The state of the mentorship, as each of the two sees it. */
async function states() {
  callAs(ben);
  const { MentorList } = (await actions.GetAllMentorList({ Source, UserID: String(ben), Authorization, pgno: '0', searchstring: '' })).Response.Result.Data;
  callAs(carla);
  const { MenteeList } = (await actions.GetMyMenteesList({ Source, UserID: String(carla), Authorization })).Response.Result.Data;
  return [MentorList.find(({ UserID }) => UserID === carla)?.State, MenteeList.find(({ UserID }) => UserID === ben)?.State];
}

async function startChat(CreatedBy: number, ConversationWithID: number) {
  callAs(CreatedBy);
  return (await actions.StartConversation({ Authorization, Request: { CreatedBy, ConversationWithID } })).Response.Result;
}

async function write(CreatedBy: number, ConversationID: number) {
  callAs(CreatedBy);
  return (await chat.SendMessage({ Authorization, Request: { CreatedBy, ConversationID, Message: 'Hello!', DraftID: crypto.randomUUID() } })).Response.Result;
}

const heardBy = (member: number) => all<{ Content: string }>`SELECT Content FROM Notification WHERE MemberID = ${member} AND Module = 'Mentoring' ORDER BY ID`;

test('mentor and mentee always see the same state, and can only chat while the request is accepted', async () => {
  expect(await states()).toEqual(['none', undefined]);
  expect((await startChat(ben, carla)).SuccessFlag).toBe('False');
  await ask();
  await ask();
  expect(await states()).toEqual(['asked', 'asked']);
  expect(heardBy(carla)).toEqual([{ Content: 'Ben Osei would like your advice.' }]);
  await respond(carla, 'set aside');
  expect(await states()).toEqual(['set aside', 'set aside']);
  await respond(carla, 'accept');
  expect(await states()).toEqual(['accepted', 'accepted']);
  expect(heardBy(ben)).toEqual([{ Content: 'Carla Osei is now your mentor.' }]);
  expect(await respond(carla, 'reject')).toMatchObject({ ErrorMsg: "You've already accepted this request." });
  expect(await respond(ben, 'withdraw')).toMatchObject({ ErrorMsg: 'Carla Osei is now your mentor.' });

  const { ConversationID } = await startChat(ben, carla);
  expect((await startChat(carla, ben)).ConversationID).toBe(ConversationID);
  expect((await write(ben, ConversationID)).SuccessFlag).toBe('True');
  for (const member of [ben, carla]) {
    callAs(member);
    const { ChatList } = (await chat.GetMyAllChats({ userid: String(member), Source, Authorization })).Response.Result.Data;
    expect(ChatList).toMatchObject([{ ChatID: ConversationID, IsMentor: true, MENTORID: carla }]);
  }
  await actions.EndMentorChat({ userid: String(carla), chatid: String(ConversationID), Authorization });
  expect(await states()).toEqual(['ended', 'ended']);
  expect(await write(ben, ConversationID)).toMatchObject({ ErrorMsg: 'This conversation has ended.' });

  await ask();
  await respond(carla, 'accept');
  expect((await write(ben, ConversationID)).SuccessFlag).toBe('True');
  await respond(ben, 'leave');
  expect(await states()).toEqual(['none', undefined]);
  expect((await write(carla, ConversationID)).SuccessFlag).toBe('False');
  expect(heardBy(carla)).toEqual([{ Content: 'Ben Osei is no longer your mentee.' }]);
});

test.each([false, true])('a conversation without messages is reported as ended to the other member (who has deleted some: %s)', async (hasDeleted) => {
  await ask();
  await respond(carla, 'accept');
  const { ConversationID } = await startChat(ben, carla);
  if (hasDeleted) {
    await write(carla, ConversationID);
    await chat.DeleteChatMsg({ userid: String(carla), chatid: String(ConversationID), Authorization });
  }
  callAs(ben);
  await actions.EndMentorChat({ userid: String(ben), chatid: String(ConversationID), Authorization });
  callAs(carla);
  const { ChatList } = (await chat.GetMyAllChats({ userid: String(carla), Source, Authorization })).Response.Result.Data;
  expect(ChatList).toMatchObject([{ ChatID: ConversationID, IsConvEnded: true, LastMessage: '' }]);
});

test('mentees are notified if a mentor declines or removes them, and their requests to other mentors stay', async () => {
  const dora = addMember();
  run`INSERT INTO Mentor (MemberID, Status, Expertises) VALUES (${dora}, 'approved', 'Law')`;
  await ask();
  await ask(ben, dora, 'Law');
  await respond(carla, 'reject');
  expect(heardBy(ben)).toEqual([{ Content: 'Carla Osei has declined your request.' }]);
  await ask();
  await respond(carla, 'accept');
  await respond(carla, 'leave');
  expect(heardBy(ben)).toEqual([{ Content: 'Carla Osei is no longer your mentor.' }]);
  expect(heardBy(dora)).toEqual([{ Content: 'Ben Osei would like your advice.' }]);
});

test("withdrawing a request doesn't reveal whether the mentor was deleted or has blocked the mentee", async () => {
  await ask();
  relations.block(carla, ben);
  const answer = await respond(ben, 'withdraw');
  expect(answer.SuccessFlag).toBe('True');
  await deleteMember(carla);
  expect(await respond(ben, 'withdraw')).toEqual(answer);
});

test('mentors are found by name, title and subject, but not by a title that they hide', async () => {
  run`UPDATE Member SET LName = 'Ångström', Title = 'Lawyer' WHERE ID = ${carla}`;
  callAs(ben);
  const isFound = async (searchstring: string) => {
    const { MentorList } = (await actions.GetAllMentorList({ Source, UserID: String(ben), Authorization, pgno: '0', searchstring })).Response.Result.Data;
    return MentorList.some(({ UserID }) => UserID === carla);
  };
  expect([await isFound('carla ang'), await isFound('LAWY'), await isFound('first job'), await isFound('ben')]).toEqual([true, true, true, false]);
  run`INSERT INTO Privacy (UserID, Iswidernetwork, Jobtitle) VALUES (${carla}, 1, 0)`;
  expect([await isFound('carla ang'), await isFound('LAWY')]).toEqual([true, false]);
});

test("mentors can't ask for advice from a member who has asked for theirs", async () => {
  run`INSERT INTO Mentor (MemberID, Status, Expertises) VALUES (${ben}, 'approved', 'Law')`;
  await ask();
  callAs(carla);
  const { MentorList } = (await actions.GetAllMentorList({ Source, UserID: String(carla), Authorization, pgno: '0', searchstring: '' })).Response.Result.Data;
  expect(MentorList.find(({ UserID }) => UserID === ben)).toMatchObject({ State: 'none', StateAsMentee: 'asked' });
  expect(await ask(carla, ben, 'Law')).toMatchObject({ ErrorMsg: "Ben Osei would like your advice, so you can't ask for theirs." });
});

test("only the mentor can answer a request, and members can only ask about the mentor's subjects", async () => {
  await ask();
  for (const answer of ['accept', 'reject', 'set aside'] as const) await expect(respond(ben, answer)).rejects.toMatchObject({ failure: 'refused' });
  await expect(respond(addMember(), 'leave')).rejects.toMatchObject({ failure: 'refused' });
  expect(await states()).toEqual(['asked', 'asked']);
  const dora = addMember();
  expect(await ask(dora, carla, 'Law')).toMatchObject({ ErrorMsg: 'Please choose the subjects from the list.' });
  expect(await ask(dora, ben)).toMatchObject({ ErrorMsg: 'Ben Osei is no longer a mentor.' });
});

test("contradictory answers are refused, and an answer doesn't affect requests to other mentors", async () => {
  const dora = addMember();
  run`INSERT INTO Mentor (MemberID, Status, Expertises) VALUES (${dora}, 'approved', 'Law')`;
  await ask();
  await ask(ben, dora, 'Law');
  callAs(ben);
  const both = { MentorID: carla, Userid: ben, Isaccepted: true, Isrejected: false, Ismaybe: true };
  await expect(actions.MenteeReqRespond({ Authorization, Request: both, Act: 'leave' })).rejects.toMatchObject({ failure: 'malformed' });
  await respond(carla, 'reject');
  expect([heardBy(carla), heardBy(dora)]).toEqual([[], [{ Content: 'Ben Osei would like your advice.' }]]);
});

test.each([
  ['one of them blocks the other', () => block()],
  ['the office removes the mentor', () => decideOnMentor(carla, 'refused')],
])('mentoring ends when %s', async (_, end) => {
  await ask();
  await respond(carla, 'accept');
  const { ConversationID } = await startChat(ben, carla);
  await end();
  expect((await write(ben, ConversationID)).ErrorMsg).toBe('This conversation has ended.');
  expect((await states())[1]).toBeUndefined();
});

test('mentees and applicants are notified when the office removes their mentor', async () => {
  const kofi = addMember({ FName: 'Kofi' });
  for (const mentee of [ben, kofi]) await ask(mentee);
  await respond(carla, 'accept');
  decideOnMentor(carla, 'refused');
  for (const mentee of [ben, kofi]) expect(heardBy(mentee).at(-1)).toEqual({ Content: 'Carla Osei is no longer a mentor.' });
  expect(heardBy(carla)).toEqual([{ Content: "We can't accept you as a mentor at the moment. You can apply again at any time." }]);
});

/** Blocks the mentor, then unblocks them, which doesn't restore the mentorship. */
async function block(): Promise<void> {
  callAs(ben);
  const pair = { BlockedUserID: String(carla), BlockedBy: String(ben), Authorization };
  await BlockUser(pair);
  await UnBlockUser(pair);
}

const application = { Mentorphone: '07700 900123', Summary: 'I know bridges.', Expertises: 'Law, Teaching' };

async function apply(Userid: number, Files: string[] = [], changes: Partial<typeof application> = {}) {
  callAs(Userid);
  return (await actions.CreateMentorRequest({ Authorization, Request: { ...application, ...changes, Userid, Files } })).Response.Result;
}

async function sendDocument(memberId: number) {
  callAs(memberId);
  const { URL } = await actions.GETUploadURL();
  await MultipartUpload({ UploadURL: URL, FileName: 'letter.pdf', File: btoa('%PDF a letter') });
  return URL;
}

async function statusOf(member: number) {
  callAs(member);
  const { UserMentorStatus } = (await actions.GetUsersMentorStatus({ Source, UserID: String(member), Authorization })).Response.Result.Data;
  return UserMentorStatus;
}

test('an application is stored with all its documents or not at all, and applicants are notified of the decision', async () => {
  const dora = addMember();
  const [first, second] = [await sendDocument(dora), await sendDocument(dora)];
  const ofAnother = await sendDocument(carla);
  for (const missing of ['/uploads/never-sent', ofAnother]) {
    expect(await apply(dora, [first, missing])).toMatchObject({ ErrorMsg: "Some of your documents didn't arrive. Please try again." });
  }
  expect(await statusOf(dora)).toEqual([{ ISMENTOR: false, ISPENDING: false, ISREJECTED: false }]);
  expect((await apply(dora, [first, second])).SuccessFlag).toBe('True');
  expect(await statusOf(dora)).toEqual([{ ISMENTOR: false, ISPENDING: true, ISREJECTED: false }]);
  // Only documents without an application are deleted after a day.
  run`UPDATE UnusedFile SET UploadedOn = datetime('now', '-25 hours')`;
  for (let change = 0; change < 3; change += 1) deleteExpired();
  expect(all`SELECT Name FROM MentorFile JOIN StoredFile ON ID = FileID WHERE MemberID = ${dora}`).toHaveLength(2);
  expect(all`SELECT ID FROM StoredFile WHERE OwnerID = ${carla}`).toEqual([]);
  expect(await ask(ben, dora, 'Law')).toMatchObject({ SuccessFlag: 'False' });
  decideOnMentor(dora, 'approved');
  expect(heardBy(dora)).toEqual([{ Content: 'You are now a mentor. Members can ask for your advice.' }]);
  expect((await ask(ben, dora, 'Law')).SuccessFlag).toBe('True');
});

test("an incomplete application is refused with the reason, and members under twenty can't apply", async () => {
  const dora = addMember();
  expect(await apply(dora, [], { Expertises: '' })).toMatchObject({ ErrorMsg: 'Please choose at least one subject.' });
  expect(await apply(dora, [], { Summary: ' ' })).toMatchObject({ ErrorMsg: 'Please write a few words about how you can help.' });
  expect(await apply(ben)).toMatchObject({ ErrorMsg: 'Mentors are at least twenty years old.' });
  expect(await apply(carla)).toMatchObject({ ErrorMsg: "You're already a mentor." });
});
