import { Capacitor } from '@capacitor/core';
import type { NotificationClickEvent, OneSignalPlugin } from '@onesignal/capacitor-plugin';
import { askPhone, failed, type PluginAnswer, succeeded } from './pluginAnswer';

const loadService = async () => (await import('@onesignal/capacitor-plugin')).default;

const ask = (work: (service: OneSignalPlugin) => Promise<unknown>) => askPhone(3000, async () => work(await loadService()));

let hasStarted = false;

/** On Android, calling the service before it has started would crash the app. */
const askStarted: typeof ask = async (work) => (hasStarted ? ask(work) : failed('The push service has not started'));

export function pushAvailability(): PluginAnswer {
  return Capacitor.isNativePlatform() ? succeeded : failed('This device has no push notifications');
}

/** Registers the phone with the push service, under the name that our server uses to reach it. */
export async function registerForPush(appId: string, phone: string): Promise<PluginAnswer> {
  if (!appId) return failed('There is no push service');
  return ask(async (service) => {
    await service.initialize(appId);
    hasStarted = true;
    await service.login(phone);
    // The phone asks its owner for permission. That can take a while, so don't wait for it.
    service.Notifications.requestPermission().catch(() => {});
  });
}

/** Turns push notifications off or on again. If the owner has forbidden them, turning them on opens the phone's settings. */
export function subscribeToPush(isOn: boolean): Promise<PluginAnswer> {
  return askStarted(({ User: { pushSubscription } }) => (isOn ? pushSubscription.optIn() : pushSubscription.optOut()));
}

/** Clears all notifications on the phone, and removes the phone's name from the push service. Register it again to get more. */
export function leavePush(): Promise<PluginAnswer> {
  return askStarted(async (service) => {
    await service.Notifications.clearAll();
    await service.logout();
  });
}

/** Calls the listener for each push notification that the member taps, with its data as JSON text. */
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
