/*
 * Checks the category tag an answer gets, also beside misleading words, and that an answer naming
 * no trade gets undefined.
 */
import { findCategory } from './category';

test.each([
  ['빵집이에요', 'food'],
  ['꽃집이에요', 'life'],
  ['분식집이에요', 'food'],
  ['옷가게예요', 'fashion'],
  ['세탁소예요', 'life'],
  ['미용실 옆 빵집이에요', 'food'],
  ['동물병원입니다', 'pet'],
  ['애견 카페 해요', 'pet'],
  ['네일샵이요', 'health'],
  ['인테리어가 예쁜 카페예요', 'food'],
  ['광고 회사예요', 'professional'],
  ['광고 등록하고 싶어요', undefined],
  ['글쎄요', undefined],
])('"%s" is filed under %s', (answer, tag) => expect(findCategory(answer)?.tag).toBe(tag));
