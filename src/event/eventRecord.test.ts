/*
 * Feeds raw rows to readEvent and checks the model that comes out, then asks isEventOver about
 * that model at fixed moments. The rows differ in field names and value types, because one reader
 * serves answers, lists and registrations. Times carry Korea's offset, so the results don't depend
 * on the machine's time zone.
 */
import { eventOperatingHoursLabel } from './eventOperatingHoursLabel';
import { isEventOver, readEvent } from './eventRecord';

jest.mock('@/core/config/services', () => ({ API_URL: 'https://api.kr', REWARD_S3_BASE: 'https://bucket.kr/' }));

test('the answer of the server, a row of a list and a registration tell of the same event', () => {
  const shown = {
    title: '소금빵 반값',
    productName: '소금빵',
    origin: 3000,
    sale: 1500,
    discount: 50,
    adress: '정자일로 140',
    coordinate: { latitude: 37.36, longitude: 127.1 },
    isInquireChat: true,
  };
  const answer = {
    ...{ title: '소금빵 반값', productName: '소금빵', originPrice: '3,000', salePrice: 1500, adress: '정자일로 140' },
    ...{ latitude: '37.36', longitude: '127.1', isInquireChat: 1 },
  };
  const row = {
    ...{ rm_title: '소금빵 반값', rm_product_name: '소금빵', rm_origin_price: 3000, rm_sale_price: '1500' },
    ...{ ad_adress: '정자일로 140', ad_latitude: 37.36, ad_longitude: 127.1, rm_is_inquire_chat: 'Y' },
  };
  // The separate numbers are taken out, so the point can only come from the JSON text.
  const { latitude: _lat, longitude: _lng, ...draft } = answer;
  const registration = { ...draft, coordinate: '{"latitude":37.36,"longitude":127.1}' };
  for (const source of [answer, row, registration]) expect(readEvent(source)).toMatchObject(shown);
});

// A constituency leads nobody to an office and is dropped; a floor in a building stays.
test.each([
  ['성남시라선거구', ''],
  ['정자빌딩 3층', '정자빌딩 3층'],
])('a candidate’s office at "%s" is there: "%s"', (detailAdress, shown) =>
  expect(readEvent({ election_mode: 1, detailAdress }).detailAdress).toBe(shown),
);

test('a shop’s news name its address, and a neighbour’s neither a door nor a shop', () => {
  const shop = {
    ...{
      isExceptProduct: true,
      businessName: '느티분식',
      logo: 'https://img.kr/logo.png',
      menuItems: [{ name: '김밥' }],
    },
    ...{ adress: '경기도 성남시 분당구 정자로 5', detailAdress: '느티상가 2동 105호', homepageUrl: 'https://a.kr' },
  };
  const { adress, detailAdress, homepageUrl } = shop;
  expect(readEvent(shop)).toMatchObject({ adress, detailAdress, homepageUrl, menuItems: [{ name: '김밥' }] });
  const town = { businessName: '정자동 이웃', adress: '경기도 성남시 분당구 정자동' };
  const without = { detailAdress: '', homepageUrl: '', logo: '', menuItems: [] };
  // The shop's fields are still in the row; readEvent blanks them last, once name and address mark
  // a neighbour.
  expect(readEvent({ ...shop, ...town })).toMatchObject({ ...town, ...without });
  // A meeting place that leads to nobody's home is kept.
  const place = '정자동 3단지 놀이터';
  expect(readEvent({ ...town, detailAdress: place }).detailAdress).toBe(place);
});

test('what an event does not say stays open: no price is free, and no place is made up', () => {
  const event = readEvent({
    originPrice: 12000,
    salePrice: '',
    latitude: '0',
    longitude: '',
    benefit: [null, '쿠폰'],
  });
  // An empty sale price must stay null, since 0 means free. The empty benefit keeps its place, so
  // the coupon remains the second.
  expect(event).toMatchObject({ sale: null, discount: 0, coordinate: null, title: '', benefit: ['', '쿠폰'] });
  expect(readEvent({ coordinate: 'abc' }).coordinate).toBeNull();
  // The first number that isn't null wins even when empty, so the later phone must not fill in.
  expect(readEvent({ rm_phonenumber: '', phone: '031-000-1234' }).phoneNumber).toBe('');
});

test('an election quiz needs two choices, and has four at most', () => {
  const quizOf = (choices: unknown[]) => readEvent({ electionQuiz: { question: '공약은?', choices } }).electionQuiz;
  expect(quizOf(['돌봄'])).toBeNull();
  // Blank choices don't count: one of these three is left, and two are needed.
  expect(quizOf(['돌봄', ' ', ''])).toBeNull();
  expect(quizOf(['가', '나', '다', '라', '마'])?.choices).toEqual(['가', '나', '다', '라']);
});

// A plain last day ends at the next midnight in Korea: 2027-01-31 lasts until
// 2027-02-01T00:00+09:00.
test('an event is over after its last day in Korea', () => {
  const event = readEvent({ endDate: '2027-01-31' });
  expect(isEventOver(event, Date.parse('2027-01-31T23:59:00+09:00'))).toBe(false);
  expect(isEventOver(event, Date.parse('2027-02-01T00:01:00+09:00'))).toBe(true);
  expect(isEventOver(readEvent({ rm_state: 'stop' }))).toBe(true);
  // The last evening of a bar.
  const bar = readEvent({ endDate: '2027-02-26', openHour: '18:00', closeHour: '02:00' });
  // Closing at 02:00 after opening at 18:00 adds two hours to the midnight that ends the 26th.
  const isOverAt = (time: string) => isEventOver(bar, Date.parse(`2027-02-27T${time}:00+09:00`));
  expect(['01:59', '02:01'].map(isOverAt)).toEqual([false, true]);
  const sunday = { endDate: '2027-01-03', openHour: '22:00', closeHour: '05:00' };
  const isOverThen = (told: object) =>
    isEventOver(readEvent({ ...sunday, ...told }), Date.parse('2027-01-04T01:47:00+09:00'));
  // It is 01:47 after a Sunday. Without weekend hours the daily 05:00 counts, with them 01:00
  // does, and a shop closed at weekends has no night to add.
  const own = { isHolidayWeekend: true, weekendOpenHour: '22:00', weekendCloseHour: '01:00' };
  expect([{}, { isHolidayWeekend: true }, own, { isHolidayWeekend: false }].map(isOverThen)).toEqual([
    ...[false, false, true, true],
  ]);
  const card = readEvent({ period: '2027-01-01 ~ 2027-01-31' });
  expect([card.startDate, card.endDate]).toEqual(['2027-01-01', '2027-01-31']);
});

describe('the pictures of an event', () => {
  const pictures = (row: object) => readEvent(row).pictures;
  const [a, b] = ['https://a.example/a.png', 'https://a.example/b.png'];

  test('are its addresses, in order and each once', () => {
    expect(pictures({ imageUrls: [{ uri: a }, b, a], imageNum: 3 })).toEqual([a, b]);
    // A count of 0 falls back to the number of listed addresses.
    expect(pictures({ imageUrls: [a, b], imageNum: 0 })).toEqual([a, b]);
  });

  // The thumbnail can only stand for the first picture; the second is built from the key and its
  // place.
  test('are looked for where only the first one is named', () =>
    expect(pictures({ images: 'event7', imageNum: 2, thumbnailUrl: a })).toEqual([a, 'https://bucket.kr/event7_2']));

  test('are none where a name is missing', () => {
    expect(pictures({})).toEqual([]);
    expect(pictures({ imageUrls: ['https://a.example/null.jpg'] })).toEqual([]);
  });
});

// Hours need two digits and end at 23, so "9:00" and "24:00" both ask for a check; spaces around a
// time are trimmed.
test.each([
  ['09:00', ' 21:30', '09:00 ~ 21:30'],
  ['10:00:30', '18:00', '10:00:30 ~ 18:00'],
  ['9:00', '21:00', '운영시간 확인 필요'],
  ['24:00', '', '운영시간 확인 필요'],
])('open from "%s" to "%s" reads "%s"', (open, close, label) =>
  expect(eventOperatingHoursLabel(open, close)).toBe(label),
);
