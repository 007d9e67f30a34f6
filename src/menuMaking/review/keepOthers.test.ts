/*
 * Checks what happens to hidden dishes when another menu or an event's order board reaches the
 * kiosk, with the network and the dialogs mocked and the device's stores in memory. Before each
 * test the kiosk answers with 소금빵 alone, while the stored review hides the other two, so both
 * count as sold out. A test first sets its answer with `press`, then calls the code, and reads the
 * result or the last menu sent.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { ask } from '@/core/notice';
import { ownMenuKey, savePwaKioskReviewSession } from '@/kiosk/kioskReview';
import { readMenuItem } from '@/menu/miniHome';
import { drafts } from '@/platform/draftDatabase.memory';
import { entries } from '@/platform/keyValue.memory';
import { keepOfKiosk } from './keepOthers';
import { putMenuOnKiosk } from './putOnKiosk';
import { reviewOf, withoutItem } from './reviewedMenu';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
jest.mock('@/core/notice', () => ({ ask: jest.fn(), tell: jest.fn(), toast: jest.fn(), confirm: jest.fn() }));

const dish = (name: string, unitPrice = 4000) => ({ id: name, name, unitPrice });
/**
 * The menu of the last preview call, or undefined when none was sent.
 */
const sentDishes = () => {
  const calls = jest.mocked(APIfetch).mock.calls as unknown as [string, { menu_items: { name: string }[] }][];
  return calls.flatMap(([path, body]) => (path === 'merchant/kiosk-preview' ? [body.menu_items] : [])).at(-1);
};

/** Presses the button of that text on each question that has one. */
const press = (...texts: string[]) =>
  jest
    .mocked(ask)
    .mockImplementation(async (_title, _text, buttons) => buttons.findIndex(({ text }) => texts.includes(text)));

/** The kiosk sells 소금빵, and 앙버터 and 식빵 are sold out. */
beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  for (const store of [entries, drafts]) store.clear();
  writeAtom(idState, 7);
  const kiosk = { kioskId: 'K', confirmationStatus: 'advertiser_confirmed', menuItems: [dish('소금빵')] };
  const answers: Record<string, object> = {
    'merchant/kiosk-menu/load': { ok: true, kiosk },
    'merchant/kiosk-preview': { ok: true, confirmationStatus: 'advertiser_confirmed' },
  };
  // The reset also drops recorded calls, so `sentDishes` finds nothing of an earlier test.
  jest
    .mocked(APIfetch)
    .mockReset()
    .mockImplementation((async (path: string) => ({ ok: true, status: 200, data: answers[path] })) as never);
  jest.mocked(ask).mockReset();
  const all = reviewOf(['소금빵', '앙버터', '식빵'].map((name) => dish(name)));
  await savePwaKioskReviewSession(ownMenuKey(), withoutItem(withoutItem(all, '앙버터'), '식빵'));
});

test.each([
  ['계속 숨기기', ['앙버터', '식빵']],
  ['다시 팔기', []],
  ['취소', undefined],
])('a new menu that lists what is sold out asks first: %s', async (answer, hidden) => {
  press(answer);
  // ‘앙 버터’ counts as the hidden 앙버터 despite its space and its other price. 소금빵 is on both menus,
  // so `askForOthers` has nothing to ask and one question remains.
  const kept = await keepOfKiosk([dish('소금빵'), dish('앙 버터', 4800), dish('식빵'), dish('라떼')]);
  expect(kept?.soldOut.map(({ item }) => item.name)).toEqual(hidden);
  expect(jest.mocked(ask)).toHaveBeenCalledTimes(1);
});

test('a menu without anything that was hidden, and one of nothing else, leave no such choice', async () => {
  press('함께 두기');
  expect(await keepOfKiosk([dish('라떼')])).toMatchObject({ others: [{ name: '소금빵' }], soldOut: [] });
  // Hiding 앙버터 would leave this menu empty, so 계속 숨기기 isn't offered: 다시 팔기 answers the first
  // question, 함께 두기 the one about 소금빵.
  press('다시 팔기', '함께 두기', '계속 숨기기');
  expect(await keepOfKiosk([dish('앙버터')])).toMatchObject({ soldOut: [] });
});

test('an event about an order board brings nothing back on sale unasked, but for what it is about', async () => {
  const board = ['소금빵', '앙버터', '식빵', '라떼'].map((name) => readMenuItem(dish(name)));
  press('계속 숨기기');
  await putMenuOnKiosk(board, dish('라떼'));
  expect(sentDishes()?.map(({ name }) => name)).toEqual(['소금빵', '라떼']);
  // The wanted dish gives the button its name, and only 식빵 stays hidden.
  press('‘앙버터’만 다시 팔기');
  await putMenuOnKiosk(board, dish('앙버터'));
  expect(sentDishes()?.map(({ name }) => name)).toEqual(['소금빵', '앙버터', '라떼']);
});
