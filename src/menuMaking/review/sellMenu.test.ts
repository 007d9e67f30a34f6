import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { ask, tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { ownMenuOf } from '@/kiosk/joinKiosk';
import { beginBeside, menuOf } from '@/kiosk/kioskMenu';
import { loadPwaKioskReviewSession, ownMenuKey, savePwaKioskReviewSession } from '@/kiosk/kioskReview';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type MiniHomeMenuItem, normalizeMiniHomePayload, readMenuItem } from '@/menu/miniHome';
import { drafts } from '@/platform/draftDatabase.memory';
import { entries } from '@/platform/keyValue.memory';
import { findReview } from './findReview';
import { keepAsOwn } from './keepAsOwn';
import { knownFrom, soldAs } from './listedMenu';
import { putItemOnKiosk, putMenuOnKiosk } from './putOnKiosk';
import { reviewOf, withChanges, withoutItem, withShown } from './reviewedMenu';
import { sellMenu } from './sellMenu';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
jest.mock('@/core/notice', () => ({ ask: jest.fn(), tell: jest.fn(), toast: jest.fn(), confirm: async () => true }));

const dish = (name: string, unitPrice = 4000): KioskMenuItem => ({ id: name, menuId: name, name, unitPrice });
const read = (name: string, unitPrice = 4000): KioskMenuItem => ({ id: `read ${name}`, name, unitPrice });

let sold: { menuId: string; name: string; unitPrice: number }[];
let sendings: number;
const soldNow = () => sold.map(({ name, unitPrice }) => `${name} ${unitPrice}`);
const kioskNow = () => ({ kioskId: 'K', confirmationStatus: 'advertiser_confirmed', menuItems: [...sold] });
const sell = (...dishes: KioskMenuItem[]) => {
  sold = dishes as typeof sold;
};

/** Presses the button of that text on each question that has one, and closes all others. */
const press = (...texts: string[]) =>
  jest
    .mocked(ask)
    .mockReset()
    .mockImplementation(async (_title, _text, buttons) => buttons.findIndex(({ text }) => texts.includes(text)));
const asked = () => jest.mocked(ask).mock.calls.map(([title]) => title);

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  for (const store of [entries, drafts]) store.clear();
  writeAtom(idState, 7);
  sell(dish('소금빵'), dish('식빵', 6000));
  sendings = 0;
  const answer = async (
    path: string,
    body: { menu_items: { menuId: string | null; name: string; price: number }[] },
  ) => {
    if (path === 'merchant/kiosk-preview') {
      sendings += 1;
      sold = body.menu_items.map(({ menuId, name, price }) => ({ menuId: menuId ?? name, name, unitPrice: price }));
    }
    const data = { ok: true, confirmationStatus: 'advertiser_confirmed', kiosk: kioskNow() };
    return { ok: true, status: 200, data };
  };
  jest.mocked(APIfetch).mockImplementation(answer as never);
  press();
});

test('a price that was changed in both places is asked about when saving, and cancelling loses neither', async () => {
  const review = withChanges(menuOf(kioskNow()), '소금빵', { unitPrice: 4500 });
  sell(dish('소금빵', 4800), dish('식빵', 6500), dish('라떼'));
  press('취소');
  expect(await sellMenu(review)).toBeNull();
  expect([asked(), sendings]).toEqual([['손님이 보는 주문판과 달라요'], 0]);
  press('손님 화면 그대로 두기');
  expect((await sellMenu(review))?.editableMenuItems[0]?.unitPrice).toBe(4800);
  press('올릴 메뉴대로 바꾸기');
  const approved = await sellMenu(review);
  expect(soldNow()).toEqual(['소금빵 4500', '식빵 6500', '라떼 4000']);
  // Neither price is a question any more.
  press();
  await sellMenu(withChanges(approved ?? review, '소금빵', { unitPrice: 5000 }));
  expect([asked(), soldNow()[0]]).toEqual([[], '소금빵 5000']);
});

test('a new menu takes off only what the kiosk had when it began, and each of those can be brought back', async () => {
  const review = beginBeside(kioskNow(), reviewOf([read('라면'), read('소금빵', 4500)]));
  sell(dish('소금빵'), dish('식빵', 6000), dish('라떼'));
  press('새 메뉴로 바꾸기');
  const approved = await sellMenu(review);
  expect([asked(), soldNow()]).toEqual([['주문판에 다른 메뉴가 있어요'], ['소금빵 4500', '라떼 4000', '라면 4000']]);
  press();
  await sellMenu(withShown(approved ?? review, '식빵'));
  expect([asked(), soldNow().sort()]).toEqual([[], ['라떼 4000', '라면 4000', '소금빵 4500', '식빵 6000']]);
});

test('a menu that its server doesn’t hand back is known, and corrected, as this phone has sold it', async () => {
  const answer = jest.mocked(APIfetch).getMockImplementation() as typeof APIfetch;
  jest.mocked(APIfetch).mockImplementation((async (path: string, body: object) => {
    const isAsked = path === 'merchant/kiosk-menu/load';
    if (isAsked && sendings > 0) return { ok: false, status: 404, data: 'Cannot POST /merchant/kiosk-menu/load' };
    const told = await answer(path as never, body as never);
    return isAsked ? told : { ...told, data: { ok: true, confirmationStatus: 'advertiser_confirmed' } };
  }) as never);
  press('함께 두기');
  const approved = await sellMenu(reviewOf([read('라면')]));
  press();
  await sellMenu(withChanges(approved ?? reviewOf([]), 'read 라면', { unitPrice: 4500 }));
  expect([asked(), soldNow()]).toEqual([[], ['소금빵 4000', '식빵 6000', '라면 4500']]);
  const { menuItems } = normalizeMiniHomePayload(await findOwnedKioskMenu());
  expect(menuItems.map(({ name, unitPrice }) => `${name} ${unitPrice}`)).toEqual(soldNow());
});

test('nothing is sent over a kiosk that can’t be had', async () => {
  const review = menuOf(kioskNow());
  jest.mocked(APIfetch).mockClear().mockRejectedValue(new Error('network'));
  expect(await sellMenu(review)).toBeNull();
  expect(jest.mocked(tell).mock.lastCall?.[0]).toBe('저장하지 못했어요');
  expect(jest.mocked(APIfetch).mock.calls.map(([path]) => path)).toEqual(['merchant/kiosk-menu/load']);
});

test('an event about an order board brings nothing back on sale but what it is about', async () => {
  const all = reviewOf(['소금빵', '앙버터', '식빵'].map((name) => dish(name)));
  await savePwaKioskReviewSession(ownMenuKey(), withoutItem(withoutItem(all, '앙버터'), '식빵'));
  sell(dish('소금빵'));
  const board = ['소금빵', '앙 버터', '식빵', '라떼'].map((name) => readMenuItem(dish(name)));
  await putMenuOnKiosk(board, dish('라떼'));
  expect(soldNow()).toEqual(['소금빵 4000', '라떼 4000']);
  await putMenuOnKiosk(board, dish('앙 버터'));
  expect([asked(), soldNow()]).toEqual([[], ['소금빵 4000', '라떼 4000', '앙버터 4000']]);
});

test('a board that becomes an event again asks nothing, and brings back neither its old price nor what was taken off', async () => {
  const board = ['소금빵', '라떼', '모카'].map((name) => readMenuItem(dish(name, 5000)));
  press('함께 두기', '올릴 메뉴대로 바꾸기');
  await putMenuOnKiosk(board, dish('라떼'), sold);
  expect([asked(), soldNow()]).toEqual([
    ['주문판에 다른 메뉴가 있어요', '손님이 보는 주문판과 달라요'],
    ['소금빵 5000', '식빵 6000', '라떼 5000', '모카 5000'],
  ]);
  press();
  sell(dish('소금빵', 5500), dish('식빵', 6000), dish('라떼', 5900));
  await putMenuOnKiosk(board, dish('라떼'), board);
  expect([asked(), soldNow()]).toEqual([[], ['소금빵 5500', '식빵 6000', '라떼 5900']]);
  // Under another name it is the same dish.
  const noted = board.map(({ name, unitPrice }) => ({ id: name, name, unitPrice }));
  sell(dish('소금빵', 5500), dish('식빵', 6000), { ...dish('라떼', 5900), name: '카페라떼' });
  const kept = await putMenuOnKiosk(board, dish('라떼'), noted);
  expect([asked(), soldNow(), kept && soldAs(kept, dish('라떼'))?.name]).toEqual([
    [],
    ['소금빵 5500', '식빵 6000', '카페라떼 5900'],
    '카페라떼',
  ]);
  // Only what its merchant has changed there since is theirs to settle.
  sell(dish('소금빵', 5500), dish('식빵', 6000), dish('라떼', 5900));
  press('올릴 메뉴대로 바꾸기');
  const repriced = board.map((item) => ({ ...item, unitPrice: item.name === '라떼' ? 6200 : item.unitPrice }));
  await putMenuOnKiosk(repriced, dish('라떼'), board);
  expect([asked(), soldNow()]).toEqual([['손님이 보는 주문판과 달라요'], ['소금빵 5500', '식빵 6000', '라떼 6200']]);
});

test('a price that a photo has otherwise than the kiosk changes nothing until its merchant says so', async () => {
  press('함께 두기', '손님 화면 그대로 두기');
  const photo = [readMenuItem(read('소금빵', 3000)), readMenuItem(read('라떼'))];
  await putMenuOnKiosk(photo, read('라떼'), [...sold]);
  expect(soldNow()).toEqual(['소금빵 4000', '식빵 6000', '라떼 4000']);
});

test('a dish that gets another name on its board gets it on the kiosk, too, with all that it has there', async () => {
  const board = ['우유식빵', '라떼'].map((name) => ({ ...readMenuItem(dish(name)), id: `board ${name}` }));
  const [bread, latte] = board as [MiniHomeMenuItem, MiniHomeMenuItem];
  press('함께 두기');
  const first = await putMenuOnKiosk(board, bread, sold);
  const known = first ? knownFrom(first, board) : [];
  press();
  const renamed = [{ ...bread, name: '탕종 우유식빵' }, latte];
  const second = await putMenuOnKiosk(renamed, bread, known);
  expect([asked(), soldNow()]).toEqual([[], ['소금빵 4000', '식빵 6000', '탕종 우유식빵 4000', '라떼 4000']]);
  expect(second && soldAs(second, bread)?.menuId).toBe('우유식빵');
  // Called otherwise there as well, its merchant says which name stays.
  sell(...sold.map((item) => ({ ...dish(item.menuId), ...item, name: item.name.replace('탕종', '생크림') })));
  press('손님 화면 그대로 두기');
  await putMenuOnKiosk([{ ...bread, name: '꿀 식빵' }, latte], bread, second ? knownFrom(second, renamed) : []);
  expect([asked(), soldNow()[2]]).toEqual([['손님이 보는 주문판과 달라요'], '생크림 우유식빵 4000']);
});

test('a dish that was hidden comes back with a board as the shop had it last, and the next save asks nothing about it', async () => {
  const board = ['소금빵', '라떼'].map((name) => readMenuItem(dish(name)));
  const all = reviewOf([dish('소금빵', 4300), dish('라떼', 4500), dish('식빵', 6000)]);
  await savePwaKioskReviewSession(ownMenuKey(), { ...withoutItem(all, '라떼'), kioskJson: kioskNow() });
  sell(dish('소금빵', 4300), dish('식빵', 6000));
  await putMenuOnKiosk(board, dish('라떼'), board);
  expect([asked(), soldNow()]).toEqual([[], ['소금빵 4300', '식빵 6000', '라떼 4500']]);
  sell(dish('소금빵', 4300), dish('식빵', 6000), dish('라떼', 4800));
  const own = ownMenuOf(await loadPwaKioskReviewSession(ownMenuKey()), kioskNow());
  await sellMenu(withChanges(own, '식빵', { unitPrice: 6500 }));
  expect([asked(), soldNow()]).toEqual([[], ['소금빵 4300', '식빵 6500', '라떼 4800']]);
  // Gone with its whole menu, it is the same.
  await savePwaKioskReviewSession(ownMenuKey(), menuOf(kioskNow()));
  sell(dish('우동'));
  press('새 메뉴로 바꾸기');
  await putMenuOnKiosk(board, dish('라떼'), board);
  expect(soldNow()).toEqual(['소금빵 4300', '라떼 4800']);
});

test('a board that another menu has replaced comes back whole, and its merchant says what becomes of the other', async () => {
  const [summer, winter] = [
    ['팥빙수', '냉면'],
    ['어묵', '우동'],
  ].map((names) => names.map((name) => readMenuItem(dish(name)))) as [MiniHomeMenuItem[], MiniHomeMenuItem[]];
  press('새 메뉴로 바꾸기');
  await putMenuOnKiosk(summer, dish('냉면'), sold);
  await putMenuOnKiosk(winter, dish('우동'), sold);
  expect(soldNow()).toEqual(['어묵 4000', '우동 4000']);
  await putMenuOnKiosk(summer, dish('냉면'), summer);
  expect([asked().length, soldNow()]).toEqual([3, ['팥빙수 4000', '냉면 4000']]);
});

test('dishes that another menu has taken the place of come back with the next photo or board that lists them', async () => {
  const old = [...sold].map(({ name, unitPrice }) => dish(name, unitPrice));
  const listed = [...old, dish('크루아상')];
  const hidden = withoutItem(reviewOf([...old, dish('크림빵')]), '크림빵');
  await savePwaKioskReviewSession(ownMenuKey(), { ...hidden, kioskJson: kioskNow() });
  press('새 메뉴로 바꾸기');
  const replaceBySummer = async () => {
    const approved = await sellMenu(beginBeside(kioskNow(), reviewOf([read('팥빙수'), read('냉면')])));
    if (approved) await keepAsOwn(approved);
    expect(soldNow()).toEqual(['팥빙수 4000', '냉면 4000']);
  };
  await replaceBySummer();
  const task = { runKey: 'old', purpose: 'shop', isAddition: false } as const;
  const text = '소금빵 4000\n식빵 6000\n크림빵 3000\n크루아상 4000';
  const photo = await findReview({ ...task, source: { kind: 'text', text } }, 'auto', () => {});
  if (typeof photo === 'string') throw new Error(photo);
  await sellMenu(photo);
  // What their owner has hidden themselves stays hidden.
  expect(soldNow()).toEqual(['소금빵 4000', '식빵 6000', '크루아상 4000']);

  await savePwaKioskReviewSession(ownMenuKey(), menuOf(kioskNow()));
  await replaceBySummer();
  const board = listed.map((item) => readMenuItem(item));
  await putMenuOnKiosk(board, dish('소금빵'), old);
  expect(soldNow()).toEqual(['소금빵 4000', '식빵 6000', '크루아상 4000']);
});

test('a dish of the page costs a question where its price differs, and no sending where it is sold like that', async () => {
  const page = [readMenuItem(dish('소금빵')), readMenuItem(dish('식빵', 7000))] as const;
  const pageOf = (items: readonly MiniHomeMenuItem[]) => ({ menuItems: [...items], soldThen: null });
  const kept = await putItemOnKiosk(pageOf(page), page[0]);
  expect([asked(), sendings, kept?.editableMenuItems.length]).toEqual([[], 0, 2]);
  press('손님 화면 그대로 두기');
  await putItemOnKiosk(pageOf(page), page[1]);
  expect([asked(), sendings, soldNow()[1]]).toEqual([['손님이 보는 주문판과 달라요'], 0, '식빵 6000']);
  press('올릴 메뉴대로 바꾸기');
  await putItemOnKiosk(pageOf(page), page[1]);
  expect(soldNow()).toEqual(['소금빵 4000', '식빵 7000']);
  press();
  await putItemOnKiosk(pageOf(page), readMenuItem(dish('크림빵')));
  expect([asked(), soldNow()]).toEqual([[], ['소금빵 4000', '식빵 7000', '크림빵 4000']]);
});

test('a dish that the page has from the kiosk is sold there by its number, as it is called and priced by now', async () => {
  const soldThen = [readMenuItem(dish('소금빵')), readMenuItem(dish('식빵', 6000))] as const;
  sell({ ...dish('소금빵', 4500), name: '버터 소금빵' }, dish('식빵', 6500));
  const page = { menuItems: [...soldThen], soldThen: [...soldThen] };
  const kiosk = await putItemOnKiosk(page, soldThen[0]);
  expect([asked(), sendings, kiosk && soldAs(kiosk, soldThen[0])?.name]).toEqual([[], 0, '버터 소금빵']);
  press('올릴 메뉴대로 바꾸기');
  await putItemOnKiosk(page, { ...soldThen[1], unitPrice: 7000 });
  expect([asked(), soldNow()]).toEqual([['손님이 보는 주문판과 달라요'], ['버터 소금빵 4500', '식빵 7000']]);
});
