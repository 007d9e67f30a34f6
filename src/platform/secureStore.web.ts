import { IndexedStore } from './indexedStore.web';
import { lockAcrossTabs } from './otherTabs';
import type { SecureTextStore } from './secureStore';

interface SealedText {
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

const store = new IndexedStore('quillora-secure', 'items');
const KEY_NAME = '#key';

let opened: Promise<CryptoKey | null> | undefined;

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

/** Null where the browser has no storage for this page, or none left. */
function key(): Promise<CryptoKey | null> {
  opened ??= openKey().catch((error) => {
    console.warn('[SECURE_STORE] closed', String(error));
    return null;
  });
  return opened;
}

/** What the browser refuses to keep lives as long as the page. */
const unkept = new Map<string, string>();

async function keep(name: string, text: string): Promise<boolean> {
  const sealer = await key();
  if (!sealer) return false;
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, sealer, new TextEncoder().encode(text));
  const item: SealedText = { iv, sealed };
  const put = () =>
    store.put(name, item).then(
      () => true,
      () => false,
    );
  if (await put()) return true;
  // The text from before must not come back with the next start, and its room may be all that is needed.
  await store.remove(name);
  return put();
}

export const secureStore: SecureTextStore = {
  async get(name) {
    const text = unkept.get(name);
    const sealer = text === undefined && (await key());
    if (!sealer) return text ?? null;
    const item = await store.get<SealedText>(name);
    if (!item) return null;
    return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv: item.iv }, sealer, item.sealed));
  },
  async set(name, text) {
    if (await keep(name, text)) unkept.delete(name);
    else unkept.set(name, text);
  },
  async remove(name) {
    unkept.delete(name);
    if (await key()) await store.remove(name);
  },
  outlastsPage: (name) => !unkept.has(name),
};
