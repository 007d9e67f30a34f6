import { secureStore } from '@/platform/secureStore';
import { inOrder } from './keyValueStore';

const queue = (name: string) => `secret:${name}`;

export const loadSecret = (name: string) => inOrder(queue(name), () => secureStore.get(name));

/** An empty secret is no secret: it deletes the item. */
export const saveSecret = (name: string, text: string | null | undefined) =>
  inOrder(queue(name), () => (text ? secureStore.set(name, text) : secureStore.remove(name)));
