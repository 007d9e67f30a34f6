import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { readShopRecord, type ShopRecord } from './shopRecord';

/** What the server knows of the member's shop; null where they have none. Fails when that can't be found out. */
export async function findShop(): Promise<ShopRecord | null> {
  const reply = await callServer('loadAdvertiserInfo', { myId: readAtom(idState) });
  if (reply.is === 'refused' && reply.why === 'none') return null;
  const shop = reply.is === 'done' ? readShopRecord(reply.said) : null;
  if (!shop) throw new Error(`SHOP_UNKNOWN ${reply.is}`);
  return shop;
}
