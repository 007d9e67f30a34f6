/*
 * Checks the text sizes at the limits of a picture's width, and the panel for each layout.
 */
import { calculateCaptionStyles } from './captionStyles';

// A width of 200 gives a base of 12, raised to 16; its 19.2, 17.6 and 12.8 are then lifted to the
// minima 20, 18 and 14.
test.each([
  [{ width: 400, height: 300 }, 'bottom', [28.8, 26.4, 19.2]],
  [{ width: 200 }, 'bottom', [20, 18, 14]],
  [{ width: 1000 }, 'overlay', [38.4, 35.2, 25.6]],
  [{ width: 400 }, 'corner', [25.92, 23.76, 17.28]],
])('texts on %j, %s, are %j large', (size, layout, expected) => {
  const { titleSize, priceSize, featureSize } = calculateCaptionStyles(size, layout);
  [titleSize, priceSize, featureSize].forEach((points, place) => {
    // Compared loosely, since products such as 24 × 1.2 needn't be exact in floating point.
    expect(points).toBeCloseTo(expected[place] ?? 0);
  });
});

test('the panel of a caption follows the picture', () => {
  // From the default 400 by 300: 400 × 0.04 = 16 and 300 × 0.08 = 24.
  expect(calculateCaptionStyles({}).containerStyle).toMatchObject({ paddingHorizontal: 16, paddingVertical: 24 });
  expect(calculateCaptionStyles({ height: 640 }, 'overlay').containerStyle).toMatchObject({ top: 384 });
  expect(calculateCaptionStyles({}, 'corner').containerStyle).toMatchObject({ maxWidth: 280 });
  expect(calculateCaptionStyles({}, 'sideways')).not.toHaveProperty('containerStyle');
});
