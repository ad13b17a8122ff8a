import { openScreen } from './screens';

/** What a tap on a member does. */
export function openMember({ UserID, IsClose = true }: { UserID: number; IsClose?: boolean }): Promise<void> {
  return openScreen('SearchDetails', { Response: UserID, isClose: IsClose });
}
