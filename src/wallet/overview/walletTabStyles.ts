import { StyleSheet } from 'react-native';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;
const INDIGO = '#4338CA';
const figures = { fontVariant: ['tabular-nums' as const] };
const onBalance = { color: '#FFFFFF' };

const walletTabStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  column: { ...pageColumn, gap: spacing.lg },
  heading: { gap: spacing.xs },
  title: { fontSize: 22, lineHeight: 32, fontWeight: '800', color: colors.ink },
  description: { fontSize: 14, lineHeight: 21, color: colors.secondary },

  card: {
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  pressCard: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.lg },
  pressTitle: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  pressNote: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  arrow: { fontSize: 22, lineHeight: 28, fontWeight: '700', color: RM_PREMIUM.accent },
  badge: {
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 14,
    backgroundColor: colors.warningSurface,
    fontSize: 13,
    fontWeight: '800',
    color: '#765500',
  },
  banner: { borderColor: colors.brandSurface, backgroundColor: colors.brandSurface },
  eyebrow: { fontSize: 13, lineHeight: 20, fontWeight: '800', color: RM_PREMIUM.accent },

  // Dark enough for white letters of any size.
  balanceCard: {
    gap: spacing.sm,
    padding: 20,
    borderRadius: radius.card,
    backgroundImage: `linear-gradient(135deg, ${colors.accent}, #7C3AED 55%, ${INDIGO})`,
  },
  balanceHead: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  balanceLabel: { ...onBalance, fontSize: 15, fontWeight: '700' },
  balance: { ...onBalance, ...figures, fontSize: 40, lineHeight: 52, fontWeight: '900' },
  unit: { fontSize: 21, lineHeight: 28, fontWeight: '800' },
  balanceNote: { ...onBalance, fontSize: 13, lineHeight: 20 },
  balanceError: { ...onBalance, fontSize: 13, lineHeight: 20, fontWeight: '700' },
  balanceButtonText: { ...onBalance, fontSize: 13, fontWeight: '700' },
  refresh: {
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: spacing.md,
    borderRadius: 16,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  account: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginTop: spacing.xs,
    padding: spacing.md,
    borderRadius: 16,
    backgroundColor: 'rgba(255,255,255,0.14)',
  },
  accountText: { ...onBalance, ...figures, fontSize: 15, lineHeight: 22, fontWeight: '700' },
  accountButton: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 56,
    minHeight: layout.touchTarget,
    borderRadius: 14,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  actions: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.xs },
  action: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  actionText: { fontSize: 16, fontWeight: '800', color: INDIGO },
  quietAction: { borderWidth: 1, borderColor: 'rgba(255,255,255,0.6)', backgroundColor: 'transparent' },
  quietActionText: { ...onBalance, fontSize: 16, fontWeight: '800' },

  section: { gap: spacing.sm },
  sectionHead: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  sectionTitle: { fontSize: 18, lineHeight: 27, fontWeight: '800', color: colors.ink },
  all: { justifyContent: 'center', minHeight: 28 },
  allText: { fontSize: 14, fontWeight: '700', color: colors.secondary },
  state: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 96,
    paddingVertical: spacing.lg,
  },
  stateText: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: colors.secondary },
  retry: { fontSize: 15, fontWeight: '800', color: RM_PREMIUM.accent },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 64, paddingVertical: spacing.sm },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
  listed: { paddingVertical: spacing.sm },
  rowText: { flex: 1, minWidth: 0 },
  rowTitle: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  rowDate: { ...figures, fontSize: 13, lineHeight: 20, color: colors.muted },
  rowAmount: { ...figures, fontSize: 16, fontWeight: '800', color: RM_PREMIUM.accent },
  withdrawn: { color: INDIGO },
});

export default walletTabStyles;
