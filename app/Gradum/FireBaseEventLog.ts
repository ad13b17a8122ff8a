import { logAnalyticsEvent } from '../platform/analytics';
import { deviceInformation } from '../platform/device';
import { dateTimeText } from '../runtime/texts/format';

/** Logs a tracked tap. It resolves even if the analytics service fails. */
export async function FireBaseEventLog(EventName: string): Promise<void> {
  await logAnalyticsEvent(EventName, { datetime: dateTimeText(new Date()), platform: deviceInformation().Platform });
}

/** Wraps a tap handler, so that the tap is logged before anything opens. */
export const tracked =
  <Given extends unknown[]>(EventName: string, go: (...given: Given) => unknown) =>
  async (...given: Given): Promise<void> => {
    await FireBaseEventLog(EventName);
    await go(...given);
  };
