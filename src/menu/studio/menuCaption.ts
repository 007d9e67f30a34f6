/*
 * Gets the texts of a menu's picture, and the place where they are read best, from the server,
 * with values built here to stand in. Both calls take the same path: a body is built, `callServer`
 * gets ten seconds for it, the reply goes through `saidOrFail`, and the fields are then read one
 * by one, most with a default of their own. Whatever is thrown on the way ends in a warning and a
 * result marked `fallback`. The two functions share no state, so a caller can run them side by
 * side.
 */
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { messageOf } from '@/core/values/messageOf';
import { readList, readNumber, readText } from '@/core/values/read';
import type { CaptionArea } from '@/core/wire/rest/imageStudio';
import { addressForServer } from './addressForServer';
import { type CaptionMenuItem, featureLine, formatPrice, formatPromotionBadge, getCategoryEmoji } from './captionTexts';

/** The texts that lie over a menu's picture. */
export interface MenuCaption {
  title: string;
  price: string;
  feature: string;
  subFeature: string;
  /** Empty for none. */
  promotionBadge: string;
  categoryEmoji: string;
  confidence: number;
  /** Whether an AI wrote it. */
  generated: boolean;
  fallback?: true;
}

interface CaptionOptions {
  storeName?: string;
  /** The shop's line of business. */
  category?: string;
}

/**
 * Uses the same helpers for emoji, price and badge as the server path does for its defaults, so a
 * caption looks alike either way. Its confidence of 0.5 lies below the 0.8 that an answer without
 * a confidence gets.
 */
function generateFallbackCaption(item: CaptionMenuItem, { category }: CaptionOptions): MenuCaption {
  const categoryEmoji = getCategoryEmoji(item, category);
  return {
    title: `${categoryEmoji} ${item.name || '메뉴'}`,
    price: formatPrice(item.price),
    feature: featureLine(item),
    subFeature: '',
    promotionBadge: formatPromotionBadge(item),
    categoryEmoji,
    confidence: 0.5,
    generated: false,
    fallback: true,
  };
}

/** Never fails: what the server doesn't write is put together here. */
export async function generateMenuCaption(item: CaptionMenuItem, options: CaptionOptions = {}): Promise<MenuCaption> {
  // These defaults replace only `undefined`.
  const { name = '', menuFeature = '', menuDescription = '', promotionType = '' } = item;
  const { storeName = '', category = '' } = options;
  try {
    const body = {
      menuName: name,
      price: item.price || 0,
      menuFeature,
      menuDescription,
      productType: item.productType || 'food',
      promotionType,
      promotionValue: item.promotionValue || 0,
      storeName,
      category,
    };
    // Awaited inside the `try`, so that a rejected call is caught below and doesn't reach the
    // caller.
    const answer = saidOrFail(
      await callServer('ai/menu/generate-caption', body, { tellsLoss: true, timeoutMs: 10_000 }),
      'unknown',
    );
    const categoryEmoji = getCategoryEmoji(item, category);
    // `||` makes an empty text count as missing: an answer without `formattedPrice` shows the
    // price as formatted here. The emoji is worked out here in either case.
    return {
      title: `${categoryEmoji} ${readText(answer, 'title') || name}`,
      price: readText(answer, 'formattedPrice') || formatPrice(item.price),
      feature: readText(answer, 'feature') || menuFeature,
      subFeature: readText(answer, 'subFeature'),
      promotionBadge: readText(answer, 'promotionBadge') || formatPromotionBadge(item),
      categoryEmoji,
      confidence: readNumber(answer, 'confidence') || 0.8,
      generated: true,
    };
  } catch (failure) {
    console.warn('[generateMenuCaption] 자막 생성 실패:', messageOf(failure));
    return generateFallbackCaption(item, options);
  }
}

/** Where on a picture a caption is read best. */
export interface CaptionPlacement {
  recommendedLayout: string;
  textReadabilityScore: number;
  bestPositions: CaptionArea[];
  avoidAreas: unknown[];
  confidence: number;
  fallback?: true;
}

/**
 * Sides are shares of the picture, not pixels: 0.8 + 0.2 = 1, so this strip takes the lowest fifth
 * over the full width.
 */
const FOOT: CaptionArea = { x: 0, y: 0.8, width: 1, height: 0.2, score: 0.9 };

/**
 * A side that can't be read becomes 0, so a damaged row still gives a complete area instead of
 * failing the whole answer.
 */
const readArea = (row: unknown): CaptionArea => {
  const side = (name: string) => readNumber(row, name) ?? 0;
  return { x: side('x'), y: side('y'), width: side('width'), height: side('height'), score: side('score') };
};

/** Never fails: the foot of a picture is nearly always free. */
export async function optimizeCaptionPlacement(uri: string): Promise<CaptionPlacement> {
  try {
    // Stands inside the `try` too: a picture that gets no address for the server ends in the
    // fallback like a failed request.
    const body = { imageUri: await addressForServer(uri) };
    const reply = await callServer('ai/image/analyze-caption-placement', body, { tellsLoss: true, timeoutMs: 10_000 });
    const answer = saidOrFail(reply, 'unknown');
    // `FOOT` stands in only when the answer has no list of positions. An empty list from the
    // server stays empty, so callers can't count on a first position.
    return {
      recommendedLayout: readText(answer, 'recommendedLayout') || 'bottom',
      textReadabilityScore: readNumber(answer, 'textReadabilityScore') || 0.7,
      bestPositions: Array.isArray(answer.bestPositions) ? answer.bestPositions.map(readArea) : [FOOT],
      avoidAreas: readList(answer, 'avoidAreas'),
      confidence: readNumber(answer, 'confidence') || 0.8,
    };
  } catch (failure) {
    console.warn('[optimizeCaptionPlacement] 자막 위치 분석 실패:', messageOf(failure));
    // A little taller than `FOOT` and scored lower: it starts at 0.75 and is 0.25 high, so it also
    // ends at the lower edge.
    return {
      recommendedLayout: 'bottom',
      textReadabilityScore: 0.7,
      bestPositions: [{ x: 0, y: 0.75, width: 1, height: 0.25, score: 0.8 }],
      avoidAreas: [],
      confidence: 0.5,
      fallback: true,
    };
  }
}
