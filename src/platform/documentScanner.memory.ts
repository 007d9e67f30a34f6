import type { DocumentScanner } from './documentScanner';

/** What the next scans bring; without one the scanner fails. */
export const scans: (string | null)[] = [];

export const scanDocument: DocumentScanner | null = async () => {
  const scan = scans.shift();
  if (scan === undefined) throw new Error('DOCUMENT_SCANNER_UNAVAILABLE');
  return scan;
};
