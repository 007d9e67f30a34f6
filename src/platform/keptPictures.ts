import { Directory, File, Paths } from 'expo-file-system';

/** A picture that outlives the page or the phone's cache: the address of a copy, or in a browser its bytes. */
export type KeptPicture = string | Blob;

export interface KeptPictures {
  /** Fails when nothing can be read under the address any more. */
  keep(uri: string): Promise<KeptPicture>;
  /** Where the picture can be shown now; `uri` is the address under which it was kept. */
  show(uri: string, kept: KeptPicture): string;
  /** The files that lie beside what is stored. Browsers keep the bytes in the record itself. */
  names(): string[];
  /** Also for one that is gone by now: two may clear up at once. */
  remove(name: string): void;
}

const folder = () => new Directory(Paths.document, 'quillora', 'images');

export const keptPictures: KeptPictures = {
  async keep(uri) {
    const images = folder();
    if (uri.startsWith(images.uri)) {
      if (!new File(uri).exists) throw new Error('FILE_NOT_FOUND');
      return uri;
    }
    images.create({ intermediates: true, idempotent: true });
    // Pickers name their files by chance, so the same name is the same picture.
    const copy = new File(images, uri.replace(/[^\w.]+/g, '-').slice(-120));
    await new File(uri).copy(copy, { overwrite: true });
    return copy.uri;
  },
  show: (_uri, kept) => String(kept),
  names: () => (folder().exists ? folder().list() : []).map(({ name }) => name),
  remove(name) {
    const file = new File(folder(), name);
    if (file.exists) file.delete();
  },
};
