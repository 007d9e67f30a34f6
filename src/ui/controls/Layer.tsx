import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { Modal } from 'react-native';
import { layOnTop } from '@/platform/layers';
import { OwnLists } from '@/platform/ownLists';

interface LayerProps {
  visible: boolean;
  /** What Back does, on the phone as in a browser. Without it the layer stays until its owner takes it away. */
  onClose?: () => void;
  /** Shows the screen beneath where the content leaves room. */
  transparent?: boolean;
  animationType?: 'none' | 'slide' | 'fade';
  children: ReactNode;
}

/** Everything that covers the screen stands in one: it is why Back closes what lies on top, and nothing else. */
export function Layer({ visible, onClose = () => {}, children, ...look }: LayerProps) {
  const close = useEffectEvent(onClose);
  useEffect(() => (visible ? layOnTop(() => close()) : undefined), [visible]);
  return (
    <Modal {...look} visible={visible} statusBarTranslucent navigationBarTranslucent onRequestClose={onClose}>
      <OwnLists>{children}</OwnLists>
    </Modal>
  );
}
