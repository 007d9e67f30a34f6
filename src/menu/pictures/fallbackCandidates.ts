/*
 * Lists pictures for a dish from what is already known on the device. A photograph of the dish
 * comes first, then the item's own picture or else the photo of the board, then the tile. What is
 * known of the menu lies in an atom kept for the session, and the options of a call are laid over
 * it.
 */
import { atom, readAtom } from '@/core/atoms/store';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { classifyMenuProductType } from '../industry/menuProduct';
import { contextOf, type MerchantImageContext } from '../industry/merchantImageContext';
import { getTemplatePlaceholder } from '../industry/templatePlaceholder';
import { type MenuImageCandidate, sameAddress } from './candidate';
import { dishPhotoOf } from './curatedPhoto';
import { resolveMenuCategory } from './menuCategory';
import { detectMenuBoardUri, type ItemImages } from './sharedBoardPhoto';

/** What is known of the menu whose pictures are looked for. */
export interface MenuImageSearchContext {
  merchantContext?: MerchantImageContext | null;
  menuItems?: readonly Pick<KioskMenuItem, 'id' | 'name'>[] | null;
  itemImages?: ItemImages | null;
  menuBoardUri?: string | null;
  storeName?: string;
}

export const searchContextState = atom<MenuImageSearchContext>({ lasts: 'session', default: {} });

export const getMenuImageSearchContext = (): MenuImageSearchContext => readAtom(searchContextState);

const curatedCandidate = (address: string, key: string): MenuImageCandidate => ({
  provider: 'curated_commons',
  ...sameAddress(address),
  providerImageId: `curated-${key}`,
  license: 'source_page_required',
  attributionRequired: true,
  sourceLabel: '추천 실제 사진',
});

const localCandidate = (provider: 'menu_crop' | 'menu_board', address: string, key: string): MenuImageCandidate => ({
  provider,
  ...sameAddress(address),
  providerImageId: `${provider === 'menu_crop' ? 'crop' : 'board'}-${key}`,
  license: 'local',
  attributionRequired: false,
  sourceLabel: provider === 'menu_crop' ? '메뉴 영역' : '메뉴판 원본',
});

/**
 * The category's own emoji and colour win; the merchant's template fills in where the category has
 * none, and always gives the hint.
 */
function placeholderCandidate(menuName: string, context: MerchantImageContext): MenuImageCandidate {
  const { category, emoji, bgColor } = resolveMenuCategory(menuName, context);
  const template = getTemplatePlaceholder(context, classifyMenuProductType(menuName, context));
  return {
    provider: 'placeholder',
    imageUrl: null,
    thumbnailUrl: null,
    providerImageId: `placeholder-${category}`,
    license: 'template',
    attributionRequired: false,
    sourceLabel: '카테고리 템플릿',
    isPlaceholder: true,
    placeholderLabel: template.hint,
    emoji: emoji ?? '🍽️',
    bgColor: bgColor ?? template.bgColor,
  };
}

/** The candidates that need no server; the last is always the tile of the category. */
export function buildMenuImageFallbackCandidates(
  menuName: string,
  options: MenuImageSearchContext = {},
): MenuImageCandidate[] {
  // Options win key by key, and a key passed as undefined still hides the stored value.
  const known = { ...getMenuImageSearchContext(), ...options };
  const { menuItems, storeName, itemImages } = known;
  const context = known.merchantContext ?? contextOf({ menuItems, storeName });
  // An empty address counts as unknown too, so the board is then looked for among the items'
  // pictures.
  const boardUri = known.menuBoardUri || detectMenuBoardUri(itemImages ?? {});
  const name = menuName.trim();
  // Items are matched by trimmed name; of two with the same name, the first lends its picture and
  // id.
  const item = name ? menuItems?.find((other) => other.name.trim() === name) : undefined;
  const own = item && itemImages?.[item.id];
  const curated = dishPhotoOf(name, context);

  const candidates = curated ? [curatedCandidate(curated, item?.id ?? name)] : [];
  // An item whose picture is the board itself has no crop of its own, so that address is offered
  // as the board instead. At most one of the two is added.
  if (item && own && own !== boardUri) candidates.push(localCandidate('menu_crop', own, item.id));
  else if (boardUri) candidates.push(localCandidate('menu_board', boardUri, item?.id ?? 'shared'));
  return [...candidates, placeholderCandidate(name, context)];
}
