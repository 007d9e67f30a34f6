import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAskOnReturn } from '@/core/loading';
import { sendKeptVisits } from './visitProof';

/** Sends the visits that the server hasn't got yet, whenever the screen or the app comes to the front. */
export function useKeptVisits(onSent?: () => void): void {
  const memberId = useAtomValue(idState);
  useAskOnReturn(String(memberId), () => {
    if (memberId) void sendKeptVisits(memberId).then(onSent);
  });
}
