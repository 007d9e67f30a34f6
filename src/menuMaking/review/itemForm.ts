import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { isSameData } from '@/core/values/canonicalText';

const TEXTS = ['name', 'introLine', 'description', 'detailDescription', 'features', 'tags'] as const;
const MODES = ['storeEnabled', 'pickupEnabled', 'deliveryEnabled', 'reserveEnabled'] as const;
const EXTRAS = ['deliveryRequestEnabled', 'pickupLabelAsTakeout'] as const;

export type ItemField = (typeof TEXTS)[number] | 'price';
export type OrderMode = (typeof MODES)[number] | (typeof EXTRAS)[number];

/** An item as its owner writes it. */
export type ItemForm = Record<(typeof TEXTS)[number], string> &
  Record<OrderMode, boolean> & {
    /** Whole won; null while there is none. */
    price: number | null;
    /** What stands in the field of the price, as long as it is no price. */
    unreadPrice: string;
  };

/** A shop whose trade isn't known is taken for one that sells food: it has a menu. */
export const isFoodShop = (industryKey: string): boolean =>
  (getIndustryCategoryDef(industryKey)?.productType ?? 'food') === 'food';

/** Flowers are carried home, too. A haircut stays at the shop. */
const sellsGoods = (industryKey: string): boolean =>
  isFoodShop(industryKey) || getIndustryCategoryDef(industryKey)?.page === 'retail';

/** How an item can be had: at the shop, and taken along where that is possible, until its owner says otherwise. */
export function orderModesOf(
  item: Partial<Record<OrderMode, boolean>>,
  industryKey: string,
): Record<OrderMode, boolean> {
  const deliveryEnabled = item.deliveryEnabled === true;
  const pickupEnabled = item.pickupEnabled ?? sellsGoods(industryKey);
  return {
    storeEnabled: item.storeEnabled !== false,
    reserveEnabled: item.reserveEnabled === true,
    ...{ pickupEnabled, deliveryEnabled },
    deliveryRequestEnabled: item.deliveryRequestEnabled ?? deliveryEnabled,
    pickupLabelAsTakeout: item.pickupLabelAsTakeout ?? (pickupEnabled && isFoodShop(industryKey)),
  };
}

export function buildInitialState(item: KioskMenuItem, industryKey: string): ItemForm {
  return {
    name: item.name,
    price: item.unitPrice,
    unreadPrice: '',
    introLine: item.introLine ?? '',
    description: item.description ?? '',
    detailDescription: item.detailDescription || (item.description ?? ''),
    features: (item.features ?? []).join('\n'),
    tags: (item.tags ?? []).join(' '),
    ...orderModesOf(item, industryKey),
  };
}

const partsOf = (text: string, separator: string) =>
  text
    .split(separator)
    .map((part) => part.trim())
    .filter(Boolean);

function fieldsOf(form: ItemForm): Partial<KioskMenuItem> {
  const { storeEnabled, pickupEnabled, deliveryEnabled, reserveEnabled } = form;
  return {
    ...{ storeEnabled, pickupEnabled, deliveryEnabled, reserveEnabled },
    name: form.name.trim(),
    unitPrice: form.price,
    introLine: form.introLine.trim(),
    description: form.description.trim(),
    detailDescription: form.detailDescription.trim(),
    features: partsOf(form.features, '\n'),
    tags: partsOf(form.tags, ' '),
    deliveryRequestEnabled: deliveryEnabled && form.deliveryRequestEnabled,
    pickupLabelAsTakeout: pickupEnabled && form.pickupLabelAsTakeout,
  };
}

/** What an owner has changed of an item in its form: all else may have become another thing elsewhere meanwhile. */
export function changesOf(form: ItemForm, item: KioskMenuItem, industryKey: string): Partial<KioskMenuItem> {
  const { detailDescription, ...opened } = fieldsOf(buildInitialState(item, industryKey));
  const { description = '' } = fieldsOf(form);
  // The long description repeats the short one until its owner writes it.
  const repeated = item.detailDescription ? detailDescription : description;
  const before: Partial<KioskMenuItem> = { ...opened, detailDescription: repeated };
  const changes = Object.entries(fieldsOf(form)).filter(
    ([name, value]) => !isSameData(value, before[name as keyof KioskMenuItem]),
  );
  return Object.fromEntries(changes);
}

/** The form with another short description, which an item without a long one shows in its place, too. */
export const withDescription = (form: ItemForm, description: string, item: KioskMenuItem): ItemForm => ({
  ...form,
  description,
  ...(!item.detailDescription && form.detailDescription === form.description && { detailDescription: description }),
});

/** Ending deliveries also takes back the memo that customers may write for them. */
export const withMode = (form: ItemForm, mode: OrderMode, isOn: boolean): ItemForm => ({
  ...form,
  ...(mode === 'deliveryEnabled' && !isOn && { deliveryRequestEnabled: false }),
  [mode]: isOn,
});

/** Why an item can't be saved yet, as its owner is told. One that the menu has already may stay without a price. */
export function itemRefusal(form: ItemForm, isNew: boolean): [title: string, message: string] | null {
  if (form.unreadPrice.trim()) return ['가격 확인', '가격 하나만 숫자로 적어 주세요.'];
  if (!isNew) return null;
  if (!form.name.trim()) return ['메뉴명 확인', '추가할 메뉴명을 입력해 주세요.'];
  return form.price === null ? ['가격 확인', '추가할 메뉴 가격을 숫자로 입력해 주세요.'] : null;
}
