import { readForm, resetForm } from '@/eventForm/formFields';
import { hearTitle } from '@/eventForm/offer/saidOffer';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { offerBeside, titleAbout } from './titledOffer';

const DUMPLINGS = { id: 'm1', name: '손만두 (5개)', unitPrice: 6000 };
const MENUS = [DUMPLINGS, { id: 'm2', name: '칼국수', unitPrice: 9000 }];

beforeEach(resetForm);

const decide = (title: string, former: string) => {
  const { offer } = hearTitle(title, offerBeside(former, readForm(), MENUS), MENUS);
  if (offer) writeOffer(offer);
  const { salePrice, copywrite } = readForm();
  return [salePrice, copywrite];
};

test('another title takes back what the former one has said', () => {
  writeOffer({ about: { dish: DUMPLINGS }, who: 'all', words: '', by: 'proposed' });
  expect(decide('손만두 반값', '')).toEqual(['3000', '']);
  // All others would have paid half the price because of the title before.
  expect(decide('학생만 손만두 천원', '손만두 반값')).toEqual(['6000', '학생만 손만두 천원']);
  expect(decide('손만두 5천원', '학생만 손만두 천원')).toEqual(['5000', '']);
});

test('what was said elsewhere stays beside an offer for some', () => {
  writeOffer({ about: { dish: DUMPLINGS }, off: { percent: 20 }, who: 'all', words: '쿠키 드려요', by: 'said' });
  expect(decide('학생만 손만두 반값', '손만두 오늘의 혜택')).toEqual(['4800', '쿠키 드려요\n학생만 손만두 반값']);
});

test('a condition goes with its title, and a gift that was promised elsewhere stays for all', () => {
  const words = '쿠키 드려요\n학생만 손만두 반값';
  writeOffer({ about: { dish: DUMPLINGS }, off: null, who: 'some', words, by: 'said' });
  expect(offerBeside('학생만 손만두 반값이에요', readForm(), MENUS)).toMatchObject({
    who: 'all',
    words: '쿠키 드려요',
  });
  expect(offerBeside('손만두 오늘의 혜택', readForm(), MENUS)).toMatchObject({ who: 'some', words });
});

test('a title names the dish that its owner has chosen in the end', () => {
  const [, noodles] = MENUS;
  const offer = { about: { dish: DUMPLINGS }, off: { won: 1000 }, who: 'all', words: '', by: 'said' } as const;
  expect(titleAbout('칼국수 천원 할인', offer, MENUS)).toBe('손만두 (5개) 1,000원 할인');
  expect(titleAbout('만두 천원 할인', offer, MENUS)).toBe('만두 천원 할인');
  expect(noodles && titleAbout('점심 천원 할인', { ...offer, about: { dish: noodles } }, MENUS)).toBe('점심 천원 할인');
});

test('who names another dish has chosen it by that, and a gift takes nothing off', () => {
  writeOffer({ about: { dish: DUMPLINGS }, off: { percent: 20 }, who: 'all', words: '', by: 'said' });
  expect(decide('칼국수 8천원', '')).toEqual(['8000', '']);
  expect(decide('칼국수 시키면 식혜 공짜', '칼국수 8천원')).toEqual(['9000', '칼국수 시키면 식혜 공짜']);
});
