import { joinFields, joinItems } from '@/core/values/joinChanges';
import type { KioskReview } from '@/kiosk/kioskReview';

/** A menu that two tabs have changed: each item as the tab left it that changed it. */
export const joinReviews = (here: KioskReview, known: KioskReview, newer: KioskReview): KioskReview => ({
  ...joinFields(here, known, newer),
  editableMenuItems: joinItems(here.editableMenuItems, known.editableMenuItems, newer.editableMenuItems),
});
