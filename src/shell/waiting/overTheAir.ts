import { KEYS } from '@/core/storage/keys';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { updates } from '@/platform/updates';

/** Looks for a newer version of the app's own code and downloads it; the next `applyUpdate` starts it. */
export async function checkAndFetchUpdate({ silent = true } = {}): Promise<{ available: boolean; fetched?: true }> {
  try {
    if (!updates.status.enabled || !(await updates.isAvailable())) return { available: false };
    await updates.download();
    await saveText(KEYS.updateReady, '1');
    return silent ? { available: true } : { available: true, fetched: true };
  } catch {
    return { available: false };
  }
}

export async function applyUpdate(): Promise<void> {
  try {
    if ((await loadText(KEYS.updateReady)) !== '1') return;
    await saveText(KEYS.updateReady, '0');
    await updates.restart();
  } catch {
    // The old version goes on.
  }
}

/** Counts a start; one that gets far enough takes the count back with `markAppReady`. */
export async function bootGuard(): Promise<number> {
  try {
    const starts = Number(await loadText(KEYS.unfinishedStarts)) || 0;
    await saveText(KEYS.unfinishedStarts, String(starts + 1));
    return starts + 1;
  } catch {
    return 0;
  }
}

export const markAppReady = (): Promise<void> => saveText(KEYS.unfinishedStarts, '0').catch(() => {});
