import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';

/** A browser's Back closes what lies over a screen, and the screen stays. Phones tell the dialog by themselves. */
export function useBrowserBack(isOpen: boolean, close: () => void): void {
  const screen = use(NavigationContext);
  const onBack = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen || Platform.OS !== 'web') return;
    return screen?.addListener('beforeRemove', (event) => {
      // Whoever leads the member on elsewhere may do so.
      if (event.data.action.type !== 'GO_BACK') return;
      event.preventDefault();
      onBack();
    });
  }, [isOpen, screen]);
}
