import { type Row, readNumber } from '@/core/values/read';
import { normalizeOcrMenuPrice } from './menuPrice';
import { type MergedMenuOcrResult, type MergedRow, mergeMultiEngineMenuResults } from './mergeReadings';

/** What the reading of a photo may have missed. */
export type MenuOcrGap =
  | { type: 'unrecognized-items'; expected: number; recognized: number }
  | { type: 'text-without-menu-rows' }
  | { type: 'unlocated-text'; reason: 'bounding-box-missing' };

/** What an owner must look at before a menu that was read from a photo counts. */
export interface MenuOcrReviewModel {
  status: 'review_required';
  requiresOwnerApproval: true;
  /** Always null: the accuracy of a reading isn't measured. */
  accuracy: null;
  needsManualReview: boolean;
  recognizedCount: number;
  visibleCount: number | null;
  uncertainItems: MergedRow[];
  missingRegions: MenuOcrGap[];
  engines: string[];
  duplicateCount: number;
  rawCount: number;
}

const SURE = 0.72;

const isUncertain = ({ name, price, reviewReason, confidence }: MergedRow) =>
  !name || !normalizeOcrMenuPrice(price) || reviewReason === 'PRICE_CONFLICT' || confidence < SURE;

type Reading = Partial<Pick<MergedMenuOcrResult, 'items' | 'visibleCount' | 'rawText'>>;

export function detectMenuOcrGaps({
  items = [],
  visibleCount = null,
  rawText = '',
  ...image
}: Reading & Row): Omit<MenuOcrReviewModel, 'engines' | 'duplicateCount' | 'rawCount'> {
  const recognized = items.length;
  const missingRegions: MenuOcrGap[] = [];
  if ((visibleCount ?? 0) > recognized) {
    missingRegions.push({ type: 'unrecognized-items', expected: visibleCount ?? 0, recognized });
  }
  if (recognized === 0 && rawText) missingRegions.push({ type: 'text-without-menu-rows' });
  if (readNumber(image, 'imageWidth') && readNumber(image, 'imageHeight') && items.some(({ region }) => !region)) {
    missingRegions.push({ type: 'unlocated-text', reason: 'bounding-box-missing' });
  }
  const uncertainItems = items.filter(isUncertain);
  return {
    status: 'review_required',
    requiresOwnerApproval: true,
    accuracy: null,
    needsManualReview: uncertainItems.length > 0 || missingRegions.length > 0 || recognized < 2,
    recognizedCount: recognized,
    visibleCount,
    uncertainItems,
    missingRegions,
  };
}

export function buildMenuOcrReviewModel({
  engineResults,
  merged = mergeMultiEngineMenuResults(engineResults),
  image,
}: {
  engineResults?: readonly Row[];
  merged?: MergedMenuOcrResult;
  image?: Row;
}): MenuOcrReviewModel {
  const { engines, duplicateCount, rawCount } = merged;
  return { ...detectMenuOcrGaps({ ...image, ...merged }), engines, duplicateCount, rawCount };
}
