import { isComputerFirm } from '@/event/isComputerFirm';
import { findShop } from '@/eventForm/prefill/loadShopDetails';

/** Whether the computer firm is the member's own. What it alone can use leads everybody else nowhere. */
export const isFirmsOwner = (): Promise<boolean> =>
  findShop().then(
    (shop) => isComputerFirm(shop?.homepage),
    () => false,
  );
