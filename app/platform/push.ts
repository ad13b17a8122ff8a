import { Capacitor } from '@capacitor/core';
import type { NotificationClickEvent, OneSignalPlugin } from '@onesignal/capacitor-plugin';
import { askPhone, failed, type PluginAnswer, succeeded } from './pluginAnswer';

const loadService = async () => (await import('@onesignal/capacitor-plugin')).default;

const ask = (work: (service: OneSignalPlugin) => Promise<unknown>) => askPhone(3000, async () => work(await loadService()));

let hasStarted = false;

/** Android ends an app that asks the service for anything before it has started. */
const askStarted: typeof ask = async (work) => (hasStarted ? ask(work) : failed('The push service has not started'));

export function pushAvailability(): PluginAnswer {
  return Capacitor.isNativePlatform() ? succeeded : failed('This device has no push notifications');
}

/** Makes the phone known to the service, by the name under which our server sends something to it. */
export async function registerForPush(appId: string, phone: string): Promise<PluginAnswer> {
  if (!appId) return failed('There is no push service');
  return ask(async (service) => {
    await service.initialize(appId);
    hasStarted = true;
    await service.login(phone);
    // The phone asks its owner once, who may take his time.
    service.Notifications.requestPermission().catch(() => {});
  });
}

/** Ends or renews what the phone gets from the service. Renewing leads an owner who has forbidden it to the phone's settings. */
export function subscribeToPush(isOn: boolean): Promise<PluginAnswer> {
  return askStarted(({ User: { pushSubscription } }) => (isOn ? pushSubscription.optIn() : pushSubscription.optOut()));
}

/** The phone shows no earlier notification any more, and has no name at the service until it is registered again. */
export function leavePush(): Promise<PluginAnswer> {
  return askStarted(async (service) => {
    await service.Notifications.clearAll();
    await service.logout();
  });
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
