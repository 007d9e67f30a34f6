import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { joinFields, joinItems } from '@/core/values/joinChanges';
import { uniqueBy } from '@/core/values/uniqueBy';
import { isSameDish } from '@/menu/findDish';
import { TOGETHER, withPhotoOf } from './joinDish';
import type { KioskReview } from './kioskReview';

const hiddenById = ({ hiddenItems = [] }: KioskReview) =>
  hiddenItems.map((hidden) => ({ ...hidden, id: hidden.item.id }));

const dishesOf = (review: KioskReview): KioskMenuItem[] =>
  uniqueBy([...review.editableMenuItems, ...hiddenById(review).map(({ item }) => item)], ({ id }) => id);

/** A menu that two tabs have changed: each item, hidden or not, as the tab left it that changed it. */
export function joinReviews(here: KioskReview, known: KioskReview, newer: KioskReview): KioskReview {
  const [ours, before, news] = [dishesOf(here), dishesOf(known), dishesOf(newer)];
  const withPhotos = ours.map((item) => {
    const [old, other] = [before, news].map((items) => items.find(({ id }) => id === item.id));
    return old && other ? withPhotoOf(other, item, old) : item;
  });
  // One tab may have hidden what the other one has written of.
  const written = new Map(joinItems(withPhotos, before, news, TOGETHER).map((item) => [item.id, item]));
  const asLeft = (item: KioskMenuItem) => written.get(item.id) ?? item;
  const shown = joinItems(here.editableMenuItems, known.editableMenuItems, newer.editableMenuItems);
  // Added in both tabs, it is one dish.
  const isTwice = (item: KioskMenuItem, place: number) =>
    !before.some(({ id }) => id === item.id) &&
    shown.slice(0, place).some((other) => isSameDish(other, item) && other.unitPrice === item.unitPrice);
  const hidden = joinItems(hiddenById(here), hiddenById(known), hiddenById(newer));
  return {
    ...joinFields(here, known, newer),
    editableMenuItems: shown.map(asLeft).filter((item, place) => !isTwice(item, place)),
    hiddenItems: hidden.map(({ id, ...other }) => ({ ...other, item: asLeft(other.item) })),
  };
}
