/*
 * Lays out the charge reminder from top to bottom: a badge and headings, a card of figures, two
 * buttons side by side and a row for the see-again choice. Most measures are multiplied by
 * `width`, so text, spacing and corners grow together, while thin borders, flex shares and the
 * elevation stay plain numbers. The figures share their row through equal flex blocks with a thin
 * divider style. The button styles have the same height of `width * 52`, which keeps them level,
 * and the primary one takes 1.4 of 2.4 parts, about 58 percent of the space left after the gap.
 */
import { StyleSheet } from 'react-native';
import { color, width } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Colours come from here, from the legacy `color` object and from literals, so a change of the
 * tokens reaches only part of the sheet. `brandTint` serves both the border of the figures card
 * and the divider inside it, which keeps the two alike. Tokens and `width` are read once, when the
 * module loads; a later change of either doesn't alter styles already created.
 */
const { colors } = QUILLORA_TOKENS;

/** The sheet that reminds an advertiser to fill up the reward budget. */
export const chargeAlramStyles = StyleSheet.create({
  chargeAlramSheet: { alignItems: 'center', width: '100%', padding: width * 20 },
  chargeAlramHeader: { alignItems: 'center', width: '100%', marginBottom: width * 20 },
  chargeAlramAiBadge: {
    marginBottom: width * 12,
    paddingHorizontal: width * 12,
    paddingVertical: width * 6,
    borderWidth: 1,
    borderColor: '#E1BEE7',
    borderRadius: width * 20,
    backgroundColor: '#F3E8FF',
  },
  chargeAlramAiBadgeText: { fontSize: width * 12, fontWeight: '700', color: '#7B1FA2' },
  chargeAlramCongrats: { fontSize: width * 16, fontWeight: '700', color: color.coloredTextColor },
  chargeAlramTitle: {
    marginTop: width * 20,
    fontSize: width * 20,
    lineHeight: width * 28,
    fontWeight: '800',
    textAlign: 'center',
    color: '#1A1A1A',
  },
  chargeAlramSubtitle: {
    marginTop: width * 20,
    fontSize: width * 15,
    lineHeight: width * 22,
    fontWeight: '500',
    textAlign: 'center',
    color: '#5C5C5C',
  },

  chargeAlramStatsCard: {
    width: '100%',
    marginTop: width * 20,
    padding: width * 20,
    borderWidth: 1,
    borderColor: colors.brandTint,
    borderRadius: width * 12,
    backgroundColor: colors.brandSurface,
  },
  chargeAlramStatsCardTitle: {
    marginBottom: width * 20,
    fontSize: width * 13,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.secondary,
  },
  chargeAlramStatsRow: { flexDirection: 'row', justifyContent: 'space-evenly' },
  chargeAlramStatBlock: { flex: 1, alignItems: 'center' },
  chargeAlramStatDivider: { width: 1, marginVertical: width * 4, backgroundColor: colors.brandTint },
  chargeAlramStatValue: { fontSize: width * 20, fontWeight: '700', color: '#424242' },
  chargeAlramStatValueHighlight: { fontSize: width * 24, fontWeight: '800', color: color.coloredTextColor },
  chargeAlramStatLabel: {
    marginTop: width * 8,
    fontSize: width * 12,
    fontWeight: '600',
    textAlign: 'center',
    color: colors.secondary,
  },
  chargeAlramStatsMissing: { gap: width * 12 },
  chargeAlramStatsLoading: { alignItems: 'center', marginVertical: width * 20 },

  chargeAlramCtaRow: { flexDirection: 'row', gap: width * 12, width: '100%', marginTop: width * 20 },
  chargeAlramCtaSecondary: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: width * 52,
    borderWidth: 1.5,
    borderColor: '#D0D0D0',
    borderRadius: width * 10,
    backgroundColor: 'transparent',
  },
  chargeAlramCtaSecondaryText: { fontSize: width * 15, fontWeight: '600', color: colors.secondary },
  chargeAlramCtaPrimaryWrap: { flex: 1.4, overflow: 'hidden', borderRadius: width * 10, elevation: 6 },
  chargeAlramCtaPrimaryGradient: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: width * 8,
    height: width * 52,
    paddingHorizontal: width * 16,
  },
  chargeAlramCtaPrimaryEmoji: { fontSize: width * 18 },
  chargeAlramCtaPrimaryText: { fontSize: width * 16, fontWeight: '800', color: '#fff' },

  chargeAlramSeeAgain: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    marginBottom: width * 20,
  },
  seeAgainImage: { width: width * 32, height: width * 32 },
  seeAgainText: { marginLeft: width * 4, fontSize: width * 16, fontWeight: '500', color: color.subTextColor },
});
