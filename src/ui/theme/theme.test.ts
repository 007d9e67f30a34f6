/*
 * Checks how theme overrides are merged with the defaults, and how a window is turned into the
 * older screens' two factors.
 */
import { legacyLayoutScale } from './legacy';
import { createQuilloraTheme, DEFAULT_QUILLORA_THEME } from './theme';

test('an override keeps what it leaves out, and the brand colour reaches the navigation', () => {
  const theme = createQuilloraTheme({ palette: { primary: { main: '#123456' }, error: { main: '#654321' } } });
  expect(theme.palette.primary).toEqual({ main: '#123456', dark: '#D92F6A', contrastText: '#FFFFFF' });
  // `error` is replaced whole, so its default `contrastText` is gone, while `primary` above keeps
  // `dark`.
  expect(theme.palette.error).toEqual({ main: '#654321' });
  expect(theme.colors.primary).toBe('#123456');
  expect(theme.colors.card).toBe('#FFFFFF');

  // A navigation colour named outright wins over the one taken from the palette.
  const both = createQuilloraTheme({ palette: { primary: { main: '#123456' } }, colors: { primary: '#abcdef' } });
  expect(both.colors.primary).toBe('#abcdef');
  expect(createQuilloraTheme()).toEqual(DEFAULT_QUILLORA_THEME);
});

// Widths count up to 480, so 690 gives 480 / 360 = 1.3333. Height is limited in browsers alone:
// 1000 counts as 900 there, and 900 / 800 = 1.125.
test.each([
  [360, 800, 'android', 1, 1],
  // Unfolded, or a tablet.
  [690, 840, 'android', 1.3333, 1.05],
  [1280, 1000, 'web', 1.3333, 1.125],
  [375, 667, 'web', 1.0417, 0.8338],
])('a %d × %d window on %s is scaled by %d and %d', (width, height, platform, across, down) => {
  const scale = legacyLayoutScale({ width, height }, platform);
  expect(scale.width).toBeCloseTo(across, 4);
  expect(scale.height).toBeCloseTo(down, 4);
});
