/*
 * Plays the start of the app on a fake clock and notes when releaseOverlay hides the launch
 * screen, fades and removes the overlay. Each case says when the picture and the navigation come,
 * and whether fading and hiding ever end.
 */
import { releaseOverlay } from './releaseOverlay';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

interface Start {
  image?: number;
  navigation?: number;
  fades?: boolean;
  hides?: boolean;
}

/** When the overlay began to fade and when it was gone, in milliseconds after the start, to the nearest ten. */
async function watch({ image, navigation = 0, fades = true, hides = true }: Start) {
  const start = Date.now();
  // Rounding swallows the odd millisecond that fake timers may add.
  const since = () => Math.round((Date.now() - start) / 10) * 10;
  const seen: { faded?: number; removed?: number; hidden?: number } = {};
  const release = releaseOverlay({
    isNavigationReady: () => since() >= navigation,
    hideLaunchScreen: () => {
      // Called when the picture comes and again before the fade; the first call counts.
      seen.hidden ??= since();
      return hides ? Promise.resolve() : new Promise(() => {});
    },
    fade: () => {
      seen.faded = since();
      return fades ? Promise.resolve() : new Promise(() => {});
    },
    remove: () => {
      seen.removed ??= since();
    },
  });
  if (image !== undefined) setTimeout(release.imageShown, image);
  await jest.advanceTimersByTimeAsync(20_000);
  return seen;
}

// In the first case the poll at 600 finds both ready and waits until 300 + 1200 = 1500. A picture
// at 3900 is released by the cap at 4000, but stays until 5100. Without an end of the fade, the
// safety timer set at 0 removes the overlay at 4000.
test.each<[string, Start, { faded: number; removed: number }]>([
  ['stays a moment after its picture came', { image: 300, navigation: 500 }, { faded: 1500, removed: 1500 }],
  ['goes at the cap when its picture never comes', {}, { faded: 4000, removed: 4000 }],
  ['shows a late picture for its full time', { image: 3900, navigation: 60_000 }, { faded: 5100, removed: 5100 }],
  [
    'goes at the cap when there is never anything beneath',
    { image: 100, navigation: 60_000 },
    { faded: 4000, removed: 4000 },
  ],
  ['goes without an end of the fade', { image: 0, fades: false }, { faded: 1200, removed: 4000 }],
  ['waits one second for the launch screen', { image: 0, hides: false }, { faded: 2200, removed: 2200 }],
])('the overlay %s', async (_what, start, expected) => {
  expect(await watch(start)).toMatchObject(expected);
});

test('the phone’s own picture goes as soon as the overlay has one', async () => {
  expect((await watch({ image: 300, navigation: 2000 })).hidden).toBe(300);
});
