import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { KioskReview } from '@/kiosk/kioskReview';
import { readKioskItem } from '@/kiosk/readKioskItem';
import { readTypedLines } from '@/menu/parseSalesAsset';
import { eachOnce, reviewOf, withItems, withoutItem } from './reviewedMenu';

/** "물 무료". Behind more than one word it may be free for some only: "리뷰 쓰면 커피 무료". */
const FREE = /^([^\S\n]*\S+)[^\S\n:]+(?:무료|공짜)[^\S\n]*$/gm;

interface TypedMenu {
  items: KioskMenuItem[];
  /** Which of them only name the dishes beneath them, by their ids. */
  headings: ReadonlySet<string>;
}

/** Each line is known by what it says: so it is the same wherever it stands in the text. */
function readTypedMenu(text: string): TypedMenu {
  const lines = readTypedLines(text.replace(FREE, '$1 0원'));
  const items = lines.map(({ name, price, description, written }, place) => {
    // What a price is for, or which of several counts, only its owner can say.
    const open = written && { rawOcrName: written, ...(price !== null && { name: '' }) };
    return readKioskItem({ id: `typed ${name} ${price ?? ''}`, name, price, description, ...open }, place, true);
  });
  const headings = items.filter((_, place) => lines[place]?.isHeading).map(({ id }) => id);
  return { items: eachOnce(items), headings: new Set(headings) };
}

/**
 * The menu of a typed text. `kept` is what its owner made of the text before: they have put items right, taken some off
 * and added others, all of which holds for the lines that they haven't changed. Headings are set aside, as those on
 * photos are: their owner can bring back what is a dish without a price.
 */
export function reviewOfText(text: string, kept: KioskReview | null): KioskReview {
  if (kept?.typedText === text) return kept;
  const { items: typed, headings } = readTypedMenu(text);
  const former = readTypedMenu(kept?.typedText ?? '');
  const before = new Map(former.items.map((item) => [item.id, item]));
  const now = new Set(typed.map(({ id }) => id));
  const isLineGone = ({ id }: KioskMenuItem) => before.has(id) && !now.has(id);
  // What customers could buy can be brought back, also without its line.
  const sold = kept?.kioskJson ? kept.editableMenuItems.filter(isLineGone) : [];
  const left = sold.reduce((review, { id }) => withoutItem(review, id), kept ?? reviewOf([]));
  const { editableMenuItems, hiddenItems = [] } = left;

  // The lines around it make a heading of a name, or a dish without a price: where they have changed, it is read anew.
  const isReadAnew = ({ id, name, unitPrice }: KioskMenuItem) =>
    former.headings.has(id) !== headings.has(id) && unitPrice === null && before.get(id)?.name === name;
  const known = [...editableMenuItems, ...hiddenItems.map(({ item }) => item)];
  const readAnew = new Set(known.filter(isReadAnew).map(({ id }) => id));
  const isNew = ({ id }: KioskMenuItem) => !before.has(id) || readAnew.has(id);
  const isAside = (item: KioskMenuItem) => isNew(item) && headings.has(item.id);

  const items = new Map(editableMenuItems.map((item) => [item.id, item]));
  const lines = typed.flatMap((item) => (isNew(item) ? item : (items.get(item.id) ?? [])));
  const others = editableMenuItems.filter(({ id }) => !before.has(id));
  const hidden = [
    ...hiddenItems.filter(({ item }) => !readAnew.has(item.id)),
    ...lines.flatMap((item, place) => (isAside(item) ? { item, place } : [])),
  ];
  return {
    ...withItems(left, [...lines.filter((item) => !isAside(item)), ...others]),
    ...((left.hiddenItems || hidden.length > 0) && { hiddenItems: hidden }),
    typedText: text,
  };
}
