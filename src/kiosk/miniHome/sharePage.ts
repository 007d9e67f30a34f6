import { sendOwnMessage } from '@/chat/messages/sendMessage';
import type { Topic } from '@/core/records/chat';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { findDish } from '@/menu/findDish';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { t } from '@/ui/copy/t';
import { readKioskItems } from '../readKioskItem';
import type { ShopPage } from './shopPage';

/** Other phones can open neither this one's files nor a message as large as a picture. */
const travels = (address: string | null) => (address && /^https?:/i.test(address) ? address : null);

/** What a chat message carries of the page, at the prices for which the kiosk sells its dishes. */
export function miniHomeBlock(page: ShopPage, sold: readonly KioskMenuItem[]) {
  const { businessName, title, copywrite, address, detailAdress, phone, homepageUrl, paymentNote, categoryKey } = page;
  return {
    ...{ businessName, title, copywrite, address, detailAdress, phone, homepageUrl, paymentNote, categoryKey },
    menuItems: page.menuItems.map((item) => {
      // The page of another menu, such as a photo's, numbers its dishes in the same way.
      const dish = (page.soldThen && sold.find(({ id }) => id === item.id)) ?? findDish(sold, item);
      return { ...item, unitPrice: dish?.unitPrice ?? item.unitPrice, imageUri: travels(item.imageUri) };
    }),
  };
}

export async function sendMiniHomeShare(topic: Topic, page: ShopPage): Promise<void> {
  const miniHome = miniHomeBlock(page, readKioskItems(await loadOwnedKioskMenu()));
  return sendOwnMessage(topic, { chatting: t('RM_MINIHOMEPAGE_56C26FB8'), mirvoInfo: { miniHome } });
}
