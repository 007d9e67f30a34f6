import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { readShopRecord, type ShopRecord } from './shopRecord';

/** What the server knows of the member's shop; null where they have none. Fails when that can't be found out. */
export async function findShop(): Promise<ShopRecord | null> {
  const { status, data } = await askQuietly('loadAdvertiserInfo', { myId: readAtom(idState) });
  if (status === httpStatusCode.NOTFOUND) return null;
  const shop = status === httpStatusCode.SUCCESS ? readShopRecord(data) : null;
  if (!shop) throw new Error(`SHOP_UNKNOWN ${status}`);
  return shop;
}
