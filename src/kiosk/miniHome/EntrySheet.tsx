/*
 * Frames a form in a bottom sheet: a heading, the caller's fields, and a footer with cancel and
 * save. The typed values stay with the caller, which tells the sheet through `isChanged` and
 * `canSave` how they stand. Both buttons leave through `closeAnd`, and `onClose` is tied to the
 * sheet's dismissal rather than to either button, so the caller has one place to stop rendering
 * it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { useOpenedSheet } from '@/ui/controls/useOpenedSheet';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';

interface EntrySheetProps {
  title: string;
  /** What was typed differs from what is there. */
  isChanged: boolean;
  /**
   * Left out, it counts as true; false disables the save button alone, so cancelling stays
   * possible.
   */
  canSave?: boolean;
  onSave: () => void;
  /** Once the sheet has gone, saved or not. */
  onClose: () => void;
  children: ReactNode;
}

/** Asks the merchant for something about their shop. It is there only while it shows. */
export function EntrySheet({ title, isChanged, canSave = true, onSave, onClose, children }: EntrySheetProps) {
  // Cancel hands `closeAnd` an empty function and save hands it `onSave`; that is the only
  // difference between the two ways out.
  const { sheet, closeAnd } = useOpenedSheet();
  const footer = (
    <View style={styles.buttons}>
      <View style={styles.button}>
        <PrimaryCTA secondary icon="close" label={t('COMMON_CANCEL')} onPress={() => closeAnd(() => {})} />
      </View>
      <View style={styles.button}>
        <PrimaryCTA
          icon="check"
          label={t('RM_MINIHOMEPAGE_9D0A47E6')}
          disabled={!canSave}
          onPress={() => closeAnd(onSave)}
        />
      </View>
    </View>
  );
  return (
    <BottomSheet ref={sheet} footer={footer} hasChanges={isChanged} onDismiss={onClose}>
      <View style={styles.form}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    </BottomSheet>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  form: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.md },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  buttons: { flexDirection: 'row', gap: spacing.md, paddingHorizontal: spacing.xl, paddingVertical: spacing.md },
  button: { flex: 1 },
});
