import type { Microphone, Recognition, RecognitionOptions, Recording } from './microphone';

const TYPES = ['audio/webm;codecs=opus', 'audio/webm', 'audio/mp4'];
const PIECE_MS = 250;

async function record(): Promise<Recording> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  const release = () => {
    for (const track of stream.getTracks()) track.stop();
  };
  try {
    const mimeType = TYPES.find((type) => MediaRecorder.isTypeSupported(type));
    const recorder = new MediaRecorder(stream, { mimeType });
    const pieces: Blob[] = [];
    recorder.ondataavailable = ({ data }) => pieces.push(data);
    const sound = new Promise<Blob>((resolve, reject) => {
      recorder.onerror = () => reject(new Error('recording_failed'));
      recorder.onstop = () => resolve(new Blob(pieces, { type: recorder.mimeType || 'audio/webm' }));
    });
    recorder.start(PIECE_MS);
    return {
      sound: sound.finally(release),
      stop: () => {
        if (recorder.state !== 'inactive') recorder.stop();
      },
    };
  } catch (error) {
    release();
    throw error;
  }
}

/** The part of the browser's speech recognition that is used here; its types aren't among those of the language. */
interface SpeechRecognition {
  lang: string;
  interimResults: boolean;
  maxAlternatives: number;
  continuous: boolean;
  onstart: () => void;
  onresult: (event: { results: ArrayLike<ArrayLike<{ transcript: string }>> }) => void;
  onerror: (event: { error: string }) => void;
  onend: () => void;
  start(): void;
  stop(): void;
  abort(): void;
}

/** How long a browser may take to write down what was said until then. Some never say that they have ended. */
const LAST_WORDS_MS = 3000;

const browser = globalThis as {
  SpeechRecognition?: new () => SpeechRecognition;
  webkitSpeechRecognition?: new () => SpeechRecognition;
};
const Recognizer = browser.SpeechRecognition ?? browser.webkitSpeechRecognition;

function recognizeWith(recognizer: SpeechRecognition, { onStart = () => {} }: RecognitionOptions): Recognition {
  Object.assign(recognizer, { lang: 'ko-KR', interimResults: false, maxAlternatives: 5, continuous: false });
  let stop = () => {};
  const heard = new Promise<string[]>((resolve, reject) => {
    stop = () => {
      recognizer.stop();
      setTimeout(() => {
        resolve([]);
        recognizer.abort();
      }, LAST_WORDS_MS);
    };
    recognizer.onstart = onStart;
    recognizer.onresult = ({ results }) => {
      resolve(Array.from(results[0] ?? [], ({ transcript }) => transcript));
    };
    recognizer.onerror = ({ error }) => (error === 'aborted' ? resolve([]) : reject(new Error(error)));
    recognizer.onend = () => resolve([]);
    recognizer.start();
  });
  return { heard, stop };
}

export const microphone: Microphone = {
  record: 'mediaDevices' in navigator && 'MediaRecorder' in globalThis ? record : null,
  recognize: Recognizer ? (options) => recognizeWith(new Recognizer(), options) : null,
};
