/*
 * Works on files by address in a browser: each operation fetches the whole content as a Blob, and
 * a changed file becomes a new object URL while the old one stays as it was. Where nothing
 * changes, the caller gets the same address back.
 */
import type { Files, Patch } from './files';

async function read(uri: string): Promise<Blob> {
  const answer = await fetch(uri);
  if (!answer.ok) throw new Error('FILE_NOT_FOUND');
  return answer.blob();
}

/**
 * Overwrites without moving anything: patches at 6 (two bytes) and 2 (one byte) of ten give 0–2,
 * new, 3–6, new, 8–10, still ten bytes. They must not overlap, or the result would grow.
 */
function patched(file: Blob, patches: Patch[]): Blob {
  const parts: BlobPart[] = [];
  let end = 0;
  for (const { at, bytes } of [...patches].sort((one, other) => one.at - other.at)) {
    parts.push(file.slice(end, at), bytes);
    end = at + bytes.length;
  }
  return new Blob([...parts, file.slice(end)], { type: file.type });
}

export const files: Files = {
  // What a page was given stays readable for as long as the page lives.
  copyToCache: async (uri) => uri,
  formPart: read,
  // A page that came over plain HTTP has no digests.
  sha256: async (uri) => crypto.subtle.digest('SHA-256', await (await read(uri)).arrayBuffer()),
  async rewrite(uri, change) {
    const file = await read(uri);
    const changed = change(new Uint8Array(await file.arrayBuffer()));
    return changed ? URL.createObjectURL(new Blob([changed], { type: file.type })) : uri;
  },
  async patch(uri, find) {
    const file = await read(uri);
    const readPart = async (at: number, length: number) =>
      new Uint8Array(await file.slice(at, at + length).arrayBuffer());
    const patches = await find({ size: file.size, read: readPart });
    return patches.length > 0 ? URL.createObjectURL(patched(file, patches)) : uri;
  },
  release: URL.revokeObjectURL,
  async readBase64(uri) {
    const file = await read(uri);
    return new Promise((resolve, reject) => {
      const reader = new FileReader();
      // A data URL carries its type before the first comma; only the Base64 after it is wanted.
      reader.onload = () => resolve(String(reader.result).replace(/^.*?,/, ''));
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(file);
    });
  },
};
