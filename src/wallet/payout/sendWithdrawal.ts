import { newId } from '@/core/analytics/session';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { type Answer, isDone } from '@/core/http/isDone';
import { whileOpen } from '@/core/http/session';
import { toldReason } from '@/core/http/toldReason';
import { UNANSWERED_WITHDRAWAL_PREFIX } from '@/core/storage/keys';
import { loadJson, removeItem, saveJson } from '@/core/storage/keyValueStore';
import { isRow, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { CSWithdraw } from '@/core/wire/rest/points';

type Outcome =
  | { made: true }
  | { made: false; message: string }
  /** The server may have made the withdrawal or not. */
  | { made: 'unknown' };

const TRY_LATER: Outcome = { made: false, message: '잠시 후 다시 시도해주세요.' };

const storageKey = () => `${UNANSWERED_WITHDRAWAL_PREFIX}${readAtom(idState)}`;

export const newWithdrawal = (point: number): CSWithdraw => ({ point, requestId: newId('withdrawal') });

/** The withdrawal that the member confirmed and nobody has answered yet, also from before a restart. */
export async function loadUnanswered(): Promise<CSWithdraw | null> {
  const stored = await loadJson<CSWithdraw>(storageKey()).catch(() => null);
  return isRow(stored) && Number.isInteger(stored.point) && readText(stored, 'requestId') ? stored : null;
}

/**
 * Sends a withdrawal, or sends it again: under its id the server makes it once. It is kept on the phone until there is
 * a yes or a no, so that no other one is made in its place.
 */
export async function sendWithdrawal(withdrawal: CSWithdraw): Promise<Outcome> {
  const key = storageKey();
  const isKept = await whileOpen(saveJson(key, withdrawal)).then(
    () => true,
    () => false,
  );
  if (!isKept) return TRY_LATER;
  const options = { silentNetworkAlert: true, alertContext: 'withdrawal' };
  const answer = await APIfetch('withdrawPoint', withdrawal, options).catch(() => null);
  const outcome: Outcome = answer ? outcomeOf(answer) : { made: 'unknown' };
  if (outcome.made !== 'unknown') await removeItem(key);
  return outcome;
}

/**
 * A server in trouble says "no" only in words for members. What a crash or a gateway writes doesn't know what became of
 * the withdrawal.
 */
export function outcomeOf(answer: Answer): Outcome {
  const { status, data } = answer;
  const message = toldReason(data);
  if (isDone(answer)) return { made: true };
  if (status === httpStatusCode.FORBIDDEN) return { made: false, message: '자신의 포인트를 확인해주세요.' };
  if (status === httpStatusCode.SERVERERROR && message) return { made: false, message };
  const isRefusal =
    (status === httpStatusCode.SUCCESS && isRow(data)) ||
    (status >= 400 && status < 500 && status !== httpStatusCode.UNAUTHORIZED && status !== 408);
  return isRefusal ? TRY_LATER : { made: 'unknown' };
}
