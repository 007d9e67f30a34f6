/*
 * Keeps files as blobs in one map. Reading an unknown address fails, and changes go to a new entry
 * under a derived address, so the source stays as it was.
 */
import type { Files } from './files';

/** The phone's files by address. */
export const disk = new Map<string, Blob>();

const read = (uri: string): Blob => {
  const file = disk.get(uri);
  if (!file) throw new Error('FILE_NOT_FOUND');
  return file;
};

export const files: Files = {
  async copyToCache(uri, name) {
    disk.set(`file:///cache/${name}`, read(uri));
    return `file:///cache/${name}`;
  },
  formPart: async (uri) => read(uri),
  readBase64: async (uri) => Buffer.from(await read(uri).arrayBuffer()).toString('base64'),
  async rewrite(uri, change) {
    const file = read(uri);
    const changed = change(new Uint8Array(await file.arrayBuffer()));
    if (!changed) return uri;
    // Rewriting the same address again replaces the earlier copy.
    disk.set(`${uri}.changed`, new Blob([changed], { type: file.type }));
    return `${uri}.changed`;
  },
  async patch(uri, find) {
    const file = read(uri);
    const bytes = new Uint8Array(await file.arrayBuffer());
    // `slice` stops at the end: of 10 bytes, reading 4 from position 8 gives 2.
    const patches = await find({ size: bytes.length, read: async (at, length) => bytes.slice(at, at + length) });
    if (patches.length === 0) return uri;
    // `bytes` is this call's own copy of the blob. A patch that reaches past its end throws a
    // RangeError, since the length is fixed.
    for (const patch of patches) bytes.set(patch.bytes, patch.at);
    disk.set(`${uri}.patched`, new Blob([bytes], { type: file.type }));
    return `${uri}.patched`;
  },
  sha256: async (uri) => crypto.subtle.digest('SHA-256', await read(uri).arrayBuffer()),
  // Where `rewrite` or `patch` gave back the address it was given, releasing that result removes
  // the source itself.
  release: (uri) => void disk.delete(uri),
};
