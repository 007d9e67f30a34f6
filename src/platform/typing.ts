import { Keyboard } from 'react-native';

/** Says whenever the keyboard on the screen has come up or gone. */
export function watchTyping(listener: (isTyping: boolean) => void): () => void {
  const shown = Keyboard.addListener('keyboardDidShow', () => listener(true));
  const hidden = Keyboard.addListener('keyboardDidHide', () => listener(false));
  return () => {
    shown.remove();
    hidden.remove();
  };
}
