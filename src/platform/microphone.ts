import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync, setAudioModeAsync } from 'expo-audio';
import { File } from 'expo-file-system';

export interface Recording {
  /** What was heard until the end; empty where nothing came. */
  sound: Promise<Blob>;
  stop: () => void;
}

export interface Recognition {
  /** The words as they may have been meant, the likeliest first; none where nothing was said. */
  heard: Promise<string[]>;
  stop: () => void;
}

export interface Microphone {
  /** Null where the app can't record. Rejects with a `NotAllowedError` when the member doesn't allow it. */
  record: (() => Promise<Recording>) | null;
  /** The browser's own way to turn Korean speech into text; null where there is none. */
  recognize: ((onStart: () => void) => Recognition) | null;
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
  if (!(await requestRecordingPermissionsAsync()).granted) {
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

/** The phone's keyboard turns speech into text by itself. */
export const microphone: Microphone = { record, recognize: null };
