/*
 * Keeps one flag of the device as the text 'true' or 'false'; a missing entry, any other text and
 * a failed read all count as not completed.
 */
import { messageOf } from '@/core/values/messageOf';
import { KEYS } from './keys';
import { loadText, saveText } from './keyValueStore';

export const AI_GUIDE_STORAGE_KEY = KEYS.aiGuideDone;

export const isAiGuideCompleted = () =>
  loadText(AI_GUIDE_STORAGE_KEY).then(
    (text) => text === 'true',
    () => false,
  );

export async function setAiGuideCompleted(done = true): Promise<void> {
  try {
    await saveText(AI_GUIDE_STORAGE_KEY, String(done));
  } catch (error) {
    console.warn('[AI_GUIDE] setAiGuideCompleted failed', messageOf(error));
  }
}
