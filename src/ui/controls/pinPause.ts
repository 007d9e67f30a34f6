import type { WrongPins } from '@/core/storage/settings';

/** Whoever knows the PIN has typed it by then. */
const FREE_TRIES = 5;
const FIRST_PAUSE_MS = 30_000;
const LONGEST_PAUSE_MS = 3_600_000;

/** How long the next PIN has to wait: twice as long after each wrong one. A clock that is set back doesn't lengthen it. */
export function pauseLeft({ count, at }: WrongPins, now: number): number {
  if (count < FREE_TRIES) return 0;
  const pause = Math.min(FIRST_PAUSE_MS * 2 ** (count - FREE_TRIES), LONGEST_PAUSE_MS);
  return Math.max(0, Math.min(pause, at + pause - now));
}

/** In steps, since it is read out whenever it changes. */
export function pauseText(leftMs: number): string {
  const time = leftMs > 60_000 ? `${Math.ceil(leftMs / 60_000)}분` : `${Math.ceil(leftMs / 10_000) * 10}초`;
  return `여러 번 틀렸어요. ${time} 뒤에 다시 입력해 주세요.`;
}
