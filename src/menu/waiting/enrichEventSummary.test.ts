/*
 * Checks that an event gets its summary with the server and without it, and how sure a reading of
 * a menu item is taken to be. The `fetch` stub replies with whatever `answer` holds at that
 * moment, so it has to be set before the call.
 */
import { enrichEventSummary } from './enrichEventSummary';
import { buildOcrConfidenceMap, estimateOcrMenuItemConfidence } from './ocrConfidence';

let answer: object | null;
const sent = jest.fn();

beforeEach(() => {
  sent.mockClear();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  globalThis.fetch = (async (_url: string, { body }: { body: string }) => {
    sent(JSON.parse(body));
    // A TypeError is what `fetch` rejects with when the network fails.
    if (!answer) throw new TypeError('Failed to fetch');
    return { status: 200, headers: new Headers(), text: async () => JSON.stringify(answer) };
  }) as unknown as typeof fetch;
});

const item = (name: string) => ({ id: name, name, unitPrice: 4500 });

test('an event is summed up with or without the server', async () => {
  // A confidence of 0 counts as none given, so 0.7 is expected; the missing title is made from the
  // shop's name.
  answer = { ok: true, eventFeature: '봄맞이', confidence: 0 };
  expect(await enrichEventSummary([item('식빵')], { storeName: '정자동빵집' })).toMatchObject({
    eventFeature: '봄맞이',
    recommendedTitle: '정자동빵집 특별 프로모션',
    confidence: 0.7,
  });
  answer = null;
  expect(await enrichEventSummary([])).toMatchObject({ eventFeature: '특별 프로모션', confidence: 0.5 });
});

test('a reading is as sure as its engine says, else as it looks', () => {
  // Shares up to 1 are expected as hundredths, larger numbers as they are, and all of them held
  // between 0 and 99.
  const sure = [0.87, 1, 87, 150, -1].map((ocrConfidence) => estimateOcrMenuItemConfidence({ ocrConfidence }));
  expect(sure).toEqual([87, 99, 87, 99, 0]);
  expect(estimateOcrMenuItemConfidence({ ocrConfidence: 'high', confidence: '0.5' })).toBe(50);
  const looks = [{ name: '라떼', unitPrice: 4500 }, { name: '카페라떼', price: '4.5' }, { name: '밥' }, { name: '' }];
  expect(buildOcrConfidenceMap(looks)).toEqual({ 0: 95, 1: 98, 2: 57, 3: 52 });
});
