import { Capacitor } from '@capacitor/core';
import type { NotificationClickEvent, OneSignalPlugin } from '@onesignal/capacitor-plugin';
import { askPhone, failed, type PluginAnswer, succeeded } from './pluginAnswer';

const loadService = async () => (await import('@onesignal/capacitor-plugin')).default;

const ask = (work: (service: OneSignalPlugin) => Promise<unknown>) => askPhone(3000, async () => work(await loadService()));

export function pushAvailability(): PluginAnswer {
  return Capacitor.isNativePlatform() ? succeeded : failed('This device has no push notifications');
}

/** Makes the phone known to the service, by the name under which our server sends something to it. */
export async function registerForPush(appId: string, phone: string): Promise<PluginAnswer> {
  if (!appId) return failed('There is no push service');
  return ask(async (service) => {
    await service.initialize(appId);
    await service.login(phone);
    // The phone asks its owner once, who may take his time.
    service.Notifications.requestPermission().catch(() => {});
  });
}

/** Ends or renews what the phone gets from the service, which goes on registering it. */
export function subscribeToPush(isOn: boolean): Promise<PluginAnswer> {
  return ask(({ User: { pushSubscription } }) => (isOn ? pushSubscription.optIn() : pushSubscription.optOut()));
}

/** Takes away what the phone shows of earlier notifications. */
export function clearPushes(): Promise<PluginAnswer> {
  return ask(({ Notifications }) => Notifications.clearAll());
}

/** Hears of each notification that the member opens, as JSON text. */
export function onPushOpened(listener: (json: string) => void): () => void {
  if (!Capacitor.isNativePlatform()) return () => {};
  const opened = ({ notification: { notificationId, additionalData } }: NotificationClickEvent) =>
    listener(JSON.stringify({ notification: { payload: { notificationId, additionalData } } }));
  const listening = loadService().then(({ Notifications }) => {
    Notifications.addEventListener('click', opened);
    return Notifications;
  });
  return () => void listening.then((Notifications) => Notifications.removeEventListener('click', opened));
}
