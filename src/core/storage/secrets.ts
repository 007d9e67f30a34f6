import { inOrder } from '@/core/inOrder';
import type { MemberId } from '@/core/records/member';
import { callOtherTabs, hearOtherTabs } from '@/platform/otherTabs';
import { secureStore } from '@/platform/secureStore';
import { ownKey } from './entryKey';

const queue = (name: string) => `secret:${name}`;

export const loadSecret = (name: string) => inOrder(queue(name), () => secureStore.get(name));

/** An empty secret is no secret: it deletes the item. */
export const saveSecret = (name: string, text: string | null | undefined) =>
  inOrder(queue(name), () => (text ? secureStore.set(name, text) : secureStore.remove(name)));

/** A phone can't list what its secure store holds. What goes with its member has to stand here. */
const OWN_SECRETS = ['lockPassword'] as const;

type OwnSecret = (typeof OWN_SECRETS)[number];

export const ownSecret = (name: OwnSecret, owner?: MemberId) => ownKey(name, owner);

const NEWS = 'own secret';

export async function saveOwnSecret(name: OwnSecret, text: string): Promise<void> {
  await saveSecret(ownSecret(name), text);
  callOtherTabs(NEWS);
}

/** Another tab of the browser has changed a secret of a member. */
export const watchOwnSecrets = (listener: () => void) => hearOtherTabs(NEWS, listener);

export const removeOwnSecrets = (owner: MemberId) =>
  Promise.all(OWN_SECRETS.map((name) => saveSecret(ownSecret(name, owner), '')));
