import { findShop } from '@/advertiser/profile/findShop';
import { webAddressOf } from '@/core/webAddress';
import { isComputerFirm } from '@/event/isComputerFirm';

/** Whether the member's shop names the computer firm's web site as its own. Fails when nobody can tell. */
export async function ownsComputerFirm(): Promise<boolean> {
  const shop = await findShop();
  return isComputerFirm(webAddressOf(shop?.homepage ?? ''));
}
