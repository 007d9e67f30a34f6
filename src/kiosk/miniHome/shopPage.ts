import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import type { MemberId } from '@/core/records/member';
import { isSameData } from '@/core/values/canonicalText';
import { joinFields, joinItems } from '@/core/values/joinChanges';
import { readFlag, readNumber, readText } from '@/core/values/read';
import type { EventPageModel } from '@/event/eventRecord';
import { promisedMenu } from '@/event/promisedMenu';
import { type MiniHomeMenuItem, type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { t } from '@/ui/copy/t';
import { changeMiniHomeDraft, findMiniHome } from './miniHomeDraft';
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
  /** When the phone kept it last, in milliseconds; 0 for a page that it doesn't hold yet. */
  savedAt: number;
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
    savedAt: readNumber(record, 'savedAt') ?? 0,
  };
}

export const pageOfEvent = (event: EventPageModel): ShopPage =>
  readShopPage({ ...event, id: event.rmId, address: event.adress, menuItems: promisedMenu(event) });

export const newShopPage = (ownerId: MemberId, shop: AdvertiserProfile | null): ShopPage =>
  readShopPage({
    ...{ id: `mini-home-${ownerId}-${Date.now()}`, ownerId, createdAt: Date.now(), categoryKey: pageCategoryOf(shop) },
    statusTags: [t('RM_MINIHOMEPAGE_04FEE854'), t('RM_MINIHOMEPAGE_6DD5C180')],
  });

/** The page with what is known of its shop, where it says nothing itself. */
export const withShop = (page: ShopPage, shop: AdvertiserProfile): ShopPage => ({
  ...page,
  businessName: page.businessName || shop.businessName,
  phone: page.phone || shop.phone,
  homepageUrl: page.homepageUrl || shop.homepage,
  // The floor of one address says nothing of another.
  ...(!page.address && { address: shop.roadAddress || shop.address, detailAdress: shop.detailAddress }),
});

/** What the merchant has made of their page on this phone; null where there is none, or none that can be read. */
export async function loadShopPage(userId: MemberId): Promise<ShopPage | null> {
  const draft = await findMiniHome(userId);
  return draft && readShopPage(draft);
}

const isSamePage = (one: ShopPage, other: ShopPage) => isSameData({ ...one, savedAt: 0 }, { ...other, savedAt: 0 });

/** The newer page, with what was changed here since `known`, which both began with. */
export function joinPages(here: ShopPage, known: ShopPage, newer: ShopPage): ShopPage {
  if (here === known || isSamePage(here, known)) return newer;
  // A page that has begun anew numbers other items in the same way.
  const isOther = newer.id !== known.id;
  const menuItems = isOther ? newer.menuItems : joinItems(here.menuItems, known.menuItems, newer.menuItems);
  const ownTexts = [...new Set([...newer.ownTexts, ...here.ownTexts])];
  return { ...joinFields(here, known, newer), menuItems, ownTexts, savedAt: newer.savedAt };
}

/**
 * Keeps the page with all its texts, and answers it as it was kept: with what others have made of it since it was
 * `known`. One that the phone has never held takes the place of whatever is there.
 */
export const saveShopPage = (userId: MemberId, page: ShopPage, known: ShopPage | null = page): Promise<ShopPage> =>
  changeMiniHomeDraft(userId, (former) => {
    const newest = former && readShopPage(former);
    const isNews = newest && known && known.savedAt > 0 && newest.savedAt !== known.savedAt;
    return { ...(isNews ? joinPages(page, known, newest) : page), ownerId: page.ownerId ?? userId };
  });

const ABOUT_SHOP = ['businessName', 'address', 'phone', 'homepageUrl'] as const;

/** What the merchant writes of their shop stays from here on, whatever the shop is called elsewhere. */
export function withTexts(page: ShopPage, texts: Partial<ShopPage>): ShopPage {
  const isOwn = (name: (typeof ABOUT_SHOP)[number]) => {
    const text = texts[name] ?? page[name];
    // A homepage that the merchant takes off the page stays away.
    return text === page[name] ? page.ownTexts.includes(name) : text !== '' || name === 'homepageUrl';
  };
  const { address = page.address } = texts;
  // The floor of one address says nothing of another.
  return {
    ...page,
    ...(address !== page.address && { detailAdress: '' }),
    ...texts,
    ownTexts: ABOUT_SHOP.filter(isOwn),
  };
}

export const withItem = (page: ShopPage, id: string, changes: Partial<MiniHomeMenuItem>): ShopPage => ({
  ...page,
  menuItems: page.menuItems.map((item) => (item.id === id ? { ...item, ...changes } : item)),
});
