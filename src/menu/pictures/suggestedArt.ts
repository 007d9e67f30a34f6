import { firstUnits } from '@/core/text/letters';
import { escapeXml, fitText, svgAddress } from './svg';

/** The first row with a word of the name or category decides. */
const SUGGESTED_ART_RULES: readonly (readonly [words: RegExp, category: SuggestedCategory, accent: string])[] = [
  [/버거|cheeseburger/, 'burger', '#B45309'],
  [/bulgogi/, 'burger', '#92400E'],
  [/새우|shrimp burger/, 'burger', '#C2410C'],
  [/감자튀김|프렌치프라이|fries/, 'snack', '#D97706'],
  // A steak is no drink, though there is tea in it.
  [/콜라|사이다|음료|커피|\btea\b|drink/, 'beverage', '#0369A1'],
  [/우동|국수|면|udon|noodle/, 'noodles', '#C2410C'],
  [/만두|교자|dumpling/, 'dumpling', '#7C3AED'],
  [/밥|fried rice/, 'rice', '#047857'],
  [/치킨|가라아게|karaage/, 'chicken', '#C2410C'],
  [/피자|pizza/, 'pizza', '#B91C1C'],
  [/찌개|국|탕|전골|soup/, 'soup', '#92400E'],
];

export const SUGGESTED_ART_STYLES = {
  burger: { emoji: '🍔', label: '버거', color: '#F59E0B' },
  noodles: { emoji: '🍜', label: '면류', color: '#F97316' },
  dumpling: { emoji: '🥟', label: '만두', color: '#8B5CF6' },
  rice: { emoji: '🍚', label: '밥류', color: '#10B981' },
  chicken: { emoji: '🍗', label: '치킨', color: '#EA580C' },
  pizza: { emoji: '🍕', label: '피자', color: '#DC2626' },
  beverage: { emoji: '🥤', label: '음료', color: '#0284C7' },
  snack: { emoji: '🍟', label: '간식', color: '#D97706' },
  soup: { emoji: '🍲', label: '국물요리', color: '#B45309' },
  default: { emoji: '🍽️', label: '메뉴', color: '#6B7280' },
};

type SuggestedCategory = keyof typeof SUGGESTED_ART_STYLES;

const detectRule = (name: string, category: string) => {
  const text = `${name} ${category}`.toLowerCase();
  return SUGGESTED_ART_RULES.find(([words]) => words.test(text));
};

export const detectCategory = (name: string, category: string): SuggestedCategory =>
  detectRule(name, category)?.[1] ?? 'default';

/** A sign of the dish's kind that its owner may take until there is a photo; empty where the name tells no kind. */
export function buildSuggestedArtUri(name: string, category: string): string {
  const rule = detectRule(name, category);
  if (!rule) return '';
  const [, kind, accent] = rule;
  const { emoji, label, color } = SUGGESTED_ART_STYLES[kind];
  const caption = firstUnits(name.trim(), 16) || label;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="512" height="512" viewBox="0 0 512 512" font-family="Arial, sans-serif">
    <defs><linearGradient id="bg" x1="0" y1="0" x2="1" y2="1"><stop offset="0%" stop-color="${color}"/><stop offset="100%" stop-color="${accent}"/></linearGradient></defs>
    <rect width="512" height="512" rx="48" fill="url(#bg)"/>
    <circle cx="256" cy="196" r="112" fill="#FFFFFF" fill-opacity="0.18"/>
    <text x="256" y="224" text-anchor="middle" font-size="104">${emoji}</text>
    <rect x="56" y="332" width="400" height="108" rx="28" fill="#FFFFFF" fill-opacity="0.88"/>
    <text x="256" y="382" text-anchor="middle" font-size="${fitText(caption, 34, 370)}" font-weight="800" fill="#111827">${escapeXml(caption)}</text>
    <text x="256" y="414" text-anchor="middle" font-size="20" font-weight="700" fill="#6B7280">AI suggested preview</text>
  </svg>`;
  return svgAddress(svg, 'utf8');
}
