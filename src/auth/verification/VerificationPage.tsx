/*
 * Lays out the frame shared by the verification screens: a leave button, a heading, an explanation
 * and the caller's controls in one scrolling column above the keyboard. It holds no state of its
 * own, and what leaving means is up to the caller.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface VerificationPageProps {
  title: string;
  text: string;
  /**
   * The label is only read out by screen readers, as the button shows nothing but its icon. Any
   * question before leaving belongs in onPress, which is called directly.
   */
  leave: { icon: 'arrow-back' | 'close'; label: string; onPress(): void };
  children: ReactNode;
}

/** A way out, what the page is for, and one column of controls. */
export function VerificationPage({ title, text, leave, children }: VerificationPageProps) {
  const insets = useSafeAreaInsets();
  // With taps set to 'handled', a button reacts to the first tap while the keyboard is open
  // instead of that tap only closing it.
  return (
    <AboveKeyboard style={styles.page}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingTop: insets.top + 8, paddingBottom: insets.bottom + 24 }]}
      >
        <View style={styles.column}>
          <HighlightPressable
            accessibilityLabel={leave.label}
            opacity={0.5}
            style={styles.leave}
            onPress={leave.onPress}
          >
            <Icon name={leave.icon} size={24} color={colors.ink} />
          </HighlightPressable>
          <Text accessibilityRole="header" aria-level={1} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.text}>{text}</Text>
          {children}
        </View>
      </ScrollView>
    </AboveKeyboard>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * The leave button is 44 wide around an icon of 24, which leaves (44 - 24) / 2 = 10 on each side.
 * The margin of -10 takes that back, so the icon lines up with the title's left edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 24 },
  column: { width: '100%', maxWidth: 440, gap: 16 },
  leave: { width: 44, height: 44, marginLeft: -10, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '800', color: colors.ink },
  text: { marginBottom: 8, fontSize: 15, lineHeight: 23, color: colors.secondary },
});
