import { KEYS } from '@/core/storage/keys';
import { changeJson } from '@/core/storage/keyValueStore';

const REMEMBERED = 30;

/**
 * Notes that the registration goes out. True when it has before, be it from another tab: the server may hold a former
 * version of it.
 */
export async function noteSending(traceId: string): Promise<boolean> {
  let isRepeat = false;
  await changeJson<string[]>(KEYS.sentRegistrations, (stored) => {
    const sent = Array.isArray(stored) ? stored : [];
    isRepeat = sent.includes(traceId);
    return isRepeat ? sent : [...sent, traceId].slice(-REMEMBERED);
  }).catch(() => {});
  return isRepeat;
}
