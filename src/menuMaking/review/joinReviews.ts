import { joinFields, joinItems } from '@/core/values/joinChanges';
import type { KioskReview } from '@/kiosk/kioskReview';

const hiddenById = ({ hiddenItems = [] }: KioskReview) =>
  hiddenItems.map((hidden) => ({ ...hidden, id: hidden.item.id }));

/** A menu that two tabs have changed: each item, hidden or not, as the tab left it that changed it. */
export const joinReviews = (here: KioskReview, known: KioskReview, newer: KioskReview): KioskReview => ({
  ...joinFields(here, known, newer),
  editableMenuItems: joinItems(here.editableMenuItems, known.editableMenuItems, newer.editableMenuItems),
  hiddenItems: joinItems(hiddenById(here), hiddenById(known), hiddenById(newer)).map(({ item, place }) => ({
    ...{ item, place },
  })),
});
