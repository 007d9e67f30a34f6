import type { TextReader } from './textReader';

/** Browsers read no photos; the server does it for them. */
export const readPhotoText: TextReader | null = null;
