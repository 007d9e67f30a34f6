/*
 * Checks the sizes that `metricsFor` works out for a given window, without touching the window the
 * tests run in. One table holds the designed sizes of four widths, and a second test follows the
 * offsets around the floating button.
 */
import { metricsFor } from './metrics';

/**
 * The factor grows with the width here, while the one the app passes in stops at 480 / 360.
 */
const on = (width: number, density = 2.625) => metricsFor({ width, density, legacyFactor: width / 360 });

test.each([
  { width: 390, tab: [76, 23], title: 22, input: [335.4, 48], button: 46, bar: 64, header: [26, 32], padding: 17.55 },
  { width: 600, tab: [74, 22], title: 20, input: [516, 44], button: 44, bar: 56, header: [24, 30], padding: 27 },
  { width: 768, tab: [76, 23], title: 22, input: [520, 48], button: 46, bar: 64, header: [26, 32], padding: 32 },
  { width: 1024, tab: [78, 24], title: 26, input: [520, 52], button: 48, bar: 72, header: [28, 34], padding: 32 },
])('a window $width wide has the sizes it was designed with', ({ width, ...expected }) => {
  // Density only decides how a size is rounded on the way, so it mustn't change any of these
  // results.
  for (const density of [1, 2, 2.625, 3.5]) {
    const { responsiveTab, eventRegistrationUi, pageHeaderUi, horizontalPadding } = on(width, density);
    expect({
      tab: [responsiveTab.height, responsiveTab.iconSize],
      title: eventRegistrationUi.titleFontSize,
      input: [eventRegistrationUi.inputWidth, eventRegistrationUi.inputHeight],
      button: eventRegistrationUi.bottomButtonHeight,
      bar: eventRegistrationUi.bottomBarMinHeight,
      header: [pageHeaderUi.fontSize, pageHeaderUi.lineHeight],
      padding: horizontalPadding,
    }).toEqual(expected);
  }
});

// At 320 the sum is 19.56 + 54 + 10 + 80 = 163.56. At 390 it is 179.83, which the upper limit cuts
// to 165.
test('a list leaves room for the floating button above it', () => {
  expect(on(320).getListFabScrollPadding()).toBeCloseTo(163.56, 2);
  expect(on(390).getListFabScrollPadding()).toBe(165);
  expect(on(360).getFabBottomOffset()).toBe(22);
  expect(on(600).getFabBottomOffset()).toBeCloseTo(44.67, 2);
  expect([360, 600, 948].map((width) => Math.round(on(width).getFabRightOffset()))).toEqual([12, 24, 36]);
});
