import { useEffect, useState } from 'react';
import { watchForeground } from '@/platform/foreground';

/** Whether the member has the app in front of them. Sounds and animations can rest while they haven't. */
export function useIsInFront(): boolean {
  const [isInFront, setIsInFront] = useState(true);
  useEffect(() => watchForeground(setIsInFront), []);
  return isInFront;
}
