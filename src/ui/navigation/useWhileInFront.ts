import { useIsFocused } from '@react-navigation/native';
import { type EffectCallback, useEffect, useEffectEvent } from 'react';

/** Runs whenever the screen comes to the front; what it answers runs when the screen leaves it. */
export function useWhileInFront(onFront: EffectCallback): void {
  const isInFront = useIsFocused();
  const enter = useEffectEvent(onFront);
  useEffect(() => (isInFront ? enter() : undefined), [isInFront]);
}
