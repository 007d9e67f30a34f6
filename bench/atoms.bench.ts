/*
 * Times a write to an atom that has 1000 subscribers against a plain loop over the same callbacks.
 * The loop runs first, while nothing is subscribed, and its best time doubled becomes the limit of
 * the write.
 */
import { atom, subscribe, writeAtom } from '../src/core/atoms/store.ts';
import type { Figure } from './run.ts';

const SUBSCRIBERS = 1000;
const ROUNDS = 200;
const BATCHES = 40;

/** The best batch says what the code costs; the others also say what else the machine was doing. */
function bestBatch(work: () => void): number {
  let best = Number.POSITIVE_INFINITY;
  for (let batch = 0; batch < BATCHES; batch++) {
    const start = performance.now();
    for (let round = 0; round < ROUNDS; round++) work();
    best = Math.min(best, performance.now() - start);
  }
  // From milliseconds a batch to microseconds a run: a best batch of 2 ms gives 2 / 200 * 1000 =
  // 10.
  return (best / ROUNDS) * 1000;
}

export default async function measure(): Promise<Figure[]> {
  let calls = 0;
  const callbacks = Array.from({ length: SUBSCRIBERS }, () => () => {
    calls += 1;
  });
  const bare = bestBatch(() => {
    for (const callback of callbacks) callback();
  });

  const counter = atom({ lasts: 'app', default: 0 });
  const drop = callbacks.map((callback) => subscribe(callback));
  const write = bestBatch(() => writeAtom(counter, (value) => value + 1));
  for (const unsubscribe of drop) unsubscribe();

  // Both measurements share the counter, so 2 * 40 * 200 * 1000 = 16,000,000 calls must have come
  // by now, before a late one could be missed.
  if (calls !== SUBSCRIBERS * ROUNDS * BATCHES * 2) throw new Error(`only ${calls} callbacks ran`);
  return [
    {
      name: `one write with ${SUBSCRIBERS} subscribers`,
      value: write,
      unit: 'µs',
      limit: { amount: bare * 2, about: `twice a bare loop of ${bare.toFixed(2)} µs` },
    },
  ];
}
