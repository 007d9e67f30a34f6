import { messageOf } from '@/core/values/messageOf';
import { scanDocument } from '@/platform/documentScanner';
import { pictureEncoder } from '@/platform/pictureEncoder';
import { pictures } from '@/platform/pictures';
import { passLockDuring } from '../passLockDuring';
import { documentResize } from './documents';

const LONGEST_EDGE = 2560;

/** A scan that is too large for the server; one that can't be made smaller goes out as it is. */
async function shrunk(uri: string): Promise<string> {
  try {
    const { width, height } = await pictureEncoder.measure(uri);
    if (Math.max(width, height) <= LONGEST_EDGE) return uri;
    return (await pictureEncoder.encode(uri, { ...documentResize(width, height, LONGEST_EDGE), quality: 1 })).uri;
  } catch (error) {
    console.warn('[DOCUMENT_SCAN_RESIZE]', messageOf(error));
    return uri;
  }
}

export const canScanDocuments = scanDocument !== null;

/**
 * A card or a board, cut out and straightened by the phone's scanner; without an address when the member went back.
 * Null where nothing can scan: the plain camera, which asks for its permission in words, takes over.
 */
export async function takeDocument(): Promise<{ uri: string | null } | null> {
  if (!scanDocument || !(await pictures.mayUse('camera'))) return null;
  try {
    const uri = await passLockDuring(scanDocument);
    return { uri: uri && (await shrunk(uri)) };
  } catch (error) {
    console.warn('[DOCUMENT_SCAN]', messageOf(error));
    return null;
  }
}
