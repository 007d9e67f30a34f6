import type { CSSProperties, FocusEvent } from 'react';
import type { FocusedPlaceProps } from './focus';
import { TEXT_FIELDS } from './typing.web';

const PLACE = '[data-place]';
const HEADINGS = 'h1, h2, h3';
/** A dialog gives the focus to its first button by itself, as soon as it has faded in. */
const FADING_IN = '[aria-modal]:not([role=dialog])';
const LOOK_EVERY_MS = 100;
/** A button that works can't have the focus, and loses it. Some pages wait for their heading, others have none. */
const PATIENCE_MS = 2000;

interface Memory {
  /** What had the focus last, followed by all that was around it: some of that may go away with it. */
  path: HTMLElement[];
  /** The headings that stood there. Another one tells what has come since. */
  titles: (string | null)[];
}

const memories = new WeakMap<Element, Memory>();
/** The last one first. */
let pressed: Element[] = [];
/** Left by the member, by a press beside it or the end of typing. It stays so. */
let letGo: HTMLElement | null = null;
/** Lost the focus because it can't be used while it works. */
let resting: HTMLElement | null = null;
let lost: { place: HTMLElement; at: number } | undefined;

const isSeen = (element: Element) => element.getClientRects().length > 0;

/** On a finger's device a text field would open the keyboard. */
const canTake = (element: Element) =>
  isSeen(element) &&
  !element.matches(':disabled') &&
  !(element.matches(TEXT_FIELDS) && matchMedia('(pointer: coarse)').matches);

const isStillIn = (place: Element, element: Element | null) =>
  element !== null && place.contains(element) && isSeen(element);

const isControl = (target: EventTarget) =>
  target instanceof HTMLElement && (target.tabIndex >= 0 || target.matches(':disabled'));

const headingsIn = (part: Element) => [...part.querySelectorAll<HTMLElement>(HEADINGS)].filter(isSeen);

/** Made to take the focus for whoever listens, until it leaves: a press beside everything would go there too, then. */
const lent = new WeakSet<Element>();

function giveFocus(element: HTMLElement, options?: FocusOptions): void {
  if (element.tabIndex < 0 && !element.hasAttribute('tabindex')) {
    lent.add(element);
    element.tabIndex = -1;
  }
  element.focus(options);
}

document.addEventListener('focusin', (event) => {
  const target = event.target as HTMLElement;
  // Dialogs give the focus to what is around a place when they find nothing in it, or had found it nowhere.
  if (target.querySelector(PLACE)) {
    target.removeAttribute('tabindex');
    return;
  }
  letGo = null;
  resting = null;
  const place = target.closest<HTMLElement>(PLACE);
  if (!place || place === target) return;
  const around = event.composedPath() as HTMLElement[];
  const path = around.slice(0, around.indexOf(place) + 1);
  memories.set(place, { path, titles: headingsIn(place).map(({ textContent }) => textContent) });
});

document.addEventListener('focusout', ({ target, relatedTarget }) => {
  const left = target as HTMLElement;
  // The whole window was left, and will give it back.
  if (left === document.activeElement) return;
  if (lent.has(left)) left.removeAttribute('tabindex');
  if (relatedTarget || !isSeen(left)) return;
  if (left.matches(':disabled')) resting = left;
  else letGo = left;
});

document.addEventListener(
  'mousedown',
  (event) => {
    const place = (event.target as Element).closest<HTMLElement>(PLACE);
    if (!place || event.composedPath().some(isControl)) return;
    const focused = document.activeElement;
    if (focused instanceof HTMLElement && lent.has(focused)) focused.blur();
    letGo = place;
  },
  true,
);

document.addEventListener(
  'click',
  () => {
    if (document.activeElement) pressed = [document.activeElement, ...pressed].slice(0, 10);
  },
  true,
);

/** Where the focus belongs in a place: on what had it, on what has come instead, or on what is nearest to where it was. */
function goalIn(place: HTMLElement, isLate: boolean): Element | undefined {
  const { path, titles } = memories.get(place) ?? { path: [], titles: [] };
  const [last, ...around] = path;
  if (last && !isLate && canTake(last)) return last;
  const news = headingsIn(place).find(({ textContent }) => !titles.includes(textContent));
  if (news) return news;
  if (last?.matches(':disabled') && isSeen(last) && !isLate) return;
  for (const part of around) {
    const nearest = headingsIn(part)[0] ?? pressed.find((one) => part.contains(one) && canTake(one));
    if (nearest) return nearest;
  }
  return isLate ? place : undefined;
}

/**
 * Browsers drop the focus when what had it is covered, rests or goes away: a screen reader then says nothing, and the
 * keyboard begins anywhere. Here it comes back to the place in front.
 */
function keepFocus(): void {
  // The pages come first in the document, then what lies over them.
  const place = [...document.querySelectorAll<HTMLElement>(`${PLACE}:not([inert])`)].at(-1);
  const focused = document.activeElement;
  const isLost = place && focused?.contains(place);
  // A press on a scroll bar takes the focus from nothing.
  if (!isLost) letGo = null;
  if (!isLost || place.closest(FADING_IN) || isStillIn(place, letGo)) {
    lost = undefined;
    return;
  }
  if (lost?.place !== place) {
    lost = { place, at: Date.now() };
    return;
  }
  if (resting?.matches(':disabled') && isStillIn(place, resting)) lost.at = Date.now();
  const goal = goalIn(place, Date.now() - lost.at > PATIENCE_MS);
  if (!(goal instanceof HTMLElement) || goal === focused) return;
  giveFocus(goal, { preventScroll: true });
}
setInterval(keepFocus, LOOK_EVERY_MS);

const FILLING: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minWidth: 0, minHeight: 0 };

export const FocusedPlace = ({ isInFront, children }: FocusedPlaceProps) => (
  <div data-place inert={!isInFront} style={FILLING}>
    {children}
  </div>
);

/** Given to a dialog. Its steps have headings of their own, and some come late. */
export const namedByHeading = {
  onFocus({ currentTarget }: FocusEvent<HTMLElement>) {
    const name = currentTarget.querySelector(HEADINGS)?.textContent;
    if (name) currentTarget.ariaLabel = name;
  },
};

export function focusPart(part: object | null): void {
  if (part instanceof HTMLElement) giveFocus(part);
}

/** The mouse leaves the focus on what it has pressed, and means nothing by it. */
export const followFocus = (tell: (isWithin: boolean) => void) => ({
  onFocus: ({ target }: FocusEvent<HTMLElement>) => tell(target.matches(':focus-visible')),
  onBlur: () => tell(false),
});
