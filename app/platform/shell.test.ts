import { beforeEach, expect, test, vi } from 'vitest';

type Answer = (given: any) => unknown;

/** A stand-in for the phone's shell: its answers, and the calls it has received. */
const phone = vi.hoisted(() => ({ answers: {} as Record<string, Answer>, asked: [] as string[], listeners: new Map<string, (event: object) => void>() }));

await vi.hoisted(async () => {
  const { phoneParts } = await import('../../e2e/phoneParts');
  const nativePromise = async (part: string, method: string, given: object) => {
    phone.asked.push(`${part}.${method} ${JSON.stringify(given)}`);
    return phone.answers[`${part}.${method}`]?.(given);
  };
  const nativeCallback = async (_part: string, _method: string, { eventName }: { eventName: string }, listener: (event: object) => void) => {
    phone.listeners.set(eventName, listener);
    return eventName;
  };
  Object.assign(globalThis, { androidBridge: {}, Capacitor: { PluginHeaders: phoneParts(), nativePromise, nativeCallback } });
});

const { confirmOwner, hasBiometrics } = await import('./biometrics');
const push = await import('./push');
const { secureKeyStore } = await import('./secureKeyStore');
const { requestRating } = await import('./storeReview');

beforeEach(() => {
  Object.assign(phone, { answers: {}, asked: [] });
});

test('secrets are stored in the phone’s key store', async () => {
  const kept = new Map<string, string>();
  phone.answers = {
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) => void kept.set(prefixedKey, data),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({ data: kept.get(prefixedKey) ?? null }),
    'SecureStorage.internalRemoveItem': ({ prefixedKey }) => ({ success: kept.delete(prefixedKey) }),
  };
  expect(await secureKeyStore.read('key')).toBeUndefined();
  await secureKeyStore.write('key', '{"a":1}');
  expect(await secureKeyStore.read('key')).toBe('{"a":1}');
  await secureKeyStore.remove('key');
  expect(kept.size).toBe(0);
});

test('only the owner’s fingerprint or face is accepted', async () => {
  phone.answers = { 'BiometricAuthNative.checkBiometry': () => ({ isAvailable: true }) };
  expect(await hasBiometrics()).toBe(true);
  expect(await confirmOwner('Log in')).toBe(true);
  phone.answers['BiometricAuthNative.internalAuthenticate'] = () => Promise.reject(new Error('Another finger'));
  expect(await confirmOwner('Log in')).toBe(false);
});

test('the phone is registered for push under its name, and a tapped notification is reported with its data', async () => {
  // On Android, this would crash the app.
  await push.subscribeToPush(false);
  await push.leavePush();
  expect(phone.asked).toEqual([]);
  const heard: unknown[] = [];
  const stop = push.onPushOpened((json) => heard.push(JSON.parse(json).notification.payload.additionalData));
  await push.registerForPush('app', 'this phone');
  await push.subscribeToPush(false);
  await push.leavePush();
  expect(phone.asked).toEqual([
    'OneSignalCapacitor.initialize {"appId":"app"}',
    'OneSignalCapacitor.login {"externalId":"this phone"}',
    'OneSignalCapacitor.requestPermission {"fallbackToSettings":false}',
    'OneSignalCapacitor.optOutPushSubscription undefined',
    'OneSignalCapacitor.clearAllNotifications undefined',
    'OneSignalCapacitor.logout undefined',
  ]);
  const open = () => phone.listeners.get('notificationClick')!({ result: {}, notification: { additionalData: { Module: 'Chat' } } });
  open();
  expect(heard).toEqual([{ Module: 'Chat' }]);
  stop();
  await vi.waitFor(() => {
    heard.length = 0;
    open();
    expect(heard).toEqual([]);
  });
});

test('a request for the rating prompt returns whether the phone accepted it', async () => {
  expect(await requestRating()).toBe(true);
  phone.answers = { 'InAppReview.requestReview': () => Promise.reject(new Error('No store')) };
  expect(await requestRating()).toBe(false);
});

test.each([
  ['refuses', () => Promise.reject(new Error('No such service')), 'No such service'],
  ['does not answer', () => new Promise(() => {}), 'The phone did not answer in time'],
])('a service that %s does not hold up the app', async (_, answer, ErrorMessage) => {
  phone.answers = {
    'OneSignalCapacitor.initialize': answer,
    'BiometricAuthNative.checkBiometry': answer,
  };
  const failure = { IsSuccess: false, ErrorMessage };
  expect(await Promise.all([push.registerForPush('app', 'this phone'), hasBiometrics()])).toEqual([failure, false]);
});
