import { files } from '@/platform/files';

/** By the address. A browser's own addresses say nothing: what was prepared there is a JPEG. */
export function extensionOf(address: string): string {
  const name = address.replace(/\?.*$/s, '').split('/').at(-1) ?? '';
  const extension = /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? 'jpg';
  return extension === 'jpeg' ? 'jpg' : extension;
}

export function typeOfPicture(address: string): string {
  const extension = extensionOf(address);
  return `image/${extension === 'jpg' ? 'jpeg' : extension}`;
}

/** A picture's bytes as an address, for who can't open a file of this device. */
export const embeddedPicture = async (uri: string): Promise<string> =>
  `data:${typeOfPicture(uri)};base64,${await files.readBase64(uri)}`;
