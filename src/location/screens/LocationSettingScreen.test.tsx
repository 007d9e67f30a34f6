/*
 * Runs the location setting screen in a real navigator, with the map, the phone's position and the
 * server replaced. Buttons stand in for the map's events, the phone reports `JEONGJA`, and the
 * server finds addresses by latitude. The tests then press what a member would press and read the
 * outcome from the browsed region, the notices and the text on screen.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { phone } from '@/platform/location.memory';
import { Text } from '@/ui/controls/Text';
import { browseRegion, loadBrowsedRegion, NOWHERE, readBrowsedRegion } from '../browsedRegion';
import LocationSettingScreen from './LocationSettingScreen';

const JEONGJA = { latitude: 37.3661, longitude: 127.1086 };
const SEOHYEON = { latitude: 37.3838, longitude: 127.1236 };

/** A map that opens at a press and is dragged to the same place by another. */
jest.mock('../map/MapView', () => ({
  MapView: ({ onReady, onMoveStart, onMoveEnd }: Record<string, (...given: unknown[]) => void>) => (
    <>
      <button type="button" aria-label="open" onClick={onReady} />
      <button
        type="button"
        aria-label="drag"
        onClick={() => {
          // A drag reports its start before its end, and the screen shows another text in between.
          onMoveStart?.(true);
          // The numbers of `SEOHYEON` are written out, because Jest lifts this mock above the
          // constants.
          onMoveEnd?.({ latitude: 37.3838, longitude: 127.1236, zoom: 17 }, true);
        }}
      />
    </>
  ),
}));

/**
 * Keyed by latitude. One that isn't listed gives `adress` undefined, which JSON.stringify leaves
 * out: a successful answer without an address.
 */
let addresses: Record<number, string> = {};
let refusal = 0;
globalThis.fetch = (async (url: string, { body }: { body: string }) => {
  const adress = addresses[JSON.parse(body).latitude];
  // Only saving can be refused; address lookups still succeed.
  const status = url.endsWith('setLocation') && refusal ? refusal : 200;
  return { ok: status === 200, status, headers: new Headers(), text: async () => JSON.stringify({ adress }) };
}) as unknown as typeof fetch;

const Stack = createNativeStackNavigator();
/**
 * SafeAreaProvider draws its children only once it knows its metrics, so they are handed over at
 * the start.
 */
const insets = { top: 0, right: 0, bottom: 0, left: 0 };

async function openSetting(name: 'LocationSetting' | 'LocationSettingDev') {
  // Home lies beneath the setting, so that closing the screen has somewhere to go back to.
  const state = { routes: [{ name: 'Home' }, { name }] };
  render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 390, height: 844 }, insets }}>
      <NavigationContainer initialState={state}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home">{() => <Text>at home</Text>}</Stack.Screen>
          <Stack.Screen name={name}>{({ route }) => <LocationSettingScreen route={route as never} />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  // Opening the map starts the search for the current position. Its overlay must be gone before a
  // test goes on, or the fix could arrive after a drag.
  fireEvent.click(await screen.findByLabelText('open'));
  await waitFor(() => expect(screen.queryByText('현재 위치 찾는중')).toBeNull());
}

const press = (text: string) => fireEvent.click(screen.getByText(text));

// The token and the browsed region live outside the screen and would carry over from one test to
// the next.
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  addresses = { [JEONGJA.latitude]: '경기도 성남시 분당구 정자동' };
  refusal = 0;
  phone.fixes.Balanced = JEONGJA;
  writeAtom(tokenState, 'token');
  browseRegion(NOWHERE);
});

// The dragged place has no address, so the screen shows a message instead. What is stored must be
// an empty address with the new point, not that message.
test('the place under the pin becomes the one that is browsed, and a message never its address', async () => {
  await openSetting('LocationSetting');
  await screen.findByText('경기도 성남시 분당구 정자동');
  fireEvent.click(screen.getByLabelText('drag'));
  await screen.findByText('주소를 불러오지 못했습니다. 주소 검색을 이용해주세요.');
  press('동네 이벤트 보기');
  // The button vanishes when the screen has closed, which happens after the save.
  await waitFor(() => expect(screen.queryByText('동네 이벤트 보기')).toBeNull());
  expect(await loadBrowsedRegion()).toEqual({ area: null, town: { address: '', coordinate: SEOHYEON } });
});

test('a look at the whole country leaves the pin where it was', async () => {
  await openSetting('LocationSettingDev');
  press('전국');
  await screen.findByText('전국 이벤트 보기');
  // The choice of the whole country is stored at once, without the confirm button.
  expect(await loadBrowsedRegion()).toMatchObject({ area: '전국' });
  // Dragging while the country is shown must not move the pin: back in the town it is still at
  // `JEONGJA`, and that is what gets saved.
  fireEvent.click(screen.getByLabelText('drag'));
  press('동네');
  await screen.findByText('경기도 성남시 분당구 정자동');
  press('동네 이벤트 보기');
  await waitFor(() => expect(readBrowsedRegion().town?.coordinate).toEqual(JEONGJA));
});

test('a place that the server refuses stays unsaved, and the screen open', async () => {
  await openSetting('LocationSettingDev');
  // Set only after the screen has opened, so that the refusal meets the save alone.
  refusal = 500;
  press('동네 이벤트 보기');
  await waitFor(() => expect(readAtom(noticesState)).toMatchObject([{ title: '위치 등록 실패' }]));
  // `getByText` throws when nothing matches, so this line checks that the screen is still open.
  screen.getByText('동네 이벤트 보기');
  expect(readBrowsedRegion()).toEqual(NOWHERE);
});
