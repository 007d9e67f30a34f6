import { ownKey } from '@/core/storage/entryKey';
import { watchOwnSecrets } from '@/core/storage/secrets';
import { watchOtherTabs } from '@/platform/otherTabs';
import { idState } from './member';
import { type Atom, atom, placeAtom, readAtom, writeAtom } from './store';

interface KeptAtom<T> extends Omit<Atom<T>, 'lasts' | 'effects'> {
  /** The name of the member's record that holds the value. */
  record: string;
  load(): Promise<T | null | undefined>;
  save(value: T): unknown;
  /** What becomes of a value that was written before the record had been read. It counts alone if nothing is said. */
  join?(written: T, stored: T): T;
}

interface Kept {
  record: string;
  takeUp(): Promise<void>;
}

const kept: Kept[] = [];

/**
 * An atom whose value this device keeps for its member: every write is saved, the value is there again when they return,
 * and all tabs of a browser show the same.
 */
export function keptAtom<T>({ record, load, save, join, ...options }: KeptAtom<T>): Atom<T> {
  const state = atom<T>({ ...options, lasts: 'member', effects: [({ onSet }) => onSet(save)] });
  const takeUp = async () => {
    const [owner, before] = [readAtom(idState), readAtom(state)];
    const stored = await load();
    if (stored == null || readAtom(idState) !== owner) return;
    const now = readAtom(state);
    if (now === before) placeAtom(state, stored);
    else if (join) writeAtom(state, join(now, stored));
  };
  kept.push({ record, takeUp });
  // The code of some screens comes after the login.
  if (readAtom(idState)) void takeUp();
  return state;
}

const takeUpAll = (chosen: Kept[]) => Promise.all(chosen.map(({ takeUp }) => takeUp()));

/** Brings back what the device has kept for the member. */
export const restoreKeptAtoms = () => takeUpAll(kept);

const listeners = new Set<() => void>();

/** Says whenever this tab has taken up what another one has changed. */
export function watchTakenUp(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

let line: Promise<unknown> = Promise.resolve();

/** One after the other, as it was changed there: a lock never comes before its PIN. */
function follow(changed: Kept[]): void {
  line = line
    .then(() => takeUpAll(changed))
    .then(() => {
      for (const listener of listeners) listener();
    })
    .catch((error) => console.error('[KEPT_ATOMS]', error));
}

/** Takes up what other tabs of the browser change, as long as the app runs. */
export function followKeptAtoms(): () => void {
  const stops = [
    watchOtherTabs((key) => {
      const changed = kept.filter(({ record }) => ownKey(record) === key);
      if (changed.length > 0) follow(changed);
    }),
    watchOwnSecrets(() => follow(kept)),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
