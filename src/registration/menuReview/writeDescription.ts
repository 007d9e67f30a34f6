/*
 * Asks the server to describe a menu item and turns a refusal or a failed call into an empty
 * string, so the caller has no error to handle.
 */
import { APIfetch } from '@/core/http/calls';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import type { MiniHomeMenuItem } from '@/menu/miniHome';

/** Lets the server's AI describe an item; empty when it can't. */
export async function writeDescription({ name, unitPrice }: MiniHomeMenuItem, storeName: string): Promise<string> {
  const body = { name, price: unitPrice, category: '', storeName, businessType: '' };
  try {
    const { ok, data } = await APIfetch('ai/enrich/menu-item', body, { timeoutMs: 15_000, silentNetworkAlert: true });
    // The call and the server's own answer each carry an `ok`, and both must be true.
    return ok && data?.ok === true ? readText(data, 'menuDescription', 'menuFeature') : '';
  } catch (error) {
    console.log('[ENRICH_MENU]', messageOf(error));
    return '';
  }
}
