import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { KioskReview } from '@/kiosk/kioskReview';
import { readKioskItem } from '@/kiosk/readKioskItem';
import { readTypedLines } from '@/menu/parseSalesAsset';
import { eachOnce, reviewOf, withItems, withoutItem } from './reviewedMenu';

/** "물 무료". Behind more than one word it may be free for some only: "리뷰 쓰면 커피 무료". */
const FREE = /^([^\S\n]*\S+)[^\S\n:]+(?:무료|공짜)[^\S\n]*$/gm;

/** Each line is known by what it says: so it is the same wherever it stands in the text. */
function readTypedMenu(text: string): KioskMenuItem[] {
  const lines = readTypedLines(text.replace(FREE, '$1 0원'));
  const items = lines.map(({ name, price, description, written }, place) => {
    // What a price is for, or which of several counts, only its owner can say.
    const open = written && { rawOcrName: written, ...(price !== null && { name: '' }) };
    return readKioskItem({ id: `typed ${name} ${price ?? ''}`, name, price, description, ...open }, place, true);
  });
  return eachOnce(items);
}

/**
 * The menu of a typed text. `kept` is what its owner made of the text before: they have put items right, taken some off
 * and added others, all of which holds for the lines that they haven't changed.
 */
export function reviewOfText(text: string, kept: KioskReview | null): KioskReview {
  const typed = readTypedMenu(text);
  if (!kept) return { ...reviewOf(typed), typedText: text };
  if (kept.typedText === text) return kept;
  const before = new Set(readTypedMenu(kept.typedText ?? '').map(({ id }) => id));
  const now = new Set(typed.map(({ id }) => id));
  const isLineGone = ({ id }: KioskMenuItem) => before.has(id) && !now.has(id);
  // What customers could buy can be brought back, also without its line.
  const sold = kept.kioskJson ? kept.editableMenuItems.filter(isLineGone) : [];
  const left = sold.reduce((review, { id }) => withoutItem(review, id), kept);
  const items = new Map(left.editableMenuItems.map((item) => [item.id, item]));
  const lines = typed.flatMap((item) => (before.has(item.id) ? (items.get(item.id) ?? []) : item));
  const others = left.editableMenuItems.filter(({ id }) => !before.has(id));
  return { ...withItems(left, [...lines, ...others]), typedText: text };
}
