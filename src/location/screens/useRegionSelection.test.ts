/*
 * Renders the region hook and checks when typed text survives a look-up of the member's position.
 * A look-up that the page starts by itself leaves the text alone; one that the member asks for
 * clears it.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { phone } from '@/platform/location.memory';
import { browseRegion, NOWHERE } from '../browsedRegion';
import { useRegionSelection } from './useRegionSelection';

jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));

test('what a member has typed gives way to their place only when they ask for it', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  phone.fixes.Balanced = { latitude: 37.3661, longitude: 127.1086 };
  const { result } = renderHook(() => useRegionSelection(false));
  const isFound = () => waitFor(() => expect(result.current).toMatchObject({ isLocating: false, selected: {} }));
  await isFound();

  act(() => result.current.setTyped('서현동'));
  // The region that the app remembers comes late, and makes the page look for the member again.
  for (const area of ['서울', null]) await act(async () => browseRegion({ ...NOWHERE, area }));
  // The page's own look-up is given null as the text of that moment, which differs from '서현동', so
  // the text stays.
  await isFound();
  expect(result.current.typed).toBe('서현동');

  // Now the given text is '서현동' itself, and as it has not changed meanwhile it is cleared.
  await act(() => result.current.locate());
  expect(result.current.typed).toBeNull();
});
