import { APIfetch } from '@/core/http/calls';
import { loadOfficialInformation, readOfficialItem } from './officialInformation';

jest.mock('@/core/http/calls');

const winner = {
  name: '강가람',
  positionName: '시·도지사',
  partyName: '새봄당',
  districtName: '경기도',
  region: '경기도',
  winner: true,
  winnerVerifySource: 'nec_official',
};

test.each<[string, object, string | null]>([
  ['a verified winner', {}, '강가람'],
  ['a winner of an earlier election', { sgId: '20240410' }, null],
  ['whom only somebody else calls elected', { winnerVerifySource: 'admin' }, null],
  ['a candidate', { winner: 'true' }, null],
  ['a winner without a party', { partyName: ' ' }, null],
  ['a name of a trial', { name: '샘플 후보' }, null],
  ['a pledge, whoever made it', { policyTitle: '마을버스 늘리기', winner: false }, '마을버스 늘리기'],
])('%s', (_name, change, title) => expect(readOfficialItem({ ...winner, ...change })?.title ?? null).toBe(title));

test('an election that the server doesn’t know is asked for once; silence is no empty list', async () => {
  jest.mocked(APIfetch).mockImplementation(async (_path, body) => {
    const { electionCategory } = body as { electionCategory: string };
    if (electionCategory === 'education') return { status: 400 } as never;
    if (electionCategory === 'metropolitanMayor') return { status: 200, data: { ok: true, items: [winner] } } as never;
    throw new Error('offline');
  });
  expect((await loadOfficialInformation())?.map(({ office }) => office)).toEqual(['metropolitanMayor']);
  jest.mocked(APIfetch).mockRejectedValue(new Error('offline'));
  await loadOfficialInformation();
  expect(
    jest
      .mocked(APIfetch)
      .mock.calls.slice(6)
      .map(([, body]) => body),
  ).not.toContainEqual(expect.objectContaining({ electionCategory: 'education' }));
});
