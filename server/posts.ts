import { one } from './database';
import { demand } from './replies';

const postsADay = 50;

/** Whoever has written a post asks this in the same transaction, which takes it back where it was one too many. */
export function demandFewPosts(memberId: number): void {
  const isTooMany = one`
    SELECT 1 FROM (SELECT CreatedOn FROM Post WHERE MemberID = ${memberId} ORDER BY ID DESC LIMIT 1 OFFSET ${postsADay})
    WHERE CreatedOn > datetime('now', '-1 day')`;
  demand(!isTooMany, 'You have posted a lot today. Please go on tomorrow.');
}
