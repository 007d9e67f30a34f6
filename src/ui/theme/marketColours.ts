import { width } from './legacy';
import { QUILLORA_TOKENS } from './tokens';

/** The colours, corners and gaps of the reward market and of the registration that leads into it. */
export const RM_PREMIUM = {
  pageBg: '#FAFBFC',
  cardBg: '#FFFFFF',
  cardRadius: width * 16,
  imageSize: 140,
  imageRadius: 70,
  accent: QUILLORA_TOKENS.colors.accent,
  textPrimary: '#1A1D21',
  textSecondary: QUILLORA_TOKENS.colors.muted,
  textMuted: QUILLORA_TOKENS.colors.muted,
  borderSubtle: '#E8ECF0',
  sectionGapSm: width * 10,
  sectionGapMd: width * 16,
  sectionGapLg: width * 20,
} as const;
