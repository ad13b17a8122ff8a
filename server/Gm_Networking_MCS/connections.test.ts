import { beforeEach, expect, test } from 'vitest';
import type { Parting } from '../../app/Gm_Networking_IS/parting';
import * as actions from '../../app/Gm_Networking_MCS/serverActions';
import { GET_MyBlockedList, GetSchoolDetails } from '../../app/Gm_Profile_MCS/serverActions';
import { isSuccessful } from '../../app/runtime/records/reply';
import { deleteMember } from '../community/memberDeletion';
import { acceptRequest, block, unblock } from '../community/relations';
import { all, run } from '../database';
import { addMember, callAs, Token } from '../testServer';

const Authorization = Token;
const source = 'Mobile';

let amara: string;
let ben: string;
let school = 0;

beforeEach(() => {
  // Each test uses a school of its own.
  school += 1;
  run`INSERT INTO School (ID, ShortName, Name) VALUES (${school}, 'LHA', ${`School ${school}`})`;
  amara = String(addMember({ FName: 'Amara', SchoolID: school }));
  ben = String(addMember({ FName: 'Amadou', SchoolID: school }));
});

const request = (Reqfrm: string, Reqto: string) => ({ Reqfrm, Reqto, Authorization });
const end = (Act: Parting, Reqfrm: string, Reqto: string) => actions.IgnoreFriendRequest({ ...request(Reqfrm, Reqto), Act });

function actAs(member: string) {
  callAs(Number(member));
  return { source, userid: member, Authorization };
}

/** Everything that one member can see of the other. */
async function seen(member: string, other: string) {
  const inputs = actAs(member);
  const isOther = ({ UserID }: { UserID: number }) => UserID === Number(other);
  const counts = (await actions.GetNetworkCounts(inputs)).Response.Result;
  const search = { Source: source, searchstring: 'ama', UserID: member, Authorization, totalcount: '100', pageno: '0', Among: '' } as const;
  const hit = (await actions.SearchMembersWrapper(search)).Response.Result.Data.SearchUserList.find(isOther);
  return {
    close: (await actions.GetCloseNetwork({ ...inputs, pgno: '0' })).Response.Result.Data.CloseNtwrkList.some(isOther) && counts.Closentwrk === 1,
    asksMe: (await actions.GetMyFriendRequest(inputs)).Response.Result.Data.FrndReqsList.some(isOther),
    askedByMe: (await actions.GetPendingFriendRequest(inputs)).Response.Result.Data.PendingFrndReqsList.some(isOther),
    found: hit && { close: hit.IsClose, pending: hit.IsPending, asked: hit.IsAsked },
    schoolmates: [counts.Schoolnetwrk, (await GetSchoolDetails({ SchoolID: String(school), Authorization })).Response.Result.Data.Table2.some(isOther)],
    profiles: (await actions.GetMemberProfileWrapper({ userid: member, memberid: other, Authorization })).Response.Result.Data.UserPersonalDetails.length,
  };
}

const strangers = { close: false, asksMe: false, askedByMe: false, found: { close: 0, pending: false, asked: false }, schoolmates: [1, true], profiles: 1 };
const asking = { ...strangers, askedByMe: true, found: { close: 0, pending: true, asked: false } };
const asked = { ...strangers, asksMe: true, found: { close: 0, pending: true, asked: true } };
const friends = { ...strangers, close: true, found: { close: 1, pending: false, asked: false } };
const hidden = { ...strangers, found: undefined, schoolmates: [0, false], profiles: 0 };

test('both members see every change of their connection', async () => {
  const steps: [string, () => Promise<{ Response: Parameters<typeof isSuccessful>[0] }>, object, object][] = [
    [amara, () => actions.CreateFriendRequest(request(amara, ben)), asking, asked],
    [amara, () => actions.CreateFriendRequest(request(amara, ben)), asking, asked],
    [ben, () => end('decline', amara, ben), strangers, strangers],
    [ben, () => actions.CreateFriendRequest(request(ben, amara)), asked, asking],
    [ben, () => end('withdraw', ben, amara), strangers, strangers],
    [ben, () => actions.CreateFriendRequest(request(ben, amara)), asked, asking],
    [amara, () => actions.AcceptFriendRequest(request(ben, amara)), friends, friends],
    [ben, () => actions.BlockUser({ BlockedUserID: amara, BlockedBy: ben, Authorization }), hidden, hidden],
    [amara, () => actions.BlockUser({ BlockedUserID: ben, BlockedBy: amara, Authorization }), hidden, hidden],
    [ben, () => actions.UnBlockUser({ BlockedUserID: amara, BlockedBy: ben, Authorization }), hidden, hidden],
    [amara, () => actions.UnBlockUser({ BlockedUserID: ben, BlockedBy: amara, Authorization }), strangers, strangers],
    [amara, () => actions.CreateFriendRequest(request(amara, ben)), asking, asked],
    [ben, () => actions.CreateFriendRequest(request(ben, amara)), friends, friends],
    [amara, () => end('leave', amara, ben), strangers, strangers],
  ];
  for (const [index, [actor, act, forAmara, forBen]] of steps.entries()) {
    actAs(actor);
    expect(isSuccessful((await act()).Response)).toBe(true);
    expect({ index, amara: await seen(amara, ben), ben: await seen(ben, amara) }).toEqual({ index, amara: forAmara, ben: forBen });
  }
});

test('an outdated action changes nothing, and its error message describes the current state', async () => {
  actAs(amara);
  const sentenceFor = async (act: Parting) => (await end(act, amara, ben)).Response.Result.ErrorMsg;
  const steps: [() => Promise<unknown>, Parting[], string][] = [
    [() => actions.CreateFriendRequest(request(amara, ben)), ['decline', 'leave'], "You've asked Amadou Osei to connect."],
    [async () => acceptRequest(Number(ben), Number(amara)), ['withdraw', 'decline'], 'You and Amadou Osei are connected.'],
  ];
  for (const [act, late, sentence] of steps) {
    await act();
    for (const one of late) expect(await sentenceFor(one)).toBe(sentence);
  }
  expect(await seen(amara, ben)).toEqual(friends);
});

test('the sizes of the networks are right after every change of a member', async () => {
  const sizes = async () => {
    const { Schoolnetwrk, Widernetwrk } = (await actions.GetNetworkCounts(actAs(amara))).Response.Result;
    return [Schoolnetwrk, Widernetwrk];
  };
  const [, others = 0] = await sizes();
  const id = Number(ben);
  const steps: [change: string, work: () => unknown, schoolmates: number, others: number][] = [
    ['blocked by the office', () => run`UPDATE Member SET IsBlocked = 1 WHERE ID = ${id}`, 0, others - 1],
    ['moved while blocked', () => run`UPDATE Member SET SchoolID = 0 WHERE ID = ${id}`, 0, others - 1],
    ['unblocked', () => run`UPDATE Member SET IsBlocked = 0 WHERE ID = ${id}`, 0, others],
    ['moved back', () => run`UPDATE Member SET SchoolID = ${school} WHERE ID = ${id}`, 1, others],
    ['blocked by Amara', () => block(Number(amara), id), 0, others - 1],
    ['also blocked by the office', () => run`UPDATE Member SET IsBlocked = 1 WHERE ID = ${id}`, 0, others - 1],
    ['unblocked by Amara', () => unblock(Number(amara), id), 0, others - 1],
    ['deleted', () => deleteMember(id), 0, others - 1],
    [
      'registered',
      () => run`INSERT INTO Member (ID, UserName, PasswordHash, FName, LName, SchoolID) VALUES (${id}, 'new', '', 'Ben', '', ${school})`,
      0,
      others - 1,
    ],
    ['signed in for the first time', () => run`UPDATE Member SET MustChangePassword = 0 WHERE ID = ${id}`, 1, others],
    ['deleted again', () => deleteMember(id), 0, others - 1],
  ];
  for (const [change, work, ...expected] of steps) {
    await work();
    expect([change, ...(await sizes())]).toEqual([change, ...expected]);
  }
});

test("the school network shows everybody once, the member's own year first, then newest members first", async () => {
  const others = Array.from({ length: 70 }, (_, place) => addMember({ SchoolID: school, BatchID: place % 2 }));
  const newestOf = (year: number) => others.filter((_, place) => place % 2 === year).reverse();
  const inputs = actAs(amara);
  const page = async (pgno: number) =>
    (await actions.GetSchoolNetwork({ ...inputs, pgno: String(pgno) })).Response.Result.Data.SchoolNtwrkList.map(({ UserID }) => UserID);
  const first = await page(0);
  const latecomer = addMember({ SchoolID: school, BatchID: 1 });
  const read = [...first, ...(await page(1)), ...(await page(2))];
  expect(read).toEqual([...newestOf(1), Number(ben), ...newestOf(0)]);
  expect(await page(3)).toEqual([]);
  expect((await page(0))[0]).toBe(latecomer);
});

test("members can't accept their own requests, or contact members they can't see", async () => {
  actAs(amara);
  await actions.CreateFriendRequest(request(amara, ben));
  await expect(actions.AcceptFriendRequest(request(amara, ben))).rejects.toMatchObject({ failure: 'refused' });
  expect(isSuccessful((await actions.AcceptFriendRequest(request(ben, amara))).Response)).toBe(false);
  actAs(ben);
  await actions.BlockUser({ BlockedUserID: amara, BlockedBy: ben, Authorization });
  const blocked = await GET_MyBlockedList({ Source: source, UserID: ben, Authorization });
  expect(blocked.Response.Result.Data.ReportedUserList).toMatchObject([{ UserID: Number(amara), FName: 'Amara' }]);
  actAs(amara);
  for (const other of [ben, amara, '0', '987654']) expect(isSuccessful((await actions.CreateFriendRequest(request(amara, other))).Response)).toBe(false);
});

test("a member's reports about the same person are combined into one, even after either has blocked the other, and the number of reports is limited", async () => {
  run`INSERT INTO Choice (List, ID, Name) VALUES ('ReportReason', 1, 'Spam'), ('ReportReason', 2, 'Insults')`;
  block(Number(ben), Number(amara));
  actAs(amara);
  const report = (ReasonID: number, ReasonDescp = '', Reporteduserid = Number(ben)) =>
    actions.ReportUser({ Authorization, Request: { Reporteduserid, ReasonID, ReasonDescp, ReportedBy: Number(amara), Reportedgroupid: 0 } });
  await report(1, 'He sells watches.');
  block(Number(amara), Number(ben));
  for (const _ of ['', 'again']) await report(2, 'Now he shouts.');
  await report(2);
  expect(all`SELECT Reason, Description FROM MemberReport WHERE ReportedBy = ${amara}`).toEqual([
    { Reason: 'Insults', Description: 'Now he shouts.\nHe sells watches.' },
  ]);
  for (let count = 4; count < 20; count += 1) await report(1, '', addMember());
  await expect(report(1)).rejects.toMatchObject({ failure: 'too many' });
});

test("a stranger can't copy everybody's contact details, but can look at the same profiles again", async () => {
  const others = Array.from({ length: 301 }, () => addMember({ SchoolID: school }));
  const open = (memberid: unknown) => actions.GetMemberProfileWrapper({ userid: amara, memberid: String(memberid), Authorization });
  callAs(Number(amara));
  for (const other of others.slice(0, 300)) await open(other);
  await expect(open(others[300])).rejects.toMatchObject({ failure: 'too many' });
  await open(others[0]);
  await open(amara);
});
