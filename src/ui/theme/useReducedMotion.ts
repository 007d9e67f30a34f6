import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Asked for at the start, because what appears with a movement can't wait for the answer. */
let isReducedNow = true;
const asked = AccessibilityInfo.isReduceMotionEnabled().then(
  (isReduced) => {
    isReducedNow = isReduced;
  },
  () => {},
);

/** Whether the member asked the phone for fewer movements. */
export function useReducedMotion(): boolean {
  const [isReduced, setIsReduced] = useState(isReducedNow);
  useEffect(() => {
    void asked.then(() => setIsReduced(isReducedNow));
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', (isOn) => {
      isReducedNow = isOn;
      setIsReduced(isOn);
    });
    return () => subscription?.remove();
  }, []);
  return isReduced;
}
