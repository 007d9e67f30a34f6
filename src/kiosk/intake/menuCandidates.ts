import { priceOf, wonOf, wonText } from '@/core/values/money';
import type { KioskSourceMenu, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';

function confirmPrice(menu: KioskSourceMenu, priceUnit: 'krw' | 'thousand_krw'): KioskSourceMenu {
  const won = wonOf(menu.priceText);
  const isInThousands = priceUnit === 'thousand_krw';
  if (isInThousands && won !== null && won >= 100) throw new Error('MIXED_PRICE_UNITS_REVIEW_REQUIRED');
  const price = isInThousands ? (won === null ? priceOf(menu.priceText) : won * 1000) : won;
  if (!price) throw new Error('PHOTO_PRICE_REVIEW_REQUIRED');
  return { ...menu, price, priceLabel: wonText(price), priceUnit, priceUnitConfirmed: true, status: 'pending' };
}

/** What a board is known by: the names and prices of its menus. */
export const menuTexts = (menus: readonly KioskSourceMenu[]): string =>
  JSON.stringify(menus.map(({ id, name, price }) => [id, name, price ?? null]));

/**
 * The merchant says whether the prices on a photo count won or thousands of won. All have to fit that they haven't typed
 * themself, or it fails with a code; the menus are then looked through again.
 */
export function confirmPhotoPriceUnit(draft: OrderboardWorkflowDraft, priceUnit: string): OrderboardWorkflowDraft {
  if (priceUnit !== 'krw' && priceUnit !== 'thousand_krw') throw new Error('PRICE_UNIT_REQUIRED');
  const menus = draft.menus.map((menu) => (menu.isPriceTyped ? menu : confirmPrice(menu, priceUnit)));
  return { ...draft, menus, menuReviewConfirmed: false, representativeConfirmed: false, reviewStep: 3 };
}

/** The merchant has typed a price, or taken it away: then it isn't known. */
export const priceMenuCandidate = (menu: KioskSourceMenu, price: number | null): KioskSourceMenu => ({
  ...menu,
  price,
  priceLabel: price === null ? '가격 미정' : wonText(price),
  isPriceTyped: price !== null,
  status: 'pending',
});

/** Whether its picture stands in for a photo that it doesn't have. */
export const isExample = ({ imageSource }: KioskSourceMenu): boolean => imageSource?.type === 'ai_generated_example';

/** A picture that was made for another name is dropped. */
export function renameMenuCandidate(menu: KioskSourceMenu, name: string): KioskSourceMenu {
  const isOutdated = name !== menu.name && isExample(menu);
  const noPhoto = { imageUrl: '', imageKey: null, imageSource: null, imageVerified: false };
  return { ...menu, name, status: 'pending', ...(isOutdated && noPhoto) };
}
