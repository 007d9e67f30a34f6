import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LoadingModal } from '@/ui/controls/Loading';
import { Text } from '@/ui/controls/Text';
import { WideButton } from '@/ui/controls/WideButton';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface WalletFormProps {
  /** What the member is about to do, and the particle that follows it. */
  title: [subject: string, particle: string];
  buttonText: string;
  /** Whether a press on the button does anything. */
  isReady: boolean;
  /** Says above the button what is left to do. */
  missing?: string;
  isBusy: boolean;
  onSubmit: () => void;
  onClose: () => void;
  children: ReactNode;
}

/** The forms around payouts. The button stays above the keyboard. */
export function WalletForm({ title, buttonText, isReady, missing = '', isBusy, ...form }: WalletFormProps) {
  const { onSubmit, onClose, children } = form;
  const { top, bottom } = useSafeAreaInsets();
  return (
    <AboveKeyboard style={styles.screen}>
      <View style={[styles.header, { marginTop: top }]}>
        <HighlightPressable accessibilityLabel="닫기" opacity={0.5} style={styles.close} onPress={onClose}>
          <Icon name="close" />
        </HighlightPressable>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll} contentContainerStyle={styles.column}>
        <Text role="heading" aria-level={1} style={styles.title}>
          <Text style={styles.subject}>{title[0]}</Text>
          {`${title[1]}\n진행해주세요`}
        </Text>
        {children}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + spacing.lg }]}>
        {missing !== '' && (
          <Text role="status" style={styles.missing}>
            {missing}
          </Text>
        )}
        <WideButton text={buttonText} disabled={!isReady} onPress={onSubmit} />
      </View>
      <LoadingModal isVisible={isBusy} text="잠시만 기다려주세요." />
    </AboveKeyboard>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;
const column = { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: spacing.lg } as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  header: { ...column, height: 56, justifyContent: 'center' },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: layout.touchTarget,
    height: layout.touchTarget,
    marginLeft: -10,
  },
  scroll: { flex: 1 },
  column: { ...column, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing.xl },
  title: { fontSize: 26, lineHeight: 36, color: colors.ink },
  subject: { fontWeight: '700' },
  footer: { ...column, gap: spacing.sm, paddingTop: spacing.sm },
  missing: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: colors.secondary },
});
