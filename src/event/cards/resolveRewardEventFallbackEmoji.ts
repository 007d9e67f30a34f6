import type { EventPageModel } from '../eventRecord';

/** Stands for the picture of an event that has none. */
export function resolveRewardEventFallbackEmoji(event: EventPageModel): '☕' | '🍜' | '🎁' {
  const { businessName, title, productName, copywrite, categoryName } = event;
  const text = [businessName, title, productName, copywrite, categoryName].join(' ');
  if (/우지|커피|카페|coffee|cafe/i.test(text)) return '☕';
  return /음식|식당|맛집|메뉴|food|restaurant/i.test(text) ? '🍜' : '🎁';
}
