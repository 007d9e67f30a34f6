/*
 * Takes a customer to the one contact that `contactOf` picks for the shop, or tells them that
 * there is none.
 */
import { tell } from '@/core/notice';
import { openWebAddress } from '@/core/webAddress';
import { openVisitPhone } from '@/location/visitTarget';
import { t } from '@/ui/copy/t';
import { contactOf } from './shopOrder';
import type { ShopPage } from './shopPage';

/**
 * Shared with the chat button of the shop's information, so that both give the same notice.
 */
export const tellOfChat = () => tell(t('RM_EVENTADD9_381D43A4'), t('RM_MINIHOMEPAGE_3AC6FEE9'));

/** Leads the customer to where the shop takes orders. */
export async function contactShop(page: ShopPage): Promise<void> {
  switch (contactOf(page)) {
    case 'homepage':
      return openWebAddress(page.homepageUrl);
    case 'phone':
      await openVisitPhone(page);
      return;
    case 'chat':
      return tellOfChat();
    case 'none':
      return tell(t('RM_MINIHOMEPAGE_1B9E6961'), t('RM_MINIHOMEPAGE_163261D5'));
  }
}
