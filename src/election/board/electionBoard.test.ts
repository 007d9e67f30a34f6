/*
 * Runs the board's store against a faked fetch, from choosing a race and place to the names or
 * error code that come out. The store is shared and isn't reset between tests, so their order
 * matters: the third asks with the governor's race and 경기도 that the second left behind.
 */
import { readAtom } from '@/core/atoms/store';
import { moveOutOfReach } from '@/platform/network.memory';
import { boardActions, electionBoardState } from './electionBoard';

const reply = (status: number, text: string) => ({ status, headers: new Map(), text: async () => text });
const answer = (rows: object[], status = 200) => reply(status, JSON.stringify({ response: { items: rows } }));
const service = jest.fn<Promise<ReturnType<typeof reply>>, [string]>();

const { fetch: loadBoard, setCategory, setDistrict } = boardActions;
const board = () => readAtom(electionBoardState);
const shown = () => board().candidates.map(({ name }) => name);

beforeEach(() => {
  global.fetch = service as never;
  // Drops recorded calls and answers still queued, but not the store's choices.
  service.mockReset();
});

test('nobody is asked for until the race and its place are chosen', async () => {
  await loadBoard();
  setDistrict('경기도', null);
  setCategory('district_head');
  await loadBoard();
  expect(board().error).toBe('__EMPTY_DISTRICT__');
  expect(service).not.toHaveBeenCalled();
});

test('a district shows who stands for head of its city, however that is written', async () => {
  setDistrict('경기도', '성남시 분당구');
  service.mockResolvedValue(
    answer([
      { huboNm: '한누리', sggName: '성남 시', giho: 2 },
      { huboNm: '도가람', giho: 1 },
      { huboNm: '남하람', sggName: '수원시' },
    ]),
  );
  // The row for 수원시 is left out, the one without a city stays, and "성남 시" counts as 성남시. Ballot
  // numbers 1 and 2 then set the order.
  await loadBoard();
  expect(shown()).toEqual(['도가람', '한누리']);
  expect(new URL(service.mock.calls[0]?.[0] ?? '').searchParams.get('sggName')).toBe('성남시');
  setCategory('governor');
  expect(board().selectedDistrict).toEqual({ sido: '경기도', sigungu: null });
});

test('each way to come back with nobody says why', async () => {
  const codes = [];
  // A row without a name counts as a failed answer, not as an empty race; null stands for a
  // request that throws.
  for (const answered of [answer([]), answer([], 500), reply(200, '<error/>'), answer([{ huboId: 1 }]), null]) {
    if (answered) service.mockResolvedValueOnce(answered);
    else service.mockRejectedValueOnce(new Error('offline'));
    await loadBoard();
    codes.push(board().error);
  }
  expect(codes).toEqual(['__EMPTY_ZERO__', '__API_HTTP__', '__API_HTTP__', '__API_HTTP__', '__NETWORK__']);
  moveOutOfReach(true);
  await loadBoard();
  expect(board().error).toBe('__OFFLINE__');
  // Restores the network for the next test.
  moveOutOfReach(false);
});

test('an answer to an earlier choice is not shown', async () => {
  let arrive = () => {};
  service.mockReturnValueOnce(
    new Promise((resolve) => {
      arrive = () => resolve(answer([{ huboNm: '한누리' }]));
    }),
  );
  void loadBoard();
  // The race is already governor, so choosing it again leaves the request running; the switch to
  // district_head below abandons it.
  setCategory('governor');
  expect(board().loading).toBe(true);
  setCategory('district_head');
  expect(board().loading).toBe(false);
  arrive();
  // A timer fires after the pending promise callbacks, so the late answer has been handled by
  // then.
  await new Promise((resolve) => setTimeout(resolve));
  expect(shown()).toEqual([]);
});
