import { createHash, randomBytes } from 'node:crypto';
import { CallFailed } from '../../app/runtime/calls/serverCall';
import { one, run, sql } from '../database';
import { expire } from './expiry';
import { networkOf } from './ipNetwork';

/** The member or guest who made a call. */
export class Caller {
  /** 0 for a guest. */
  readonly memberId: number;
  /** The session that was opened by this call, if any. It is sent back with the answer. */
  openedSession = '';

  /** The IP address. Limits use it to tell guests apart. */
  readonly address: string;
  /** A larger network around the address, all of which may belong to one customer. Its callers share limits, and take turns with heavy work. */
  readonly site: string;
  /** A hash that identifies the installation of the app; '' if it sent no name. */
  readonly phone: string;

  /** `phone` is the installation's name, which nobody else can guess. */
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

  /** Returns the caller's `phone` if the member with this user name has signed in on it before. */
  phoneKnownTo(userName: string): string | undefined {
    return one<{ Hash: string }>`
      SELECT Hash FROM KnownPhone JOIN Member ON Member.ID = MemberID WHERE UserName = ${userName.trim()} AND Hash = ${this.phone}`?.Hash;
  }

  /** Checks that the given id is the caller's own; for guests, that it is 0. */
  mustBe(memberId: number | string): void {
    if (Number(memberId) === this.memberId) return;
    if (!this.memberId) throw new CallFailed('session ended', 'Only a signed-in member may call this');
    throw new CallFailed('refused', `Member ${this.memberId} may not act for member ${memberId}`);
  }

  openSession(memberId: number): void {
    run`
      DELETE FROM Session WHERE Hash IN (
        SELECT Hash FROM Session WHERE MemberID = ${memberId} ORDER BY UsedOn DESC LIMIT -1 OFFSET ${maxSessions - 1})`;
    this.openedSession = randomBytes(32).toString('base64url');
    run`INSERT INTO Session (Hash, MemberID) VALUES (${hashOf(this.openedSession)}, ${memberId})`;
    if (this.phone) rememberPhone(memberId, this.phone);
  }
}

/** More than anybody needs, but too few to fill the disk by logging in again and again. */
const maxSessions = 100;

/** More phones than anybody uses. */
const maxPhones = 10;

function rememberPhone(memberId: number, phone: string): void {
  run`INSERT OR REPLACE INTO KnownPhone (MemberID, Hash) VALUES (${memberId}, ${phone})`;
  run`
    DELETE FROM KnownPhone WHERE MemberID = ${memberId}
    AND ID NOT IN (SELECT ID FROM KnownPhone WHERE MemberID = ${memberId} ORDER BY ID DESC LIMIT ${maxPhones})`;
}

export function forgetPhonesBut(phone: string, memberId: number): void {
  run`DELETE FROM KnownPhone WHERE MemberID = ${memberId} AND Hash <> ${phone}`;
}

export function endSession(session: string): void {
  run`DELETE FROM Session WHERE Hash = ${hashOf(session)}`;
}

/** Ends all of the member's sessions, except the given one. */
export function endSessionsOf(memberId: number, session = ''): void {
  run`DELETE FROM Session WHERE MemberID = ${memberId} AND Hash <> ${hashOf(session)}`;
}

/** Secrets are stored only as hashes, so that nobody can use what is in the database. */
export const hashOf = (secret: string) => createHash('sha256').update(secret).digest('base64url');

/** A session expires after 90 days without use. */
export const isInUse = sql`Session.UsedOn > date('now', '-90 days')`;
expire(sql`Session`, sql`Hash`, sql`UsedOn <= date('now', '-90 days')`);

/** 0 if the session doesn't exist. */
export function memberOfSession(session: string): number {
  const hash = hashOf(session);
  const found = one<{ MemberID: number; IsUsedToday: number }>`
    SELECT MemberID, UsedOn >= date('now') AS IsUsedToday FROM Session JOIN Member ON Member.ID = MemberID WHERE Hash = ${hash} AND ${isInUse}`;
  if (found && !found.IsUsedToday) noteUse(hash);
  return found?.MemberID ?? 0;
}

function noteUse(hash: string): void {
  try {
    run`UPDATE Session SET UsedOn = date('now') WHERE Hash = ${hash}`;
    run`UPDATE Device SET UpdatedOn = datetime('now') WHERE Session = ${hash}`;
  } catch {
    // Members can still read while the disk is full.
  }
}

/** Whether the office has blocked this member. */
export function isShutOut(id: number): boolean {
  return !!one`SELECT 1 FROM Member WHERE ID = ${id} AND IsBlocked`;
}
