/*
 * Logs which of three stored entries of the member exist and which kind of content follows from
 * that; a failed read is caught and logged, so it doesn't reach the caller.
 */
import { ownKey } from '@/core/storage/entryKey';
import { loadText } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';

/** Notes whether enough is known of the member to choose what they see. */
export async function logOnboardingState(): Promise<void> {
  try {
    const keys = ['onboardingCompleted', 'userAddress', 'userInterests'].map((name) => ownKey(name));
    // Any non-empty text counts as true, whatever it says. Promise.all keeps the order of the
    // names.
    const [isCompleted, hasAddress, hasInterests] = (await Promise.all(keys.map(loadText))).map(Boolean);
    console.log('[ONBOARDING_STATE_CHECK]', { isCompleted, hasAddress, hasInterests, at: new Date().toISOString() });
    const isReady = isCompleted && hasAddress && hasInterests;
    console.log(isReady ? '[PERSONALIZED_CONTENT_READY]' : '[DEFAULT_CONTENT_LOADED]');
  } catch (error) {
    console.log('[ONBOARDING_STATE_CHECK_ERROR]', messageOf(error));
  }
}
