import { isInFront, watchForeground } from '@/platform/foreground';
import { isAnswering, watchReconnection } from '@/platform/network';
import { API_URL } from './config/services';

/** Devices tell of a connection a little before it carries the first request, and a server may be down without their notice. */
const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

interface Waiting {
  ask: () => void;
  /** Whether it lacks something for certain. All others ask only after a loss, which may have been theirs. */
  isMissing: boolean;
}

const waiting = new Set<Waiting>();
let losses = 0;
let settledLosses = 0;
let pause = FIRST_PAUSE_MS;
let triedAt = 0;
let isTrying = false;
let timer: ReturnType<typeof setTimeout> | undefined;

const due = () => [...waiting].filter(({ isMissing }) => isMissing || losses > settledLosses);

function rest(): void {
  clearTimeout(timer);
  timer = undefined;
}

function planTry(): void {
  if (timer !== undefined || isTrying || !isInFront() || due().length === 0) return;
  if (Date.now() - triedAt > 2 * LONGEST_PAUSE_MS) pause = FIRST_PAUSE_MS;
  timer = setTimeout(tryNow, pause);
}

/** Nobody who waits is disturbed before the server answers. */
async function tryNow(): Promise<void> {
  rest();
  if (isTrying || due().length === 0) return;
  isTrying = true;
  const isBack = await isAnswering(API_URL);
  isTrying = false;
  triedAt = Date.now();
  pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
  if (isBack && isInFront()) {
    const asking = due();
    settledLosses = losses;
    for (const { ask } of asking) ask();
  }
  planTry();
}

function tryAnew(): void {
  pause = FIRST_PAUSE_MS;
  void tryNow();
}

let releases: (() => void)[] = [];

function follow(): void {
  releases = [
    watchReconnection(() => {
      losses += 1;
      if (isInFront()) tryAnew();
    }),
    watchForeground((inFront) => {
      if (!inFront) return rest();
      // Whatever lacks nothing for certain asks by itself when the member returns.
      settledLosses = losses;
      tryAnew();
    }),
  ];
}

/** How many requests got no answer so far. */
export const countLosses = (): number => losses;

/** For each request that got no answer: what the member looks at may lack it. */
export function noteLoss(): void {
  losses += 1;
  planTry();
}

/**
 * Asks once the server answers again, while the member has the app before them: soon at first, then after growing pauses.
 * What `isMissing` is asked for until it is released.
 */
export function askOnceBack(ask: () => void, isMissing = false): () => void {
  const own = { ask, isMissing };
  if (waiting.size === 0) follow();
  waiting.add(own);
  // The member has just come to it.
  pause = FIRST_PAUSE_MS;
  rest();
  planTry();
  return () => {
    waiting.delete(own);
    if (waiting.size > 0) return;
    rest();
    for (const release of releases) release();
  };
}
