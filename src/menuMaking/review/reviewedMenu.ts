import { type KioskMenuItem, menuIdOf } from '@/core/records/kioskMenuItem';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { HiddenItem, KioskReview } from '@/kiosk/kioskReview';
import { mayBeHeading, namesKind } from '@/menu/boardText/headings';
import { dishKey, findDish, isSameDish, takeDish, withoutDishes } from '@/menu/findDish';
import { MENU_REVIEW_LABEL } from '@/menu/menuName';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import { PACKAGE_CATEGORY } from '@/menu/packages/packageItem';
import { OWN_PHOTO } from '@/menu/pictures/pictureOrigin';

export const newMenuItem = (): KioskMenuItem => ({
  id: `manual-menu-${Date.now()}-${Math.random().toString(36).slice(2, 8).padEnd(6, '0')}`,
  name: '',
  unitPrice: null,
});

/** What stands on two photos, or was typed twice, is one dish. */
export const eachOnce = (items: readonly KioskMenuItem[]): KioskMenuItem[] =>
  uniqueBy(items, ({ id, name, unitPrice }) => (name ? `${dishKey(name)} ${unitPrice}` : id));

/** A review that begins: the first item stands for the shop, unless its kiosk names another. */
export function reviewOf(
  editableMenuItems: KioskMenuItem[],
  { representativeId = '', kioskJson = null }: { representativeId?: string; kioskJson?: KioskReview['kioskJson'] } = {},
): KioskReview {
  const approvedIds = representativeId ? [representativeId] : [];
  return settled({ editableMenuItems, approvedIds, confirmedIndustryKey: '', kioskJson });
}

/** The item that stands for the shop. Who came to it first stays, so that a photo for another item changes nothing. */
export function representativeOf({ editableMenuItems, approvedIds }: KioskReview): KioskMenuItem | undefined {
  const first = approvedIds.find((id) => editableMenuItems.some((item) => item.id === id));
  return editableMenuItems.find(({ id }) => id === first);
}

const mark = (approvedIds: string[], id: string) => (approvedIds.includes(id) ? approvedIds : [...approvedIds, id]);

/** What is sold out today stands for the shop again as soon as it is back; until then another item does. */
function settled(review: KioskReview): KioskReview {
  const { editableMenuItems, hiddenItems = [] } = review;
  const known = [...editableMenuItems, ...hiddenItems.map(({ item }) => item)];
  const kept = { ...review, approvedIds: review.approvedIds.filter((id) => known.some((item) => item.id === id)) };
  const [first] = representativeOf(kept) ? [] : editableMenuItems;
  return first ? { ...kept, approvedIds: [...kept.approvedIds, first.id] } : kept;
}

export const withItems = (review: KioskReview, editableMenuItems: KioskMenuItem[]): KioskReview =>
  settled({ ...review, editableMenuItems });

/** Added once, however often its owner has pressed. */
export const withItem = (review: KioskReview, item: KioskMenuItem): KioskReview => ({
  ...review,
  editableMenuItems: [...review.editableMenuItems.filter(({ id }) => id !== item.id), item],
  approvedIds: mark(review.approvedIds, item.id),
});

const isPriced = ({ unitPrice }: KioskMenuItem): boolean => unitPrice !== null;
/** What stands on the photo with prices is a dish, though nobody can tell which of them is meant. */
const isHeading = (item: KioskMenuItem): boolean =>
  !isPriced(item) && !item.rawOcrName && (item.isNote === true || namesKind(item.name));

/** What was read from photos, and what of it only names a group of dishes. */
function setHeadingsAside(read: readonly KioskMenuItem[]) {
  // A list without any price has no headings to tell.
  const isAside = (item: KioskMenuItem) => isHeading(item) && read.some(isPriced);
  return {
    dishes: read.filter((item) => !isAside(item)),
    headings: read.flatMap((item, place) => (isAside(item) ? { item, place } : [])),
  };
}

/** A photo that is read once more numbers its dishes as before, though the first ones may have other names by now. */
function withOwnIds(read: readonly KioskMenuItem[], known: readonly KioskMenuItem[]): KioskMenuItem[] {
  const taken = new Set(known.map(({ id }) => id));
  return read.map((item) => {
    let { id } = item;
    for (let copy = 2; taken.has(id); copy += 1) id = `${item.id}-${copy}`;
    taken.add(id);
    return { ...item, id };
  });
}

/**
 * What is on the menu already stays in its place, so that customers find it as they know it, and what its owner has
 * hidden stays hidden: it may be sold out.
 */
function joined(
  review: KioskReview,
  read: readonly KioskMenuItem[],
  priceOf: (known: KioskMenuItem, again: KioskMenuItem) => number | null,
): KioskReview {
  const { editableMenuItems, hiddenItems = [] } = review;
  const hidden = hiddenItems.map(({ item }) => item);
  const { dishes: added, headings } = setHeadingsAside(withOwnIds(read, [...editableMenuItems, ...hidden]));
  const renewed = (item: KioskMenuItem): KioskMenuItem => {
    // What was taken for a heading is a dish after all where a photo names its price.
    const isNoDish = hidden.includes(item) && !isPriced(item) && (isHeading(item) || mayBeHeading(item.name));
    const again = takeDish(added, item, (other) => !isNoDish || !isPriced(other));
    return again ? { ...item, unitPrice: priceOf(item, again) } : item;
  };
  const known = editableMenuItems.map(renewed);
  const stillHidden = hiddenItems.map((other) => ({ ...other, item: renewed(other.item) }));
  const newHeadings = headings.filter(({ item }) => !hidden.some((other) => isSameDish(item, other)));
  return { ...withItems(review, [...known, ...added]), hiddenItems: [...stillHidden, ...newHeadings] };
}

/** The menu with what photos say, from which a dish takes its new price. */
export const withRead = (review: KioskReview, read: readonly KioskMenuItem[]): KioskReview =>
  joined(review, read, (known, again) => again.unitPrice ?? known.unitPrice);

/**
 * The menu with what further photos gave. Its owner has looked through the rest meanwhile: a price that is there stays,
 * unless they take the photos'.
 */
export const withFurtherRead = (
  review: KioskReview,
  read: readonly KioskMenuItem[],
  takesPrices: boolean,
): KioskReview =>
  takesPrices ? withRead(review, read) : joined(review, read, (known, again) => known.unitPrice ?? again.unitPrice);

/** The same with one of the photos that the menu was read from, by its place among them. */
export const withPhotoRead = (
  review: KioskReview,
  place: number,
  read: readonly KioskMenuItem[],
  takesPrices = false,
): KioskReview => ({
  ...withFurtherRead(review, read, takesPrices),
  unreadPlaces: review.unreadPlaces?.filter((other) => other !== place),
});

export interface RepricedDish {
  id: string;
  name: string;
  before: number | null;
  after: number | null;
}

/** The dishes whose price has changed from one state of the menu to the next, with both prices. */
export const repricedIn = (before: KioskReview, after: KioskReview): RepricedDish[] =>
  before.editableMenuItems.flatMap(({ id, unitPrice }) => {
    const item = after.editableMenuItems.find((other) => other.id === id);
    return item && item.unitPrice !== unitPrice
      ? { id, name: item.name, before: unitPrice, after: item.unitPrice }
      : [];
  });

export const withChanges = (review: KioskReview, id: string, changes: Partial<KioskMenuItem>): KioskReview => ({
  ...review,
  editableMenuItems: review.editableMenuItems.map((item) => (item.id === id ? { ...item, ...changes } : item)),
});

/** Taken off the menu, with all that its owner has written of it: it may be sold out for today only. */
export function withoutItem(review: KioskReview, gone: string): KioskReview {
  const { editableMenuItems: items, hiddenItems = [] } = review;
  const place = items.findIndex(({ id }) => id === gone);
  const item = items[place];
  if (!item) return review;
  // It may have come back with another menu, and be hidden once more.
  const others = hiddenItems.filter(
    (hidden) => menuIdOf(hidden.item) !== menuIdOf(item) && findDish([hidden.item], item)?.unitPrice !== item.unitPrice,
  );
  return settled({
    ...review,
    editableMenuItems: items.filter((other) => other !== item),
    ...(item.name.trim() && { hiddenItems: [...others, { item, place }] }),
  });
}

/** What was taken off the menu, and isn't there again under another number. */
export const hiddenOf = ({ editableMenuItems, hiddenItems = [] }: KioskReview): KioskMenuItem[] =>
  withoutDishes(
    hiddenItems.map(({ item }) => item),
    editableMenuItems,
  );

/** The menu without the dishes that its shop has hidden, which take only its price: they may be sold out. */
export function withSoldOut(review: KioskReview, soldOut: readonly HiddenItem[]): KioskReview {
  const { hiddenItems = [] } = review;
  const left = [...review.editableMenuItems];
  const hidden = soldOut
    .filter(({ item }) => !hiddenItems.some((other) => other.item.id === item.id))
    .map((other) => {
      const unitPrice = takeDish(left, other.item)?.unitPrice ?? other.item.unitPrice;
      return { ...other, item: { ...other.item, unitPrice } };
    });
  return settled({ ...review, editableMenuItems: left, hiddenItems: [...hiddenItems, ...hidden] });
}

/** Back on the menu where it was. */
export function withShown(review: KioskReview, id: string): KioskReview {
  const { editableMenuItems: items, hiddenItems = [] } = review;
  const hidden = hiddenItems.find(({ item }) => item.id === id);
  if (!hidden) return review;
  const { item, place } = hidden;
  return {
    ...withItems(review, [...items.slice(0, place), item, ...items.slice(place)]),
    hiddenItems: hiddenItems.filter((other) => other !== hidden),
  };
}

export const withPhoto = (review: KioskReview, id: string, imageUri: string): KioskReview => ({
  ...withChanges(review, id, { ...OWN_PHOTO, imageUri }),
  approvedIds: mark(review.approvedIds, id),
});

export const withoutPhoto = (review: KioskReview, id: string): KioskReview =>
  settled({
    ...withChanges(review, id, { ...OWN_PHOTO, imageUri: null }),
    approvedIds: review.approvedIds.filter((marked) => marked !== id),
  });

export const shownName = ({ name }: Pick<KioskMenuItem, 'name'>): string => name.trim() || MENU_REVIEW_LABEL;

/** What an item still lacks to be sold. Something that is given away has a price, too. */
export function missingOf({ name, unitPrice }: Pick<KioskMenuItem, 'name' | 'unitPrice'>): string {
  if (!name.trim()) return '메뉴명을 입력해 주세요';
  return unitPrice === null ? '가격을 입력해 주세요' : '';
}

/** A list of packages that buy participations, which speaks of packages where others speak of menus. */
export const isPackageMenu = ({ editableMenuItems }: KioskReview): boolean =>
  editableMenuItems.some(({ category }) => category === PACKAGE_CATEGORY);

export const arePricesConfirmed = ({ editableMenuItems }: KioskReview): boolean =>
  editableMenuItems.length > 0 && editableMenuItems.every((item) => !missingOf(item));

/** A name that stands for two prices: customers and events couldn't tell which of them they mean. Empty where there is none. */
function ambiguousName({ editableMenuItems: items }: KioskReview): string {
  const isOther = (item: KioskMenuItem, other: KioskMenuItem) =>
    item.unitPrice !== other.unitPrice && dishKey(item.name) === dishKey(other.name);
  return (
    items.find((item) => !missingOf(item) && items.some((other) => !missingOf(other) && isOther(item, other)))?.name ??
    ''
  );
}

/** What keeps the menu from being approved: by its name, and as a sentence that says what to do. */
function gapsOf(review: KioskReview): { label: string; hint: string }[] {
  const { length } = review.editableMenuItems;
  const incomplete = review.editableMenuItems.filter(missingOf).length;
  const addOne = '메뉴를 한 개 이상 추가해 주세요';
  const ambiguous = ambiguousName(review);
  const gaps: [boolean, string, string][] = [
    [!review.confirmedIndustryKey, '업종 확인', '판매 유형을 확인해 주세요'],
    [!representativeOf(review), '대표 메뉴 선택', addOne],
    [
      !arePricesConfirmed(review),
      '메뉴 가격 확인',
      length === 0 ? addOne : `이름이나 가격이 빈 메뉴 ${incomplete}개를 채워 주세요`,
    ],
    [ambiguous !== '', '같은 이름 구별', `‘${ambiguous}’ 메뉴가 두 가지 가격이에요. 이름을 다르게 고쳐 주세요`],
    // The kiosk shows customers no more than these, and no event begins from one that holds more.
    [
      length > MAX_MENU_ITEMS,
      `메뉴 ${MAX_MENU_ITEMS}개 이하로 줄이기`,
      `메뉴는 ${MAX_MENU_ITEMS}개까지 팔 수 있어요. ${length - MAX_MENU_ITEMS}개를 숨겨 주세요`,
    ],
  ];
  return gaps.flatMap(([isMissing, label, hint]) => (isMissing ? [{ label, hint }] : []));
}

export const missingForApproval = (review: KioskReview): string[] => gapsOf(review).map(({ label }) => label);

/** What to do next, with the menu itself before its trade; empty once nothing is missing. */
export const approvalHint = (review: KioskReview): string => gapsOf(review).at(-1)?.hint ?? '';
