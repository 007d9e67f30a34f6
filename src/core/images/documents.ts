import { files } from '@/platform/files';

/** Where a document ends up when its longer side may have so many pixels. It is never enlarged. */
export function documentResize(width: number, height: number, longestEdge = 1600) {
  if (!(width > 0 && height > 0)) throw new Error('DOCUMENT_DIMENSIONS_REQUIRED');
  const scale = Math.min(1, longestEdge / Math.max(width, height));
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

/** Adds a picture to a form for the server. */
export async function appendDocumentImage(
  form: FormData,
  field: string,
  uri: string,
  fileName: string,
  type = 'image/jpeg',
): Promise<void> {
  const image = await files.formPart(uri, fileName, type).catch((cause) => {
    throw new Error('DOCUMENT_IMAGE_READ_FAILED', { cause });
  });
  if (image.size === 0 || !image.type.startsWith('image/')) throw new Error('DOCUMENT_IMAGE_INVALID');
  form.append(field, image, fileName);
}
