/*
 * Stores the lookup lists and then all demo content, unless there is already a member or a school.
 * The content is written in one transaction.
 */
import { inTransaction, one } from '../database';
import { hashPassword } from '../signIn/passwords';
import { fillAlbums } from './fillAlbums';
import { fillChats } from './fillChats';
import { fillContent } from './fillContent';
import { fillEvents } from './fillEvents';
import { fillFeed } from './fillFeed';
import { fillGroups } from './fillGroups';
import { fillMembers } from './fillMembers';
import { fillMentoring } from './fillMentoring';
import { fillNetwork } from './fillNetwork';
import { prepareLookupLists } from './lookupLists';
import { inventMembers, miraUserName } from './members';

export { prepareLookupLists };

/** The account for trying out Gradum. All demo members have the same password. */
export const demoMember = { userName: miraUserName, password: 'harbour2016' };

/** Fills an empty database with schools, members, news and so on. */
export async function prepareDemoContent(): Promise<void> {
  if (one`SELECT 1 FROM Member UNION ALL SELECT 1 FROM School LIMIT 1`) return;
  // Hashing is asynchronous and the transaction's callback is not, so the hash must be ready
  // beforehand.
  const passwordHash = await hashPassword(demoMember.password);
  prepareLookupLists();
  // The order matters: the feed reads connections, groups and achievements, and mentors are copied
  // from stored members.
  inTransaction(() => {
    const members = inventMembers();
    fillContent();
    fillMembers(members, passwordHash);
    fillNetwork(members);
    fillGroups(members);
    fillFeed(members);
    fillEvents(members);
    fillChats(members);
    fillMentoring(members);
    fillAlbums();
  });
}
