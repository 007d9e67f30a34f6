import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CtaButton } from '../eventCta';

interface EventBottomBarProps {
  /** Stands to the left of the button. */
  children?: ReactNode;
  button: CtaButton;
  onPress: () => void;
  /** Leaves room for the phone's own bar. */
  isLowest: boolean;
}

/** The one button that counts, always within reach of the thumb. */
export function EventBottomBar({ children, button, onPress, isLowest }: EventBottomBarProps) {
  const { bottom } = useSafeAreaInsets();
  const { text, subtext, action } = button;
  const isLeadingOn = action !== undefined && action !== 'returnToRegistration';
  const content = <Text style={[styles.text, isLeadingOn && styles.textActive]}>{text}</Text>;
  return (
    <SteadyText>
      <View style={[styles.bar, { paddingBottom: 12 + (isLowest ? bottom : 0) }]}>
        {subtext && <Text style={styles.subtext}>{subtext}</Text>}
        <View style={styles.buttons}>
          {children}
          {/* Stays when the button comes: whoever listens hears of it. */}
          <View style={styles.place} aria-live="polite">
            {action ? (
              <HighlightPressable
                style={[styles.button, isLeadingOn && styles.active]}
                opacity={0.5}
                accessibilityLabel={text}
                onPress={onPress}
              >
                {content}
              </HighlightPressable>
            ) : (
              <View style={styles.button}>{content}</View>
            )}
          </View>
        </View>
      </View>
    </SteadyText>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bar: {
    gap: 4,
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: '#E2E8F0',
    backgroundColor: colors.surface,
  },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  place: { flex: 1 },
  button: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: colors.disabledSurface,
  },
  active: { backgroundColor: color.coloredTextBackgroundColor },
  text: { fontSize: 15, lineHeight: 21, fontWeight: '700', textAlign: 'center', color: colors.secondary },
  textActive: { fontSize: 17, lineHeight: 23, fontWeight: '800', color: '#FFFFFF' },
  subtext: { marginTop: -4, fontSize: 13, lineHeight: 18, textAlign: 'center', color: colors.secondary },
});
