import { all, inTransaction, run, sql } from '../database';
import { deleteGroup, handOverGroup } from './groups';
import { deleteInSteps } from './inSteps';

/** Deletes a member and all their data, including what others can see. */
export async function deleteMember(id: number): Promise<void> {
  // Over the years, an active member gets and writes hundreds of thousands of these.
  await deleteInSteps(sql`Notification`, sql`ActorID = ${id}`);
  await deleteInSteps(sql`Notification`, sql`MemberID = ${id}`);
  await deleteInSteps(sql`Message`, sql`ConversationID IN (SELECT ConversationID FROM Correspondent WHERE MemberID = ${id})`);
  await deleteInSteps(sql`Post`, sql`MemberID = ${id}`);
  await deleteInSteps(sql`PostComment`, sql`MemberID = ${id}`);
  inTransaction(() => {
    for (const group of all<{ ID: number }>`SELECT ID FROM MemberGroup WHERE FounderID = ${id}`) {
      if (!handOverGroup(group.ID)) deleteGroup(group.ID);
    }
    // Leave the groups first: a trigger on this update corrects their member counts.
    run`UPDATE Standing SET State = 'none' WHERE MemberID = ${id}`;
    run`DELETE FROM Conversation WHERE ID IN (SELECT ConversationID FROM Correspondent WHERE MemberID = ${id})`;
    run`DELETE FROM Picture WHERE ID = (SELECT PictureID FROM Member WHERE ID = ${id})`;
    run`DELETE FROM AppleName WHERE SocialID IN (SELECT SocialID FROM SocialAccount WHERE MemberID = ${id})`;
    run`DELETE FROM Member WHERE ID = ${id}`;
    run`DELETE FROM StoredFile WHERE OwnerID = ${id}`;
    run`DELETE FROM Session WHERE MemberID = ${id}`;
    run`DELETE FROM Device WHERE MemberID = ${id}`;
    run`DELETE FROM AppFeedback WHERE UserID = ${id}`;
    run`DELETE FROM HelpRequest WHERE MemberID = ${id}`;
  });
}
