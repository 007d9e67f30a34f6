import type { SpeechOutput } from './speech';

const synthesis = globalThis.speechSynthesis as SpeechSynthesis | undefined;

/** Browsers load their voices late, and those without any say nothing at all. */
const VOICES_WAIT_MS = 1000;

/** About as long as a voice, or an eye, takes for a Korean text. */
const readingTime = (text: string, rate = 1) => 600 + (text.length * 150) / rate;

/** What is being said. The browser reports the end only of an utterance that somebody still holds. */
let current: { stop: () => void; utterance?: SpeechSynthesisUtterance } | null = null;

export const speech: SpeechOutput = {
  async voices() {
    if (!synthesis) return [];
    if (synthesis.getVoices().length === 0) {
      await new Promise((resolve) => {
        synthesis.addEventListener('voiceschanged', resolve, { once: true });
        setTimeout(resolve, VOICES_WAIT_MS);
      });
    }
    return synthesis.getVoices().map(({ voiceURI, name, lang }) => ({
      identifier: voiceURI,
      name,
      language: lang,
      quality: 'Default',
    }));
  },

  /**
   * Screens go on when speaking ends, but a browser may have no Korean voice, refuse to speak before the first
   * press, or forget to report the end. In all these cases the utterance ends after the time a reader needs.
   */
  speak(text, { language, rate, pitch, voice, onStart, onDone, onStopped, onError }) {
    current?.stop();
    const end = (tell?: () => void) => {
      if (current !== turn) return;
      current = null;
      clearTimeout(timer);
      synthesis?.cancel();
      tell?.();
    };
    const turn: typeof current = { stop: () => end(onStopped) };
    current = turn;
    let timer = setTimeout(() => end(onDone), readingTime(text, rate));

    const voices = synthesis?.getVoices().filter(({ lang }) => lang.startsWith(language.slice(0, 2))) ?? [];
    const chosen = voices.find(({ voiceURI }) => voiceURI === voice) ?? voices[0];
    if (!synthesis || !chosen) {
      onStart?.();
      return;
    }
    const utterance = new SpeechSynthesisUtterance(text);
    Object.assign(utterance, { voice: chosen, lang: language, rate: rate ?? 1, pitch: pitch ?? 1 });
    turn.utterance = utterance;
    utterance.onstart = () => {
      if (current !== turn) return;
      clearTimeout(timer);
      timer = setTimeout(() => end(onDone), 5000 + 2 * readingTime(text, rate));
      onStart?.();
    };
    utterance.onend = () => end(onDone);
    utterance.onerror = ({ error }) => {
      if (error !== 'not-allowed') end(() => onError?.(new Error(error)));
    };
    synthesis.speak(utterance);
  },

  async stop() {
    current?.stop();
  },

  isSpeaking: async () => current !== null,
};
