import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics';
import { askPhone, type PluginAnswer } from './pluginAnswer';

/** Pairs with an empty key or value are left out. */
export function logAnalyticsEvent(name: string, pairs: Record<string, string>): Promise<PluginAnswer> {
  const params = Object.fromEntries(Object.entries(pairs).filter(([key, value]) => key && value));
  return tell((analytics) => analytics.logEvent({ name, params }));
}

export function reportScreen(screenName: string): Promise<PluginAnswer> {
  return tell((analytics) => analytics.setCurrentScreen({ screenName }));
}

export function setUserProperty(key: string, value: string): Promise<PluginAnswer> {
  return tell((analytics) => analytics.setUserProperty({ key, value }));
}

/** In milliseconds. A tap waits for its event to be logged, so the service gets no more time than this. */
const patience = 300;

/** Shared by all calls, so that events arrive in order. */
let phone: Promise<typeof import('@capacitor-firebase/analytics')> | undefined;

function tell(work: (analytics: FirebaseAnalyticsPlugin) => Promise<void>): Promise<PluginAnswer> {
  return askPhone(patience, async () => {
    phone ??= import('@capacitor-firebase/analytics');
    const { FirebaseAnalytics } = await phone;
    await work(FirebaseAnalytics);
  });
}
