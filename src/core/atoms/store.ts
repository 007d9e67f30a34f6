export type Updater<T> = T | ((current: T) => T);

export interface AtomEffect<T> {
  trigger: 'get' | 'set';
  /** Stores a value and notifies, without calling the atom's write handlers. */
  setSelf(value: T): void;
  onSet(handler: WriteHandler<T>): void;
}

type WriteHandler<T> = (value: T, previous: T) => void;

/**
 * `session`: until the member logs out. `member`: until another member logs in, so that it is still there for the same
 * one; `keptAtom` makes it outlast the app, too. `app`: whoever is logged in.
 */
export type Lasts = 'session' | 'member' | 'app';

export interface Atom<T> {
  key: string;
  default: T;
  lasts: Lasts;
  effects?: ((effect: AtomEffect<T>) => void)[];
}

const values = new Map<string, unknown>();
const atoms = new Map<string, Atom<unknown>>();
/** Replaced, never changed in place: a screen may leave while the others are being told. */
let subscribers: (() => void)[] = [];
const started = new Set<string>();
const writeHandlers = new Map<string, WriteHandler<never>[]>();
let anonymousKeys = 0;

export function atom<T>(options: Omit<Atom<T>, 'key'> & { key?: string }): Atom<T> {
  const key = options.key || `__anon_${anonymousKeys++}`;
  if (!values.has(key)) values.set(key, options.default);
  const defined = { ...options, key };
  atoms.set(key, defined as Atom<unknown>);
  return defined;
}

export function subscribe(callback: () => void): () => void {
  subscribers = [...subscribers, callback];
  let subscribed = true;
  return () => {
    const place = subscribed ? subscribers.indexOf(callback) : -1;
    subscribed = false;
    subscribers = subscribers.filter((_, index) => index !== place);
  };
}

/** A broken screen must not keep the others from seeing the change: the loop goes on behind the one that threw. */
function notify(): void {
  for (const callback of subscribers) {
    try {
      callback();
    } catch (error) {
      console.error('[ATOMS] a subscriber failed', error);
    }
  }
}

function store(key: string, value: unknown): void {
  values.set(key, value);
  notify();
}

/** Gives the atom a value that is kept already: nobody saves it once more. */
export const placeAtom = <T>(target: Atom<T>, value: T): void => store(target.key, value);

function runEffects<T>(target: Atom<T>, trigger: 'get' | 'set'): void {
  if (started.has(target.key)) return;
  started.add(target.key);
  for (const effect of target.effects ?? []) {
    effect({
      trigger,
      setSelf: (value) => store(target.key, value),
      onSet: (handler) => writeHandlers.set(target.key, [...(writeHandlers.get(target.key) ?? []), handler]),
    });
  }
}

export function readAtom<T>(target: Atom<T>): T {
  runEffects(target, 'get');
  return values.has(target.key) ? (values.get(target.key) as T) : target.default;
}

export function writeAtom<T>(target: Atom<T>, next: Updater<T>): void {
  runEffects(target, 'set');
  const previous = readAtom(target);
  const value = typeof next === 'function' ? (next as (current: T) => T)(previous) : next;
  store(target.key, value);
  for (const handler of writeHandlers.get(target.key) ?? []) (handler as WriteHandler<T>)(value, previous);
}

export function resetAtom<T>(target: Atom<T>): void {
  writeAtom(target, () => target.default);
}

const lasting = (lasts: Lasts) => [...atoms.values()].filter((one) => one.lasts === lasts);

/** Empties what ends with the session. */
export function resetSessionAtoms(): void {
  for (const one of lasting('session')) resetAtom(one);
}

/**
 * Empties what is the member's too, and saves none of it: their records wait on this device until they return.
 */
export function forgetMember(): void {
  for (const { key, default: empty } of lasting('member')) {
    values.set(key, empty);
    started.delete(key);
    writeHandlers.delete(key);
  }
  resetSessionAtoms();
}
