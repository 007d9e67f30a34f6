import { act, renderHook } from '@testing-library/react';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { readPageParams } from './pageParams';
import { usePreviewedEvent } from './usePreviewedEvent';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
jest.mock('@/menu/loadOwnedKioskMenu');

test.each([
  ['a gathering shows what its shop sells', { isExceptProduct: true }, ['소금빵']],
  ['a sale shows so, too', { productName: '식빵', salePrice: 2000 }, ['소금빵']],
  ['a sale that brings its menu shows that', { productName: '식빵', menuItems: [{ name: '식빵' }] }, ['식빵']],
  ["a candidate's promotion shows no shop", { isExceptProduct: true, election_mode: true }, []],
])('the preview of %s', async (_what, previewData, dishes) => {
  const kiosk = { menuItems: [{ menuId: 'a', name: '소금빵', unitPrice: 3000 }] };
  jest.mocked(loadOwnedKioskMenu).mockResolvedValue(kiosk);
  const page = readPageParams({ preview: true, previewData });
  const { result } = renderHook(() => usePreviewedEvent(page));
  await act(async () => {});
  expect(result.current?.menuItems.map(({ name }) => name)).toEqual(dishes);
});

test('a candidate sees their promotion marked as the campaign that voters will see', () => {
  writeEventAddParams({ mode: 'election' });
  const page = readPageParams({ preview: true, previewData: { election_mode: true } });
  expect(renderHook(() => usePreviewedEvent(page)).result.current?.rm_type).toBe('campaign');
});
