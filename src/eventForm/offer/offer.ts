import type { KioskMenu } from '@/menu/miniHome';

export type PromotionType = 'percent' | 'one_plus_one' | 'two_plus_one' | 'free';

/** How it is sold, whatever it is. */
export interface Terms {
  /**
   * As it was said: reckoned once the dish is known. Null is the regular price. What all others pay where `who` is some.
   * Absent while nobody has said it: its step asks.
   */
  off?: { percent: number } | { paid: number } | { won: number } | { promotion: PromotionType } | null;
  who: 'all' | 'some';
  /** What customers read where the price doesn't tell it: gifts, "점심에만", the condition of an offer for some. */
  words: string;
}

/** What a shop offers in an event, as its owner meant it. */
export interface Offer extends Terms {
  /** What is sold: a dish of the kiosk, something new, or nothing at all. */
  about: { dish: KioskMenu } | { item: string; regular: number | null } | { news: string };
  /** What was only proposed never replaces anything. */
  by: 'said' | 'chosen' | 'proposed';
}
