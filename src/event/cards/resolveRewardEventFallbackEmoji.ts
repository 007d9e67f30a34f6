/*
 * Picks one of three emoji by looking for an industry in the event's joined texts, with the
 * present for whatever is neither a café nor a seller of food.
 */
import { industryOfName } from '@/core/industries/findIndustry';
import { sellsFood } from '@/core/industries/industryCategories';
import type { EventPageModel } from '../eventRecord';

/** Stands for the picture of an event that has none. */
export function resolveRewardEventFallbackEmoji(event: EventPageModel): '☕' | '🍜' | '🎁' {
  const { businessName, title, productName, copywrite, categoryName } = event;
  const text = [businessName, title, productName, copywrite, categoryName].join(' ');
  const industry = industryOfName(text);
  // Asked before sellsFood, so a café gets its cup whether or not it counts as food.
  if (industry === 'cafe') return '☕';
  return industry && sellsFood(industry) ? '🍜' : '🎁';
}
