/*
 * Runs checkAdvertiser from an effect whenever the member id or token changes, and on request, and
 * keeps whether the latest answer failed.
 */
import { useEffect, useState } from 'react';
import { checkAdvertiser } from '@/advertiser/access/advertiserAccess';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';

/** Asks anew in every session; says whether the last try failed, and tries again on demand. */
export function useAdvertiserCheck(): { hasFailed: boolean; tryAgain: () => Promise<boolean> } {
  const memberId = useAtomValue(idState);
  const token = useAtomValue(tokenState);
  const [hasFailed, setHasFailed] = useState(false);

  const check = async (once: boolean) => {
    const isAnswered = await checkAdvertiser({}, { once });
    setHasFailed(!isAnswered);
    return isAnswered;
  };
  useEffect(() => {
    // Waits until both are there: while one is empty, nothing is asked and hasFailed keeps its
    // last value.
    if (memberId && token) void check(true);
  }, [memberId, token]);
  return { hasFailed, tryAgain: () => check(false) };
}
