import { renderHook } from '@testing-library/react';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { loadShopPage, newShopPage } from './shopPage';
import { useKeptPage } from './useKeptPage';

test('a merchant who leaves the page and comes right back finds the last change', async () => {
  writeAtom(idState, 7);
  const page = newShopPage(7, null);
  const { rerender, unmount } = renderHook(useKeptPage, { initialProps: page });
  for (const title of ['어서 오세요', '오늘도 구웠어요']) rerender({ ...page, title });
  unmount();
  expect(await loadShopPage(7)).toMatchObject({ title: '오늘도 구웠어요' });
});
