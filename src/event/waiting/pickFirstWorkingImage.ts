import { Image } from 'react-native';
import { fetchWithTimeout } from '@/core/http/request';
import { withTimeout } from '@/core/wait';
import { getFirstDisplayableImageUri, isLocalRenderableUri } from '../eventImages';

const PATIENCE_MS = 3500;

/** One answer for each address, also for those who ask while it is on its way. */
const answers = new Map<string, Promise<boolean>>();

async function probe(address: string): Promise<boolean> {
  try {
    return Boolean(await withTimeout(Image.prefetch(address), PATIENCE_MS, 'image_prefetch_timeout'));
  } catch {
    return fetchWithTimeout(address, { method: 'HEAD' }, PATIENCE_MS).then(
      ({ ok }) => ok,
      () => false,
    );
  }
}

function works(address: string): Promise<boolean> {
  const answer = answers.get(address) ?? probe(address);
  answers.set(address, answer);
  return answer;
}

/** The first picture that is really there; the rest is not even asked for. */
export async function pickFirstWorkingImage(addresses: readonly unknown[]): Promise<string | null> {
  for (const entry of addresses) {
    const address = getFirstDisplayableImageUri([entry]);
    if (address && (isLocalRenderableUri(address) || (await works(address)))) return address;
  }
  return null;
}
