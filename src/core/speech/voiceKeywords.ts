import { passLockDuring } from '@/core/passLockDuring';
import { messageOf } from '@/core/values/messageOf';
import { microphone } from '@/platform/microphone';

const PATIENCE_MS = 30_000;
const MOST_VERSIONS = 5;

const REFUSALS = ['not-allowed', 'service-not-allowed'];

function codeOf(error: unknown): string {
  const reason = messageOf(error);
  if (reason === 'aborted') return 'VOICE_CANCELLED';
  return REFUSALS.includes(reason) ? 'VOICE_DENIED' : 'VOICE_FAILED';
}

interface Listening {
  /** Ends it; what was said then counts for nothing. */
  signal: AbortSignal;
  /** What the phone shows while it listens. */
  prompt?: string;
}

/**
 * Listens once, and answers the versions of what was said, the likeliest first: at least one, each another text.
 * Fails with a code.
 */
export async function recognizeMenuKeywords({
  signal,
  prompt = '메뉴의 재료, 조리법, 맛을 말씀해 주세요',
}: Listening): Promise<string[]> {
  const { recognize } = microphone;
  if (!recognize) throw new Error('VOICE_UNAVAILABLE');
  if (signal.aborted) throw new Error('VOICE_CANCELLED');
  const recognition = recognize({ prompt });
  signal.addEventListener('abort', recognition.stop, { once: true });
  const timer = setTimeout(recognition.stop, PATIENCE_MS);
  try {
    // The phone's own screen covers the app meanwhile.
    const heard = await passLockDuring(() => recognition.heard).catch((error) => {
      throw new Error(codeOf(error));
    });
    if (signal.aborted) throw new Error('VOICE_CANCELLED');
    const versions = heard.map((version) => version.trim());
    // Without the likeliest one the others are guesses at a noise.
    if (!versions[0]) throw new Error('VOICE_EMPTY');
    return [...new Set(versions.filter(Boolean))].slice(0, MOST_VERSIONS);
  } finally {
    clearTimeout(timer);
    signal.removeEventListener('abort', recognition.stop);
  }
}
