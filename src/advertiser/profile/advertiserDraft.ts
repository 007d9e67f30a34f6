/*
 * Keeps one draft as JSON under a key from `ownKey` and loads, patches or removes it. All three
 * run through `tried`, so a failure is logged and answered with null instead of thrown.
 */
import { ownKey } from '@/core/storage/entryKey';
import { changeJson, loadJson, removeKeys } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import { isRow, type Row, readRecord } from '@/core/values/read';

/** What screens keep of an unfinished registration beside the profile. */
export interface AdvertiserDraft extends Row {
  data?: Row;
  /**
   * Set anew at each save, whatever the patch holds.
   */
  updatedAt?: string;
}

const entry = () => ownKey('@quillora:advertiserDraft:v1');

/**
 * Callers can't tell a failed load from a missing draft: both give null.
 */
async function tried<T>(step: string, work: () => Promise<T>): Promise<T | null> {
  try {
    return await work();
  } catch (error) {
    console.log(`[AdvertiserDraft] ${step} fail`, messageOf(error));
    return null;
  }
}

export const loadAdvertiserDraft = (): Promise<AdvertiserDraft | null> =>
  tried('load', async () => {
    // Anything stored that isn't a row counts as no draft.
    const draft = await loadJson(entry());
    return isRow(draft) ? draft : null;
  });

/** Lays the given fields over the draft, those in `data` one by one. */
export const saveAdvertiserDraft = (patch: AdvertiserDraft): Promise<AdvertiserDraft | null> =>
  tried('save', () =>
    changeJson(entry(), (stored) => ({
      ...(isRow(stored) && stored),
      ...patch,
      data: { ...readRecord(stored, 'data'), ...patch.data },
      updatedAt: new Date().toISOString(),
    })),
  );

export const clearAdvertiserDraft = () => tried('clear', () => removeKeys([entry()]));
