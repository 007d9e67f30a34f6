/*
 * Approves changed prices against a fixed menu and checks what changesDearerEvent asks the owner
 * and where it leads them. `save` applies the changes to BEFORE, and the mocked running events
 * supply the sale prices to compare with.
 */
import { loadRunningEvents } from '@/advertiser/runningEvents';
import { confirm } from '@/core/notice';
import { readEvent } from '@/event/eventRecord';
import { changesDearerEvent } from './dearerEvent';
import { reviewOf, withChanges } from './reviewedMenu';

jest.mock('@/advertiser/runningEvents', () => ({ loadRunningEvents: jest.fn() }));
jest.mock('@/core/notice', () => ({ confirm: jest.fn() }));

/**
 * `menuId` repeats the name because a dish's former price is looked up by `menuId` among the ids
 * of the earlier menu.
 */
const dish = (name: string, unitPrice: number) => ({ id: name, menuId: name, name, unitPrice });
const MENU = [dish('식빵', 5500), dish('케이크', 36000), dish('쿠키', 2000)];
const BEFORE = reviewOf(MENU, { kioskJson: { confirmationStatus: 'advertiser_confirmed', menuItems: MENU } });

const event = (rm_id: number, productName: string, salePrice: number) => readEvent({ rm_id, productName, salePrice });

const push = jest.fn();
/** What the owner is told, and where they get. */
async function save(changes: Record<string, object>) {
  const approved = Object.entries(changes).reduce((menu, [id, change]) => withChanges(menu, id, change), BEFORE);
  await changesDearerEvent({ push } as never, BEFORE, approved);
  return [jest.mocked(confirm).mock.lastCall?.[1] ?? '', ...(push.mock.lastCall ?? [])];
}

beforeEach(() => {
  push.mockReset();
  jest.mocked(confirm).mockReset().mockResolvedValue(true);
  jest.mocked(loadRunningEvents).mockResolvedValue([event(1, '식빵', 4500), event(2, '케이크', 28800)]);
});

test('an owner hears of each event that is dearer than their menu, and gets to all of them', async () => {
  const [text, ...place] = await save({ 식빵: { unitPrice: 4000 }, 케이크: { unitPrice: 20000 } });
  // 식빵 fell from 5,500 to 4,000, below its event's 4,500; 케이크 fell from 36,000 to 20,000, below
  // 28,800. Two events lead to the list, a single one to its own page.
  expect(text).toMatch(/식빵\n메뉴: 4,000원\n이벤트: 4,500원\n\n케이크\n메뉴: 20,000원\n이벤트: 28,800원$/);
  expect(place).toEqual(['MyRewardMarketList']);
});

test('an event is found under the name that its dish had, unless another one is called that by now', async () => {
  const renamed = { name: '우유식빵', unitPrice: 4000 };
  const [text, ...place] = await save({ 식빵: renamed });
  expect(text).toMatch(/‘우유식빵’은 이제 메뉴에서 4,000원인데, 진행 중인 이벤트에서는 4,500원/);
  expect(place).toEqual(['AdEventPageEdit', { rmId: 1 }]);
  // Forgets the first question but keeps the mocked answer; otherwise the check below would count
  // the earlier call.
  jest.mocked(confirm).mockClear();
  // 쿠키 has taken the name 식빵, so the event counts as its own, and 쿠키 hasn't become cheaper.
  await save({ 식빵: renamed, 쿠키: { name: '식빵' } });
  expect(confirm).not.toHaveBeenCalled();
});
