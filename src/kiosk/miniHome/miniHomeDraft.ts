import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import type { MemberId } from '@/core/records/member';
import { changeDraft, findDraft } from '@/core/storage/draftRecords';
import { ownKey } from '@/core/storage/entryKey';
import { messageOf } from '@/core/values/messageOf';
import { isRow, type Row, readNumber, readText } from '@/core/values/read';
import { findDish } from '@/menu/findDish';
import { MAX_MENU_ITEMS, type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { pageCategoryOf } from './pageCategory';

type Owner = MemberId | null | undefined;

export const getMiniHomeDraftKey = (userId: Owner): string => `@quillora:miniHomeDraft:v1:${userId || 'default'}`;

export const miniHomeEntry = (userId: Owner) => ownKey(getMiniHomeDraftKey(userId), userId ?? '');

/** What the merchant has confirmed of their shop elsewhere, and hasn't written otherwise on its page. */
function newsOfShop(draft: Row, shop: AdvertiserProfile | null) {
  if (!shop?.confirmedAt) return null;
  const page = normalizeMiniHomePayload(draft);
  const { businessName, address, roadAddress, detailAddress: detailAdress, phone, landlinePhone, homepage } = shop;
  const written = writtenOn(page);
  const isNews = (name: 'businessName' | 'address' | 'phone', ...known: string[]) =>
    known.some(Boolean) && !known.includes(page[name]) && !Object.hasOwn(written, name);
  const hasOtherFloor =
    page.address === roadAddress &&
    detailAdress !== readText(draft, 'detailAdress') &&
    !Object.hasOwn(written, 'address');
  const hasOtherHomepage = homepage !== readText(draft, 'homepageUrl') && !page.ownTexts.includes('homepageUrl');
  const news = {
    ...(isNews('businessName', businessName) && { businessName }),
    ...(isNews('address', roadAddress, address) && { address: roadAddress || address, detailAdress }),
    ...(detailAdress && hasOtherFloor && { detailAdress }),
    ...(homepage && hasOtherHomepage && { homepageUrl: homepage }),
    // A merchant who has taken their number off the page wants no calls.
    ...(page.phone && isNews('phone', phone, landlinePhone) && { phone: phone || landlinePhone }),
  };
  return Object.keys(news).length > 0 ? news : null;
}

/** The page that the merchant has made of their shop on this phone, as it is kept; null without one. Never fails. */
export async function findMiniHome(userId: Owner): Promise<Row | null> {
  try {
    const draft = await findDraft(miniHomeEntry(userId));
    if (!isRow(draft)) return null;
    const news = newsOfShop(draft, await loadAdvertiserProfile(userId ?? ''));
    if (!news) return draft;
    // Through the store, so that a page which is open already shows it, too.
    const renewed = changeMiniHomeDraft(userId, (former) => ({ ...(former ?? draft), ...news }));
    return await renewed.catch(() => ({ ...draft, ...news }));
  } catch (error) {
    console.log('[MiniHomepage] Load draft error:', messageOf(error));
    return null;
  }
}

export async function loadMiniHomeDraft(userId: Owner): Promise<MiniHomePayload | null> {
  const draft = await findMiniHome(userId);
  return draft && normalizeMiniHomePayload(draft);
}

/** Each state of the page has a time of its own, which tells whoever shows it that there is a newer one. */
export const changeMiniHomeDraft = <Page extends object>(userId: Owner, change: (former: Row | null) => Page) =>
  changeDraft(
    miniHomeEntry(userId),
    (former) => ({ ...change(former), savedAt: Math.max(Date.now(), (readNumber(former, 'savedAt') ?? 0) + 1) }),
    'MINI_HOME_READBACK_FAILED',
  );

/** What only the page itself knows, such as its title, stays. Fails where the phone has no room for it. */
export async function saveMiniHomeDraft(userId: Owner, page: unknown): Promise<MiniHomePayload> {
  const draft = normalizeMiniHomePayload(page);
  await changeMiniHomeDraft(userId, (former) => {
    // The floor of one address says nothing of another.
    const hasMoved = readText(former, 'address') !== draft.address;
    return { ...former, ...(hasMoved && { detailAdress: '' }), ...draft };
  });
  return draft;
}

/** What the merchant has written of their shop, which counts before all that is known of it from elsewhere. */
export const writtenOn = ({ businessName, address, phone, ownTexts, categoryKey }: MiniHomePayload) => ({
  ...Object.fromEntries(
    Object.entries({ businessName, address, phone }).filter(([name, text]) => text !== '' && ownTexts.includes(name)),
  ),
  ownTexts,
  // Every page that knows no trade begins with food.
  ...(categoryKey !== 'food' && { categoryKey }),
});

/**
 * Gives the merchant a page to begin with. One with a menu stays: it holds more than any kiosk does. Without one it was
 * only opened too early, and takes the menu of this page.
 */
export async function beginMiniHomeDraft(userId: Owner, page: object): Promise<void> {
  try {
    const kept = await loadMiniHomeDraft(userId);
    if (kept?.menuItems.length) return;
    const begun = { categoryKey: pageCategoryOf(normalizeMiniHomePayload(page)), ...page };
    await saveMiniHomeDraft(userId, kept ? { ...begun, ...writtenOn(kept) } : begun);
  } catch (error) {
    console.log('[MiniHomepage] Save draft error:', error);
  }
}

/**
 * Brings the page those dishes of another menu that it lacks, before its own. Nothing that its merchant has made of it
 * goes.
 */
export async function addToMiniHomeDraft(userId: Owner, menu: MiniHomePayload): Promise<void> {
  await beginMiniHomeDraft(userId, menu);
  try {
    await changeMiniHomeDraft(userId, (former) => {
      const { menuItems } = normalizeMiniHomePayload(former);
      const news = menu.menuItems
        .filter((item) => !findDish(menuItems, item))
        .slice(0, MAX_MENU_ITEMS - menuItems.length)
        // Each menu counts its items from one.
        .map((item) => ({ ...item, id: `${item.id}-${Date.now()}` }));
      return { ...former, menuItems: [...news, ...menuItems] };
    });
  } catch (error) {
    console.log('[MiniHomepage] Save draft error:', messageOf(error));
  }
}
