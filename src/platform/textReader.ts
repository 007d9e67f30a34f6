import { NativeModules } from 'react-native';

/** Reads the text of a photo on the phone itself. Fails when it can't. */
export type TextReader = (uri: string) => Promise<string>;

interface Recognizer {
  recognize(uri: string, script: 'Korean' | 'Latin'): Promise<{ text: string }>;
}

// The package's own entry fails to load where its native half isn't built in.
const recognizer: Recognizer | undefined = NativeModules.TextRecognition;

/** Null where nothing can read. */
export const readPhotoText: TextReader | null = recognizer
  ? async (uri) => (await recognizer.recognize(uri, 'Korean').catch(() => recognizer.recognize(uri, 'Latin'))).text
  : null;
