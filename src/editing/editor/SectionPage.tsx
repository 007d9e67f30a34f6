/*
 * Frames a page that changes one part of an event: a top bar, a scrolling column with the fields,
 * and a save button at the foot. It compares `entered` with what it was on the first render and
 * passes the result to `useLeaveWithChanges`, whose handler closes the page. The values themselves
 * stay with the caller, who stores them in `onSave`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarredScroll } from '@/ui/controls/BarredScroll';
import { EditSaveButton } from '@/ui/controls/BottomButtons';
import { Text } from '@/ui/controls/Text';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useLeaveWithChanges } from './useLeaveWithChanges';

interface SectionPageProps {
  title: string;
  heading: string;
  /** All that can be changed here, as it stands. */
  entered: unknown;
  /**
   * Holds the button back without giving a reason. It is active only if this is true and `refusal`
   * is empty.
   */
  isReady?: boolean;
  /** What is still missing or wrong, as a sentence to the advertiser. */
  refusal?: string;
  /** For fields that bring cards of their own. */
  isPlain?: boolean;
  onSave: () => void;
  children: ReactNode;
}

/** A page that changes one part of an event. Leaving it without "확인" changes nothing. */
export function SectionPage({
  title,
  heading,
  entered,
  isReady = true,
  refusal = '',
  isPlain = false,
  onSave,
  children,
}: SectionPageProps) {
  const { bottom } = useSafeAreaInsets();
  // Compared as text, so an object rebuilt on each render with the same content is no change. The
  // order of keys counts.
  const present = JSON.stringify(entered);
  // The state is never set again, so `entered` has to be complete on the first render: a value
  // arriving later would count as a change. Typing a letter and deleting it again leaves none.
  const [former] = useState(present);
  const leave = useLeaveWithChanges(present !== former);
  // The larger of the two is taken, not their sum: without a bottom inset the bar still keeps
  // `spacing.md`.
  const bar = (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, spacing.md) }]}>
      {refusal !== '' && (
        <Text role="status" aria-live="polite" style={styles.refusal}>
          {refusal}
        </Text>
      )}
      <EditSaveButton isAlone isActive={isReady && refusal === ''} onPress={onSave} />
    </View>
  );
  // With `handled`, a tap on a button inside works at once while the keyboard is open, instead of
  // only closing it.
  return (
    <AboveKeyboard style={pageStyles.screen}>
      <BarredScroll
        keyboardShouldPersistTaps="handled"
        head={<TopView isModal title={title} closeModal={leave} />}
        foot={bar}
        contentStyle={pageStyles.column}
      >
        <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
          {heading}
        </Text>
        {isPlain ? children : <View style={[pageStyles.card, styles.fields]}>{children}</View>}
      </BarredScroll>
    </AboveKeyboard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  fields: { gap: spacing.lg },
  refusal: { marginBottom: spacing.sm, fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.secondary },
  bar: {
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
});
