import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync, setAudioModeAsync } from 'expo-audio';
import { File } from 'expo-file-system';
import { ResultCode, startActivityAsync } from 'expo-intent-launcher';
import { Platform } from 'react-native';
import { answerTo } from './question';

export interface Recording {
  /** What was heard until the end; empty where nothing came. */
  sound: Promise<Blob>;
  stop: () => void;
}

export interface Recognition {
  /** The words as they may have been meant, the likeliest first; none where nothing was said. */
  heard: Promise<string[]>;
  /** A phone's own screen can't be closed from here; it ends with the member. */
  stop: () => void;
}

export interface RecognitionOptions {
  /** Called once the microphone is open, where that is known. */
  onStart?: () => void;
  /** What a phone asks the member for, on the screen on which it listens. */
  prompt?: string;
}

export interface Microphone {
  /** Null where the app can't record. Rejects with a `NotAllowedError` when the member doesn't allow it. */
  record: (() => Promise<Recording>) | null;
  /**
   * The phone's or the browser's own way to turn Korean speech into text; null where there is none. Fails with "aborted"
   * when the member turns back, and with "not-allowed" when they refuse the microphone.
   */
  recognize: ((options: RecognitionOptions) => Recognition) | null;
}

/** The recording as a part of a form. Nothing of what was said stays on the phone. */
async function takeSound(uri: string | null): Promise<Blob> {
  if (!uri) throw new Error('recording_failed');
  const file = new File(uri);
  const bytes = await file.bytes();
  file.delete();
  const sound = { name: 'voice.m4a', type: 'audio/m4a', size: bytes.length, bytes: async () => bytes };
  return sound as unknown as Blob;
}

const setMode = (allowsRecording: boolean) =>
  setAudioModeAsync({
    allowsRecording,
    playsInSilentMode: true,
    interruptionMode: 'duckOthers',
    shouldRouteThroughEarpiece: false,
  });

async function record(): Promise<Recording> {
  if (!(await answerTo(requestRecordingPermissionsAsync())).granted) {
    throw Object.assign(new Error('microphone refused'), { name: 'NotAllowedError' });
  }
  await setMode(true);
  const { android, ...quality } = RecordingPresets.HIGH_QUALITY;
  const recorder = new AudioModule.AudioRecorder({ ...quality, ...android });
  const close = async () => {
    recorder.release();
    await setMode(false);
  };
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    await close();
    throw error;
  }
  let stop = () => {};
  const stopped = new Promise<void>((resolve) => {
    stop = resolve;
  });
  const sound = stopped
    .then(() => recorder.stop())
    .then(() => takeSound(recorder.uri))
    .finally(close);
  return { sound, stop };
}

const SPEECH = 'android.speech';

async function hear(prompt = ''): Promise<string[]> {
  const { resultCode, extra } = await startActivityAsync(`${SPEECH}.action.RECOGNIZE_SPEECH`, {
    extra: {
      [`${SPEECH}.extra.LANGUAGE_MODEL`]: 'free_form',
      [`${SPEECH}.extra.LANGUAGE`]: 'ko-KR',
      [`${SPEECH}.extra.PROMPT`]: prompt,
      [`${SPEECH}.extra.MAX_RESULTS`]: 5,
      [`${SPEECH}.extra.PREFER_OFFLINE`]: false,
    },
  });
  if (resultCode === ResultCode.Canceled) throw new Error('aborted');
  if (resultCode !== ResultCode.Success) throw new Error(`recognition ended with ${resultCode}`);
  const heard = (extra as Record<string, unknown> | undefined)?.[`${SPEECH}.extra.RESULTS`];
  return Array.isArray(heard) ? heard.map(String) : [];
}

export const microphone: Microphone = {
  record,
  recognize: Platform.OS === 'android' ? ({ prompt }) => ({ heard: hear(prompt), stop() {} }) : null,
};
