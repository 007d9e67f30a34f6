import { useEffect, useState } from 'react';
import { watchTyping } from '@/platform/typing';

/** Whether a keyboard covers half of the screen: what stands at its edges can give its room to the content. */
export function useIsTyping(): boolean {
  const [isTyping, setIsTyping] = useState(false);
  useEffect(() => watchTyping(setIsTyping), []);
  return isTyping;
}
