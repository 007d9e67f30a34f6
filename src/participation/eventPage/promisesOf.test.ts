import { readEvent } from '@/event/eventRecord';
import { promisesOf } from './promisesOf';

const WORD = '한누리 후보의 제안을 살펴봐 주세요.';

test.each([
  [
    'pledges',
    { election_meta: { pledgeFull: '야간 진료\n공원', pledges: ['야간 진료', '공원'] } },
    ['야간 진료', '공원'],
    '',
  ],
  ['a pledge of a server without a list', { election_meta: { pledgeFull: '야간 진료' } }, ['야간 진료'], ''],
  ['a word beside empty fields', { benefit: ['', ''], election_meta: { pledgeFull: WORD, pledges: [] } }, [], WORD],
  [
    'official pledges',
    { copywrite: '공원', benefit: ['공원', '버스', ''], election_meta: { pledges: [] } },
    ['공원', '버스'],
    '',
  ],
  ['nothing', { election_meta: {} }, [], ''],
])('voters are told of %s as what it is', (_name, row, pledges, text) =>
  expect(promisesOf(readEvent({ election_mode: true, ...row }))).toMatchObject({ pledges, text }),
);

test('what is told of a meeting stays a notice beside the pledges', () => {
  const meeting = { benefit: ['비가 오면 취소합니다'], election_meta: { pledgeFull: '공원' } };
  expect(promisesOf(readEvent({ election_mode: true, ...meeting }))).toEqual({
    pledges: ['공원'],
    text: '',
    notices: ['비가 오면 취소합니다'],
  });
});
