/**
 * Turns a browser's photo address into a Blob whose type is told by its first bytes: PNG, JPEG or
 * WebP. An inline photo is decoded here and a "blob:" one is fetched; both then go through the
 * same checks of size and signature. An error from reading that has no PHOTO_SOURCE_ code is
 * wrapped in one and kept as its cause.
 */
const MAX_PHOTO_BYTES = 8 * 1024 * 1024;

const INLINE_PHOTO = /^data:(image\/[\w.+-]+|application\/octet-stream|);base64,([\w+/=\r\n]*)$/;

const startsWith = (bytes: Uint8Array, ...signature: number[]) =>
  signature.every((byte, place) => bytes[place] === byte);

/** What the bytes say, whatever a browser calls them. */
function typeOf(bytes: Uint8Array): string {
  if (startsWith(bytes, 0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a)) return 'image/png';
  if (startsWith(bytes, 0xff, 0xd8, 0xff)) return 'image/jpeg';
  const isWebp = startsWith(bytes, 0x52, 0x49, 0x46, 0x46) && startsWith(bytes.subarray(8), 0x57, 0x45, 0x42, 0x50);
  if (isWebp) return 'image/webp';
  throw new Error('PHOTO_SOURCE_SIGNATURE_INVALID');
}

function decode(uri: string): Blob {
  const [, type, base64 = ''] = INLINE_PHOTO.exec(uri) ?? [];
  // An empty type is allowed and must not be taken for a failed match, so this asks for undefined.
  if (type === undefined) throw new Error('PHOTO_SOURCE_DATA_FORMAT_INVALID');
  // Turned away before the cost of decoding. 8 MiB takes 2,796,203 groups of 4 letters, 11,184,812
  // in all, with 8 to spare; the exact size is checked once the bytes are there.
  if (base64.length > Math.ceil(MAX_PHOTO_BYTES / 3) * 4 + 8) throw new Error('PHOTO_SOURCE_TOO_LARGE');
  return new Blob([Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0))], { type });
}

async function read(uri: string): Promise<Blob> {
  if (uri.startsWith('data:')) return decode(uri);
  if (!uri.startsWith('blob:')) throw new Error('PHOTO_SOURCE_READ_FAILED');
  return (await fetch(uri)).blob();
}

/** A photo that a browser holds ("blob:" or "data:"), ready to be sent. Fails with a code. */
export async function webPhotoAssetBlob(uri: string): Promise<Blob> {
  const photo = await read(uri).catch((cause: Error) => {
    throw cause.message.startsWith('PHOTO_SOURCE_') ? cause : new Error('PHOTO_SOURCE_READ_FAILED', { cause });
  });
  if (photo.size === 0) throw new Error('PHOTO_SOURCE_EMPTY');
  if (photo.size > MAX_PHOTO_BYTES) throw new Error('PHOTO_SOURCE_TOO_LARGE');
  const type = typeOf(new Uint8Array(await photo.slice(0, 12).arrayBuffer()));
  // The slice covers the whole photo and serves to give it the type that its bytes show.
  return photo.type === type ? photo : photo.slice(0, photo.size, type);
}
