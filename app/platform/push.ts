import { failed, type PluginAnswer, phonePlugin, succeeded } from './phonePlugin';

interface PushPlugin {
  register(options: { appId: string; inFocusDisplaying: InFocusDisplay }): Promise<void>;
  setSubscription(options: { isOn: boolean }): Promise<void>;
  addListener(event: 'opened', listener: (event: { json: string }) => void): Promise<{ remove(): Promise<void> }>;
}

/** How a notification shows that arrives while the app is open. */
export type InFocusDisplay = 'Notification' | 'InAppAlert' | 'None';

const plugin = phonePlugin<PushPlugin>('OneSignal');

export function pushAvailability(): PluginAnswer {
  return plugin ? succeeded : failed('This device has no push notifications');
}

export async function registerForPush(appId: string, inFocusDisplaying: InFocusDisplay): Promise<PluginAnswer> {
  if (!plugin) return pushAvailability();
  return plugin.register({ appId, inFocusDisplaying }).then(() => succeeded, failed);
}

/** Ends or renews what the phone gets from the service, which goes on registering it. */
export async function subscribeToPush(isOn: boolean): Promise<PluginAnswer> {
  if (!plugin) return pushAvailability();
  return plugin.setSubscription({ isOn }).then(() => succeeded, failed);
}

/** Hears of each notification that the member opens, as the service's JSON text. */
export function onPushOpened(listener: (json: string) => void): () => void {
  const listening = plugin?.addListener('opened', ({ json }) => listener(json));
  return () => void listening?.then(({ remove }) => remove());
}
