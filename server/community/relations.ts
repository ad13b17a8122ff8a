import type { Parting } from '../../app/Gm_Networking_IS/parting';
import { demand } from '../calls/replies';
import { one, run } from '../database';
import { notify } from './notifications';
import { isSeenBy, nameOf } from './people';

/** The relation between two members, from the first one's point of view. */
type State = 'none' | 'asked' | 'was asked' | 'connected';

const reverse: Record<State, State> = { none: 'none', asked: 'was asked', 'was asked': 'asked', connected: 'connected' };

function relationOf(memberId: number, otherId: number): State {
  return one<{ State: State }>`SELECT State FROM Relation WHERE MemberID = ${memberId} AND OtherID = ${otherId}`?.State ?? 'none';
}

function change(memberId: number, otherId: number, state: State): void {
  run`
    INSERT INTO Relation (MemberID, OtherID, State) VALUES (${memberId}, ${otherId}, ${state}), (${otherId}, ${memberId}, ${reverse[state]})
    ON CONFLICT DO UPDATE SET State = excluded.State, ChangedOn = excluded.ChangedOn`;
}

/** Throws an error if the member can't see the other one. It doesn't say why. */
export function demandSight(memberId: number, otherId: number): void {
  const isThere = memberId !== otherId && one`SELECT 1 FROM Member WHERE ID = ${otherId} AND ${isSeenBy(memberId)}`;
  demand(isThere, 'This member is no longer available.');
}

/** Asks the other member to connect. If they have already asked, the two are connected at once. */
export function askToConnect(memberId: number, otherId: number): void {
  demandSight(memberId, otherId);
  const state = relationOf(memberId, otherId);
  if (state === 'none') {
    change(memberId, otherId, 'asked');
    notify(otherId, 'Request', memberId, `${nameOf(memberId)} would like to connect.`, memberId);
  } else if (state === 'was asked') agree(memberId, otherId);
}

export function acceptRequest(memberId: number, askerId: number): void {
  demandSight(memberId, askerId);
  const state = relationOf(memberId, askerId);
  demand(state === 'was asked' || state === 'connected', `${nameOf(askerId)}'s request is no longer open.`);
  if (state === 'was asked') agree(memberId, askerId);
}

function agree(memberId: number, askerId: number): void {
  change(memberId, askerId, 'connected');
  forgetRequests(memberId, askerId);
  notify(askerId, 'Network', memberId, `${nameOf(memberId)} has accepted your request.`, memberId);
}

/** Deletes the notifications about a request that was answered or withdrawn. */
function forgetRequests(one: number, other: number): void {
  run`DELETE FROM Notification WHERE Module = 'Request' AND (MemberID = ${one} AND ActorID = ${other} OR MemberID = ${other} AND ActorID = ${one})`;
}

const endedBy: Record<Parting, State> = { withdraw: 'asked', decline: 'was asked', leave: 'connected' };

/** Withdraws or declines a request, or ends a connection. If the relation has changed in the meantime, nothing is ended, and the member is told. */
export function disconnect(memberId: number, otherId: number, act: Parting): void {
  const state = relationOf(memberId, otherId);
  if (state === 'none') return;
  const name = nameOf(otherId);
  const now = { asked: `You've asked ${name} to connect.`, 'was asked': `${name} would like to connect.`, connected: `You and ${name} are connected.` };
  demand(state === endedBy[act], now[state]);
  change(memberId, otherId, 'none');
  forgetRequests(memberId, otherId);
}

/** Neither of the two can see the other any more. Their connection ends, and each leaves the groups that the other administers. */
export function block(memberId: number, otherId: number): void {
  demand(memberId !== otherId && one`SELECT 1 FROM Member WHERE ID = ${otherId}`, 'This member is no longer available.');
  change(memberId, otherId, 'none');
  run`UPDATE Mentorship SET State = 'none' WHERE MentorID = ${memberId} AND MenteeID = ${otherId} OR MentorID = ${otherId} AND MenteeID = ${memberId}`;
  run`
    UPDATE Standing SET State = 'none' WHERE MemberID = ${otherId} AND State <> 'blocked' AND GroupID IN (SELECT ID FROM MemberGroup WHERE FounderID = ${memberId})`;
  // Otherwise, the member could keep reading the group without the administrator knowing. Invitations can stay: they are hidden until the block ends.
  run`UPDATE Standing SET State = 'none' WHERE MemberID = ${memberId} AND State = 'member' AND GroupID IN (SELECT ID FROM MemberGroup WHERE FounderID = ${otherId})`;
  run`DELETE FROM Notification WHERE MemberID = ${memberId} AND ActorID = ${otherId} OR MemberID = ${otherId} AND ActorID = ${memberId}`;
  run`UPDATE Relation SET BlockedOn = datetime('now') WHERE MemberID = ${memberId} AND OtherID = ${otherId} AND BlockedOn = ''`;
  run`UPDATE Relation SET WasBlockedOn = datetime('now') WHERE MemberID = ${otherId} AND OtherID = ${memberId} AND WasBlockedOn = ''`;
}

export function unblock(memberId: number, otherId: number): void {
  run`UPDATE Relation SET BlockedOn = '' WHERE MemberID = ${memberId} AND OtherID = ${otherId}`;
  run`UPDATE Relation SET WasBlockedOn = '' WHERE MemberID = ${otherId} AND OtherID = ${memberId}`;
}
