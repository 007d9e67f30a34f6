import { readAtom, resetAtom } from '@/core/atoms/store';
import { noticesState, toastState } from '@/core/notice';
import { clipboard } from '@/platform/clipboard.memory';
import { moveApp } from '@/platform/foreground.memory';
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { outside } from '@/platform/links.memory';
import { runtime } from '@/platform/runtime';
import { showNavigationChooser } from './directionsPicker';
import { loadReturnAfterNavigation, saveReturnAfterNavigation } from './returnAfterNavigation';
import { openVisitDirections, openVisitPhone } from './visitTarget';

/**
 * The whole-number longitude appears in the links as 127, without decimals.
 */
const POINT = { latitude: 37.3661, longitude: 127 };
const SHOP = { ...POINT, businessName: '정자동빵집', address: '성남시 정자일로 95', shopId: '123' };
const NAME = encodeURIComponent('정자동빵집');

beforeEach(() => {
  // The clock stands still until a test advances it, which lets a saved timestamp equal Date.now()
  // exactly.
  jest.useFakeTimers({ now: Date.parse('2027-03-01T09:00:00Z') });
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  runtime.native = true;
  entries.clear();
  resetAtom(noticesState);
  // Changes the shared object in place, because the code under test holds the same one; `opened`
  // gets a new array so that no link leaks into the next test.
  Object.assign(outside, { schemes: ['https'], opened: [] });
  clipboard.text = '';
});
afterEach(() => jest.useRealTimers());

/**
 * Leaves out the buttons and answers, so that notices compare as plain pairs.
 */
const told = () => readAtom(noticesState).map(({ title, message }) => [title, message]);

test.each<[string, string[], object, string]>([
  [
    'without any map app the first service’s page shows the way',
    ['https'],
    SHOP,
    `https://map.naver.com/v5/directions/-/-/127,37.3661,${NAME},PLACE_POI?c=15,0,0,0,dh`,
  ],
  [
    'an installed app shows it itself',
    ['https', 'nmap'],
    SHOP,
    `nmap://route/car?dlat=37.3661&dlng=127&dname=${NAME}&appname=kr.quillora.app`,
  ],
  [
    'a shop without a point is searched for',
    ['https'],
    { businessName: '정자동빵집' },
    `https://map.naver.com/v5/search/${NAME}`,
  ],
])('%s', async (_name, schemes, target, link) => {
  outside.schemes = schemes;
  expect(await openVisitDirections(target)).toBe(true);
  expect(outside.opened).toEqual([link]);
});

// 0/0 counts as no point, and the blank name leaves nothing to search for. A number that is too
// short is told as missing, while a complete one fails only because no app takes tel links.
test('whoever can’t be shown the way, a place or a number is told why', async () => {
  outside.schemes = [];
  expect(await openVisitDirections({ latitude: 0, longitude: 0, businessName: '' })).toBe(false);
  expect(await openVisitPhone({ phone: '031-11' })).toBe(false);
  expect(await openVisitPhone({ phone: '031-000-1234' })).toBe(false);
  expect(told()).toEqual([
    ['길찾기', '위치 정보가 없습니다.'],
    ['전화', '등록된 전화번호가 없습니다.'],
    ['전화', '전화를 연결할 수 없습니다.'],
  ]);
  // With a dialler present, the country code keeps its plus, and of two numbers in one field the
  // first is called.
  outside.schemes = ['tel'];
  expect(await openVisitPhone({ phone: '+82 31-000-1234' })).toBe(true);
  expect(await openVisitPhone({ phone: '010-0000-1234 / 031-000-1234' })).toBe(true);
  expect(outside.opened).toEqual(['tel:+82310001234', 'tel:01000001234']);
});

/** Opens the picker and presses the button with this text. */
async function choose(text: string, ...[target, context]: Parameters<typeof showNavigationChooser>) {
  // The promise must not be awaited yet: it settles only after the notice is answered, and the
  // notice is already there when the call returns. The answer is the button's index, which the
  // picker looks up in its own list of choices; a text that no button has gives -1 and opens
  // nothing.
  const done = showNavigationChooser(target, context);
  const [notice] = readAtom(noticesState);
  notice?.answer(notice.buttons.findIndex((button) => button.text === text));
  await done;
}

test('the member chooses the map, and finds the list again as it was', async () => {
  const browsing = {
    regionMode: 'town',
    selectedCategory: ' ',
    coordinate: { latitude: 37.5, longitude: 126.9 },
  } as const;
  await choose('카카오맵', SHOP, browsing);
  // The gap before the comma is the empty name that the picker hands to every map link.
  expect(outside.opened).toEqual(['https://map.kakao.com/link/to/,37.3661,127']);
  // Shop and name come from the target because the context has neither; the blank category becomes
  // "all" and the missing tab the reward market.
  expect(await loadReturnAfterNavigation()).toEqual({
    tab: 'rewardMarket',
    regionMode: 'town',
    regionHint: '',
    selectedCategory: 'all',
    selectedCategoryName: '',
    coordinate: browsing.coordinate,
    shopId: '123',
    bizesNm: '정자동빵집',
    timestamp: Date.now(),
  });

  // Whoever comes back to a running app has lost nothing.
  moveApp(false);
  // Going to the background and returning is what drops the saved view.
  moveApp(true);
  expect(await loadReturnAfterNavigation()).toBeNull();
});

test('copying the address fills the clipboard and remembers no view; without a point there is nothing to choose', async () => {
  // Copying returns before the step that saves the context, so storage stays empty though a
  // context was given.
  await choose('주소 복사', SHOP, { tab: 'rewardMarket' });
  expect([clipboard.text, outside.opened, entries.size]).toEqual(['성남시 정자일로 95', [], 0]);
  expect(readAtom(toastState)?.text).toBe('주소를 복사했어요.');
  // Latitude 91 is no point, so the picker returns before it asks.
  await showNavigationChooser({ latitude: 91, longitude: 127 });
  expect(told()).toEqual([]);
});

test('the view is kept for half an hour, and a full phone still shows the way', async () => {
  await saveReturnAfterNavigation({ regionHint: '정자동' });
  // The limit is inclusive: at exactly 1,800,000 ms the view still loads, one millisecond later it
  // is gone and its entry deleted.
  jest.advanceTimersByTime(30 * 60_000);
  expect(await loadReturnAfterNavigation()).toMatchObject({ regionHint: '정자동' });
  jest.advanceTimersByTime(1);
  expect(await loadReturnAfterNavigation()).toBeNull();
  expect(entries.size).toBe(0);

  // Saving comes before opening and is awaited, so an error that escaped from it would keep the
  // map shut. Even an empty context triggers the save.
  failNextWrites();
  await choose('구글맵', SHOP, {});
  expect(outside.opened).toEqual(['https://www.google.com/maps/dir/?api=1&destination=37.3661,127']);
});
