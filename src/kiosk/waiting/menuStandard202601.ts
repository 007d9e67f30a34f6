import { isMissing, type Row, readText, textOf } from '@/core/values/read';
import { normalizeOcrMenuPrice } from '@/menu/menuPrice';
import { MAX_MENU_ITEMS, type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';

/** A menu item in the one form that boards and pages of shops are drafted from without the server. */
export interface StandardMenuItem {
  id: string;
  name: string;
  /** Whole won; null where none is known. */
  price: number | null;
  description: string;
  category: string;
  imageUrl: string | null;
  source: 'menu_ocr_202601';
  /** The same with 0 for an unknown price. */
  unitPrice: number;
  unit: string;
  imageUri: string | null;
}

interface KioskSalesBoardDraft {
  merchantId: string | number | null;
  businessName: string;
  representativeName: string;
  phone: string;
  address: string;
  menus: StandardMenuItem[];
  source: 'eventadd0_ocr_202601';
  createdAt: string;
}

/** Blank texts count as given; only a field that isn't there gets the word that stands in for it. */
const textOr = (value: unknown, otherwise: string): string => textOf(value || otherwise);

export function normalizeMenuItemStandard202601(item: object | null = null, index = 0): StandardMenuItem {
  const row = (item ?? {}) as Row;
  const written = row.unitPrice ?? row.price;
  const price = (!isMissing(written) && normalizeOcrMenuPrice(written)) || null;
  return {
    id: textOf(row.id) || `menu-ocr-202601-${index}-${Date.now()}`,
    name: textOf(row.name) || `메뉴 ${index + 1}`,
    price,
    description: textOf(row.description),
    category: textOr(row.category, '기타'),
    imageUrl: readText(row, 'imageUrl', 'imageUri') || null,
    source: 'menu_ocr_202601',
    unitPrice: price ?? 0,
    unit: textOr(row.unit, '개'),
    imageUri: readText(row, 'imageUri', 'imageUrl') || null,
  };
}

const standardMenu = (items: readonly object[] = []) =>
  items.map((item, index) => normalizeMenuItemStandard202601(item, index));

interface BoardFacts {
  merchantId?: string | number | null;
  businessName?: string;
  representativeName?: string;
  phone?: string;
  address?: string;
  menuItems?: readonly object[];
}

export const buildKioskSalesBoardDraft202601 = (facts: BoardFacts): KioskSalesBoardDraft => ({
  merchantId: facts.merchantId || null,
  businessName: textOf(facts.businessName),
  representativeName: textOf(facts.representativeName),
  phone: textOf(facts.phone),
  address: textOf(facts.address),
  menus: standardMenu(facts.menuItems?.slice(0, MAX_MENU_ITEMS)),
  source: 'eventadd0_ocr_202601',
  createdAt: new Date().toISOString(),
});

interface PageFacts {
  userId: string | number;
  businessName?: string;
  address?: string;
  menuItems?: readonly object[];
  /** Stand in where the page's own name or address is missing. */
  advertiserBusinessName?: string;
  advertiserAddress?: string;
}

export function buildMiniHomePreview202601(facts: PageFacts): MiniHomePayload {
  const { userId } = facts;
  const businessName = facts.businessName || facts.advertiserBusinessName || '';
  const menuItems = standardMenu(facts.menuItems);
  const createdAt = Date.now();
  console.log('[EVENTADD0_KIOSK_HOME_202601_PREVIEW]', { businessName, menuCount: menuItems.length });
  return normalizeMiniHomePayload({
    id: `mini-home-${userId}-${createdAt}`,
    ownerId: userId,
    createdAt,
    businessName,
    address: facts.address || facts.advertiserAddress || '',
    categoryKey: 'food',
    statusTags: ['오늘판매', '직거래', '저렴'],
    ctaType: 'order',
    menuItems,
  });
}

/** The board in the form in which the server shows a kiosk. */
export const buildKioskJsonFallback202601 = (board?: Partial<KioskSalesBoardDraft>) => ({
  store_name: board?.businessName || '매장',
  items: (board?.menus ?? []).map(({ id, name, price, description, category, imageUrl }) => ({
    id,
    name,
    price,
    description,
    category,
    imageUrl,
  })),
  theme: 'default',
  source: 'eventadd0_ocr_202601',
  createdAt: board?.createdAt || new Date().toISOString(),
});
