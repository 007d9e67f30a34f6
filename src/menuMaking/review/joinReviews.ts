import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { canonicalText } from '@/core/values/canonicalText';
import type { KioskReview } from '@/kiosk/kioskReview';

const isSame = (one: unknown, other: unknown) => canonicalText(one) === canonicalText(other);

/** The newer record, with what was changed here since `known`, which both began with. */
const joinFields = <Value extends object>(here: Value, known: Value, newer: Value): Value => ({
  ...newer,
  ...Object.fromEntries(Object.entries(here).filter(([name, value]) => !isSame(value, known[name as keyof Value]))),
});

const byId = (items: readonly KioskMenuItem[]) => new Map(items.map((item) => [item.id, item]));

function joinItems(here: KioskReview, known: KioskReview, newer: KioskReview): KioskMenuItem[] {
  const [ours, before, theirs] = [here, known, newer].map(({ editableMenuItems }) => byId(editableMenuItems));
  const stayed = newer.editableMenuItems.flatMap((item) => {
    const [own, old] = [ours?.get(item.id), before?.get(item.id)];
    if (!old) return item;
    return own ? joinFields(own, old, item) : [];
  });
  return [...stayed, ...here.editableMenuItems.filter(({ id }) => !before?.has(id) && !theirs?.has(id))];
}

/** A menu that two tabs have changed: each item as the tab left it that changed it. */
export const joinReviews = (here: KioskReview, known: KioskReview, newer: KioskReview): KioskReview => ({
  ...joinFields(here, known, newer),
  editableMenuItems: joinItems(here, known, newer),
});
