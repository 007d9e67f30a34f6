import * as Speech from 'expo-speech';

export interface Voice {
  identifier: string;
  name: string;
  language: string;
  quality: string;
}

export interface SpeechCallbacks {
  onStart?: () => void;
  onDone?: () => void;
  onStopped?: () => void;
  onError?: (error: Error) => void;
}

export interface Utterance extends SpeechCallbacks {
  language: string;
  rate?: number;
  pitch?: number;
  /** The identifier of a voice; the phone picks one for the language otherwise. */
  voice?: string;
}

export interface SpeechOutput {
  voices(): Promise<Voice[]>;
  /** Returns at once; the callbacks tell how it went. */
  speak(text: string, utterance: Utterance): void;
  stop(): Promise<void>;
  isSpeaking(): Promise<boolean>;
}

export const speech: SpeechOutput = {
  voices: () => Speech.getAvailableVoicesAsync(),
  speak: (text, utterance) => Speech.speak(text, utterance),
  stop: () => Speech.stop(),
  isSpeaking: () => Speech.isSpeakingAsync(),
};
