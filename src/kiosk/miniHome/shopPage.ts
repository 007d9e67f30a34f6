import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import type { MemberId } from '@/core/records/member';
import { findDraft, keepDraft } from '@/core/storage/draftRecords';
import { messageOf } from '@/core/values/messageOf';
import { isRow, readFlag, readText } from '@/core/values/read';
import type { EventPageModel } from '@/event/eventRecord';
import { type MiniHomeMenuItem, type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { t } from '@/ui/copy/t';
import { miniHomeEntry } from './miniHomeDraft';
import { pageCategoryOf } from './pageCategory';

/** A shop on one page, as its merchant writes it and customers see it. */
export interface ShopPage extends MiniHomePayload {
  title: string;
  copywrite: string;
  detailAdress: string;
  homepageUrl: string;
  /** What customers get who pay at the shop. */
  paymentNote: string;
  isInquireChat: boolean;
  isInquirePhone: boolean;
}

export function readShopPage(record: unknown): ShopPage {
  const text = (name: string) => readText(record, name);
  return {
    ...normalizeMiniHomePayload(record),
    title: text('title'),
    copywrite: text('copywrite'),
    detailAdress: text('detailAdress'),
    homepageUrl: text('homepageUrl'),
    paymentNote: text('paymentNote'),
    isInquireChat: readFlag(record, 'isInquireChat'),
    isInquirePhone: readFlag(record, 'isInquirePhone'),
  };
}

export const pageOfEvent = (event: EventPageModel): ShopPage =>
  readShopPage({ ...event, id: event.rmId, address: event.adress });

export const newShopPage = (ownerId: MemberId, shop: AdvertiserProfile | null): ShopPage =>
  readShopPage({
    ...{ id: `mini-home-${ownerId}-${Date.now()}`, ownerId, createdAt: Date.now(), categoryKey: pageCategoryOf(shop) },
    statusTags: [t('RM_MINIHOMEPAGE_04FEE854'), t('RM_MINIHOMEPAGE_6DD5C180')],
  });

/** What the merchant has made of their page on this phone; null where there is none, or none that can be read. */
export async function loadShopPage(userId: MemberId): Promise<ShopPage | null> {
  try {
    const draft = await findDraft(miniHomeEntry(userId));
    return isRow(draft) ? readShopPage(draft) : null;
  } catch (error) {
    console.log('[MiniHomepage] Load draft error:', messageOf(error));
    return null;
  }
}

/** Beside what every other use of the draft reads, it keeps the texts that only the page has. */
export const saveShopPage = (userId: MemberId, page: ShopPage): Promise<void> =>
  keepDraft(miniHomeEntry(userId), { ...page, ownerId: page.ownerId ?? userId }, 'MINI_HOME_READBACK_FAILED');

export const withItemAt = (page: ShopPage, place: number, changes: Partial<MiniHomeMenuItem>): ShopPage => ({
  ...page,
  menuItems: page.menuItems.map((item, at) => (at === place ? { ...item, ...changes } : item)),
});
