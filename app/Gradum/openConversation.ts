import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

export async function openConversation({ ChatID }: { ChatID: number }): Promise<void> {
  await FireBaseEventLog('click_chatuser_event');
  await openScreen('ChatWithUser', { ChatID });
}
