import type { UserDetailItem } from '../app/Gm_Profile_IS/profile';
import type { Given, Value } from '../app/runtime/record';
import { one } from './database';

export type MemberDetails = Given<Value<typeof UserDetailItem>>;

/** Everything that a member has said about himself: for nobody's eyes but his own. */
export function memberDetails(id: number): MemberDetails {
  return one<MemberDetails>`SELECT * FROM MemberDetails WHERE ID = ${id}` ?? {};
}
