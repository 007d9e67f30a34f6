import { useRef, useState } from 'react';
import { DOUBLE_TAP_MS } from '@/ui/controls/useJustShown';

/** The steps of a signup, which have the button that leads on in the same place. */
export function useSignupStep(first: number) {
  const [step, setStep] = useState(first);
  const openedAt = useRef(0);
  return {
    step,
    setStep,
    /** Where nothing is left to do in the next step, the second tap of a double tap would end that one too. */
    goOnFrom(now: number, isNextReady: boolean): void {
      openedAt.current = isNextReady ? Date.now() : 0;
      setStep(now + 1);
    },
    isSecondTap: (): boolean => Date.now() - openedAt.current < DOUBLE_TAP_MS,
  };
}
