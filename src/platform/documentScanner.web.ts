import type { DocumentScanner } from './documentScanner';

/** Browsers have a camera at most. */
export const scanDocument: DocumentScanner | null = null;
