import { mapAIResultToEventStore } from './mapAIResultToEventStore';
import { settleOffer, soldMenuOf } from './settleOffer';

const MENUS = [
  { id: 'm1', name: '소금빵', unitPrice: 3500 },
  { id: 'm2', name: '라떼', unitPrice: 4000 },
  { id: 'm3', name: '말차 라떼', unitPrice: 6000 },
  { id: 'm4', name: '팥빙수', unitPrice: 0 },
];

test('an event about a dish of the kiosk is read, accepted and sent at one price', () => {
  const event = mapAIResultToEventStore({
    ...{ title: '소금빵 2,400원', productName: '소금빵', originPrice: 3000, salePrice: 2400 },
    ...{ copywrite: '3천원 소금빵을 2,400원에', introduce: '음료는 5,000원부터', benefit: ['3,000원 → 2,400원'] },
  });
  expect(settleOffer(event, '소금빵 할인', MENUS)).toMatchObject({
    ...{ title: '소금빵 2,800원', originPrice: '3500', salePrice: '2800', salePercent: '20' },
    ...{ copywrite: '3,500원 소금빵을 2,800원에', introduce: '음료는 5,000원부터' },
    benefit: ['3,500원 → 2,800원', '', '', '', ''],
  });
});

test.each([
  ['소금빵 반값', '50', '1750'],
  ['소금빵 1,000원 할인', '28.57', '2500'],
  ['신규 오픈 기념 소금빵 20% 할인', '20', '2800'],
  ['소금빵 무료 나눔', '100', '0'],
  ['소금빵 2천원', '42.86', '2000'],
  // For some customers alone: all others pay the regular price.
  ['첫 방문 손님만 소금빵 20% 할인', '0', '3500'],
  ['소금빵 하나 사면 하나 더', '0', '3500'],
  ['소금빵 1+1', '0', '3500'],
  ['학생은 소금빵 무료', '0', '3500'],
])('"%s" takes %s%% off, whatever the server has made of it', (idea, salePercent, salePrice) => {
  for (const sale of [3000, 2400]) {
    const event = mapAIResultToEventStore({ title: idea, productName: '소금빵', originPrice: 3000, salePrice: sale });
    expect(settleOffer(event, idea, MENUS)).toMatchObject({ originPrice: '3500', salePercent, salePrice });
  }
});

test.each([
  ['크림빵 5천원에서 4천원, 커피 증정', '크림빵', 5000, 4000],
  ['소금빵 새로 나왔어요, 딸기잼은 500원', '소금빵', 3500, 3500],
  ['라떼 샷 추가 500원', '라떼', 4000, 4000],
])('"%s" sells %s for %s won, now %s', (idea, productName, originPrice, salePrice) => {
  const event = mapAIResultToEventStore({ title: idea, productName, originPrice, salePrice });
  expect(settleOffer(event, idea, MENUS)).toMatchObject({ productName, salePrice: String(salePrice) });
});

test('the texts tell the discount that the advertiser has named', () => {
  const written = { title: '소금빵 20% 할인', productName: '소금빵', originPrice: 3000, salePrice: 2400 };
  const event = mapAIResultToEventStore({ ...written, introduce: '100% 우리밀 소금빵을 20% 싸게 만나 보세요.' });
  expect(settleOffer(event, '소금빵 반값', MENUS)).toMatchObject({
    title: '소금빵 50% 할인',
    introduce: '100% 우리밀 소금빵을 50% 싸게 만나 보세요.',
  });
});

const INVENTED = { productName: '대표 메뉴', originPrice: 10_000, salePrice: 8000 };

test.each([
  ['소금빵 20% 할인', '소금빵', '3500', '2800'],
  ['오늘은 말차 라떼를 20% 싸게', '말차 라떼', '6000', '4800'],
  // Two at once, and one that only sounds like theirs.
  ['소금빵이랑 라떼 20% 할인', '대표 메뉴', '', ''],
  ['딸기라떼 20% 할인', '대표 메뉴', '', ''],
  ['크림빵 10,000원에서 20% 할인', '대표 메뉴', '10000', '8000'],
  ['크림빵 8천원', '대표 메뉴', '8000', '8000'],
  ['크림빵 8천원 할인', '대표 메뉴', '', ''],
  ['팥빙수 20% 할인', '팥빙수', '', ''],
])('"%s" is about %s, at a price that nobody made up', (idea, productName, originPrice, salePrice) => {
  const event = mapAIResultToEventStore({ ...INVENTED, title: idea, introduce: '대표 메뉴를 만나 보세요.' });
  expect(settleOffer(event, idea, MENUS)).toMatchObject({ productName, originPrice, salePrice });
});

test('a discount that depends on something is told with its condition, and takes nothing off the price', () => {
  const idea = '소금빵 두 개 사면 30% 할인';
  const event = mapAIResultToEventStore({
    ...{ title: '소금빵 30% 할인', productName: '소금빵', originPrice: 3500, salePrice: 2450 },
    ...{
      introduce: '매일 굽는 소금빵입니다. 30% 할인된 가격으로 만나 보세요.',
      benefit: ['소금빵 30% 할인', '방문 혜택'],
    },
  });
  expect(settleOffer(event, idea, MENUS)).toMatchObject({
    ...{ title: idea, originPrice: '3500', salePrice: '3500', salePercent: '0', copywrite: idea },
    ...{ introduce: '매일 굽는 소금빵입니다.', benefit: [idea, '방문 혜택', '', '', ''] },
  });
});

test('what no kiosk sells is told with its condition, too', () => {
  const idea = '강아지 미용 첫 방문 30% 할인';
  const introduce = `${idea}. 30% 할인된 가격으로 만나 보세요.`;
  const event = mapAIResultToEventStore({ title: idea, introduce, benefit: ['30% 할인'] });
  expect(settleOffer(event, idea, MENUS)).toMatchObject({
    ...{ title: idea, introduce: `${idea}.` },
    benefit: [idea, '', '', '', ''],
  });
});

test.each([
  ['소금빵', 'm1'],
  ['크림빵', undefined],
  // The kiosk shows no price that the market could.
  ['팥빙수', undefined],
])('the market lists an event about %s only at a price that the kiosk shows', (productName, id) => {
  expect(soldMenuOf(MENUS, mapAIResultToEventStore({ productName }))?.id).toBe(id);
});

test('the texts name what the event is about, with the particles that fit', () => {
  const event = mapAIResultToEventStore({ ...INVENTED, introduce: '대표 메뉴를 8,000원에 만나 보세요.' });
  expect(settleOffer(event, '소금빵 20% 할인', MENUS).introduce).toBe('소금빵을 2,800원에 만나 보세요.');
});
