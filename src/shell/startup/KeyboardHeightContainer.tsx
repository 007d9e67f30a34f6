import { useEffect } from 'react';
import { DeviceEventEmitter, Keyboard } from 'react-native';
import { keyboardHeightState, lastKeyboardHeightState } from '@/core/atoms/settings';
import { writeAtom } from '@/core/atoms/store';

/** Tells the screens with an input bar how much of them the keyboard covers. */
export function KeyboardHeightContainer() {
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', (event) => {
      const height = event?.endCoordinates?.height ?? 0;
      writeAtom(keyboardHeightState, height);
      writeAtom(lastKeyboardHeightState, height);
    });
    const hidden = Keyboard.addListener('keyboardDidHide', () => writeAtom(keyboardHeightState, 0));
    // When Android closes the app's window with the keyboard up, it never says that this has gone. Opened again, every
    // page would leave room for it.
    DeviceEventEmitter.emit('keyboardDidHide');
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);

  return null;
}
