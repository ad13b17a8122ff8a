import { run, type Statement } from '../runtime/database/localDatabase';
import { LocalLoginDetails } from './localTables';

/**
 * Writes what the server says about the signed-in member: `ask` calls it, and makes statements of
 * its answers. Nothing is written once that member has signed out, and without one nobody asks.
 */
export async function runForMember(ask: () => Promise<Statement[]>): Promise<void> {
  const { userID, isLogout } = await LocalLoginDetails.first();
  if (!userID || isLogout) return;
  await run(await ask(), LocalLoginDetails.exists({ userID, isLogout: false }));
}
