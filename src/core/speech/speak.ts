import { type SpeechCallbacks, speech, type Voice } from '@/platform/speech';
import { spokenText } from './spokenText';

export interface SpeechOptions extends SpeechCallbacks {
  rate?: number;
  pitch?: number;
}

/** Looked up once: the list is slow to come, and a phone without a Korean voice won't grow one meanwhile. */
let voiceLookup: Promise<string | undefined> | null = null;
/** Every request to speak or to stop outdates the ones before it. */
let latestRequest = 0;
/** Stops run one after another, so that a late one never cuts the next text short. */
let stops: Promise<void> = Promise.resolve();

/** -1 for a voice that doesn't speak Korean. */
export function scoreKoreanVoice({ language, quality, name, identifier }: Voice): number {
  if (!language.toLowerCase().startsWith('ko')) return -1;
  const known = /natural|premium|neural|google|siri|samsung/i.test(`${name} ${identifier}`);
  return (quality.toLowerCase() === 'enhanced' ? 40 : 10) + (known ? 20 : 0);
}

async function getPreferredKoreanVoice(): Promise<string | undefined> {
  try {
    const korean = (await speech.voices()).filter((voice) => scoreKoreanVoice(voice) >= 0);
    return korean.sort((a, b) => scoreKoreanVoice(b) - scoreKoreanVoice(a))[0]?.identifier;
  } catch {
    return undefined;
  }
}

function silence(): Promise<void> {
  stops = stops.then(() => speech.stop()).catch(() => {});
  return stops;
}

/** Looks the voice up ahead of time, so that a screen's first words don't wait for it. */
export function prepareNaturalKoreanSpeech(): Promise<string | undefined> {
  voiceLookup ??= getPreferredKoreanVoice();
  return voiceLookup;
}

export function stopNaturalKoreanSpeech(): Promise<void> {
  latestRequest += 1;
  return silence();
}

/**
 * Says a text instead of whatever is being said. Resolves when the phone has taken it; `onDone` tells the end.
 * A request that a later one outdates ends without a word and without a callback.
 */
export async function speakNaturalKorean(
  text: string | null | undefined,
  { rate, pitch, ...callbacks }: SpeechOptions = {},
): Promise<void> {
  const words = spokenText(text);
  if (!words) return;
  latestRequest += 1;
  const request = latestRequest;
  const [voice] = await Promise.all([prepareNaturalKoreanSpeech(), silence()]);
  if (request !== latestRequest) return;
  speech.speak(words, { language: 'ko-KR', rate: rate ?? 0.98, pitch: pitch ?? 1, voice, ...callbacks });
}
