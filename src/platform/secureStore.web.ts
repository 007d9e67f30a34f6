import { IndexedStore } from './indexedStore.web';
import { lockAcrossTabs } from './otherTabs';
import type { SecureTextStore } from './secureStore';

interface SealedText {
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

const store = new IndexedStore('quillora-secure', 'items');
const KEY_NAME = '#key';

let opened: Promise<CryptoKey> | null = null;

/**
 * The browser keeps the key and never hands it out, so a copy of the database is worth nothing.
 * Two tabs may start at once: the key that was stored is read back, and the later one yields.
 */
async function openKey(): Promise<CryptoKey> {
  const known = await store.get<CryptoKey>(KEY_NAME);
  if (known) return known;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  await lockAcrossTabs('secure-key', async () => {
    if (!(await store.get(KEY_NAME))) await store.put(KEY_NAME, made);
  });
  return (await store.get<CryptoKey>(KEY_NAME)) ?? made;
}

function key(): Promise<CryptoKey> {
  opened ??= openKey().catch((error) => {
    opened = null;
    throw error;
  });
  return opened;
}

export const secureStore: SecureTextStore = {
  async get(name) {
    const item = await store.get<SealedText>(name);
    if (!item) return null;
    const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: item.iv }, await key(), item.sealed);
    return new TextDecoder().decode(plain);
  },
  async set(name, text) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key(), new TextEncoder().encode(text));
    await store.put(name, { iv, sealed } satisfies SealedText);
  },
  remove: (name) => store.remove(name),
};
