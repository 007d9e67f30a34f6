import type { ReviewTone } from '../reviewStatus';

export const REVIEW_COLOURS: Record<ReviewTone, string> = {
  green: '#16A34A',
  red: '#DC2626',
  orange: '#EA580C',
  amber: '#D97706',
  gray: '#D97706',
};
