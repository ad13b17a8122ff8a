import { failed, type PluginAnswer, phonePlugin, succeeded } from './phonePlugin';

interface AnalyticsPlugin {
  logEvent(event: { name: string; params: Record<string, string> }): Promise<void>;
  setCurrentScreen(screen: { screenName: string }): Promise<void>;
  setUserProperty(property: { key: string; value: string }): Promise<void>;
}

const plugin = phonePlugin<AnalyticsPlugin>('FirebaseAnalytics');

/** A tap waits for its event, so the service gets no longer than this. */
const patience = 300;

/** Leaves out every pair whose key or value is empty. */
export function logAnalyticsEvent(name: string, pairs: Record<string, string>): Promise<PluginAnswer> {
  const params = Object.fromEntries(Object.entries(pairs).filter(([key, value]) => key && value));
  return answered((analytics) => analytics.logEvent({ name, params }));
}

export function reportScreen(screenName: string): Promise<PluginAnswer> {
  return answered((analytics) => analytics.setCurrentScreen({ screenName }));
}

export function setUserProperty(key: string, value: string): Promise<PluginAnswer> {
  return answered((analytics) => analytics.setUserProperty({ key, value }));
}

async function answered(work: (analytics: AnalyticsPlugin) => Promise<void>): Promise<PluginAnswer> {
  if (!plugin) return failed('This device has no analytics service');
  const patienceOver = new Promise<PluginAnswer>((resolve) => setTimeout(resolve, patience, failed('The analytics service did not answer in time')));
  return Promise.race([work(plugin).then(() => succeeded, failed), patienceOver]);
}
