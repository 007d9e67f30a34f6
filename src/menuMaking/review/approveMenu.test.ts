import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { NoAnswerError } from '@/core/http/request';
import { tell } from '@/core/notice';
import { buildMerchantImageContext } from '@/menu/industry/merchantImageContext';
import { approveMenu } from './approveMenu';
import { approveWithPictures } from './approveWithPictures';
import { openReview } from './keepReview';
import { reviewOf } from './reviewedMenu';

jest.mock('@/core/http/calls', () => {
  const APIfetch = jest.fn();
  return { APIfetch, APIfetchNotAuthorization: APIfetch };
});
jest.mock('@/core/notice', () => ({ tell: jest.fn(), toast: jest.fn() }));

const kioskWith = (unitPrice: number) => ({
  ...{ kioskId: 'K', confirmationStatus: 'advertiser_confirmed' },
  menuItems: [{ menuId: 'a', name: '김밥', unitPrice }],
});

const noAnswer = async () => {
  throw new NoAnswerError('network', null);
};
const errorPage = async () => ({ ok: true, status: 200, data: '<html>' });
const failure = async () => ({ ok: false, status: 500, data: { ok: false } });

test.each([
  ['has the new menu', kioskWith(4000), '4000', undefined, noAnswer],
  ['has it though the answer can’t be read', kioskWith(4000), '4000', undefined, errorPage],
  ['has it though the server stumbled', kioskWith(4000), '4000', undefined, failure],
  ['still has the old one', kioskWith(3500), 'refused', '키오스크를 저장하지 못했어요', noAnswer],
  ["can't be asked either", null, 'unknown', '저장됐는지 확인하지 못했어요', noAnswer],
])('a menu whose approval got no clear answer is judged by the kiosk, which %s', async (...story) => {
  const [, kiosk, outcome, title, answer] = story;
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.mocked(tell).mockClear();
  writeAtom(idState, 7);
  jest.mocked(APIfetch).mockImplementation(async (path: string) => {
    if (path === 'merchant/kiosk-preview') return answer() as never;
    if (path !== 'merchant/kiosk-menu/load' || !kiosk) return noAnswer();
    return { ok: true, status: 200, data: { ok: true, kiosk } } as never;
  });
  const review = reviewOf([{ id: 'a', menuId: 'a', name: '김밥', unitPrice: 4000 }], { kioskJson: kioskWith(3500) });
  const approved = await approveMenu(review, undefined);
  const sold = typeof approved === 'object' ? approved?.editableMenuItems[0]?.unitPrice : approved;
  expect(String(sold ?? 'unknown')).toBe(outcome);
  expect(jest.mocked(tell).mock.calls[0]?.[0]).toBe(title);
});

test.each([
  ['has fallen silent is not asked once more', true, 0],
  ['answers makes the pictures that are missing', false, 1],
])('a painter that %s before the menu is saved', async (_what, isSilent, questions) => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  writeAtom(idState, 7);
  const data = { ok: true, confirmationStatus: 'advertiser_confirmed', kiosk: kioskWith(3500) };
  const answer = { ok: true, status: 200, data };
  jest
    .mocked(APIfetch)
    .mockClear()
    .mockResolvedValue(answer as never);
  const menu = reviewOf([{ id: 'a', name: '김밥', unitPrice: 4000 }], { kioskJson: kioskWith(3500) });
  const review = { ...menu, confirmedIndustryKey: 'restaurant' };
  const open = openReview('menu', review, null, () => {});
  const approved = await approveWithPictures(
    {
      ...{ menu: open, draftId: undefined },
      imageContext: async () => buildMerchantImageContext({}),
      repaired: async () => isSilent,
    },
    () => {},
  );
  expect(approved?.editableMenuItems).toMatchObject([{ name: '김밥' }]);
  const asked = jest.mocked(APIfetch).mock.calls.filter(([path]) => (path as string) === 'ai/image/menu-item');
  expect(asked).toHaveLength(questions);
});
