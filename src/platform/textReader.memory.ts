import type { TextReader } from './textReader';

/** What stands on the photos, by address. */
export const photoTexts = new Map<string, string>();

export const readPhotoText: TextReader | null = async (uri) => {
  const text = photoTexts.get(uri);
  if (text === undefined) throw new Error('UNREADABLE');
  return text;
};
