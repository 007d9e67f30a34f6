import { files } from './files.web';
import type { KeptPictures } from './keptPictures';

/** The addresses that this page can read, by the one under which each picture was kept. */
const readable = new Map<string, string>();

export const keptPictures: KeptPictures = {
  async keep(uri) {
    const bytes = await files.formPart(uri, '', '');
    readable.set(uri, uri);
    return bytes;
  },
  show(uri, kept) {
    const address = readable.get(uri) ?? URL.createObjectURL(kept as Blob);
    readable.set(uri, address);
    return address;
  },
  names: () => [],
  remove() {},
};
