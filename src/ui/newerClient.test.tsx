/*
 * Checks that an unasked reopening is refused while a panel with text is mounted, and that it
 * downloads and restarts once the panel is gone.
 */
import { render } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { store } from '@/platform/updates.memory';
import { Text } from './controls/Text';
import { reopenIfHarmless } from './newerClient';
import { FullScreenPanel } from './workspaceKit/FullScreenPanel';

const noInsets = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, bottom: 0, left: 0, right: 0 } };

test('a newer client doesn’t open by itself while something written waits in a panel', async () => {
  const { unmount } = render(
    <SafeAreaProvider initialMetrics={noInsets}>
      <FullScreenPanel visible title="친구 초대장 만들기" maxWidth={680} onClose={() => {}}>
        <Text>토요일 아침 7시에 같이 걷자</Text>
      </FullScreenPanel>
    </SafeAreaProvider>,
  );
  // A refusal returns before the time of reopening is stored, so the ten-minute limit doesn't stop
  // the second call.
  expect(reopenIfHarmless(true)).toBe(false);
  unmount();
  expect(reopenIfHarmless(true)).toBe(true);
  // The reopening isn't awaited by its caller: restart follows only once the download has settled,
  // which takes a turn of the microtask queue.
  await Promise.resolve();
  expect(store.done).toEqual(['download', 'restart']);
});
