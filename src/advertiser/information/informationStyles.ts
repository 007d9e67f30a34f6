/*
 * Holds the styles that the cards, the form and the company panel of this folder share. Colours
 * and most spacing come from the theme tokens, while the remaining sizes and the pinks are set
 * here. Common looks are plain fragments that get spread into the entries, and whatever an entry
 * sets after the spread overrides the fragment. Components combine entries in style arrays, with
 * the variant after its base, so a change to one entry can show in several cards at once.
 */
import { StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Read once when the module loads, so the sheet doesn't follow a token that changes later.
 */
const { colors, layout, radius, spacing } = QUILLORA_TOKENS;
/**
 * The background of the save button, which carries white letters. Links and the address action use
 * the darker pink below.
 */
const PINK = '#F72585';
/** Pink letters on white have to be darker than a pink button. */
const PINK_TEXT = '#D1126B';

/**
 * The common shape of the cards. It sets no padding, because the cards differ in that. A card with
 * another background has to name it after the spread, as the hero does, or the surface colour
 * wins. `as const` keeps 'continuous' a literal type; widened to string it wouldn't fit the style
 * types.
 */
const card = { borderRadius: 20, borderCurve: 'continuous', backgroundColor: colors.surface } as const;
/**
 * The pill around a short text. `overflow: 'hidden'` is needed because iOS otherwise paints a
 * text's background beyond its rounded corners. The colours are missing on purpose of use: each
 * badge adds its own pair of letters and background.
 */
const badge = {
  overflow: 'hidden',
  paddingHorizontal: 10,
  paddingVertical: 4,
  borderRadius: radius.pill,
  fontSize: 12,
  lineHeight: 18,
  fontWeight: '700',
} as const;
/**
 * Used unchanged by the notice and the verification card. The section and edit titles raise the
 * size to 17 and keep the line height of 24.
 */
const title = { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink } as const;
/**
 * Secondary text. The descriptions under headings lower the size to 13 and keep the line height of
 * 21.
 */
const text = { fontSize: 14, lineHeight: 21, color: colors.secondary } as const;
/**
 * The frame that text inputs and the address button share, so that both look like fields of one
 * form. A minimum height instead of a fixed one lets a long address wrap and the button grow; the
 * button raises the minimum to 58.
 */
const field = {
  minHeight: 54,
  borderWidth: 1,
  borderColor: colors.border,
  borderRadius: 14,
  borderCurve: 'continuous',
  backgroundColor: colors.surface,
} as const;

/**
 * Variants such as `advertiserInfoRowLast`, `advertiserInfoValueAccent` and
 * `advertiserSaveButtonDisabled` hold only what differs, so they don't work without their base.
 * The logo's edit button sits 7 points outside its 78-point wrap, so the wrap must not clip its
 * content. Labels have a fixed width of 88 to line up the values, which take the remaining width
 * and wrap. Page content stops growing at 672 and is centred on wider screens.
 */
export const informationStyles = StyleSheet.create({
  container: { flex: 1, backgroundColor: colors.background },
  advertiserPageContent: {
    width: '100%',
    maxWidth: 672,
    alignSelf: 'center',
    gap: spacing.lg,
    paddingHorizontal: layout.gutter,
    paddingTop: spacing.sm,
    paddingBottom: spacing.xxl,
  },
  advertiserPageSection: { gap: spacing.lg },

  advertiserHeroCard: {
    ...card,
    flexDirection: 'row',
    gap: spacing.lg,
    padding: spacing.lg + 2,
    backgroundColor: colors.brandSurface,
    boxShadow: `0 6px 18px ${colors.shadow}`,
  },
  advertiserLogoWrap: { width: 78, height: 78 },
  advertiserHeroLogo: {
    width: 78,
    height: 78,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
  },
  advertiserLogoEditButton: {
    position: 'absolute',
    right: -7,
    bottom: -7,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: radius.pill,
    backgroundColor: colors.ink,
  },
  advertiserLogoEditText: { fontSize: 12, lineHeight: 18, fontWeight: '700', color: '#fff' },
  advertiserHeroBody: { flex: 1, gap: 6 },
  advertiserHeroStatusRow: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  advertiserStatusBadge: { ...badge, color: colors.successDark, backgroundColor: colors.successSurface },
  advertiserSourceBadge: { ...badge, color: colors.secondary, backgroundColor: colors.surface },
  advertiserHeroTitle: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  advertiserHeroSubtitle: { fontSize: 13, lineHeight: 19, color: colors.secondary },

  advertiserNoticeCard: {
    ...card,
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: colors.infoSurface,
  },
  advertiserNoticeDot: { width: 8, height: 8, marginTop: 8, borderRadius: 4, backgroundColor: '#3D7BE0' },
  advertiserNoticeBody: { flex: 1, gap: 2 },
  advertiserNoticeTitle: title,
  advertiserNoticeText: text,

  advertiserSectionCard: { ...card, paddingHorizontal: spacing.lg, paddingTop: spacing.lg },
  advertiserSectionHeader: { gap: 2, paddingBottom: spacing.md },
  advertiserSectionTitle: { ...title, fontSize: 17 },
  advertiserSectionDescription: { ...text, fontSize: 13 },
  advertiserInfoRow: {
    minHeight: 58,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.disabledSurface,
  },
  advertiserInfoRowLast: { marginBottom: 6 },
  advertiserInfoLabel: { width: 88, flexShrink: 0, fontSize: 14, lineHeight: 21, color: colors.muted },
  advertiserInfoValue: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.ink },
  advertiserInfoValueAccent: { color: PINK_TEXT },

  advertiserVerificationCard: {
    ...card,
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: colors.successSurface,
  },
  advertiserVerificationMark: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.successDark,
  },
  advertiserVerificationBody: { flex: 1, gap: 2 },
  advertiserVerificationTitle: title,
  advertiserVerificationText: text,

  advertiserEditCard: {
    ...card,
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: '#F6BFD8',
    boxShadow: `0 6px 18px ${colors.shadow}`,
  },
  advertiserEditHeader: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  advertiserEditHeaderBody: { flex: 1, gap: 2 },
  advertiserEditTitle: { ...title, fontSize: 17 },
  advertiserEditDescription: { ...text, fontSize: 13 },
  advertiserCancelButton: {
    minWidth: 54,
    minHeight: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.disabledSurface,
  },
  advertiserCancelButtonText: { fontSize: 14, fontWeight: '700', color: colors.secondary },
  advertiserFieldLabel: { marginTop: spacing.sm, fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
  advertiserFieldInput: { ...field, width: '100%', paddingHorizontal: 14, fontSize: 16, color: colors.ink },
  advertiserFieldPlaceholder: { color: colors.muted },
  advertiserAddressButton: {
    ...field,
    minHeight: 58,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
  advertiserAddressText: { flex: 1, fontSize: 16, lineHeight: 23, color: colors.ink },
  advertiserAddressAction: { fontSize: 14, fontWeight: '700', color: PINK_TEXT },
  advertiserSaveButton: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    marginTop: spacing.md,
    borderRadius: 16,
    borderCurve: 'continuous',
    backgroundColor: PINK,
  },
  advertiserSaveButtonDisabled: { backgroundColor: '#EFA9C8' },
  advertiserSaveButtonText: { fontSize: 16, fontWeight: '800', color: '#fff' },
});
