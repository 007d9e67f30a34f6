import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import type { Row } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

/** How the advertiser's paid participations stand; null when the server doesn't say. */
export async function loadRewardStatus(alertContext: string): Promise<Row | null> {
  const myId = readAtom(idState);
  const token = readAtom(tokenState);
  if (!myId || !token) return null;
  const options = { silentNetworkAlert: true, alertContext, timeoutMs: 8000 };
  try {
    const { status, data } = await APIfetch('advertiser/reward-status', { myId }, options);
    return status === httpStatusCode.SUCCESS && data?.ok === true ? data : null;
  } catch {
    return null;
  }
}
