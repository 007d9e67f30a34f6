import { File, Paths } from 'expo-file-system';

export interface Files {
  /** Copies into the folder that the phone may empty, and gives the copy's address. */
  copyToCache(uri: string, name: string): Promise<string>;
  /** The file as a part of a form. A phone takes the type on trust, a browser knows it. */
  formPart(uri: string, name: string, type: string): Promise<Blob>;
  readBase64(uri: string): Promise<string>;
}

export const files: Files = {
  async copyToCache(uri, name) {
    const copy = new File(Paths.cache, name);
    await new File(uri).copy(copy, { overwrite: true });
    return copy.uri;
  },
  async formPart(uri, name, type) {
    const file = new File(uri);
    if (!file.exists) throw new Error('FILE_NOT_FOUND');
    // The phone's fetch takes no {uri} parts; it asks a part for its name, its type and its bytes.
    return { name, type, size: file.size, bytes: () => file.bytes() } as unknown as Blob;
  },
  readBase64: (uri) => new File(uri).base64(),
};
