import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics';
import { askPhone, type PluginAnswer } from './pluginAnswer';

/** Leaves out every pair whose key or value is empty. */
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

/** A tap waits for its event, so the service gets no longer than this. */
const patience = 300;

/** One promise for all, so that what is told first arrives first. */
let phone: Promise<typeof import('@capacitor-firebase/analytics')> | undefined;

function tell(work: (analytics: FirebaseAnalyticsPlugin) => Promise<void>): Promise<PluginAnswer> {
  return askPhone(patience, async () => {
    phone ??= import('@capacitor-firebase/analytics');
    const { FirebaseAnalytics } = await phone;
    await work(FirebaseAnalytics);
  });
}
