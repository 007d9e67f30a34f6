import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Whether the phone reads the screen aloud. Browsers don't tell. */
export function useScreenReader(): boolean {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    if (Platform.OS === 'web') return;
    AccessibilityInfo.isScreenReaderEnabled().then(setIsOn, () => {});
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn);
    return () => subscription.remove();
  }, []);
  return isOn;
}
