import type { Coordinate, RegionMode } from '@/core/records/place';
import { ownKey } from '@/core/storage/entryKey';
import { loadJson, removeItem, saveJson } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import { readNumber, readText } from '@/core/values/read';
import { watchForeground } from '@/platform/foreground';
import { runtime } from '@/platform/runtime';
import { readCoordinate } from './coordinate';
import { isNationwideRegionMode } from './regionMode';

const VALID_MS = 30 * 60_000;

/** What the member was looking at before a map app came to the front. */
export interface ReturnAfterNavigation {
  tab: string;
  regionMode: RegionMode;
  regionHint: string;
  selectedCategory: string;
  selectedCategoryName: string;
  /** Where the member was browsing, not the shop they went to. */
  coordinate: Coordinate | null;
  shopId: string | null;
  bizesNm: string;
  timestamp: number;
}

export type ReturnContext = Partial<Omit<ReturnAfterNavigation, 'timestamp'>>;

const entry = () => ownKey('QUILLORA_RETURN_AFTER_NAVIGATION');

const readReturn = (row: object): ReturnAfterNavigation => ({
  tab: readText(row, 'tab') || 'rewardMarket',
  regionMode: isNationwideRegionMode(readText(row, 'regionMode')) ? 'nationwide' : 'town',
  regionHint: readText(row, 'regionHint'),
  selectedCategory: readText(row, 'selectedCategory') || 'all',
  selectedCategoryName: readText(row, 'selectedCategoryName'),
  coordinate: readCoordinate(row),
  shopId: readText(row, 'shopId') || null,
  bizesNm: readText(row, 'bizesNm'),
  timestamp: readNumber(row, 'timestamp') ?? 0,
});

/**
 * Remembers the view in case the phone ends this app behind the map. A browser keeps the page. A full phone costs the
 * member the way back into the list, not the directions.
 */
export async function saveReturnAfterNavigation(context: ReturnContext): Promise<void> {
  if (!runtime.native) return;
  const record = readReturn({ ...context, timestamp: Date.now() });
  try {
    await saveJson(entry(), record);
    // An app that still runs when they are back has lost nothing.
    const release = watchForeground((inFront) => {
      if (!inFront) return;
      release();
      void clearReturnAfterNavigation();
    });
    console.log('[NAV_RETURN_SAVE]', { regionMode: record.regionMode, hasCoordinate: record.coordinate !== null });
  } catch (error) {
    console.warn('[NAV_RETURN_SAVE] failed', messageOf(error));
  }
}

export const clearReturnAfterNavigation = () => removeItem(entry());

/** The view to restore; null when there is none, or when the member was away for more than half an hour. */
export async function loadReturnAfterNavigation(): Promise<ReturnAfterNavigation | null> {
  try {
    const stored = await loadJson(entry());
    if (!stored) return null;
    const record = readReturn(stored);
    if (Date.now() - record.timestamp <= VALID_MS) return record;
  } catch (error) {
    console.warn('[NAV_RETURN_LOAD] failed', messageOf(error));
  }
  await clearReturnAfterNavigation();
  return null;
}
