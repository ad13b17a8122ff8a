import { beforeEach, expect, test } from 'vitest';
import { ReadUnreadNotification } from '../../app/Gm_Feeds_MCS/serverActions';
import * as actions from '../../app/Gm_Profile_MCS/serverActions';
import { acceptRequest, askToConnect, block, unblock } from '../community/relations';
import { run } from '../database';
import { addMember, callAs, Token } from '../testServer';

const Authorization = Token;
const Source = 'Mobile';

let id: number;
let userid: string;

beforeEach(() => {
  id = addMember();
  userid = String(id);
  callAs(id);
});

test('the counts change with the network and the notifications', async () => {
  const [kofi, ines] = [addMember(), addMember()];
  for (const friend of [kofi, ines]) {
    askToConnect(friend, id);
    acceptRequest(id, friend);
  }
  run`INSERT INTO Notification (MemberID, Content) VALUES (${id}, 'One'), (${id}, 'Two'), (${kofi}, 'Another')`;
  const networkOf = async (member: number) =>
    (await actions.GetUserProfileNetworkGroupCount({ Source, UserID: String(member), Authorization })).Response.Result.NetworkCount;
  const unread = async () => (await actions.GetUnreadNotificationCount({ userid, Source, Authorization })).Response.Result.UnreadCount;
  expect([await networkOf(id), await networkOf(kofi), await unread()]).toEqual([2, 1, 2]);
  const stranger = addMember();
  block(id, stranger);
  callAs(stranger);
  expect(await networkOf(id)).toBe(0);
  run`UPDATE Member SET IsBlocked = 1 WHERE ID = ${ines}`;
  for (const viewer of [kofi, id]) {
    callAs(viewer);
    expect(await networkOf(id)).toBe(1);
  }
  const [first] = run<{ ID: number }>`SELECT ID FROM Notification WHERE Content = 'One'`;
  await ReadUnreadNotification({ Authorization, Request: { Notificationid: first!.ID, Source, UserID: id, IsRead: true } });
  expect(await unread()).toBe(1);
  expect((await actions.GetProfileRefreshHome_M({ userid, Authorization })).Response).toMatchObject({ NetworkCount: 1, UnreadCount: 1 });
});

test('a block hides two members from each other until it is lifted', async () => {
  const kofi = addMember({ FName: 'Kofi' });
  run`INSERT INTO Picture (ID, Key, Content) VALUES (7, 'portrait', '')`;
  run`UPDATE Member SET PictureID = 7 WHERE ID = ${id}`;
  block(id, kofi);
  const seenBy = async (member: number) => {
    callAs(member);
    return (await actions.Get_PeopleList({ Source, Authorization, searchstring: '' })).Response.Result.Data.PeopleList.map(({ UserID }) => UserID);
  };
  const blocked = async () => (await actions.GET_MyBlockedList({ Source, UserID: userid, Authorization })).Response.Result.Data.ReportedUserList;
  expect(await seenBy(kofi)).not.toContain(id);
  expect(await seenBy(id)).not.toContain(kofi);
  expect(await blocked()).toMatchObject([{ UserID: kofi, FName: 'Kofi', CreatedOn: expect.stringMatching(/^\d{4}-/) }]);

  callAs(kofi);
  block(kofi, id);
  const own = await actions.GET_MyBlockedList({ Source, UserID: String(kofi), Authorization });
  expect(own.Response.Result.Data.ReportedUserList).toMatchObject([{ UserID: id, FName: 'Amara', SchoolName: '', IMAGEBINARY: '' }]);
  unblock(kofi, id);

  callAs(id);
  await actions.POST_UnblockUser({ BlockedUserID: String(kofi), BlockedBy: userid, Authorization });
  expect(await blocked()).toEqual([]);
  expect(await seenBy(id)).toContain(kofi);
});

test('members see whom they have reported, but not who has reported or blocked them', async () => {
  const kofi = addMember({ FName: 'Kofi' });
  run`INSERT INTO MemberReport (ReportedBy, ReportedID) VALUES (${id}, ${kofi}), (${kofi}, ${id})`;
  const reported = async () => (await actions.GET_MyReportedList({ Source, UserID: userid, Authorization })).Response.Result.Data.ReportedUserList;
  expect(await reported()).toMatchObject([{ UserID: kofi, FName: 'Kofi' }]);
  run`UPDATE Member SET MustChangePassword = 1 WHERE ID = ${kofi}`;
  expect(await reported()).toEqual([]);
  run`UPDATE Member SET MustChangePassword = 0 WHERE ID = ${kofi}`;
  block(kofi, id);
  expect(await reported()).toEqual([]);
});

test('the newsletter is offered until the member subscribes, and not again after they have cancelled it', async () => {
  const isOffered = async () => (await actions.GetProfileComplet({ userid, source: Source, Authorization })).Response.Result.Data.Response[0]?.ISTOSUBSCRIBE;
  expect(await isOffered()).toBe(true);
  for (const IsSubscribed of [true, false, false]) {
    await actions.PostSubscribeNewsLetterWrapper({ Authorization, Request: { UserID: id, IsSubscribed } });
    expect(await isOffered()).toBe(false);
  }
});
