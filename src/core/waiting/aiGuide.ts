import { KEYS } from '../storage/keys';
import { loadText, saveText } from '../storage/keyValueStore';
import { messageOf } from '../values/messageOf';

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
