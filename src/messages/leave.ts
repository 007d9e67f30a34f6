import { openLink } from '@/platform/links';

export const openMessagingApp = (numbers: readonly string[], message: string): Promise<boolean> =>
  openLink(`sms:${numbers.join(',')}?body=${encodeURIComponent(message.trim())}`, ['sms']);

export const openMailApp = (subject: string, message: string): Promise<boolean> =>
  openLink(`mailto:?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(message.trim())}`, ['mailto']);
