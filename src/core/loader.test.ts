import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { createLoader } from './loader';

type Open = { asked: string; answer: (text: string) => void; fail: () => void };
let open: Open[];
let taken: string[];
let loader: ReturnType<typeof createLoader<string>>;

const ask = (asked: string) => () =>
  new Promise<string>((answer, reject) => {
    open.push({ asked, answer, fail: () => reject(new Error(asked)) });
  });
const load = (question: string) => loader.load(question, ask(question));

beforeEach(() => {
  open = [];
  taken = [];
  loader = createLoader<string>((answer) => taken.push(answer));
  writeAtom(tokenState, 'of 7');
});

test('equal questions share an answer, and the next one asks anew', async () => {
  const waiting = [load('a'), load('a')];
  open[0]?.answer('one');
  await Promise.all(waiting);
  const again = load('a');
  open[1]?.answer('two');
  await again;
  expect([open.length, taken]).toEqual([2, ['one', 'two']]);
});

test('only the newest answer counts, however late the others come or fail, and everybody waits for it', async () => {
  const ended: string[] = [];
  const waiting = ['a', 'b', 'c'].map((question) => load(question).then(() => ended.push(question)));
  open[0]?.answer('late');
  open[1]?.fail();
  await new Promise((resolve) => setTimeout(resolve));
  expect([taken, ended]).toEqual([[], []]);
  open[2]?.answer('newest');
  await Promise.all(waiting);
  expect(taken).toEqual(['newest']);
});

test('what has been answered is not asked again for the asking, but what failed is', async () => {
  const failed = loader.ensure('a', ask('a'));
  open[0]?.fail();
  await expect(failed).rejects.toThrow('a');
  const found = loader.ensure('a', ask('a'));
  open[1]?.answer('one');
  await found;
  await loader.ensure('a', ask('a'));
  expect(open).toHaveLength(2);
});

test('whoever logs in asks anew, also the same member, and an answer for the session before says nothing', async () => {
  const goOn = jest.fn();
  load('a').then(goOn, goOn);
  writeAtom(tokenState, undefined);
  writeAtom(tokenState, 'of 7 again');
  const now = load('a');
  open[0]?.answer('former');
  open[1]?.answer('mine');
  await now;
  expect([taken, goOn.mock.calls]).toEqual([['mine'], []]);
});
