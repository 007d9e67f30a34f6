import { passLockDuring } from '@/core/passLockDuring';
import { openLink } from '@/platform/links';
import { type Shared, shareText } from '@/platform/share';

/** The member picks the app and the people there; nothing tells whether they sent it. */
export const openShareSheet = (message: string): Promise<Shared> => passLockDuring(() => shareText(message));

export const openMessagingApp = (numbers: readonly string[], message: string): Promise<boolean> =>
  openLink(`sms:${numbers.join(',')}?body=${encodeURIComponent(message.trim())}`, ['sms']);

export const openMailApp = (subject: string, message: string): Promise<boolean> =>
  openLink(`mailto:?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(message.trim())}`, ['mailto']);
