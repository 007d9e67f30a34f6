/*
 * Turns the ratings of a photo into advice, and the ratings before and after a change into a
 * score. The two exported functions are independent and keep no state; they share only `points`,
 * which makes whole hundredths of a share. Noise runs against the other three ratings: less is
 * better, so both its limit and its difference are reversed.
 */
import type { ImageQualityAnalysis } from '../studio/imageEnhancement';

type Rated = Pick<ImageQualityAnalysis, 'quality'>;

export interface EnhancementRecommendation {
  type: 'brightness' | 'contrast' | 'sharpening' | 'denoising';
  severity: 'high' | 'medium';
  message: string;
  /** Points of a hundred. */
  improvement: number;
}

/**
 * Rounding also clears binary leftovers: 0.8 − 0.5 is 0.30000000000000004 and comes out as 30.
 */
const points = (share: number) => Math.round(share * 100);

export function generateEnhancementRecommendations({ quality }: Rated): EnhancementRecommendation[] {
  const { brightness, contrast, sharpness, noise } = quality;
  // The order of these pairs is the order of the result, whatever the severity. The improvement is
  // the distance to 0.8, or for noise the distance down to 0.3.
  const advice: [boolean, EnhancementRecommendation][] = [
    [
      brightness < 0.6,
      {
        type: 'brightness',
        severity: 'high',
        message: '이미지가 너무 어둡습니다. 밝기 조정을 권장합니다.',
        improvement: points(0.8 - brightness),
      },
    ],
    [
      contrast < 0.5,
      {
        type: 'contrast',
        severity: 'medium',
        message: '대비가 부족합니다. 선명한 이미지를 위해 대비 강화를 권장합니다.',
        improvement: points(0.8 - contrast),
      },
    ],
    [
      sharpness < 0.4,
      {
        type: 'sharpening',
        severity: 'high',
        message: '이미지가 흐릿합니다. 선명도 향상이 필요합니다.',
        improvement: points(0.8 - sharpness),
      },
    ],
    [
      noise > 0.6,
      {
        type: 'denoising',
        severity: 'medium',
        message: '이미지에 노이즈가 있습니다. 노이즈 제거를 권장합니다.',
        improvement: points(noise - 0.3),
      },
    ],
  ];
  return advice.filter(([isNeeded]) => isNeeded).map(([, recommendation]) => recommendation);
}

export interface ImprovementScore {
  improvements: Record<'brightness' | 'contrast' | 'sharpness' | 'noise', number>;
  /** Points of a hundred. What got worse takes nothing away. */
  overallImprovement: number;
  grade: '우수' | '양호' | '보통' | '변화없음';
}

export function calculateImprovementScore({ quality: before }: Rated, { quality: after }: Rated): ImprovementScore {
  const improvements = {
    brightness: after.brightness - before.brightness,
    contrast: after.contrast - before.contrast,
    sharpness: after.sharpness - before.sharpness,
    noise: before.noise - after.noise,
  };
  // Losses count as zero but the divisor stays 4, so a gain of 0.8 in one rating alone makes a
  // mean of 0.2 and the grade '양호'.
  const mean = Object.values(improvements).reduce((sum, change) => sum + Math.max(0, change), 0) / 4;
  // The grade comes from the mean before rounding: 0.001 is already '보통', though its points round
  // to 0.
  const grade = mean > 0.3 ? '우수' : mean > 0.1 ? '양호' : mean > 0 ? '보통' : '변화없음';
  return { improvements, overallImprovement: points(mean), grade };
}
