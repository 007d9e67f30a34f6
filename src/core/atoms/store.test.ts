/*
 * Pins down what the other atoms build on: values are shared by key, handlers hear writes but not
 * `setSelf`, and one failing subscriber doesn't silence the rest.
 */
import { atom, readAtom, resetAtom, subscribe, writeAtom } from './store';

test('a second definition shares the value; a reset writes its own default', () => {
  const first = atom({ key: 'shared', lasts: 'app', default: 1 });
  const second = atom({ key: 'shared', lasts: 'app', default: 9 });
  // The key already has a value, so the default 9 is ignored until the reset: 1 + 1 + 1 gives 3,
  // then 9.
  expect(readAtom(second)).toBe(1);
  writeAtom(first, (value) => value + 1);
  writeAtom(second, (value) => value + 1);
  expect(readAtom(first)).toBe(3);
  resetAtom(second);
  expect(readAtom(first)).toBe(9);
});

test('the first write already reaches the handlers, a value set by an effect never does', () => {
  const saved: unknown[] = [];
  let load = (_value: string) => {};
  const name = atom({
    lasts: 'app',
    default: '',
    effects: [
      ({ setSelf, onSet }) => {
        // Effects start at the first read or write, so `load` does nothing before the write below.
        load = setSelf;
        onSet((value, previous) => saved.push([value, previous]));
      },
    ],
  });
  writeAtom(name, '하늘');
  load('바다');
  expect(readAtom(name)).toBe('바다');
  // Writing an equal value still calls the handlers; nothing compares the two.
  writeAtom(name, '바다');
  expect(saved).toEqual([
    ['하늘', ''],
    ['바다', '바다'],
  ]);
});

test('a subscriber that throws is logged, and stops neither the write nor the others', () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  const count = atom({ lasts: 'app', default: 0 });
  const seen: number[] = [];
  // The failing one comes first, so the 5 in `seen` proves that the loop went on.
  const drop = [
    subscribe(() => {
      throw new Error('broken screen');
    }),
    subscribe(() => seen.push(readAtom(count))),
  ];
  writeAtom(count, 5);
  for (const unsubscribe of drop) unsubscribe();
  writeAtom(count, 6);
  expect(seen).toEqual([5]);
  expect(log).toHaveBeenCalledWith(expect.any(String), new Error('broken screen'));
});
