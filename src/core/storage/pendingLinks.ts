/*
 * Remembers in device entries what an opened link asked for until the app can act on it. Setting
 * an event replaces the one before, peeking leaves it in place, and consuming reads it and then
 * clears it. Storage errors don't reach the callers: writes log them, and reads answer as if
 * nothing were waiting.
 */
import { readEventId } from '@/core/eventLinks';
import { messageOf } from '@/core/values/messageOf';
import { KEYS } from './keys';
import { loadText, removeKeys, saveText } from './keyValueStore';

/** An event whose link was opened before the member could see it. */
export interface PendingEventDeepLink {
  /**
   * Null when no event is waiting or the entries could not be read.
   */
  rmId: number | null;
  aiGuideStep: number | null;
}

async function logged(name: string, work: () => Promise<unknown>): Promise<void> {
  try {
    await work();
  } catch (error) {
    console.log(`[DEEPLINK] ${name}`, messageOf(error));
  }
}

export const setPendingEventDeepLink = (rmId: number, aiGuideStep?: number): Promise<void> =>
  logged('setPendingEventDeepLink', async () => {
    await saveText(KEYS.pendingEvent, String(rmId));
    // Without a step, the one of an earlier link has to go, or it would be applied to the new
    // event.
    await (Number.isFinite(aiGuideStep)
      ? saveText(KEYS.pendingEventAiStep, String(aiGuideStep))
      : removeKeys([KEYS.pendingEventAiStep]));
  });

export async function peekPendingEventDeepLink(): Promise<PendingEventDeepLink> {
  try {
    const [rmId, step] = await Promise.all([loadText(KEYS.pendingEvent), loadText(KEYS.pendingEventAiStep)]);
    // Number('') would be 0, which is a valid step. An absent entry is therefore read as 'none',
    // which gives NaN, fails the comparison below and ends as null, while '0' stays step 0.
    const aiGuideStep = Number(step || 'none');
    return { rmId: readEventId(rmId), aiGuideStep: aiGuideStep >= 0 ? aiGuideStep : null };
  } catch {
    return { rmId: null, aiGuideStep: null };
  }
}

export const clearPendingEventDeepLink = (): Promise<void> =>
  logged('clearPendingEventDeepLink', () => removeKeys([KEYS.pendingEvent, KEYS.pendingEventAiStep]));

export async function consumePendingEventDeepLink(): Promise<PendingEventDeepLink> {
  // Read before clearing; if the clearing fails, that is only logged and the link is still
  // returned.
  const pending = await peekPendingEventDeepLink();
  await clearPendingEventDeepLink();
  return pending;
}

export const setPendingAiLandingDeepLink = (): Promise<void> =>
  logged('setPendingAiLandingDeepLink', () => saveText(KEYS.pendingAiLanding, '1'));

export async function consumePendingAiLandingDeepLink(): Promise<boolean> {
  try {
    const pending = await loadText(KEYS.pendingAiLanding);
    // When this removal fails the answer is false and the entry stays, so a later call can still
    // report it.
    await removeKeys([KEYS.pendingAiLanding]);
    return pending === '1';
  } catch {
    return false;
  }
}
