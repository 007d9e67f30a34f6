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

/** On the phone its keyboard listens. */
export const microphone: Microphone = { record: null, recognize: null };
