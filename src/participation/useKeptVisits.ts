import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { watchForeground } from '@/platform/foreground';
import { sendKeptVisits } from './visitProof';

/** Sends the visits that the server hasn't got yet, whenever the screen or the app comes to the front. */
export function useKeptVisits(onSent?: () => void): void {
  const memberId = useAtomValue(idState);
  const isFocused = useIsFocused();
  const told = useEffectEvent(() => onSent?.());

  useEffect(() => {
    if (!isFocused || !memberId) return;
    const send = () => sendKeptVisits(memberId).then(told);
    send();
    return watchForeground((inFront) => {
      if (inFront) send();
    });
  }, [isFocused, memberId]);
}
