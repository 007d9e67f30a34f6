import { createContext, type ReactNode, use, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, Modal } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { isLockShownState } from '@/core/atoms/settings';
import { FocusedPlace, namedByHeading } from '@/platform/focus';
import { layOnTop } from '@/platform/layers';
import { OwnLists } from '@/platform/ownLists';
import { runtime } from '@/platform/runtime';

interface LayerProps {
  visible: boolean;
  /** It closes already, and only moves out of sight: Back is for what lies beneath. */
  isLeaving?: boolean;
  /** What Back does, on the phone as in a browser. Without it the layer stays until its owner takes it away. */
  onClose?: () => void;
  /** Shows the screen beneath where the content leaves room. */
  transparent?: boolean;
  animationType?: 'none' | 'slide' | 'fade';
  /** What a screen reader says of it. Its first heading, if it has one, needn't be told. */
  name?: string;
  children: ReactNode;
}

/** For what belongs to the screen lock itself. */
export const LockContext = createContext(false);

/** What would open over the screen lock waits for it. What lies beneath already stays, with all that was done in it. */
function useLockPassed(isWanted: boolean): boolean {
  const isOfLock = use(LockContext);
  const isHeld = useAtomValue(isLockShownState) && !isOfLock;
  const [wasShown, setWasShown] = useState(false);
  const isShown = isWanted && (wasShown || !isHeld);
  if (isShown !== wasShown) setWasShown(isShown);
  return isShown;
}

/** Rises once a layer is open without a keyboard: a field in it that begins with the cursor then asks for one again. */
export const KeyboardCallsContext = createContext(1);

/** By then even a slow phone has opened the layer. */
const OPENED_MS = 400;

/**
 * Android brings up no keyboard for a window that is still opening. Without another call a member would see the cursor
 * in the first field, but have to press there before they can type.
 */
function useKeyboardCalls(isOpen: boolean): number {
  const [calls, setCalls] = useState(1);
  useEffect(() => {
    if (!isOpen || !runtime.native) return;
    const timer = setTimeout(() => !Keyboard.isVisible() && setCalls((count) => count + 1), OPENED_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return calls;
}

/** Everything that covers the screen stands in one: it is why Back closes what lies on top, and nothing else. */
export function Layer({
  visible: isWanted,
  isLeaving = false,
  onClose = () => {},
  name,
  children,
  ...look
}: LayerProps) {
  const visible = useLockPassed(isWanted);
  const close = useEffectEvent(onClose);
  const isOpen = visible && !isLeaving;
  const keyboardCalls = useKeyboardCalls(isOpen);
  useEffect(() => (isOpen ? layOnTop(() => close()) : undefined), [isOpen]);
  return (
    <Modal
      {...look}
      {...(name ? { 'aria-label': name } : namedByHeading)}
      visible={visible}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <FocusedPlace isInFront>
        <KeyboardCallsContext value={keyboardCalls}>
          <OwnLists>{children}</OwnLists>
        </KeyboardCallsContext>
      </FocusedPlace>
    </Modal>
  );
}
