import { run } from '../database';

/** Sets the school, year and class under which others see the member. They are those of the member's last school. */
export function showLastSchool(UserID: number): void {
  run`
    UPDATE Member SET (SchoolID, BatchID, ClassID) = (
      SELECT SchoolID, BatchID, ClassID FROM SchoolEntry JOIN Choice ON List = 'Batch' AND Choice.ID = BatchID
      WHERE UserID = ${UserID} ORDER BY Choice.Name DESC LIMIT 1)
    WHERE ID = ${UserID}`;
}
