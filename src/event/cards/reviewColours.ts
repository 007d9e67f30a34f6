import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { ReviewTone } from '../reviewStatus';

const { colors } = QUILLORA_TOKENS;

/** As words on a card. What is over is grey: neither good news nor a task. */
export const REVIEW_COLOURS: Record<ReviewTone, string> = {
  green: colors.successDark,
  red: colors.danger,
  orange: '#B93D0B',
  amber: '#945600',
  gray: colors.muted,
};

/** What such words stand on. */
export const REVIEW_GROUNDS: Record<ReviewTone, string> = {
  green: colors.successSurface,
  red: colors.dangerSurface,
  orange: '#FFEFE6',
  amber: colors.warningSurface,
  gray: colors.disabledSurface,
};
