import { CryptoDigestAlgorithm, digest } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { protectedAddress } from './linkScheme';

export interface Files {
  /** Copies a file or a web picture into the folder that the phone may empty, and gives the copy's address. */
  copyToCache(uri: string, name: string): Promise<string>;
  /** The file as a part of a form. A phone takes the type on trust, a browser knows it. */
  formPart(uri: string, name: string, type: string): Promise<Blob>;
  readBase64(uri: string): Promise<string>;
  /** The address of a changed copy, or of the file itself where `change` has nothing to change in its bytes. */
  rewrite(uri: string, change: (bytes: Uint8Array<ArrayBuffer>) => Uint8Array<ArrayBuffer> | null): Promise<string>;
  /** The SHA-256 of its bytes. */
  sha256(uri: string): Promise<ArrayBuffer>;
}

/** A phone's requests take a file by its address or by its bytes, each road in its own way. */
class FilePart {
  readonly uri: string;
  readonly name: string;
  readonly type: string;

  constructor(uri: string, name: string, type: string) {
    this.uri = uri;
    this.name = name;
    this.type = type;
  }

  // Not a field: those travel to the phone's own side, which takes no functions.
  bytes() {
    return new File(this.uri).bytes();
  }
}

export const files: Files = {
  async copyToCache(uri, name) {
    const copy = new File(Paths.cache, name);
    if (/^https?:/i.test(uri))
      return (await File.downloadFileAsync(protectedAddress(uri), copy, { idempotent: true })).uri;
    await new File(uri).copy(copy, { overwrite: true });
    return copy.uri;
  },
  async formPart(uri, name, type) {
    if (!new File(uri).exists) throw new Error('FILE_NOT_FOUND');
    return new FilePart(uri, name, type) as unknown as Blob;
  },
  readBase64: (uri) => new File(uri).base64(),
  async rewrite(uri, change) {
    const file = new File(uri);
    const changed = change(await file.bytes());
    if (!changed) return uri;
    const copy = new File(Paths.cache, `${Date.now()}-${file.name}`);
    await copy.write(changed);
    return copy.uri;
  },
  sha256: async (uri) => digest(CryptoDigestAlgorithm.SHA256, await new File(uri).bytes()),
};
