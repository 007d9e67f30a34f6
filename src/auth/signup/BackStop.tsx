import { useEffect, useEffectEvent } from 'react';
import { layOnTop } from '@/platform/layers';

/** Takes one press of Back, the phone's as the browser's, that would otherwise leave the screen. */
export function BackStop({ onBack }: { onBack(): void }) {
  const back = useEffectEvent(onBack);
  useEffect(() => layOnTop(() => back()), []);
  return null;
}
