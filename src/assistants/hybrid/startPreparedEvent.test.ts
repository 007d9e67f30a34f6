import { APIfetch } from '@/core/http/calls';
import { normalizeMiniHomePayload } from '@/menu/miniHome';
import { readForm, writeForm } from '@/registration/form/formFields';
import { createHybridEventDraft } from './hybridEventDraft';
import { aboutMenu, EMPTY_HYBRID_FORM, inputOf } from './hybridForm';
import { startPreparedEvent } from './startPreparedEvent';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
jest.mocked(APIfetch).mockResolvedValue({ ok: false, status: 503, data: null } as never);

const kiosk = normalizeMiniHomePayload({
  kioskId: 'k1',
  address: '정자동 95',
  phone: '031-555-0101',
  categoryKey: 'beauty',
  menuItems: [{ menuId: '7', id: 'row-1', name: '두피 관리', unitPrice: 9000 }],
});
const [menu = null] = kiosk.menuItems;
const form = { ...EMPTY_HYBRID_FORM, ...(menu && aboutMenu(menu, kiosk)) };

test('a dish is registered as its owner confirmed it, and a second time in place of the first', async () => {
  writeForm({ draftId: 'another', title: '다른 이벤트', openHour: '11:00' });
  const prepare = (changes: object, id?: string) =>
    startPreparedEvent(
      createHybridEventDraft(inputOf('kiosk', { ...form, ...changes }, { kiosk, menu })),
      { kiosk, menu },
      id,
    );

  const id = await prepare({});
  expect(id).not.toBe('another');
  expect(readForm()).toMatchObject({
    title: '두피 관리 고정가 9,000원',
    category: { tag: 'fashion' },
    canonicalSubject: { subjectId: '7' },
    ...{ kioskId: 'k1', kioskConfirmedRegularPrice: 9000, originPrice: '9000', salePrice: '9000' },
    ...{ openHour: '09:00', closeHour: '18:00', landlinePhoneNumber: '0315550101' },
  });
  expect(await prepare({ benefitValue: '8,000원' }, id)).toBe(id);
  expect(readForm()).toMatchObject({ draftId: id, originPrice: '9000', salePrice: '8000' });
});

test('what was typed for something else is no part of a notice', () => {
  const typed = { ...form, eventType: '채용', image: 'file:///1.jpg' };
  const { ownerConfirmed } = createHybridEventDraft(inputOf('general', typed, { kiosk, menu }));
  expect(ownerConfirmed).toMatchObject({ menuId: null, price: null, benefitType: null, benefitValue: '', image: null });
});
