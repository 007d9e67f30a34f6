import { onBackButton } from './backButton.web';

interface Page {
  /** The entry with which the page begins. Those after it, up to the next page, belong to what lay over it. */
  at: number;
  url: string;
}

/**
 * A browser's Back only knows entries of its history, so everything that lies over a page gets one of its own there.
 * One that is left over goes unnoticed: Back passes it, and the next page takes its place.
 */
interface Place {
  /** How many entries lie beneath this one. */
  at: number;
  /** Those up to this one. */
  pages: Page[];
  /** When the first of them took the place of all before it. */
  since: number;
}

/** Time for what was asked to close to do so. */
const CLOSING_MS = 500;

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

function write(how: 'push' | 'replace', data: object, place: Place): void {
  here = place;
  native[how]({ ...data, place }, '', place.pages.at(-1)?.url);
}

function coverPage(): void {
  while (here.at - startOf(here) < open.length) write('push', history.state, { ...here, at: here.at + 1 });
}

history.pushState = (data, _title, url) => {
  const isCovered = here.at > startOf(here);
  const at = isCovered ? here.at : here.at + 1;
  write(isCovered ? 'replace' : 'push', data, { ...here, at, pages: [...here.pages, { at, url: String(url) }] });
};
history.replaceState = (data, _title, url) => {
  const page = { at: startOf(here), url: String(url ?? location.href) };
  write('replace', data, { ...here, pages: [...here.pages.slice(0, -1), page] });
};
history.go = (steps = 0) => {
  const target = steps < 0 ? here.pages.at(steps - 1) : undefined;
  native.go(target ? target.at - here.at : steps);
};

/** The page that shows takes the place of all others: the browser keeps their entries, but none leads to them. */
export function forgetOtherPages(): void {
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
    isBack ? CLOSING_MS : 0,
  );
}

// Heard before the navigation hears it, for which nothing has happened while the page is the same.
addEventListener(
  'popstate',
  (event) => {
    const before = here;
    const next = placeIn(event.state);
    if (next.since !== before.since) {
      event.stopImmediatePropagation();
      return passForgotten(next);
    }
    here = next;
    const isBack = here.at < before.at;
    // The page's address may have changed while something lay over it.
    if (isBack) write('replace', event.state, { ...here, pages: before.pages.slice(0, here.pages.length) });
    // What lies over the page that now shows may have been laid there while the history still stood on the other one.
    if (startOf(here) !== startOf(before)) return coverPage();
    event.stopImmediatePropagation();
    if (!isBack) return;
    const layersLeft = here.at - startOf(here);
    if (open.length <= layersLeft) return native.go(open.length - 1 - layersLeft);
    for (const close of open.slice(layersLeft).reverse()) close();
    // Some stay open until their work is done.
    setTimeout(coverPage, CLOSING_MS);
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
  };
}
