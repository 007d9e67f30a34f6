import { offerRefusal } from '../copy/offerRefusal';
import { followOffer } from '../copy/ownTexts';
import { readForm, resetForm } from '../formFields';
import type { Offer } from '../offer/offer';
import { writeOffer } from '../offer/writeOffer';
import { titleForCard, titleOfOffer } from './offerTitle';

const DUMPLINGS = { id: 'm1', name: '손만두 (5개)', unitPrice: 6000 };
const CAKE = { id: 'm2', name: '딸기 생크림 케이크 1호', unitPrice: 36_000 };
const offer = (terms: Partial<Offer>): Offer => ({
  ...{ about: { dish: DUMPLINGS }, off: null, who: 'all', words: '', by: 'said' },
  ...terms,
});

test.each<[Partial<Offer>, string]>([
  [{}, '손만두 (5개) 6,000원'],
  [{ off: undefined }, '손만두 (5개) 이벤트'],
  [{ about: { item: '에어컨 청소', regular: 70_000 }, off: undefined }, '에어컨 청소 70,000원'],
  [{ off: { percent: 50 } }, '손만두 (5개) 50% 할인'],
  [
    {
      about: { item: '에어컨 청소', regular: 70_000 },
      words: '벽걸이 에어컨 청소 7만원부터, 스탠드 에어컨 청소 12만원부터',
    },
    '에어컨 청소 70,000원부터',
  ],
  [{ off: { percent: 0 } }, '손만두 (5개) 6,000원'],
  [{ off: { promotion: 'one_plus_one' } }, '손만두 (5개) 1+1'],
  [{ off: { paid: 3000 }, words: '점심에만' }, '손만두 3,000원 · 점심에만'],
  [{ off: { paid: 3000 }, words: '비 오는 날 우산 쓰고 오신 분께 따뜻하게' }, '손만두 (5개) 3,000원'],
  [{ who: 'some', words: '첫 방문하시고 예약하신 손님께는 천원 더 할인' }, '손만두 (5개) 할인 · 조건 있음'],
  [{ who: 'some', words: '손만두 세 판 드시면 만원, 한 판은 그대로예요' }, '손만두 (5개) · 조건 있음'],
  [{ who: 'some', words: '손만두 반값, 비 오는 날' }, '손만두 반값, 비 오는 날'],
  [{ who: 'some', words: '칼국수 드시는 분께만 점심에 손만두 반값' }, '손만두 (5개) 반값 · 조건 있음'],
  [{ who: 'some', words: '미리 예약하시면 손만두 (5개) 천원 빼드려요' }, '손만두 (5개) 할인 · 조건 있음'],
  [{ who: 'some', words: '손만두 학생은 3천원 어른은 5천원, 평일 점심에만' }, '손만두 (5개) · 조건 있음'],
  [
    {
      about: { item: '잡채 멸치볶음 세트', regular: 13_000 },
      who: 'some',
      words: '저녁 7시 넘으면 만원에 묶어서 드려요',
    },
    '잡채 멸치볶음 세트 · 조건 있음',
  ],
  [{ words: '비 오는 날엔 손만두 두 판 시키면 식혜 공짜' }, '손만두 (5개) · 선물 증정'],
  [{ about: { dish: CAKE }, off: { paid: 32_000 } }, '딸기 생크림 케이크 32,000원'],
  [{ about: { dish: CAKE }, off: { paid: 32_000 }, words: '점심에만' }, '딸기 생크림 케이크 32,000원'],
  [
    { about: { item: '컴퓨터 점검', regular: null }, words: '컴퓨터 점검 무료요. 수리하면 따로 받고요' },
    '컴퓨터 점검 무료 · 조건 있음',
  ],
  [{ about: { news: '다음 주 월요일부터 사흘 동안은 쉽니다' } }, '다음 주 월요일부터 사흘 동안은 쉽니다'],
])('%j is called "%s"', (terms, title) => expect(titleOfOffer(offer(terms))).toBe(title));

test('a title without room on a card keeps its offer; without a product its owner shortens it', () => {
  const long = '칼국수 드시는 분께만 점심에 손만두 반값';
  resetForm();
  expect(titleForCard(long)).toBe(long);
  writeOffer(offer({ who: 'some', words: long }));
  expect(titleForCard(long)).toBe('손만두 (5개) 반값 · 조건 있음');
  expect(titleForCard('손만두 반값')).toBe('손만두 반값');
});

test('a title that comes from the offer is no other offer', () => {
  resetForm();
  writeOffer(offer({ who: 'some', words: '칼국수 드시는 분께만 점심에 손만두 4천원' }));
  followOffer();
  const form = readForm();
  expect([form.title, offerRefusal('title', form)]).toEqual(['손만두 (5개) · 조건 있음', '']);
});
