/*
 * Keeps secrets in an exported map that can be filled and read directly. Writes and removals both
 * pass through `write`, which can be told to fail; reads never do.
 */
import type { SecureTextStore } from './secureStore';

export const secrets = new Map<string, string>();

let failures = 0;
/**
 * Sets the count anew instead of adding to it: after 2, the next two calls of `set` or `remove`
 * reject and the third works. A failed one leaves the map untouched.
 */
export const failNextSecretWrites = (count = 1) => {
  failures = count;
};

const write = (work: () => void) => async () => {
  if (failures > 0) {
    failures -= 1;
    throw new Error('keystore unavailable');
  }
  work();
};

export const secureStore: SecureTextStore = {
  get: async (name) => secrets.get(name) ?? null,
  set: (name, text) => write(() => secrets.set(name, text))(),
  remove: (name) => write(() => secrets.delete(name))(),
  outlastsPage: () => true,
};
