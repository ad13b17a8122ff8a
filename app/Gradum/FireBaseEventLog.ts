import { logAnalyticsEvent } from '../platform/analytics';
import { deviceInformation } from '../platform/device';
import { dateTimeText } from '../runtime/texts/format';

/** Logs a tracked tap. It completes whether or not the analytics service took the event. */
export async function FireBaseEventLog(EventName: string): Promise<void> {
  await logAnalyticsEvent(EventName, { datetime: dateTimeText(new Date()), platform: deviceInformation().Platform });
}

/** What a tracked tap does: it is logged before it leads on. */
export const tracked =
  <Given extends unknown[]>(EventName: string, go: (...given: Given) => unknown) =>
  async (...given: Given): Promise<void> => {
    await FireBaseEventLog(EventName);
    await go(...given);
  };
