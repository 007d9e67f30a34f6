import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors } = QUILLORA_TOKENS;

/** The colours of every registration: of a shop, of a company and of a candidate. */
export const EVENT_ADD_UI = {
  /** Fills, the ground of white text among them, and borders. */
  primary: FUNNEL_BUTTON.primary,
  primaryText: RM_PREMIUM.accent,
  primarySurface: colors.brandSurface,
  screenBg: colors.background,
  cardBg: colors.surface,
  text: colors.ink,
  muted: colors.secondary,
  placeholder: colors.muted,
  border: colors.border,
  counterWarn: colors.danger,
  /** What was prepared for the advertiser. */
  prepared: '#6D4AFF',
  infoText: '#1E40AF',
} as const;
