import { sendOwnMessage } from '@/chat/messages/sendMessage';
import type { Topic } from '@/core/records/chat';
import { t } from '@/ui/copy/t';
import type { ShopPage } from './shopPage';

/** Other phones can open neither this one's files nor a message as large as a picture. */
const travels = (address: string | null) => (address && /^https?:/i.test(address) ? address : null);

/** What a chat message carries of the page: just what it shows, another shop's as well as one's own. */
export function miniHomeBlock(page: ShopPage) {
  const { businessName, title, copywrite, address, detailAdress, phone, homepageUrl, paymentNote, categoryKey } = page;
  return {
    ...{ businessName, title, copywrite, address, detailAdress, phone, homepageUrl, paymentNote, categoryKey },
    menuItems: page.menuItems.map((item) => ({ ...item, imageUri: travels(item.imageUri) })),
  };
}

export async function sendMiniHomeShare(topic: Topic, page: ShopPage): Promise<void> {
  const mirvoInfo = { miniHome: miniHomeBlock(page) };
  return sendOwnMessage(topic, { chatting: t('RM_MINIHOMEPAGE_56C26FB8'), mirvoInfo });
}
