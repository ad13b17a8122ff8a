import type { PostAct } from '../../app/Gm_Profile_IS/privacy';
import { type Id, sql } from '../database';

/**
 * A condition on `Member`: members who allow `someId` to see their posts, or to tag them. The wider network is everybody who is
 * neither connected to them nor from the same school.
 */
export const lets = (someId: Id, act: PostAct) => sql`
  (Member.ID = ${someId} OR NOT EXISTS (
    SELECT 1 FROM (
      SELECT IsCloseNetwork, IsSchoolNetwork, IsWiderNetwork,
        Member.ID IN (SELECT OtherID FROM Relation WHERE Relation.MemberID = ${someId} AND State = 'connected') AS IsClose,
        Member.SchoolID = ifnull((SELECT SchoolID FROM Member AS Somebody WHERE Somebody.ID = ${someId}), 0) AS IsFromSchool
      FROM PostAudience WHERE PostAudience.MemberID = Member.ID AND Act = ${act})
    WHERE NOT (IsClose AND IsCloseNetwork OR IsFromSchool AND IsSchoolNetwork OR NOT IsClose AND NOT IsFromSchool AND IsWiderNetwork)))`;
