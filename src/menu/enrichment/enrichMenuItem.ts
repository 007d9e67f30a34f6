import { callServer } from '@/core/http/callServer';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { type Row, readList, readNumber, readText, textOf } from '@/core/values/read';
import { generateFallbackDescription, generateFallbackFeature, normalizeMenuFeatures } from './fallbackTexts';
import { extractPromotionValue, inferProductType, inferPromotionType } from './offerKinds';

/** Whose menu it is, as far as that is known. */
export interface StoreOfTexts {
  category?: string;
  storeName?: string;
  businessType?: string;
}

/** The texts of one item, from the server's AI or, with a confidence of 0.5, from this device. */
export interface MenuItemEnrichment {
  menuFeature: string;
  menuDescription: string;
  description: string;
  introLine: string;
  detailDescription: string;
  features: string[];
  productType: string;
  promotionType: string;
  /** Percent or won; 0 for none. */
  promotionValue: number;
  tags: string[];
  confidence: number;
  aiGenerated: true;
  editedByOwner: false;
}

type Named = Pick<KioskMenuItem, 'name' | 'unitPrice'>;

const textsOf = (row: unknown, field: string) => readList(row, field).map(textOf);

/** Of an answer, or of none: every text that it lacks is made here. */
function readEnrichment(answer: unknown, name: string, confidence: number): MenuItemEnrichment {
  const feature = readText(answer, 'menuFeature') || generateFallbackFeature(name);
  const written = readText(answer, 'menuDescription');
  const description = written || generateFallbackDescription(name);
  // The description that stands in speaks of a special offer which the item doesn't have.
  const offer = `${name} ${written}`;
  return {
    menuFeature: feature,
    menuDescription: description,
    description,
    introLine: feature,
    detailDescription: description,
    features: normalizeMenuFeatures(textsOf(answer, 'features'), feature, name),
    productType: readText(answer, 'productType') || inferProductType(name),
    promotionType: readText(answer, 'promotionType') || inferPromotionType(offer),
    promotionValue: readNumber(answer, 'promotionValue') || extractPromotionValue(offer),
    tags: textsOf(answer, 'tags').filter(Boolean),
    confidence: readNumber(answer, 'confidence') || confidence,
    aiGenerated: true,
    editedByOwner: false,
  };
}

/** What the server's AI writes of an item. Null where it doesn't. */
export async function askForTexts(item: Named, store: StoreOfTexts = {}): Promise<Row | null> {
  const { category = '', storeName = '', businessType = '' } = store;
  const body = { name: item.name.trim(), price: item.unitPrice, category, storeName, businessType };
  const reply = await callServer('ai/enrich/menu-item', body, { tellsLoss: true, timeoutMs: 15_000 });
  if (reply.is === 'done') return reply.said;
  console.log('[enrichMenuItem] 보강 실패:', reply.is);
  return null;
}

/** Describes an item, with fixed texts where the AI writes none. Never fails. */
async function enrichMenuItem(item: Named, store?: StoreOfTexts): Promise<MenuItemEnrichment> {
  const answer = await askForTexts(item, store);
  return readEnrichment(answer, item.name.trim(), answer ? 0.7 : 0.5);
}

/** Describes a whole menu, all items at once. */
export async function enrichMenuItems<Item extends Named>(
  items: readonly Item[],
  store: StoreOfTexts = {},
): Promise<(Item & MenuItemEnrichment)[]> {
  if (items.length === 0) return [];
  console.log('[enrichMenuItems] 메뉴 자동 보강 시작', items.length);
  const enriched = await Promise.all(items.map(async (item) => ({ ...item, ...(await enrichMenuItem(item, store)) })));
  const confidence = enriched.reduce((sum, item) => sum + item.confidence, 0) / enriched.length;
  console.log('[enrichMenuItems] 메뉴 자동 보강 완료', { count: enriched.length, confidence });
  return enriched;
}
