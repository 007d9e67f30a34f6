import { readEvent } from '@/event/eventRecord';
import { promisesOf } from './promisesOf';

const WORD = '한누리 후보의 제안을 살펴봐 주세요.';

test.each([
  ['a pledge', { election_meta: { pledgeFull: '야간 진료', pledges: ['야간 진료'] } }, '야간 진료', true],
  ['a pledge of a server without a list', { election_meta: { pledgeFull: '야간 진료' } }, '야간 진료', true],
  ['a word beside empty fields', { benefit: ['', ''], election_meta: { pledgeFull: WORD, pledges: [] } }, WORD, false],
  ['an official pledge', { copywrite: '공원', benefit: ['공원'], election_meta: { pledges: [] } }, '공원', true],
  ['nothing', { election_meta: {} }, '', false],
])('voters are told of %s as what it is', (_name, row, text, isPledge) =>
  expect(promisesOf(readEvent({ election_mode: true, ...row }))).toEqual({ text, isPledge }),
);
