import type { SpeechOutput, Utterance, Voice } from './speech';

/** The phone's voices and what they were asked to say. A test ends an utterance by its callbacks. */
export const mouth = {
  voices: [] as Voice[] | Error,
  spoken: [] as (Utterance & { text: string })[],
  stops: 0,
  speaking: false,
};

export const speech: SpeechOutput = {
  async voices() {
    if (mouth.voices instanceof Error) throw mouth.voices;
    return mouth.voices;
  },
  speak(text, utterance) {
    mouth.spoken.push({ text, ...utterance });
    mouth.speaking = true;
  },
  async stop() {
    mouth.stops += 1;
    mouth.speaking = false;
  },
  isSpeaking: async () => mouth.speaking,
};
