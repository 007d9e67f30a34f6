/*
 * Checks how texts that the service or a menu supplied keep up with the offer and the shop's name.
 * The cases fill an emptied form, note which texts nobody has edited, and read it again after the
 * offer or the name was followed. Noting comes before the change, because a text follows only
 * while it still equals what was noted.
 */
import { readForm, resetForm, writeForm } from '../formFields';
import type { Offer } from '../offer/offer';
import { writeOffer, writeSaidOffer } from '../offer/writeOffer';
import { writeFeatureCopy } from './featureCopy';
import { noteMenuTexts } from './menuTexts';
import { followOffer, keepDecidedTitle, noteBroughtTexts } from './ownTexts';

const BREAD = { id: 'm1', name: '소금빵', unitPrice: 3000 };
const INTRODUCTION = '대표 메뉴 소금빵, 한 달 동안 10% 할인합니다.';

// The introduction is a single sentence, so taking the discount out leaves nothing of it. Another
// percentage keeps the sentence and moves its figure from 10 to 20.
test.each<[string, Pick<Offer, 'about' | 'off'>, string]>([
  ['1+1', { about: { dish: BREAD }, off: { promotion: 'one_plus_one' } }, ''],
  ['free', { about: { dish: BREAD }, off: { promotion: 'free' } }, ''],
  ['at another rate', { about: { dish: BREAD }, off: { percent: 20 } }, INTRODUCTION.replace('10', '20')],
  ['something else', { about: { item: '크루아상', regular: 3500 }, off: null }, ''],
])('an introduction of the service promises no discount that nobody gives: %s', (_offer, terms, introduction) => {
  resetForm();
  writeOffer({ about: { dish: BREAD }, off: { percent: 10 }, who: 'all', words: '', by: 'proposed' });
  writeForm({ introduce: INTRODUCTION });
  noteMenuTexts();
  noteBroughtTexts();
  writeOffer({ ...terms, who: 'all', words: '', by: 'said' });
  followOffer();
  expect(readForm().introduce).toBe(introduction);
});

test.each([
  [false, '소금빵 50% 할인'],
  [true, '바삭한 소금빵'],
])('a title that came with its dish follows the price until its owner has decided on it: %s', (isDecided, title) => {
  resetForm();
  writeOffer({ about: { dish: BREAD }, off: { percent: 10 }, who: 'all', words: '', by: 'proposed' });
  writeForm({ title: '바삭한 소금빵' });
  noteMenuTexts();
  // The wording stays the same, but the title leaves `menuTexts` and so no longer counts as the
  // menu's.
  if (isDecided) keepDecidedTitle();
  writeOffer({ about: { dish: BREAD }, off: { percent: 50 }, who: 'all', words: '', by: 'said' });
  expect(readForm().title).toBe(title);
});

test('something new at its regular price promises no discount, though nobody has touched its rate', () => {
  resetForm();
  writeSaidOffer({ about: { item: '커트', regular: 20_000 }, who: 'all', words: '', by: 'said' });
  writeForm({ introduce: '예약 없이 오세요. 감사한 마음으로 할인해 드려요.' });
  noteMenuTexts();
  followOffer();
  expect(readForm().introduce).toBe('예약 없이 오세요.');
  expect(writeFeatureCopy(readForm())).toMatch(/^커트, 20,000원\. /);
});

test('whoever chooses another of their shops has the texts of the service speak of that one', () => {
  resetForm();
  writeForm({ businessName: '정자동빵집' });
  // Logs the first shop's name. Without it, the later call would know no former name to replace.
  followOffer();
  writeForm({ introduce: '정자동빵집이 매일 굽는 소금빵. 정자동빵집으로 오세요.', copywrite: '우리 가게 소금빵' });
  noteMenuTexts();
  noteBroughtTexts();
  writeForm({ businessName: '한빛카페' });
  followOffer();
  // The particles change with the name: 이 becomes 가 and 으로 becomes 로, as 카페 ends in a vowel.
  expect(readForm().introduce).toBe('한빛카페가 매일 굽는 소금빵. 한빛카페로 오세요.');
});
