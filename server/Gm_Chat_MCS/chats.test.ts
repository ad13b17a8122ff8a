import { beforeEach, expect, test } from 'vitest';
import * as actions from '../../app/Gm_Chat_MCS/serverActions';
import { BlockUser, GetMemberProfileWrapper, UnBlockUser } from '../../app/Gm_Networking_MCS/serverActions';
import { all, one, run } from '../database';
import { addMember, callAs, Token } from '../testServer';

const Authorization = Token;
const Source = 'Mobile';

let amara: number;
let ben: number;
let ChatID: number;

beforeEach(async () => {
  amara = addMember({ FName: 'Amara' });
  ben = addMember({ FName: 'Ben' });
  ChatID = (await start(amara, ben)).ConversationID;
});

async function start(CreatedBy: number, ConversationWithID: number) {
  callAs(CreatedBy);
  return (await actions.StartMessage({ Authorization, Request: { ConversationWithID, CreatedBy } })).Response.Result;
}

async function write(CreatedBy: number, Message: string, DraftID: string = crypto.randomUUID()) {
  callAs(CreatedBy);
  return (await actions.SendMessage({ Authorization, Request: { ConversationID: ChatID, Message, DraftID, CreatedBy } })).Response.Result;
}

async function read(member: number, page = 0) {
  callAs(member);
  const inputs = { userid: String(member), ConversationID: String(ChatID), pgno: String(page), Source, Authorization };
  return (await actions.GetChatMessage(inputs)).Response.Result.Data.MessageList.map(({ Message }) => Message);
}

async function chatsOf(member: number) {
  callAs(member);
  return (await actions.GetMyAllChats({ userid: String(member), Source, Authorization })).Response.Result.Data.ChatList;
}

async function remove(member: number) {
  callAs(member);
  return actions.DeleteChatMsg({ userid: String(member), chatid: String(ChatID), Authorization });
}

const notificationsOf = (member: number) => all<{ IsRead: number }>`SELECT IsRead FROM Notification WHERE MemberID = ${member}`.map(({ IsRead }) => IsRead);

test('two members share one conversation, and a message that is sent again appears once', async () => {
  expect((await start(ben, amara)).ConversationID).toBe(ChatID);
  expect(await chatsOf(ben)).toEqual([]);
  const draft = crypto.randomUUID();
  for (let times = 0; times < 3; times += 1) await write(amara, 'Are you there?', draft);
  await write(amara, 'I have cake.');
  expect(await chatsOf(ben)).toMatchObject([{ ChatID, UserID: amara, FName: 'Amara', LastMessage: 'I have cake.', IsLastOwn: false, UnreadCount: 2 }]);
  expect(notificationsOf(ben)).toEqual([0]);

  expect(await read(ben)).toEqual(['I have cake.', 'Are you there?']);
  expect(await chatsOf(ben)).toMatchObject([{ UnreadCount: 0 }]);
  expect(notificationsOf(ben)).toEqual([1]);
  await write(amara, 'Had.');
  expect(notificationsOf(ben)).toEqual([0]);
  expect(notificationsOf(amara)).toEqual([]);
});

test('loading older messages neither repeats nor skips any if new ones are sent meanwhile', async () => {
  const texts = Array.from({ length: 2 * actions.messagesPerPage + 5 }, (_, place) => `Message ${place}`);
  for (const text of texts) run`INSERT INTO Message (ConversationID, SenderID, DraftID, Content) VALUES (${ChatID}, ${ben}, ${`${ChatID} ${text}`}, ${text})`;
  // Doesn't use `read`, which starts a new session each time: the server remembers the position for each session.
  const page = async (pgno: number) => {
    const inputs = { userid: String(amara), ConversationID: String(ChatID), pgno: String(pgno), Source, Authorization };
    return (await actions.GetChatMessage(inputs)).Response.Result.Data.MessageList.map(({ Message }) => Message);
  };
  callAs(amara);
  const first = await page(0);
  run`INSERT INTO Message (ConversationID, SenderID, DraftID, Content) VALUES (${ChatID}, ${ben}, ${`${ChatID} late`}, 'Late')`;
  expect([...first, ...(await page(1)), ...(await page(2)), ...(await page(3))]).toEqual(texts.toReversed());
});

test('deleting a conversation removes it for one member only, and never deletes unread messages', async () => {
  await write(ben, 'Old news');
  await read(amara);
  await write(amara, 'I know');
  await remove(amara);
  expect(await chatsOf(amara)).toEqual([]);
  expect(await read(ben)).toEqual(['I know', 'Old news']);

  await write(ben, 'Good news');
  await remove(amara);
  expect(await chatsOf(amara)).toMatchObject([{ LastMessage: 'Good news', UnreadCount: 1 }]);
  expect(await read(amara)).toEqual(['Good news']);
});

test('a block hides the conversation from both members until it is lifted', async () => {
  await write(amara, 'Hello');
  callAs(ben);
  const block = { BlockedUserID: String(amara), BlockedBy: String(ben), Authorization };
  await BlockUser(block);
  for (const [member, other] of [
    [amara, ben],
    [ben, amara],
  ] as const) {
    expect(await chatsOf(member)).toEqual([]);
    await expect(read(member)).rejects.toThrow('This member is no longer available.');
    expect(await write(member, 'Hello?')).toMatchObject({ SuccessFlag: 'False', ErrorMsg: 'This member is no longer available.' });
    expect((await start(member, other)).SuccessFlag).toBe('False');
  }
  // A blocked member can still delete the conversation.
  expect((await remove(amara)).Response.Result.SuccessFlag).toBe('True');
  callAs(ben);
  await UnBlockUser(block);
  expect(await read(ben)).toEqual(['Hello']);
  expect(await chatsOf(amara)).toEqual([]);
});

test("other members can't read, write in or delete a conversation", async () => {
  await write(amara, 'Between us');
  const carla = addMember({ FName: 'Carla' });
  await expect(read(carla)).rejects.toThrow('This conversation is no longer available.');
  expect((await write(carla, 'Hi all')).SuccessFlag).toBe('False');
  await remove(carla);
  expect(await read(ben)).toEqual(['Between us']);
});

test('members under twenty can only chat with their mentors, and nobody can write in a conversation that has ended', async () => {
  const noah = addMember({ FName: 'Noah' });
  run`UPDATE Member SET DOB = date('now', '-19 years') || ' 00:00:00' WHERE ID = ${noah}`;
  expect(await start(noah, ben)).toMatchObject({ SuccessFlag: 'False', ErrorMsg: "Until you're twenty, you can only write to your mentors." });
  expect(await start(ben, noah)).toMatchObject({ SuccessFlag: 'False', ErrorMsg: 'Members under twenty can only write to their mentors.' });
  const isOffered = async (member: number, other: number) => {
    callAs(member);
    return (await GetMemberProfileWrapper({ userid: String(member), memberid: String(other), Authorization })).Response.Result.Data.CanChat;
  };
  expect([await isOffered(noah, ben), await isOffered(ben, noah), await isOffered(ben, amara)]).toEqual([false, false, true]);
  await start(amara, ben);
  run`UPDATE Member SET DOB = date('now', '-19 years') || ' 00:00:00' WHERE ID = ${ben}`;
  expect(await write(amara, 'You said that you were older.')).toMatchObject({ ErrorMsg: 'Members under twenty can only write to their mentors.' });
  run`UPDATE Conversation SET EndedOn = datetime('now') WHERE ID = ${ChatID}`;
  expect(await write(amara, 'One more thing')).toMatchObject({ SuccessFlag: 'False', ErrorMsg: 'This conversation has ended.' });
  expect(one`SELECT 1 FROM Message WHERE ConversationID = ${ChatID}`).toBeUndefined();
});
