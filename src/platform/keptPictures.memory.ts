/*
 * Keeps a picture as its bytes from the in-memory disk, and shows them under a new address once
 * the old one is gone.
 */
import { disk } from './files.memory';
import type { KeptPictures } from './keptPictures';

export const keptPictures: KeptPictures = {
  async keep(uri) {
    const bytes = disk.get(uri);
    if (!bytes) throw new Error('FILE_NOT_FOUND');
    return bytes;
  },
  show(uri, kept) {
    if (disk.has(uri)) return uri;
    const address = `${uri}?again`;
    disk.set(address, kept as Blob);
    return address;
  },
  names: () => [],
  remove() {},
};
