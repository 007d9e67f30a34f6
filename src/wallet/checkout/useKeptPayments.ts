import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAskOnReturn } from '@/core/loading';
import { confirmKeptPayments } from './unconfirmedPayments';

/** Has taken payments confirmed whenever the screen or the app comes to the front. */
export function useKeptPayments(everyMs?: number): void {
  const memberId = useAtomValue(idState);
  useAskOnReturn(String(memberId), () => void (memberId && confirmKeptPayments()), everyMs);
}
