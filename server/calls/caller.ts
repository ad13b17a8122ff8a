import { createHash, randomBytes } from 'node:crypto';
import { CallFailed } from '../../app/runtime/calls/serverCall';
import { one, run, sql } from '../database';
import { networkOf } from './ipNetwork';

/** Whoever made a call. */
export class Caller {
  /** 0 for a guest. */
  readonly memberId: number;
  /** The session that the answer hands to the phone, once one was opened. */
  openedSession = '';

  /** The network address, by which guests are told apart where tries are limited. */
  readonly address: string;
  /** All that belongs to the same network, however many addresses its owner has there. Where many share it, they take turns. */
  readonly site: string;
  /** Tells the installation of the app from others; '' where it gave no name. */
  readonly phone: string;

  /** `phone` names the installation of the app; others cannot guess it. */
  constructor(
    readonly session: string,
    address: string,
    phone = '',
  ) {
    this.memberId = session ? memberOfSession(session) : 0;
    this.address = networkOf(address);
    this.site = networkOf(address, 48);
    this.phone = phone && hashOf(phone);
  }

  /** The phone, where the member of that user name has signed in on it before. */
  phoneKnownTo(userName: string): string | undefined {
    return one<{ Hash: string }>`
      SELECT Hash FROM KnownPhone JOIN Member ON Member.ID = MemberID WHERE UserName = ${userName.trim()} AND Hash = ${this.phone}`?.Hash;
  }

  /** Only members act by an id, and by no other than their own. A guest's is 0. */
  mustBe(memberId: number | string): void {
    if (Number(memberId) === this.memberId) return;
    if (!this.memberId) throw new CallFailed('session ended', 'Only a signed-in member may call this');
    throw new CallFailed('refused', `Member ${this.memberId} may not act for member ${memberId}`);
  }

  openSession(memberId: number): void {
    run`DELETE FROM Session WHERE MemberID = ${memberId} AND NOT ${isInUse}`;
    this.openedSession = randomBytes(32).toString('base64url');
    run`INSERT INTO Session (Hash, MemberID) VALUES (${hashOf(this.openedSession)}, ${memberId})`;
    if (this.phone) rememberPhone(memberId, this.phone);
  }
}

/** More than anybody uses. */
const mostPhones = 10;

function rememberPhone(memberId: number, phone: string): void {
  run`INSERT OR REPLACE INTO KnownPhone (MemberID, Hash) VALUES (${memberId}, ${phone})`;
  run`
    DELETE FROM KnownPhone WHERE MemberID = ${memberId}
    AND ID NOT IN (SELECT ID FROM KnownPhone WHERE MemberID = ${memberId} ORDER BY ID DESC LIMIT ${mostPhones})`;
}

export function forgetPhonesBut(phone: string, memberId: number): void {
  run`DELETE FROM KnownPhone WHERE MemberID = ${memberId} AND Hash <> ${phone}`;
}

export function endSession(session: string): void {
  run`DELETE FROM Session WHERE Hash = ${hashOf(session)}`;
}

/** All but the one that is to go on. */
export function endSessionsOf(memberId: number, session = ''): void {
  run`DELETE FROM Session WHERE MemberID = ${memberId} AND Hash <> ${hashOf(session)}`;
}

/** Whoever reads the database finds no secret in it that could be used. */
export const hashOf = (secret: string) => createHash('sha256').update(secret).digest('base64url');

/** A session ends when nobody has used it for 90 days. */
export const isInUse = sql`Session.UsedOn > date('now', '-90 days')`;

/** 0 when there is no such session. */
export function memberOfSession(session: string): number {
  const hash = hashOf(session);
  const found = one<{ MemberID: number; IsUsedToday: number }>`
    SELECT MemberID, UsedOn = date('now') AS IsUsedToday FROM Session JOIN Member ON Member.ID = MemberID WHERE Hash = ${hash} AND ${isInUse}`;
  if (found && !found.IsUsedToday) run`UPDATE Session SET UsedOn = date('now') WHERE Hash = ${hash}`;
  return found?.MemberID ?? 0;
}

/** An operator has shut this member out. */
export function isShutOut(id: number): boolean {
  return !!one`SELECT 1 FROM Member WHERE ID = ${id} AND IsBlocked`;
}
