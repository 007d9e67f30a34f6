/*
 * Checks how a lazy component gets over code that fails to load, once when the client is merely
 * offline and once when a newer one is available. The store in memory records the steps of an
 * update in done, which shows whether the client reopened by itself or left that to the member.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { store } from '@/platform/updates.memory';
import { Text } from './controls/Text';
import { lazy, PageContext } from './lazy';
import { navigationRef } from './navigation/rootNavigation';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The real hook throws outside of a navigator, and nothing here stands in one.
  useIsFocused: () => true,
}));

const Greeting = ({ name }: { name: string }) => <Text>안녕하세요, {name}</Text>;
const Meanwhile = () => <Text>잠시만요</Text>;

test('code that didn’t come is asked for again, and what has come stands at once from then on', async () => {
  const load = jest.fn(async () => ({ default: Greeting }));
  // Holds for the first call alone; the next one falls back to the loader above and brings
  // Greeting.
  load.mockRejectedValueOnce(new Error('offline'));
  const Part = lazy(load, { Meanwhile });

  const { unmount } = render(<Part name="민지" />);
  screen.getByText('잠시만요');
  fireEvent.click(await screen.findByText('다시 시도'));
  await screen.findByText('안녕하세요, 민지');
  unmount();

  render(<Part name="준호" />);
  // getBy doesn't wait: the code kept from the first showing has to be there in the very first
  // drawing.
  screen.getByText('안녕하세요, 준호');
  // The failure and the retry; the second showing adds no call.
  expect(load).toHaveBeenCalledTimes(2);
});

test('a newer client opens by itself in place of a page, but not while a part of one is missing that holds a chosen photo', async () => {
  store.available = true;
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const routes = [{ name: 'Home' }, { name: 'MyProfile' }];
  jest
    .spyOn(navigationRef, 'getRootState')
    .mockReturnValue({ routes } as ReturnType<typeof navigationRef.getRootState>);
  const Missing = lazy<object>(() => Promise.reject(new Error('404')));
  // Page itself loads, and then sets PageContext to false around its content, so Missing counts as
  // a part.
  const Page = lazy(async () => ({ default: () => <Missing /> }));

  const { unmount } = render(
    <PageContext value>
      <Page />
    </PageContext>,
  );
  await screen.findByText('새로 열기');
  // Still empty, which also lets the last check see the steps of the second showing alone.
  expect(store.done).toEqual([]);
  unmount();

  // Now Missing stands directly under the true context and counts as the page itself.
  render(
    <PageContext value>
      <Missing />
    </PageContext>,
  );
  await waitFor(() => expect(store.done).toEqual(['download', 'restart']));
});
