import { textOf } from '@/core/values/read';

const FIELDS = ['ad_business_name', 'rm_title', 'rm_product_name', 'rm_copywrite', 'categoryName', 'rm_category'];

/** Stands for the picture of an event that has none. */
export function resolveRewardEventFallbackEmoji(row: Record<string, unknown>): '☕' | '🍜' | '🎁' {
  const text = FIELDS.map((field) => textOf(row[field])).join(' ');
  if (/우지|커피|카페|coffee|cafe/i.test(text)) return '☕';
  return /음식|식당|맛집|메뉴|food|restaurant/i.test(text) ? '🍜' : '🎁';
}
