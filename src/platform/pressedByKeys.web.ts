import type { KeyboardEvent } from 'react';

/** Browsers press only real buttons by Enter and Space. For tabs, tick boxes, choices and links the page does it. */
export const pressedByKeys = {
  onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    const { key, repeat, target, currentTarget } = event;
    // Space turns the page where a link stands.
    const isPress = key === 'Enter' || (key === ' ' && currentTarget.role !== 'link');
    if (!isPress || target !== currentTarget || currentTarget.tagName === 'BUTTON') return;
    event.preventDefault();
    event.stopPropagation();
    if (!repeat) currentTarget.click();
  },
};

let holding: ReturnType<typeof setTimeout> | undefined;

const isPressKey = ({ key, target, currentTarget }: KeyboardEvent<HTMLElement>) =>
  (key === 'Enter' || key === ' ') && target === currentTarget;

/** Browsers press a button as soon as Enter goes down, and know no holding: here a press counts when the key goes up. */
export const heldByKeys = (hold: () => void, delayMs: number) => ({
  onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    if (!isPressKey(event)) return;
    event.preventDefault();
    event.stopPropagation();
    if (event.repeat) return;
    holding = setTimeout(() => {
      holding = undefined;
      hold();
    }, delayMs);
  },
  onKeyUpCapture(event: KeyboardEvent<HTMLElement>) {
    if (!isPressKey(event)) return;
    event.preventDefault();
    event.stopPropagation();
    // The key may have gone down elsewhere, or has been held.
    if (holding === undefined) return;
    clearTimeout(holding);
    holding = undefined;
    event.currentTarget.click();
  },
});

export const reachedByKeys = { ...pressedByKeys, tabIndex: 0 };
