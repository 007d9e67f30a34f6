import { useEffect, useState } from 'react';
import { checkAdvertiser } from '@/advertiser/advertiserAccess';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';

/** Asks anew whenever Home opens or the session changes; says whether the last try failed, and tries again on demand. */
export function useAdvertiserCheck(): { hasFailed: boolean; tryAgain: () => Promise<boolean> } {
  const memberId = useAtomValue(idState);
  const token = useAtomValue(tokenState);
  const [hasFailed, setHasFailed] = useState(false);

  const tryAgain = async () => {
    const answered = await checkAdvertiser({ silentNetworkAlert: true, alertContext: 'home_workspace_hydration' });
    if (answered !== undefined) setHasFailed(!answered);
    return answered === true;
  };
  useEffect(() => {
    if (memberId && token) tryAgain();
  }, [memberId, token]);
  return { hasFailed, tryAgain };
}
