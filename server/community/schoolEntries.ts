import { run } from '../database';

/** A member stands under the school and the batch with which he left. */
export function showLastSchool(UserID: number): void {
  run`
    UPDATE Member SET (SchoolID, BatchID, ClassID) = (
      SELECT SchoolID, BatchID, ClassID FROM SchoolEntry JOIN Choice ON List = 'Batch' AND Choice.ID = BatchID
      WHERE UserID = ${UserID} ORDER BY Choice.Name DESC LIMIT 1)
    WHERE ID = ${UserID}`;
}
