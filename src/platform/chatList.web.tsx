import { memo, type ReactElement, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import type { ChatListProps } from './chatList';

/** Items are drawn and taken away by the block. Histories are read in pieces of this size, so blocks stay as they are. */
const BLOCK = 20;
/** How far outside of the view items are kept, in pixels. */
const MARGIN = 1200;

const ROW = { display: 'flex', flexDirection: 'column' } as const;

/** A busy page hands over several changes at once: away, then near. */
const isSeen = (changes: IntersectionObserverEntry[]) => changes.at(-1)?.isIntersecting === true;

interface BlockProps<Item> {
  /** The oldest first. */
  items: Item[];
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
  /** Drawn wherever it stands. */
  isWanted: boolean;
}

/** Far from the view only its height is left. */
function PlainBlock<Item>({ items, keyOf, renderItem, isWanted }: BlockProps<Item>) {
  const place = useRef<HTMLDivElement>(null);
  const [height, setHeight] = useState<number | null>(null);
  useEffect(() => {
    const block = place.current;
    if (!block) return;
    const watch = new IntersectionObserver(
      (changes) => setHeight(isSeen(changes) ? null : block.getBoundingClientRect().height),
      { root: block.closest('[data-testid=chat-messages]'), rootMargin: `${MARGIN}px 0px` },
    );
    watch.observe(block);
    return () => watch.disconnect();
  }, []);
  const isDrawn = height === null || isWanted;
  return (
    <div ref={place} style={isDrawn ? undefined : { height }}>
      {isDrawn &&
        items.map((item) => (
          <div key={keyOf(item)} data-key={keyOf(item)} style={ROW}>
            {renderItem(item)}
          </div>
        ))}
    </div>
  );
}

const Block = memo(
  PlainBlock,
  (one, other) =>
    one.renderItem === other.renderItem &&
    one.isWanted === other.isWanted &&
    one.items.length === other.items.length &&
    one.items.every((item, index) => item === other.items[index]),
) as typeof PlainBlock;

interface Cut<Item> {
  items: Item[];
  isBegun: boolean;
  /** The oldest first. */
  blocks: Item[][];
  /** How many of them stood there when the list began; the others have come since. */
  oldBlocks: number;
  /** What was the newest by then: undefined until it begins, empty where it began without any. */
  newestAtFirst: string | undefined;
}

/**
 * A block begins where it began before, whatever is added or taken away around it: the others needn't be drawn anew.
 */
function cutUp<Item>(items: Item[], isBegun: boolean, keyOf: (item: Item) => string, before?: Cut<Item>): Cut<Item> {
  const begins = new Set(before?.blocks.map(([oldest]) => keyOf(oldest as Item)));
  const newestNow = items[0] ? keyOf(items[0]) : '';
  const newestAtFirst = isBegun ? (before?.newestAtFirst ?? newestNow) : undefined;
  const blocks: Item[][] = [];
  let block: Item[] = [];
  let oldBlocks = 0;
  for (const item of [...items].reverse()) {
    const isFirstNew = oldBlocks === blocks.length;
    if (isFirstNew || block.length >= BLOCK || begins.has(keyOf(item))) {
      block = [];
      blocks.push(block);
    }
    block.push(item);
    if (keyOf(item) === newestAtFirst) oldBlocks = blocks.length;
  }
  // The one that was the newest may be gone.
  if (newestAtFirst !== '') oldBlocks ||= blocks.length;
  return { items, blocks, isBegun, oldBlocks, newestAtFirst };
}

/** A reversed column begins at its lower end, and stays where it is when something is added at the top. */
export function ChatList<Item>({
  ref,
  items,
  isBegun,
  keyOf,
  renderItem,
  onReachOldest,
  padding,
}: ChatListProps<Item>) {
  const list = useRef<HTMLDivElement>(null);
  const top = useRef<HTMLDivElement>(null);
  const [wanted, setWanted] = useState<Item>();
  const [cut, setCut] = useState(() => cutUp(items, isBegun, keyOf));
  if (cut.items !== items || cut.isBegun !== isBegun) setCut(cutUp(items, isBegun, keyOf, cut));

  useImperativeHandle(ref, () => ({
    show(index, viewPosition) {
      const item = items[index];
      if (!item || !list.current) return;
      flushSync(() => setWanted(item));
      const row = list.current.querySelector(`[data-key="${CSS.escape(keyOf(item))}"]`)?.getBoundingClientRect();
      const view = list.current.getBoundingClientRect();
      if (row) list.current.scrollTop += row.top - view.top - (1 - viewPosition) * (view.height - row.height);
    },
    showNewest() {
      if (list.current) list.current.scrollTop = 0;
    },
  }));

  const reachOldest = useEffectEvent(onReachOldest);
  // Asked again with each piece: one may not fill the view.
  useEffect(() => {
    const watch = new IntersectionObserver((changes) => isSeen(changes) && reachOldest(), {
      root: list.current,
      rootMargin: `${MARGIN}px 0px 0px`,
    });
    if (top.current) watch.observe(top.current);
    return () => watch.disconnect();
  }, [items.length]);

  const draw = (blocks: Item[][]) =>
    blocks.map((block) => (
      <Block
        key={keyOf(block[0] as Item)}
        items={block}
        keyOf={keyOf}
        renderItem={renderItem}
        isWanted={wanted !== undefined && block.includes(wanted)}
      />
    ));

  return (
    <div
      ref={list}
      data-testid="chat-messages"
      style={{
        flex: 1,
        display: 'flex',
        flexDirection: 'column-reverse',
        overflowY: 'auto',
        overscrollBehavior: 'contain',
      }}
    >
      <div style={{ padding }}>
        {/* The browser holds on to a message instead, or whoever waits here for older ones would be carried past them. */}
        <div ref={top} style={{ height: 1, overflowAnchor: 'none' }} />
        {draw(cut.blocks.slice(0, cut.oldBlocks))}
        {/* A screen reader tells what is added here, and nothing of the older ones that a look back brings. */}
        <div role="log">{draw(cut.blocks.slice(cut.oldBlocks))}</div>
      </div>
    </div>
  );
}
