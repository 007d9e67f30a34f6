import { CryptoDigestAlgorithm, digest } from 'expo-crypto';
import { File, FileMode, Paths } from 'expo-file-system';
import { protectedAddress } from './linkScheme';

/** A file that may not fit into the memory. */
export interface LongFile {
  size: number;
  /** Fewer bytes at the file's end. */
  read(at: number, length: number): Promise<Uint8Array<ArrayBuffer>>;
}

/** Bytes that take the place of as many others. */
export interface Patch {
  at: number;
  bytes: Uint8Array<ArrayBuffer>;
}

export interface Files {
  /** Copies a file or a web picture into the folder that the phone may empty, and gives the copy's address. */
  copyToCache(uri: string, name: string): Promise<string>;
  /** The file as a part of a form. A phone takes the type on trust, a browser knows it. */
  formPart(uri: string, name: string, type: string): Promise<Blob>;
  readBase64(uri: string): Promise<string>;
  /** The address of a changed copy, or of the file itself where `change` has nothing to change in its bytes. */
  rewrite(uri: string, change: (bytes: Uint8Array<ArrayBuffer>) => Uint8Array<ArrayBuffer> | null): Promise<string>;
  /** The same for a long file, which keeps its length. */
  patch(uri: string, find: (file: LongFile) => Promise<Patch[]>): Promise<string>;
  /** The SHA-256 of its bytes. */
  sha256(uri: string): Promise<ArrayBuffer>;
  /** For a copy that nobody reads any more: a browser keeps it in its memory until then. */
  release(uri: string): void;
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
  async patch(uri, find) {
    const file = new File(uri);
    const source = file.open(FileMode.ReadOnly);
    const read: LongFile['read'] = (at, length) => {
      source.offset = at;
      return source.readBytes(length);
    };
    const patches = await find({ size: file.size, read }).finally(() => source.close());
    if (patches.length === 0) return uri;
    const copy = new File(Paths.cache, `${Date.now()}-${file.name}`);
    await file.copy(copy);
    const target = copy.open(FileMode.ReadWrite);
    try {
      for (const { at, bytes } of patches) {
        target.offset = at;
        await target.writeBytes(bytes);
      }
    } finally {
      target.close();
    }
    return copy.uri;
  },
  sha256: async (uri) => digest(CryptoDigestAlgorithm.SHA256, await new File(uri).bytes()),
  // The phone empties its cache by itself, and what is being sent is read only then.
  release() {},
};
