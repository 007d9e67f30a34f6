import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { chatContentsType } from '@/core/constants/chat';
import { useIsTyping } from '@/core/useIsTyping';
import { useBackButton } from '@/ui/navigation/useBackButton';
import { useBackStop } from '@/ui/navigation/useBackStop';

/** What stands beneath the line of text. */
export type ComposerMode = keyof typeof chatContentsType;

/** The keyboard and the panels take each other's place, so that the line of text stays where it is. */
export function useComposerMode(input: RefObject<TextInputInstance | null>) {
  const [mode, setMode] = useState<ComposerMode>(chatContentsType.empty);
  const isTyping = useIsTyping();

  const leaveKeyboard = () => setMode((open) => (open === chatContentsType.keyboard ? chatContentsType.empty : open));
  /** A phone's Back takes the keyboard away and leaves the cursor. */
  const followKeyboard = useEffectEvent(() => {
    if (mode === chatContentsType.keyboard) input.current?.blur();
    leaveKeyboard();
  });
  useEffect(() => {
    if (!isTyping) followKeyboard();
  }, [isTyping]);

  useBackButton(() => {
    const isWriting = mode === chatContentsType.keyboard;
    if (isWriting) leaveKeyboard();
    input.current?.blur();
    return isWriting;
  });
  const isPanelOpen = mode === chatContentsType.emoticon || mode === chatContentsType.more;
  useBackStop(isPanelOpen, () => setMode(chatContentsType.empty));

  const toggle = (panel: 'emoticon' | 'more') => {
    if (mode === panel) {
      input.current?.focus();
      return;
    }
    input.current?.blur();
    setMode(panel);
  };
  return { mode, toggle, enterKeyboard: () => setMode(chatContentsType.keyboard), leaveKeyboard };
}
