import { openScreen } from './screens';

/** Opens a member's profile. */
export function openMember({ UserID, IsClose = true }: { UserID: number; IsClose?: boolean }): Promise<void> {
  return openScreen('SearchDetails', { Response: UserID, isClose: IsClose });
}
