import { createHybridEventDraft, regenerateHybridEventDraft } from '../hybrid/hybridEventDraft';
import type { HybridEventInput } from '../hybrid/hybridInput';
import { mergeHybridAiDraft } from './mergeHybridAiDraft';

const common = {
  startDate: '2027-03-01',
  endDate: '2027-03-31',
  place: '정자동',
  target: '지역 주민',
  cta: 'visit',
  contact: '010-1234-5678',
};
const bread: HybridEventInput = {
  ...common,
  mode: 'kiosk',
  menuId: ' 7 ',
  kioskId: 'k1',
  name: '소금빵',
  price: '9,900원',
  benefitType: 'discount',
  benefitValue: '20%',
};

test('an assistant changes texts, and only proposes what is the owner’s', () => {
  const draft = createHybridEventDraft(bread);
  const merged = mergeHybridAiDraft(draft, {
    mode: 'general',
    ownerConfirmed: { price: 1 },
    cta: { contact: '02-000-0000', type: 'call' },
    eventAddEngine: { EventAdd2: { title: '갓 구운 소금빵' }, EventAdd3: { productName: '크루아상' }, EventAdd8: null },
  });
  expect(merged.eventAddEngine.EventAdd2?.title).toBe('갓 구운 소금빵');
  expect(merged.eventAddEngine.EventAdd3?.productName).toBe('소금빵');
  expect(merged.eventAddEngine.EventAdd8).toEqual(draft.eventAddEngine.EventAdd8);
  expect(merged).toMatchObject({ mode: 'kiosk', ownerConfirmed: draft.ownerConfirmed });
  expect(merged.cta).toEqual({ contact: common.contact, type: 'call' });
  expect(merged.aiSuggestions).toEqual({
    'cta.contact': '02-000-0000',
    'eventAddEngine.EventAdd3.productName': '크루아상',
  });
  expect(merged.fieldSources['eventAddEngine.EventAdd2.title']).toBe('ai_recommended');
  expect(draft.aiSuggestions).toBeUndefined();
});

test('texts are written anew around the owner’s word, and everything else stays', () => {
  const draft = mergeHybridAiDraft(createHybridEventDraft(bread), {
    eventAddEngine: { EventAdd2: { title: '다른 제목' }, EventAdd6: { openHour: '07:00' } },
  });
  const again = regenerateHybridEventDraft(draft);
  expect(again.eventAddEngine).toEqual({ ...draft.eventAddEngine, EventAdd2: { title: '소금빵 20% 할인' } });
  expect(again.generator.versions).toHaveLength(2);
});
