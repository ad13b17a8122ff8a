import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

/** What a tap on a member does. */
export function openMember(EventName: string) {
  return async ({ UserID, IsClose = true }: { UserID: number; IsClose?: boolean }): Promise<void> => {
    await FireBaseEventLog(EventName);
    await openScreen('SearchDetails', { Response: UserID, isClose: IsClose });
  };
}
