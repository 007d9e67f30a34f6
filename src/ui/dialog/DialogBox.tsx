import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Backdrop } from '@/ui/controls/Backdrop';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** The filled button is the one that goes on, the outlined ones leave things as they are. */
export type DialogButtonLook = 'filled' | 'danger' | 'outlined' | 'plain';

export interface DialogButton {
  text: string;
  look: DialogButtonLook;
  disabled?: boolean;
  onPress: () => void;
}

interface DialogBoxProps {
  title: string;
  message?: string;
  /** What there is to choose from, between the words and the buttons. */
  children?: ReactNode;
  buttons: DialogButton[];
  /** Buttons stand side by side instead of one above the other. */
  inRow?: boolean;
  /** The back key, Escape, or a press outside of the box. */
  onClose: () => void;
  /** Where a press outside shall do something else. */
  onPressOutside?: () => void;
}

/** A question or a message over the screen. It never hides itself: its owner takes it away. */
export function DialogBox({
  title,
  message,
  children,
  buttons,
  inRow = false,
  onClose,
  onPressOutside = onClose,
}: DialogBoxProps) {
  // The focus goes to the first button, past the words.
  const name = [title, message].filter(Boolean).join('\n');
  return (
    <Layer transparent visible animationType="fade" name={name} onClose={onClose}>
      <View style={styles.page}>
        <Backdrop onPress={onPressOutside} />
        <View style={styles.box} accessibilityViewIsModal>
          <ScrollView style={styles.words} contentContainerStyle={styles.wordsInside}>
            {title !== '' && (
              <Text accessibilityRole="header" style={styles.title}>
                {title}
              </Text>
            )}
            {!!message && <Text style={styles.message}>{message}</Text>}
            {children}
          </ScrollView>
          <View style={[styles.buttons, inRow && styles.row]}>
            {buttons.map((button) => (
              <DialogButtonView key={button.text} button={button} inRow={inRow} />
            ))}
          </View>
        </View>
      </View>
    </Layer>
  );
}

function DialogButtonView({ button, inRow }: { button: DialogButton; inRow: boolean }) {
  const { look, text, disabled = false, onPress } = button;
  return (
    <HighlightPressable
      style={[styles.button, looks[look], inRow && styles.share, disabled && styles.disabled]}
      opacity={0.7}
      disabled={disabled}
      accessibilityLabel={text}
      onPress={onPress}
    >
      <Text style={[styles.buttonText, textLooks[look]]}>{text}</Text>
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  box: {
    width: '100%',
    maxWidth: 420,
    maxHeight: '100%',
    padding: 24,
    borderRadius: 20,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 12px 32px rgba(15,23,42,0.18)',
  },
  words: { flexGrow: 0, flexShrink: 1, marginBottom: 24 },
  wordsInside: { gap: 12 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '700', color: '#101828' },
  message: { fontSize: 15, lineHeight: 24, color: '#475467' },
  buttons: { gap: 10 },
  row: { flexDirection: 'row' },
  share: { flex: 1 },
  button: {
    minHeight: 48,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.5 },
  buttonText: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});

const looks = StyleSheet.create({
  filled: { backgroundColor: QUILLORA_TOKENS.colors.accent },
  danger: { backgroundColor: QUILLORA_TOKENS.colors.danger },
  outlined: { backgroundColor: '#FFFFFF', borderWidth: 1, borderColor: '#D0D5DD' },
  plain: { backgroundColor: '#FFFFFF' },
});

const textLooks = StyleSheet.create({
  filled: { fontWeight: '700', color: '#FFFFFF' },
  danger: { fontWeight: '700', color: '#FFFFFF' },
  outlined: { fontWeight: '600', color: '#344054' },
  plain: { fontWeight: '600', color: QUILLORA_TOKENS.colors.muted },
});
