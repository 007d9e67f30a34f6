/*
 * Sends the photos one after another, each in its own request, and gathers their rows in one map
 * that keeps the first row of each name, price and unit.
 */
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readText } from '@/core/values/read';
import { MAX_MENU_ITEMS } from '../miniHome';
import { fetchMenuFromImage202601, type Shop, shopOf } from './menuBoardEndpoint';

/** One menu of several photos; the shop is the one on the first. A photo that fails costs none of the others. */
export async function mergeMenuFromImages202601({
  uris,
  userId,
}: {
  uris: readonly string[];
  userId?: MemberId;
}): Promise<Shop & { menuItems: Row[] }> {
  let shop = shopOf(null);
  const menu = new Map<string, Row>();
  for (const [index, imageUri] of uris.slice(0, MAX_MENU_ITEMS).entries()) {
    // A full map ends the loop before another request is sent.
    if (menu.size >= MAX_MENU_ITEMS) break;
    try {
      const { menuItems, rawText, confidence, ...read } = await fetchMenuFromImage202601({ imageUri, userId });
      // Goes by the place in the list, not by the first success: if photo 0 fails, the shop stays
      // what shopOf(null) gave.
      if (index === 0) shop = read;
      for (const row of menuItems) {
        const key = `${readText(row, 'name')}-${row.unitPrice}-${readText(row, 'unit')}`;
        if (menu.size < MAX_MENU_ITEMS && !menu.has(key)) menu.set(key, row);
      }
    } catch (error) {
      console.warn(`[EVENTADD0_MENU_OCR_202601_IMAGE_FAIL] index=${index}`, messageOf(error));
    }
  }
  return { ...shop, menuItems: [...menu.values()] };
}
