import { wonText } from '@/core/values/money';
import type { KioskSourceMenu, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';

const PHOTO_PRICE = /^(?:[₩￦]\s*)?(\d{1,3}(?:,\d{3})+|\d+(?:\.\d+)?)\s*(?:원|KRW)?$/i;

function confirmPrice(menu: KioskSourceMenu, priceUnit: 'krw' | 'thousand_krw'): KioskSourceMenu {
  const digits = PHOTO_PRICE.exec(menu.priceText?.trim() ?? '')?.[1]?.replaceAll(',', '');
  if (digits === undefined) throw new Error('PHOTO_PRICE_REVIEW_REQUIRED');
  const isInThousands = priceUnit === 'thousand_krw';
  if (isInThousands && Number(digits) >= 100) throw new Error('MIXED_PRICE_UNITS_REVIEW_REQUIRED');
  // Shifts the point in the text: 16.1 * 1000 is no whole number.
  const price = Number(isInThousands ? `${digits}e3` : digits);
  if (!Number.isSafeInteger(price) || price <= 0) throw new Error('PHOTO_PRICE_REVIEW_REQUIRED');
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

/** The merchant has typed a price; without digits nobody knows it. */
export function priceMenuCandidate(menu: KioskSourceMenu, typed: string): KioskSourceMenu {
  const digits = typed.replace(/\D/g, '');
  const price = digits ? Number(digits) : null;
  return {
    ...menu,
    price,
    priceLabel: price === null ? '가격 미정' : wonText(price),
    isPriceTyped: price !== null,
    status: 'pending',
  };
}

/** Whether its picture stands in for a photo that it doesn't have. */
export const isExample = ({ imageSource }: KioskSourceMenu): boolean => imageSource?.type === 'ai_generated_example';

/** A picture that was made for another name is dropped. */
export function renameMenuCandidate(menu: KioskSourceMenu, name: string): KioskSourceMenu {
  const isOutdated = name !== menu.name && isExample(menu);
  const noPhoto = { imageUrl: '', imageKey: null, imageSource: null, imageVerified: false };
  return { ...menu, name, status: 'pending', ...(isOutdated && noPhoto) };
}
