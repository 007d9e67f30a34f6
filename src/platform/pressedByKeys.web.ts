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

export const reachedByKeys = { ...pressedByKeys, tabIndex: 0 };
