import type { KioskMenu } from '@/menu/miniHome';
import type { PromotionType } from '../submissionMeta';

/** What a shop offers in an event, as its owner meant it. */
export interface Offer {
  /** What is sold: a dish of the kiosk, something new, or nothing at all. */
  about: { dish: KioskMenu } | { item: string; regular: number | null } | { news: string };
  /** As it was said: reckoned once the dish is known. Null is the regular price. What all others pay where `who` is some. */
  off: { percent: number } | { paid: number } | { won: number } | { promotion: PromotionType } | null;
  who: 'all' | 'some';
  /** What customers read where the price doesn't tell it: gifts, "점심에만", the condition of an offer for some. */
  words: string;
  by: 'said' | 'chosen' | 'proposed';
}
