import { endRegistration } from '@/eventForm/flowContext';
import { readForm } from '@/eventForm/formFields';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { startFromKiosk } from './kioskEvent';

jest.mock('@/eventForm/prefill/loadShopDetails');

const eventAddEngine = {
  EventAdd1: { category: { tag: 'food' }, eventKind: 'commerce' },
  EventAdd2: { title: '소금빵 10% 할인' },
  EventAdd3: { isExceptProduct: false, productName: '소금빵', originPrice: 3000, salePrice: 2700, salePercent: 10 },
  EventAdd8: { introduce: '대표 메뉴 소금빵, 2,700원에 만나 보세요.' },
};
const BREAD = { id: 'm2', name: '식빵', unitPrice: 5500 };
const startWith = (...menuItems: object[]) =>
  startFromKiosk({ source: 'server_event_draft_restore', kioskDraft: { kioskId: 'k1', menuItems, eventAddEngine } });

beforeEach(() => {
  endRegistration();
  jest.mocked(loadShopDetails).mockResolvedValue(undefined);
});

test.each([
  [3000, '2700', '2,700원'],
  [3500, '3150', '3,150원'],
])('the event that a kiosk proposes keeps its discount at a price of %d won', async (unitPrice, salePrice, told) => {
  expect(await startWith({ id: 'm1', name: '소금빵', unitPrice }, BREAD)).toBe(true);
  expect(readForm()).toMatchObject({
    ...{ title: '소금빵 10% 할인', salePercent: '10', salePrice, originPrice: String(unitPrice) },
    canonicalSubject: { subjectId: 'm1' },
    introduce: expect.stringContaining(told),
  });
  expect(readForm().submissionMeta.originPriceConflict).toBe(false);
});

test('an event about a dish that the kiosk sells no more isn’t proposed', async () => {
  expect(await startWith(BREAD)).toBe(false);
  expect(readForm()).toMatchObject({ title: '', productName: '' });
});
