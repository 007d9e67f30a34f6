import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';

/** The list stands on its head there, and browsers turn the wheel with it. */
export function ChatList<Item>({ ref, ...props }: FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> }) {
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(ref, () => list.current as FlashListRef<Item>, []);
  useEffect(() => {
    const node: HTMLElement | undefined = list.current?.getScrollableNode();
    const turn = (event: WheelEvent) => {
      if (event.ctrlKey || !node) return;
      event.preventDefault();
      const unit = event.deltaMode === WheelEvent.DOM_DELTA_LINE ? 16 : 1;
      node.scrollTop -= event.deltaY * unit;
    };
    node?.addEventListener('wheel', turn, { passive: false });
    return () => node?.removeEventListener('wheel', turn);
  }, []);
  return <FlashList ref={list} {...props} />;
}
