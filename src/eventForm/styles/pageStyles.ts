import { StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { EVENT_ADD_UI } from './palette';

const { colors, spacing } = QUILLORA_TOKENS;

/** What pages of a registration are made of: a column of cards with a title, an explanation and fields. */
export const pageStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: EVENT_ADD_UI.screenBg },
  column: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
  },
  pageTitle: { fontSize: 24, lineHeight: 34, fontWeight: '800', color: EVENT_ADD_UI.text },

  card: {
    padding: 20,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 16,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  cardTitle: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: EVENT_ADD_UI.text },
  cardSubtitle: { marginTop: 4, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  fieldLabel: { marginBottom: 8, fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.text },
  /** Marks a field that can't stay empty. */
  star: { color: EVENT_ADD_UI.primaryText },
  hint: { marginTop: 8, fontSize: 13, lineHeight: 20, color: EVENT_ADD_UI.muted },

  /** A row that opens something to choose from. */
  trigger: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  triggerDisabled: { backgroundColor: colors.disabledSurface },
  triggerText: { flexShrink: 1, fontSize: 16, lineHeight: 23, fontWeight: '500', color: EVENT_ADD_UI.text },
  triggerPlaceholder: { fontWeight: '400', color: EVENT_ADD_UI.placeholder },

  /** One of several cards to choose from, and the chosen one. */
  option: {
    padding: 16,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  optionChosen: { borderColor: EVENT_ADD_UI.primary, backgroundColor: EVENT_ADD_UI.primarySurface },
  optionTitle: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: EVENT_ADD_UI.text },
  optionTitleChosen: { color: EVENT_ADD_UI.primaryText },
  optionText: { marginTop: 4, fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  /** One of several that stand side by side, with a word or two. */
  shortOption: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },

  /** A word set apart, such as a state or a number. */
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 19,
    fontWeight: '700',
    color: EVENT_ADD_UI.primaryText,
    backgroundColor: EVENT_ADD_UI.primarySurface,
  },

  infoBox: { padding: 12, borderRadius: 12, backgroundColor: colors.infoSurface },
  infoText: { fontSize: 13, lineHeight: 20, fontWeight: '600', color: EVENT_ADD_UI.infoText },
});
