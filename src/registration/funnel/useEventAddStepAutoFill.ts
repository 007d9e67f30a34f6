import { useRef } from 'react';
import { recordStep } from '@/eventForm/flowContext';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { fillStep } from './stepAutofill';

/** Notes each visit of a step, and has it filled at the first one. */
export function useEventAddStepAutoFill(screen: string, isEnabled: boolean): void {
  const isFilled = useRef(false);
  useWhileInFront(() => {
    recordStep(screen);
    if (!isEnabled || isFilled.current) return;
    isFilled.current = true;
    void fillStep(screen);
  });
}
