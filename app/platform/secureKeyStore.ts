import { Capacitor } from '@capacitor/core';

interface WrappedSecret {
  wrapping: CryptoKey;
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

/** Stores this installation's secrets: in the phone's key store or, in a browser, encrypted with a key that scripts can't export. */
interface SecureKeyStore {
  read(name: string): Promise<string | undefined>;
  write(name: string, secret: string): Promise<void>;
  remove(name: string): Promise<void>;
}

const phone = () => import('@aparajita/capacitor-secure-storage');

const phoneStore: SecureKeyStore = {
  read: async (name) => (await (await phone()).SecureStorage.getItem(name)) ?? undefined,
  async write(name, secret) {
    const { KeychainAccess, SecureStorage } = await phone();
    // By default, a locked iPhone would claim that the secret doesn't exist.
    await SecureStorage.setDefaultKeychainAccess(KeychainAccess.afterFirstUnlock);
    await SecureStorage.setItem(name, secret);
  },
  remove: async (name) => (await phone()).SecureStorage.removeItem(name),
};

const browserStore: SecureKeyStore = {
  async read(name) {
    const stored = await inStore<WrappedSecret | undefined>('readonly', (store) => store.get(name));
    if (!stored) return undefined;
    const secret = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: stored.iv }, stored.wrapping, stored.sealed);
    return new TextDecoder().decode(secret);
  },
  async write(name, secret) {
    const wrapping = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, wrapping, new TextEncoder().encode(secret));
    await inStore('readwrite', (store) => store.put({ wrapping, iv, sealed } satisfies WrappedSecret, name));
  },
  async remove(name) {
    await inStore('readwrite', (store) => store.delete(name));
  },
};

export const secureKeyStore = Capacitor.isNativePlatform() ? phoneStore : browserStore;

const storeName = 'secrets';

async function inStore<T>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest): Promise<T> {
  const opening = indexedDB.open('gradum keys', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(storeName);
  const database = await new Promise<IDBDatabase>((resolve, reject) => {
    opening.onsuccess = () => resolve(opening.result);
    opening.onerror = () => reject(opening.error);
  });
  try {
    return await new Promise<T>((resolve, reject) => {
      // Without its key, the data would be lost, so the key must be on disk first.
      const transaction = database.transaction(storeName, mode, { durability: 'strict' });
      const request = work(transaction.objectStore(storeName));
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error);
    });
  } finally {
    database.close();
  }
}
