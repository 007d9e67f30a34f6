import { perSession } from '@/core/http/session';
import { embeddedPicture } from '@/core/images/pictureFile';
import { preprocessEventImageAsset } from '@/core/images/prepare';

/** More than any screen here shows, and little enough for a phone's connection. */
const LONGEST_EDGE = 1600;

const addresses = perSession(() => new Map<string, Promise<string>>());

async function embed(uri: string): Promise<string> {
  const photo = await preprocessEventImageAsset({ uri }, { targetSize: LONGEST_EDGE, preserveDocument: true });
  return embeddedPicture(photo?.uri ?? uri);
}

/** No server can open a file of this phone: its picture travels in the address. Calls that go out together share it. */
export function addressForServer(uri: string): Promise<string> {
  if (/^(https?|data):/i.test(uri)) return Promise.resolve(uri);
  const underWay = addresses();
  const started = underWay.get(uri);
  if (started) return started;
  const address = embed(uri).finally(() => underWay.delete(uri));
  underWay.set(uri, address);
  return address;
}
