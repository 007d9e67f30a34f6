import { useEffect, useRef, useState } from 'react';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { useSettled } from './steadyHands';

/**
 * Brings the cart up once the customer has put something in, and takes it away with the last of `count` products. Who has
 * seen it goes on choosing, and finds it in the bar beneath; `isChoice` for a single choice, which ends with it each time.
 */
export function useCartSheet(count: number, isChoice: boolean) {
  const sheet = useRef<BottomSheetHandle>(null);
  // Only when they have stopped tapping: each tap counts, and none lands on what slides in.
  const [added, setAdded] = useState(0);
  const settledAdded = useSettled(added);
  const wasShown = useRef(false);
  useEffect(() => {
    if (settledAdded === 0 || (wasShown.current && !isChoice)) return;
    wasShown.current = true;
    sheet.current?.present();
  }, [settledAdded, isChoice]);

  const settledCount = useSettled(count);
  const isEmpty = count === 0 && settledCount === 0;
  useEffect(() => {
    if (isEmpty) sheet.current?.dismiss();
  }, [isEmpty]);

  return {
    cartSheet: sheet,
    noteAdded: () => setAdded((times) => times + 1),
    isFilled: count > 0 && settledCount > 0,
  };
}
