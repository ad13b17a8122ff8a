import { once } from 'node:events';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { serve } from '@hono/node-server';
import { afterAll, vi } from 'vitest';
import { connectTo } from '../app/runtime/calls/serverCall';
import { issueAccessToken } from './calls/accessToken';
import { Caller } from './calls/caller';
import { one } from './database';
import { settings } from './settings';
import { web } from './web';

// Importing this file starts a complete server with an empty database. Tests call it with the app's own server actions.
const server = serve({ fetch: web.fetch, port: 0 });
await once(server, 'listening');
settings.mailFolder = mkdtempSync(join(tmpdir(), 'gradum-mail-'));
afterAll(() => {
  server.close();
  rmSync(settings.mailFolder, { recursive: true });
});

export const address = `http://localhost:${(server.address() as AddressInfo).port}`;

/** The phone's access token. */
export const Token = issueAccessToken();

/** The phone's session, which is '' for a guest, and the name that identifies the phone. */
export const phone = { session: '', name: '' };

connectTo({
  address,
  readSession: async () => phone.session,
  replaceSession: async (_, session) => {
    phone.session = session;
    return true;
  },
  phone: () => phone.name,
});

/** From now on, the phone is signed in as this member; 0 for a guest. */
export function callAs(memberId: number): void {
  const caller = new Caller('', '');
  if (memberId) caller.openSession(memberId);
  phone.session = caller.openedSession;
}

/** Creates a member as a registration would. User names must be unique. */
export function addMember(
  given: { UserName?: string; PasswordHash?: string; FName?: string; LName?: string; SchoolID?: number; BatchID?: number } = {},
): number {
  const member = { UserName: `${crypto.randomUUID()}@example.org`, PasswordHash: '', FName: 'Amara', LName: 'Osei', SchoolID: 1, BatchID: 1, ...given };
  const { ID } = one<{ ID: number }>`
    INSERT INTO Member (UserName, PasswordHash, MustChangePassword, FName, LName, DOB, MobCountryID, MobNo, CountryID, SchoolID, BatchID)
    VALUES (${member.UserName}, ${member.PasswordHash}, 0, ${member.FName}, ${member.LName}, '1998-05-14 00:00:00', 1, '7700900123', 1,
      ${member.SchoolID}, ${member.BatchID})
    RETURNING ID`!;
  return ID;
}

/** Waits for a mail to the address, and removes the oldest one from the outbox. */
export function takeMail(to: string): Promise<string> {
  return vi.waitFor(() => {
    const name = readdirSync(settings.mailFolder)
      .sort()
      .find((file) => file.endsWith(` ${to}.txt`));
    if (!name) throw new Error(`There is no mail to ${to}`);
    const file = join(settings.mailFolder, name);
    const mail = readFileSync(file, 'utf8');
    rmSync(file);
    return mail;
  }, 10_000);
}
