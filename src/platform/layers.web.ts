import { onBackButton } from './backButton.web';

interface Page {
  /** The entry with which the page begins. Those after it, up to the next page, belong to what lay over it. */
  at: number;
  url: string;
}

/**
 * A browser's Back only knows entries of its history, so everything that lies over a page has one of its own there. Each
 * goes with what it stood for, so that every press of Back does one thing, however fast they come.
 */
interface Place {
  /** How many entries lie beneath this one. */
  at: number;
  /** Those up to this one. */
  pages: Page[];
  /** When the first of them took the place of all before it. */
  since: number;
}

/** What closes often makes room for a page or a question, which takes its entry. */
const SETTLING_MS = 100;
/** Time for the browser to leave the app, where another page lies before it. */
const LEAVING_MS = 500;
/** A page that is still there so long after it was to be left has stayed, or its next one is too slow to wait for. */
const STAYED_MS = 10_000;

const open: (() => void)[] = [];
const native = {
  go: history.go.bind(history),
  push: history.pushState.bind(history),
  replace: history.replaceState.bind(history),
};

const placeIn = (state: { place?: Place } | null): Place =>
  state?.place ?? { at: 0, pages: [{ at: 0, url: location.href }], since: 0 };
const startOf = ({ pages }: Place): number => pages.at(-1)?.at ?? 0;
let here = placeIn(history.state);
/** What the navigation wrote there. */
let written: object = history.state;

function write(how: 'push' | 'replace', data: object, place: Place): void {
  here = place;
  written = data;
  native[how]({ ...data, place }, '', place.pages.at(-1)?.url);
}

/** Entries of what has closed are on their way out: what the app writes meanwhile is written again beneath them. */
let dropping: { from: Place; to: number; again: (() => void)[] } | undefined;
/** Where the app has sent the history, until it arrives. */
let goal: number | undefined;

function goBy(steps: number): void {
  // The browser sends no event when it leaves the app's first page, and doesn't say whether anything lies before that.
  goal = here.at + steps < 0 ? undefined : here.at + steps;
  native.go(steps);
}

function coverPage(): void {
  while (here.at - startOf(here) < open.length) write('push', written, { ...here, at: here.at + 1 });
}

/** Takes the entries of what has closed out of the way. */
function dropSpare(): void {
  const to = startOf(here) + open.length;
  if (dropping || goal !== undefined || here.at <= to) return;
  // A frame on its way to its next page would stay where it is: the end of a payment got lost so. Back can wait.
  if (window.length > 0) return;
  dropping = { from: here, to, again: [] };
  native.go(to - here.at);
}

let settling: ReturnType<typeof setTimeout> | undefined;
let leavingUntil = 0;

/** While the page is being left, also for a reload of itself, the browser would stay on it. Back can wait. */
function dropSpareSoon(): void {
  clearTimeout(settling);
  settling = setTimeout(dropSpare, Math.max(SETTLING_MS, leavingUntil - Date.now()));
}

addEventListener('beforeunload', () => {
  leavingUntil = Date.now() + STAYED_MS;
  dropSpareSoon();
});

/** Brings the history in line with what lies over the page, once all has been shown that a press has changed. */
function settleSoon(): void {
  setTimeout(() => !dropping && goal === undefined && coverPage());
  dropSpareSoon();
}

history.pushState = (data, title, url) => {
  dropping?.again.push(() => history.pushState(data, title, url));
  goal = undefined;
  const isCovered = here.at > startOf(here);
  const at = isCovered ? here.at : here.at + 1;
  write(isCovered ? 'replace' : 'push', data, { ...here, at, pages: [...here.pages, { at, url: String(url) }] });
  settleSoon();
};
history.replaceState = (data, title, url) => {
  dropping?.again.push(() => history.replaceState(data, title, url));
  const page = { at: startOf(here), url: String(url ?? location.href) };
  write('replace', data, { ...here, pages: [...here.pages.slice(0, -1), page] });
};
history.go = (steps = 0) => {
  if (dropping) return void dropping.again.push(() => history.go(steps));
  const target = steps < 0 ? here.pages.at(steps - 1) : undefined;
  goBy(target ? target.at - here.at : steps);
};

/** The page that shows takes the place of all others: the browser keeps their entries, but none leads to them. */
export function forgetOtherPages(): void {
  dropping?.again.push(forgetOtherPages);
  const url = here.pages.at(-1)?.url ?? location.href;
  write('replace', history.state, { at: here.at, pages: [{ at: here.at, url }], since: Date.now() });
}

/** Back from the first page leads out of the app, as on a phone; where nothing lies beyond it, the page stays. */
function passForgotten({ at }: Place): void {
  const isBack = at < here.at;
  if (isBack) native.go(-at - 1);
  setTimeout(
    () => {
      const steps = here.at - placeIn(history.state).at;
      if (steps !== 0) native.go(steps);
    },
    isBack ? LEAVING_MS : 0,
  );
}

/** The page's address may have changed while something lay over it. */
const returnTo = (data: object, next: Place, { pages }: Place) =>
  write('replace', data, { ...next, pages: pages.slice(0, next.pages.length) });

/** Gives the page that shows, and what lies over it, new entries above the one to which the history has gone. */
function stayAbove({ at, pages }: Place): void {
  const url = here.pages.at(-1)?.url ?? location.href;
  write('push', written, { ...here, at: at + 1, pages: [...pages, { at: at + 1, url }] });
  coverPage();
}

/** Answers whether the history only moved because something had closed before. */
function follow(data: object, next: Place): boolean {
  if (!dropping || next.at > dropping.to) return dropping !== undefined;
  const { from, to, again } = dropping;
  dropping = undefined;
  here = { ...from, at: to };
  // A press of Back came in between, and has led on from there.
  if (next.at < to) return false;
  returnTo(data, next, from);
  for (const act of again) act();
  settleSoon();
  return true;
}

// Heard before the navigation hears it, for which nothing has happened while the page is the same.
addEventListener(
  'popstate',
  (event) => {
    const next = placeIn(event.state);
    if (follow(event.state, next)) return event.stopImmediatePropagation();
    if (next.since !== here.since) {
      goal = undefined;
      event.stopImmediatePropagation();
      return passForgotten(next);
    }
    const before = here;
    const isBack = next.at < before.at;
    const isSamePage = startOf(next) === startOf(before);
    settleSoon();
    if (isBack && !isSamePage && goal === undefined && open.length > 0) {
      // Pressed before the page was covered, which it is by now.
      event.stopImmediatePropagation();
      stayAbove(next);
      return open.at(-1)?.();
    }
    here = next;
    written = event.state;
    if (isBack) returnTo(event.state, next, before);
    if (isSamePage) event.stopImmediatePropagation();
    // A press came before the history was where the app has sent it: both count.
    if (isSamePage && isBack && goal !== undefined && here.at > goal) return;
    goal = undefined;
    if (!isSamePage || !isBack) return;
    const layersLeft = here.at - startOf(here);
    // What has just closed still had its entry.
    if (open.length <= layersLeft) return goBy(open.length - 1 - layersLeft);
    for (const close of open.slice(layersLeft).reverse()) close();
  },
  true,
);

/** Lets Back and Escape close what has been laid over a page, the newest first. Answers how to take it away again. */
export function layOnTop(close: () => void): () => void {
  open.push(close);
  coverPage();
  const ignoreEscape = onBackButton(() => {
    close();
    return true;
  });
  return () => {
    open.splice(open.indexOf(close), 1);
    ignoreEscape();
    settleSoon();
  };
}
