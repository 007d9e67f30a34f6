import type { KioskMenu } from '@/menu/miniHome';
import type { Offer } from './offer';
import { tellOffer } from './offerOf';
import { readOffer } from './readOffer';

const kioskOf = (prices: Record<string, number>): KioskMenu[] =>
  Object.entries(prices).map(([name, unitPrice], place) => ({ id: `m${place}`, name, unitPrice }));

const NOODLES = kioskOf({
  ...{ 칼국수: 9000, '손만두 (5개)': 6000, 김치만두: 6000, 파전: 13_000, 떡볶이: 5000, 냉면: 10_000, 김밥: 3000 },
  ...{ '보쌈 (대)': 42_000, '보쌈 (중)': 33_000 },
});
const BAKERY = kioskOf({
  ...{ 소금빵: 3500, 우유식빵: 5500, 크루아상: 4500, 라떼: 4000, 단팥빵: 2500, 아메리카노: 3000 },
  ...{ '생크림 케이크 1호': 32_000, '생크림 케이크 2호': 42_000, '수제 마들렌 6구': 12_000 },
});
const HAIR = kioskOf({ 커트: 20_000, 염색: 80_000, 파마: 90_000, '두피 클리닉': 50_000, 매직: 120_000 });
const REPAIR = kioskOf({ '노트북 청소': 30_000, '액정 교체': 150_000, '배터리 교체': 50_000, '윈도우 설치': 40_000 });
const CHICKEN = kioskOf({ 후라이드: 18_000, 양념치킨: 19_000, 치즈볼: 5000, 콜라: 2000 });

/** What it comes to, as customers read it, but for the owner's own words. */
const told = (offer: Offer): string =>
  offer.who === 'some'
    ? `conditional, ${tellOffer({ ...offer, who: 'all', words: '' })}`
    : tellOffer({ ...offer, words: '' });

function heard(words: string, menus: KioskMenu[], chosen?: KioskMenu): string {
  const { offer, open, fitting, others } = readOffer(words, menus, chosen);
  if (open === 'about') return ['무엇?', fitting.map(({ name }) => name).join(', ')].join(' ').trim();
  return [open && { price: '맞나요?', regular: '정가?', who: '누구?' }[open], [offer, ...others].map(told).join(' | ')]
    .filter(Boolean)
    .join(' ');
}

describe('a plain sentence is heard without a question', () => {
  test.each<[string, KioskMenu[], string]>([
    ['손만두 반값', NOODLES, '손만두 (5개) · 6,000원 → 3,000원'],
    ['떡볶이 오천원을 사천원에 팔아요', NOODLES, '떡볶이 · 5,000원 → 4,000원'],
    ['원래 9천원 하던 칼국수를 7천원에', NOODLES, '칼국수 · 9,000원 → 7,000원'],
    ['칼국수 한 그릇에 7천원', NOODLES, '칼국수 · 9,000원 → 7,000원'],
    ['냉면 만원에서 팔천원으로 내립니다', NOODLES, '냉면 · 10,000원 → 8,000원'],
    ['보쌈 중 3만원', NOODLES, '보쌈 (중) · 33,000원 → 30,000원'],
    ['소금빵 3,500원인데 2,500원에 드려요', BAKERY, '소금빵 · 3,500원 → 2,500원'],
    ['소금빵 3,500원 → 2,900원', BAKERY, '소금빵 · 3,500원 → 2,900원'],
    ['소금빵 20% 할인해서 2,800원', BAKERY, '소금빵 · 3,500원 → 2,800원'],
    ['소금빵 천원 할인', BAKERY, '소금빵 · 3,500원 → 2,500원'],
    ['갓 구운 소금빵 반값', BAKERY, '소금빵 · 3,500원 → 1,750원'],
    ['소금빵만 20% 할인이에요, 잘 부탁드려요', BAKERY, '소금빵 · 3,500원 → 2,800원'],
    ['새해맞이 소금빵 20% DC 이벤트 진행해요, 얼른 오세요', BAKERY, '소금빵 · 3,500원 → 2,800원'],
    ['소금빵3500원에서2800원으로내렸어요', BAKERY, '소금빵 · 3,500원 → 2,800원'],
    ['소금빵을 반값에 드려요', BAKERY, '소금빵 · 3,500원 → 1,750원'],
    ['소금빵 3,500원', BAKERY, '소금빵 · 3,500원'],
    ['파전이 만천원이에요', NOODLES, '파전 · 13,000원 → 11,000원'],
    ['이번에 소금빵 천원 DC', BAKERY, '소금빵 · 3,500원 → 2,500원'],
    ['소금빵이 3,500원이었지만 2,800원이네요', BAKERY, '소금빵 · 3,500원 → 2,800원'],
    // Signs, laughter, praise and invitations limit nobody.
    ['★따끈따끈 소금빵 3천원★ ㅎㅎ ❤️', BAKERY, '소금빵 · 3,500원 → 3,000원'],
    ['맛있는 소금빵 3천원에 드릴게영^^ 놓치지 마세요', BAKERY, '소금빵 · 3,500원 → 3,000원'],
    ['소금빵 1+1', BAKERY, '소금빵 · 3,500원 · 1+1'],
    ['커트 0원', HAIR, '커트 · 20,000원 → 무료'],
    ['크루아상 4,500원에서 3,900원으로 내렸어요', BAKERY, '크루아상 · 4,500원 → 3,900원'],
    ['두피 클리닉 5만원 하던 거 3만원에 모십니다', HAIR, '두피 클리닉 · 50,000원 → 30,000원'],
    ['커트 원래 2만원인데 1만5천원만 받을게요', HAIR, '커트 · 20,000원 → 15,000원'],
    ['매직 12만원짜리 9만원에 해드려요', HAIR, '매직 · 120,000원 → 90,000원'],
    ['액정 교체 2만원 싸게 해드려요', REPAIR, '액정 교체 · 150,000원 → 130,000원'],
    ['윈도우 설치 반값이요', REPAIR, '윈도우 설치 · 40,000원 → 20,000원'],
    ['양념치킨 만칠천원에 모십니다', CHICKEN, '양념치킨 · 19,000원 → 17,000원'],
    ['전 메뉴 20% 할인', CHICKEN, '20% 할인'],
    ['소금빵 3,000원인데 2,500원에 드려요', [], '소금빵 · 3,000원 → 2,500원'],
    ['반값에 팔던 소금빵 이제 정가에 팔아요', BAKERY, '소금빵 · 3,500원'],
    ['2천원이요, 원래는 3천원', [], '3,000원 → 2,000원'],
    ['크루아상 4천5백원 20% 할인', [], '크루아상 · 4,500원 → 3,600원'],
    ['커트 만5천', [], '커트 · 15,000원'],
    // A particle fits the sound before it, and leaves what makes a thing of a verb.
    ['치즈볼이 4천원', [], '치즈볼 · 4,000원'],
    ['장어구이 3만원', [], '장어구이 · 30,000원'],
    ['차돌박이 만5천원', [], '차돌박이 · 15,000원'],
    ['4만원 하던 두피 케어 3만원', [], '두피 케어 · 40,000원 → 30,000원'],
    ['우리 집 수제 팥빙수 만이천원짜리 반값', [], '수제 팥빙수 · 12,000원 → 6,000원'],
    ['에어컨 가스 충전 10만원 20% 할인', [], '에어컨 가스 충전 · 100,000원 → 80,000원'],
    ['커트 이만 5천인데 만오천', [], '커트 · 25,000원 → 15,000원'],
  ])('"%s"', (words, menus, offer) => expect(heard(words, menus)).toBe(offer));
});

test.each<[string, KioskMenu[], string]>([
  ['염색 하시면 두피 클리닉 반값', HAIR, '두피 클리닉 · 50,000원'],
  ['파마 9만원인데 첫 방문 손님만 6만원', HAIR, '파마 · 90,000원'],
  ['신규 고객 20% 할인 커트', HAIR, '커트 · 20,000원'],
  ['혼밥 손님 칼국수 천원 빼드려요', NOODLES, '칼국수 · 9,000원'],
  ['점심에만 칼국수 7천원', NOODLES, '칼국수 · 9,000원'],
  ['첫 방문이면 커트 반값', HAIR, '커트 · 20,000원'],
  ['떡볶이 포장하면 4천원', NOODLES, '떡볶이 · 5,000원'],
  ['빵 사시면 아메리카노 천원', BAKERY, '아메리카노 · 3,000원'],
  ['윈도우 설치하시면 노트북 청소 만원', REPAIR, '노트북 청소 · 30,000원'],
  ['커트 만오천원, 학생은 만원', [], '커트 · 15,000원'],
])('"%s" is for some: all others pay the regular price', (words, menus, offer) => {
  expect(heard(words, menus)).toBe(`conditional, ${offer}`);
  expect(readOffer(words, menus).offer.words).toBe(words);
});

describe('what may be for some, of something else or at another price is asked', () => {
  test.each<[string, KioskMenu[], string]>([
    ['비 오는 날 칼국수 7천원', NOODLES, '칼국수 · 9,000원 → 7,000원'],
    ['칼국수 곱빼기 천원 추가', NOODLES, '칼국수 · 9,000원'],
    ['칼국수 할인 7천원', NOODLES, '칼국수 · 9,000원 → 7,000원 | 칼국수 · 9,000원 → 2,000원'],
    // The kiosk may show the reduced price already.
    ['소금빵 천원 깎아서 3,500원에 드려요', BAKERY, '소금빵 · 3,500원 | 소금빵 · 3,500원 → 2,500원'],
    ['우유식빵 20% 할인해서 5,500원', BAKERY, '우유식빵 · 5,500원 | 우유식빵 · 5,500원 → 4,400원'],
    ['칼국수 현금 8천원 카드 9천원', NOODLES, '칼국수 · 9,000원 → 8,000원'],
    ['손만두 한 개 천원', NOODLES, '손만두 (5개) · 6,000원 | 손만두 (5개) · 6,000원 → 1,000원'],
    ['김밥 두 줄 5천원', NOODLES, '김밥 · 3,000원'],
    ['우유식빵 5,500원인데 딸기잼은 1,000원이에요', BAKERY, '우유식빵 · 5,500원'],
    ['20% 할인하던 소금빵 이제 정가', BAKERY, '소금빵 · 3,500원'],
    ['반값 소금빵 이제 정가', BAKERY, '소금빵 · 3,500원 → 1,750원'],
    ['소금빵 3천원~', BAKERY, '소금빵 · 3,500원 → 3,000원'],
    ['소금빵 3천원부터', BAKERY, '소금빵 · 3,500원 → 3,000원'],
    ['배터리 교체 3만원대', REPAIR, '배터리 교체 · 50,000원 → 30,000원'],
    ['소금빵 반값, 오늘만', BAKERY, '소금빵 · 3,500원 → 1,750원'],
    ['어제 구운 소금빵 반값', BAKERY, '소금빵 · 3,500원 → 1,750원'],
    ['100% 우리밀 소금빵 20% 할인', BAKERY, '소금빵 · 3,500원 → 2,800원'],
    ['원래 3천원 받던 소금빵 이제 3,500원입니다', BAKERY, '소금빵 · 3,500원'],
    ['소금빵 3,500원, 이제 3,800원입니다', BAKERY, '소금빵 · 3,500원'],
    ['소금빵 천원 오픈 할인', BAKERY, '소금빵 · 3,500원 → 2,500원 | 소금빵 · 3,500원 → 1,000원'],
    ['소금빵 할인 전 3천원', BAKERY, '소금빵 · 3,500원 → 3,000원'],
    ['소금빵 선착순 50명 천원', BAKERY, '소금빵 · 3,500원 | 소금빵 · 3,500원 → 1,000원'],
    ['라떼 샷 추가 500원', BAKERY, '라떼 · 4,000원'],
    ['파마 9만원에 기장 추가는 2만원이에요', HAIR, '파마 · 90,000원'],
    ['커트 20% 할인, 첫 방문이시면', HAIR, '커트 · 20,000원 → 16,000원'],
    ['어머니 파마 7만원', HAIR, '파마 · 90,000원 → 70,000원'],
    ['액정 교체 15만원부터', REPAIR, '액정 교체 · 150,000원'],
    ['배터리 교체 5만원, 출장비 2만원', REPAIR, '배터리 교체 · 50,000원'],
    ['후라이드 만오천원 배달은 이천원 추가', CHICKEN, '후라이드 · 18,000원 → 15,000원'],
    ['콜라 500', CHICKEN, '콜라 · 2,000원 → 1,500원 | 콜라 · 2,000원 → 500원'],
    ['후라이드 80%만 받아요', CHICKEN, '후라이드 · 18,000원'],
    ['후라이드 -3000원', CHICKEN, '후라이드 · 18,000원 → 15,000원 | 후라이드 · 18,000원 → 3,000원'],
    ['후라이드 5천원', CHICKEN, '후라이드 · 18,000원 → 5,000원'],
    ['치즈볼 천원 세일', CHICKEN, '치즈볼 · 5,000원 → 4,000원 | 치즈볼 · 5,000원 → 1,000원'],
    ['20% 할인해서 소금빵 8,000원', [], '소금빵 · 10,000원 → 8,000원 | 소금빵 · 8,000원 → 6,400원'],
    ['비 오는 날 크루아상 5천원', [], '크루아상 · 5,000원'],
    // It may be another dish than the one that the event is about.
    ['소금빵 신메뉴 20% 할인', BAKERY, '소금빵 · 3,500원 → 2,800원'],
    ['수험생 김밥 2천원', [], '김밥 · 2,000원'],
    ['개업 1주년이라 모둠초밥 2만원', [], '모둠초밥 · 20,000원'],
  ])('"%s"', (words, menus, offers) => expect(heard(words, menus)).toBe(`맞나요? ${offers}`));
});

test.each<[string, KioskMenu[], string]>([
  ['칼국수 먹으면 만두 반값, 점심에만', NOODLES, '손만두 (5개), 김치만두'],
  ['손만두 반값, 칼국수 드시면', NOODLES, '손만두 (5개), 칼국수'],
  ['보쌈 5천원 할인', NOODLES, '보쌈 (대), 보쌈 (중)'],
  ['생크림 케이크 5천원 할인해요', BAKERY, '생크림 케이크 1호, 생크림 케이크 2호'],
  ['마들렌 하나에 2천원', BAKERY, '수제 마들렌 6구'],
  ['딸기라떼 20% 할인', BAKERY, '라떼'],
  ['소금빵이랑 라떼 20% 할인', BAKERY, '소금빵, 라떼'],
  ['후라이드랑 치즈볼 같이 하면 2만원', CHICKEN, '후라이드, 치즈볼'],
  ['신메뉴 크림치즈빵 4,500원', BAKERY, ''],
  ['정비사 구합니다 월급 300만원', REPAIR, ''],
  ['주말 아르바이트 채용합니다 시급 12,000원', CHICKEN, ''],
  ['서현점이 2월 1일에 야탑역 앞으로 이사합니다', CHICKEN, ''],
  ['동네 독서 모임 열어요 참가비 5천원', [], ''],
])('of "%s" it is asked what it is about', (words, menus, fitting) =>
  expect(heard(words, menus)).toBe(`무엇? ${fitting}`.trim()),
);

const of = (name: string, menus: KioskMenu[]) => menus.find((menu) => menu.name === name);

test.each<[string, string, KioskMenu[], string]>([
  ['커트', '학생만 반값', HAIR, 'conditional, 커트 · 20,000원'],
  ['커트', '첫 방문 20% 할인', HAIR, '맞나요? 커트 · 20,000원 → 16,000원'],
  ['손만두 (5개)', '만두 반값', NOODLES, '무엇? 손만두 (5개), 김치만두'],
  ['칼국수', '손만두 반값', NOODLES, '무엇? 손만두 (5개), 칼국수'],
  ['생크림 케이크 1호', '생크림 케이크 5천원 할인', BAKERY, '무엇? 생크림 케이크 1호, 생크림 케이크 2호'],
  ['생크림 케이크 2호', '생크림 케이크 특별 할인', BAKERY, '생크림 케이크 2호 · 42,000원'],
  ['커트', '디자이너 구합니다', HAIR, '무엇? 커트'],
  ['소금빵', '소금빵 빼고 다 20% 할인', BAKERY, '무엇?'],
  ['소금빵', '예약하시면 티라미수 2천원', BAKERY, '무엇? 소금빵'],
  ['소금빵', '학생만 마늘빵 반값', BAKERY, '무엇? 소금빵'],
  ['소금빵', '첫 방문 손님만 2천원', BAKERY, 'conditional, 소금빵 · 3,500원'],
  ['소금빵', '갓 구운 행복', BAKERY, '소금빵 · 3,500원'],
])('beside %s, "%s" means "%s"', (name, words, menus, offer) =>
  expect(heard(words, menus, of(name, menus))).toBe(offer),
);

test('once its owner has picked the dish, only the price can be open', () => {
  const picked = (name: string, words: string, menus: KioskMenu[]) => {
    const { open, offer } = readOffer(words, menus, of(name, menus), true);
    return [open, told(offer)];
  };
  expect(picked('손만두 (5개)', '칼국수 먹으면 만두 반값, 점심에만', NOODLES)).toEqual([
    '',
    'conditional, 손만두 (5개) · 6,000원',
  ]);
  expect(picked('생크림 케이크 2호', '생크림 케이크 5천원 할인', BAKERY)).toEqual([
    '',
    '생크림 케이크 2호 · 42,000원 → 37,000원',
  ]);
  expect(picked('후라이드', '후라이드랑 치즈볼 같이 하면 2만원', CHICKEN)).toEqual(['price', '후라이드 · 18,000원']);
});

test('what a sentence says nothing of stays as it was', () => {
  const { offer, open } = readOffer('갓 구운 소금빵', BAKERY);
  expect([open, offer.off, offer.words]).toEqual(['', undefined, '']);
  expect(readOffer('소금빵 사면 커피 공짜로 드려요', BAKERY).offer).toMatchObject({
    who: 'all',
    words: '소금빵 사면 커피 공짜로 드려요',
  });
});
