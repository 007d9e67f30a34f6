import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { useAtomSetter, useAtomValue } from '@/core/atoms/hooks';
import { keyboardHeightState } from '@/core/atoms/settings';

/** Tells the screens with an input bar how much of them the keyboard covers. */
export function KeyboardHeightContainer() {
  const setHeight = useAtomSetter(keyboardHeightState);
  const isChatOpen = useAtomValue(nowSeeChatRoomState) !== undefined;

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', (event) => setHeight(event?.endCoordinates?.height ?? 0));
    const hidden = Keyboard.addListener('keyboardDidHide', () => {
      // A chat room opens its own panels in the keyboard's place.
      if (!isChatOpen) setHeight(0);
    });
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [isChatOpen, setHeight]);

  return null;
}
