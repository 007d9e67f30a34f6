import { type CSSProperties, type FocusEvent, useEffect, useRef } from 'react';
import type { FocusedPlaceProps } from './focus';
import { TEXT_FIELDS } from './typing.web';

const HEADINGS = 'h1, h2, h3';
const LOOK_EVERY_MS = 100;
/** Some pages are a picture or a map, without a heading. */
const HEADING_COMES_MS = 2000;

/** A button that works can't have the focus, and loses it. */
const RESTING = ':disabled, [aria-disabled=true]';
const WORK_ENDS_MS = 2000;

/** What had the focus lately, the last one first. A dialog may have taken it before it hears of itself. */
let lately: HTMLElement[] = [];
document.addEventListener('focusin', ({ target }) => {
  lately = [target as HTMLElement, ...lately].slice(0, 5);
});

const isVisible = (element: HTMLElement) => element.isConnected && element.getClientRects().length > 0;

/** What isn't pressed or typed into takes the focus only for whoever listens. */
function focusHeading(place: HTMLElement): void {
  const title = place.querySelector<HTMLElement>(HEADINGS);
  if (!title) return;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}

/** Once a dialog has gone: to what opened it, or to the heading of what has taken that one's place. */
function returnFocus(dialog: HTMLElement | null, opener: HTMLElement | null, place: HTMLElement | null): void {
  const since = Date.now();
  const timer = setInterval(() => {
    // It fades out with the focus.
    if (dialog?.isConnected && dialog.contains(document.activeElement)) return;
    const isLate = Date.now() - since > WORK_ENDS_MS;
    if (document.activeElement !== document.body || isLate) clearInterval(timer);
    else if (!opener || !isVisible(opener)) focusHeading(place?.isConnected ? place : document.body);
    else if (!opener.matches(`${RESTING}, ${TEXT_FIELDS}`)) opener.focus({ preventScroll: true });
  }, LOOK_EVERY_MS);
}

const FILLING: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minWidth: 0, minHeight: 0 };

/**
 * Browsers drop the focus when what had it is covered or goes away: a screen reader then says nothing, and the keyboard
 * begins anywhere. It comes to the heading of a new place, as soon as that stands there, and to where it was in an old one.
 */
export function FocusedPlace({ isInFront, hasSteps = false, children }: FocusedPlaceProps) {
  const own = useRef<HTMLDivElement>(null);
  const last = useRef<HTMLElement>(null);

  useEffect(() => {
    if (!isInFront || !hasSteps) return;
    const dialog = own.current;
    const opener = lately.find((element) => !dialog?.contains(element)) ?? null;
    const beneath = opener?.closest<HTMLElement>('[data-place]') ?? null;
    return () => returnFocus(dialog, opener, beneath);
  }, [isInFront, hasSteps]);

  useEffect(() => {
    const place = own.current;
    if (!place || !isInFront) return;
    const since = Date.now();
    const look = () => {
      const focused = document.activeElement;
      const isFound = place.contains(focused);
      if (isFound && !hasSteps) clearInterval(timer);
      // The place itself has it only until a step with a heading comes.
      const isPending = hasSteps && focused === place;
      // What lies over the place may have it.
      if (!isPending && (isFound || !focused?.contains(place))) return;
      const isLastThere = !isPending && last.current && isVisible(last.current);
      // A button may rest while it works.
      if (isLastThere && hasSteps) return;
      const isLate = Date.now() - since > HEADING_COMES_MS;
      const title = place.querySelector<HTMLElement>(HEADINGS) ?? (isLate ? place : null);
      if (title) title.tabIndex = -1;
      // A text field would open the keyboard on the screen.
      const isKept = isLastThere && !last.current?.matches(TEXT_FIELDS);
      (isKept ? last.current : title)?.focus({ preventScroll: true });
    };
    const timer = setInterval(look, LOOK_EVERY_MS);
    const remember = ({ target }: Event) => {
      last.current = target as HTMLElement;
    };
    place.addEventListener('focusin', remember);
    return () => {
      clearInterval(timer);
      place.removeEventListener('focusin', remember);
    };
  }, [isInFront, hasSteps]);

  return (
    <div ref={own} data-place style={FILLING}>
      {children}
    </div>
  );
}

/** Given to a dialog. Its steps have headings of their own, and some come late. */
export const namedByHeading = {
  onFocus({ currentTarget }: FocusEvent<HTMLElement>) {
    const name = currentTarget.querySelector(HEADINGS)?.textContent;
    if (name) currentTarget.ariaLabel = name;
  },
};

export function focusPart(part: object | null): void {
  if (!(part instanceof HTMLElement)) return;
  part.tabIndex = -1;
  part.focus();
}

/** The mouse leaves the focus on what it has pressed, and means nothing by it. */
export const followFocus = (tell: (isWithin: boolean) => void) => ({
  onFocus: ({ target }: FocusEvent<HTMLElement>) => tell(target.matches(':focus-visible')),
  onBlur: () => tell(false),
});
