import * as actions from '../../app/Gm_Networking_MCS/serverActions';
import { CallFailed } from '../../app/runtime/calls/serverCall';
import type { Value } from '../../app/runtime/records/record';
import { answer } from '../calls/answer';
import { limit } from '../calls/limits';
import { success } from '../calls/replies';
import { pageFor } from '../calls/steadyPages';
import { groupsOf, membersOf } from '../community/groups';
import { findMembers, type SearchScope, scopeOf } from '../community/memberSearch';
import { countSeenBy, idsOf, isSeenBy, networkCountOf, peopleSeenBy, showsTo } from '../community/people';
import { profileFor } from '../community/profile';
import { all, one, type Sql, sql } from '../database';

const recent = 10;

const firstPosition = { ChangedOn: '9999', ID: 0 };

/** Newest first. */
const connectionsOf = (memberId: number, after = firstPosition) => sql`
  SELECT ChangedOn, OtherID AS ID FROM Relation JOIN Member ON Member.ID = OtherID
  WHERE MemberID = ${memberId} AND State = 'connected' AND (ChangedOn, -OtherID) < (${after.ChangedOn}, ${-after.ID}) AND ${isSeenBy(memberId)}
  ORDER BY ChangedOn DESC, OtherID`;

answer(actions.GetCloseNetwork, ({ pgno }, caller) => {
  const id = caller.memberId;
  const size = actions.pageSizes.closeNetwork;
  const page = pageFor(
    caller,
    { list: 'close network', page: pgno, size, start: firstPosition },
    (after, skipped) => all<typeof after>`${connectionsOf(id, after)} LIMIT ${size} OFFSET ${skipped}`,
  );
  const ids = page.map(({ ID }) => ID);
  return { Response: success({ CloseNtwrkList: peopleSeenBy(id, ids) }) };
});

answer(actions.GetRecentConnections, (_, caller) => {
  const newest = idsOf(sql`${connectionsOf(caller.memberId)} LIMIT ${recent}`);
  return { Response: success({ RecentConnectionsList: peopleSeenBy(caller.memberId, newest) }) };
});

/** The sizes of the three networks. Everybody is in the wider network. */
answer(actions.GetNetworkCounts, (_, caller) => {
  const id = caller.memberId;
  const counts = { Closentwrk: networkCountOf(id), Schoolnetwrk: countSeenBy(id, schoolOf(id)) - 1, Widernetwrk: countSeenBy(id) - 1 };
  return { Response: success(undefined, counts) };
});

const schoolOf = (memberId: number) => one<{ SchoolID: number }>`SELECT SchoolID FROM Member WHERE ID = ${memberId}`!.SchoolID;

const size = actions.pageSizes.network;
const afterAllIds = Number.MAX_SAFE_INTEGER;

/** Members from the caller's own year first, then the others; newest first in both parts. */
answer(actions.GetSchoolNetwork, ({ pgno }, caller) => {
  const id = caller.memberId;
  const own = one<{ SchoolID: number; BatchID: number }>`SELECT SchoolID, BatchID FROM Member WHERE ID = ${id}`!;
  const schoolmates = sql`FROM Member WHERE SchoolID = ${own.SchoolID} AND ID <> ${id} AND ${isSeenBy(id)}`;
  const page = pageFor(caller, { list: 'school network', page: pgno, size, start: { IsOtherYear: 0, ID: afterAllIds } }, (after, skipped) => {
    const others = after.IsOtherYear ? after.ID : afterAllIds;
    return all<typeof after>`
      SELECT * FROM (
        SELECT 0 AS IsOtherYear, ID ${schoolmates} AND BatchID = ${own.BatchID} AND ID < ${after.IsOtherYear ? 0 : after.ID}
        ORDER BY ID DESC LIMIT ${size + skipped})
      UNION ALL
      SELECT * FROM (SELECT 1 AS IsOtherYear, ID ${schoolmates} AND BatchID <> ${own.BatchID} AND ID < ${others} ORDER BY ID DESC LIMIT ${size + skipped})
      LIMIT ${size} OFFSET ${skipped}`;
  });
  const ids = page.map(({ ID }) => ID);
  return { Response: success({ SchoolNtwrkList: peopleSeenBy(id, ids) }) };
});

answer(actions.GetMyWiderNetwork, ({ pageno }, caller) => {
  const id = caller.memberId;
  const page = pageFor(
    caller,
    { list: 'wider network', page: pageno, size, start: { ID: afterAllIds } },
    (after, skipped) => all<typeof after>`
    SELECT ID FROM Member WHERE ID < ${after.ID} AND ID <> ${id} AND ${isSeenBy(id)} ORDER BY ID DESC LIMIT ${size} OFFSET ${skipped}`,
  );
  const ids = page.map(({ ID }) => ID);
  return { Response: success({ WiderNtwrkList: peopleSeenBy(id, ids) }) };
});

/** Many members show their e-mail address and phone number to everybody. Nobody may copy them all. */
const strangers = limit(300, 60);
/** An open profile is requested again every few seconds, but counts only once. */
const opened = limit(1, 60);

answer(actions.GetMemberProfileWrapper, ({ memberid }, caller) => {
  const id = caller.memberId;
  const [person] = peopleSeenBy(id, [Number(memberid)]);
  const { BadgeURL, IsAsked, IsClose, CanChat } = person ?? {};
  const visit = `${id} ${Number(memberid)}`;
  if (person && !IsClose && person.ID !== id && opened.hasRoom(visit)) {
    strangers.count(String(id));
    opened.add(visit);
  }
  return { Response: success({ ...profileFor(id, Number(memberid)), BadgeURL, IsAsked, CanChat }) };
});

const maxFound = 100;

type Among = Value<typeof actions.SearchMembersWrapper.inputs>['Among'];

/** Conditions on `Member`, for searches among those who have something in common with the caller. */
const among: Record<Exclude<Among, '' | 'group'>, (id: number) => Sql> = {
  network: (id) => sql`ID IN (SELECT OtherID FROM Relation WHERE MemberID = ${id} AND State = 'connected')`,
  school: (id) => sql`SchoolID = ${schoolOf(id)}`,
  batch: (id) => sql`BatchID = (SELECT BatchID FROM Member WHERE ID = ${id})`,
  // If the caller hasn't given a country, nobody matches.
  location: (id) => sql`CountryID = (SELECT nullif(CountryID, 0) FROM Member WHERE ID = ${id}) AND ${showsTo(id, sql`Currentcountry`)}`,
};

function scopeFor(id: number, Among: Among): SearchScope {
  if (!Among) return { many: sql`ID <> ${id}` };
  if (Among === 'group') return membersOf(groupsOf(id), sql`State IN ('administrator', 'member') AND MemberID <> ${id}`);
  return scopeOf(sql`${among[Among](id)} AND ID <> ${id}`);
}

answer(actions.SearchMembersWrapper, ({ searchstring, totalcount, pageno, Among }, caller) => {
  const most = Math.min(Number(totalcount), maxFound);
  if (!Number.isInteger(most) || most < 1) throw new CallFailed('malformed', `Can't search for ${totalcount} members`);
  return { Response: success({ SearchUserList: findMembers(caller.memberId, searchstring, scopeFor(caller.memberId, Among), most, pageno) }) };
});
