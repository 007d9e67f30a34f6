/*
 * Checks the advice drawn from a photo's ratings and the score that compares two ratings. The
 * network call is mocked, so the first test can make it fail and show that the fallback rating of
 * analyzeImageMetadata still leads to advice. The other tests pass hand-made ratings straight in.
 */
import { APIfetch } from '@/core/http/calls';
import { analyzeImageMetadata, type ImageQuality } from '../studio/imageEnhancement';
import { calculateImprovementScore, generateEnhancementRecommendations } from './enhancementAdvice';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
const server = jest.mocked(APIfetch);
const photo = 'https://quillora.kr/latte.jpg';
/**
 * The defaults lie on the good side of all four limits, so a case names only the ratings that
 * matter to it.
 */
const rated = (quality: Partial<ImageQuality>) => ({
  quality: { overall: 0.5, brightness: 0.7, contrast: 0.7, sharpness: 0.7, noise: 0.1, ...quality },
});

beforeEach(() => {
  server.mockReset();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

test('a photo that couldn’t be rated is advised to be brighter, and no more', async () => {
  server.mockRejectedValueOnce(new Error('offline'));
  const unrated = await analyzeImageMetadata(photo);
  expect(unrated).toMatchObject({ fallback: true, error: 'offline' });
  expect(generateEnhancementRecommendations(unrated)).toMatchObject([{ type: 'brightness', improvement: 30 }]);
});

// The second case sits exactly on the four limits and expects no advice, which pins the
// comparisons as strict. In the first, 0.8 − 0.55 gives 25 and 0.95 − 0.3 gives 65.
test.each<[Partial<ImageQuality>, [string, number][]]>([
  [
    { brightness: 0.55, noise: 0.95 },
    [
      ['brightness', 25],
      ['denoising', 65],
    ],
  ],
  [{ brightness: 0.6, contrast: 0.5, sharpness: 0.4, noise: 0.6 }, []],
  [
    { contrast: 0.3, sharpness: 0.2 },
    [
      ['contrast', 50],
      ['sharpening', 60],
    ],
  ],
])('%j is advised %j', (quality, expected) => {
  const advice = generateEnhancementRecommendations(rated(quality));
  expect(advice.map(({ type, improvement }) => [type, improvement])).toEqual(expected);
});

test('what got worse takes nothing from the score, and is told', () => {
  // Eighths and quarters are exact in binary, so the differences can be compared with toEqual. The
  // gains 0.75, 0.25 and 0.25 over four make 0.3125, hence 31.
  const before = rated({ brightness: 0.125, contrast: 0.5, sharpness: 0.5, noise: 0.25 });
  const after = rated({ brightness: 0.875, contrast: 0.75, sharpness: 0.75, noise: 0.75 });
  expect(calculateImprovementScore(before, after)).toEqual({
    improvements: { brightness: 0.75, contrast: 0.25, sharpness: 0.25, noise: -0.5 },
    overallImprovement: 31,
    grade: '우수',
  });
  expect(calculateImprovementScore(after, after)).toMatchObject({ overallImprovement: 0, grade: '변화없음' });
});
