import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { endRegistration } from '@/eventForm/flowContext';
import { writeForm } from '@/eventForm/formFields';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { entries } from '@/platform/keyValue.memory';
import { findMerchant } from './merchant';

beforeEach(() => {
  entries.clear();
  writeAtom(idState, 7);
  endRegistration();
});

test.each([
  ['오늘 뭐 먹지?', '오늘 뭐 먹지?'],
  ['먹을래?말래? 정자점', '먹을래?말래? 정자점'],
  ['?? 빵집', '하늘분식'],
  ['정자\uFFFD빵집', '하늘분식'],
  [' ', '하늘분식'],
])('a shop whose form says "%s" is called "%s"', async (businessName, name) => {
  writeForm({ businessName });
  expect((await findMerchant({ businessName: '하늘분식' })).storeName).toBe(name);
});

test('no shop is called by the name of a candidate', async () => {
  writeForm({ businessName: '김이웃', adress: '정자일로 95' });
  writeEventAddParams({ mode: 'election' });
  expect(await findMerchant()).toMatchObject({ storeName: '퀼로라 매장', address: '' });
});
