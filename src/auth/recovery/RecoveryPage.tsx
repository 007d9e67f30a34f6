/*
 * Lays out a screen as a scrolling column with a leave button, an optional step header, a title
 * and the caller's controls, above a footer that stays put while the column scrolls. Sizes come
 * from getFormFlowLayoutMetrics and the safe area insets; the column and the footer's buttons
 * share one width. The component keeps no state of its own: presses go straight to the callbacks
 * in the props.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AuthButton } from '@/auth/login/AuthButton';
import type { useInputScroll } from '@/auth/login/inputScroll';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { Logo } from '@/ui/pictures/Logo';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { getFormFlowLayoutMetrics } from './layout';

interface RecoveryPageProps {
  title: string;
  text?: string;
  /** For a page that is one of several. */
  step?: { count: string; name: string };
  /**
   * Spread into the ScrollView before contentContainerStyle, so the page's own content style wins
   * over one given here.
   */
  scrollProps?: ReturnType<typeof useInputScroll>['scrollProps'];
  leaveIcon?: 'close' | 'arrow-back';
  onLeave(): void;
  /**
   * Left out, isActive counts as true: just an explicit false disables the button.
   */
  button: { text: string; isActive?: boolean; onPress(): void };
  /** Under the main button. */
  second?: { text: string; onPress(): void };
  children: ReactNode;
}

/** One column of controls, and the way on at the bottom of the screen. */
export function RecoveryPage(props: RecoveryPageProps) {
  const { title, text, step, button, second, leaveIcon = 'arrow-back' } = props;
  const insets = useSafeAreaInsets();
  // The width comes from a hook, so a turned or resized window lays the page out anew. A phone
  // gets a title of 34 with a line height of 34 * 1.3 = 44.2.
  const { contentWidth, titleFontSize, descFontSize, isTablet } = getFormFlowLayoutMetrics(useWindowDimensions().width);
  const width = { width: contentWidth };

  // With 'handled', a tap on a button in the column works while the keyboard is open instead of
  // just closing it. The footer keeps at least 16 below its buttons: an inset of 34 gives 34, none
  // gives 16.
  return (
    <AboveKeyboard style={styles.page}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        bounces={false}
        {...props.scrollProps}
        contentContainerStyle={[styles.content, { paddingTop: insets.top + 8 }]}
      >
        <View style={width}>
          <HighlightPressable
            accessibilityLabel={leaveIcon === 'close' ? '닫기' : '뒤로'}
            opacity={0.5}
            style={styles.leave}
            onPress={props.onLeave}
          >
            <Icon name={leaveIcon} size={24} color={colors.ink} />
          </HighlightPressable>
          {step && (
            <View style={styles.steps}>
              <Logo size={isTablet ? 72 : 64} color={colors.brandPrimary} />
              <Text style={styles.count}>{step.count}</Text>
              <Text style={styles.name}>{step.name}</Text>
            </View>
          )}
          <Text
            accessibilityRole="header"
            aria-level={1}
            style={[styles.title, { fontSize: titleFontSize, lineHeight: titleFontSize * 1.3 }]}
          >
            {title}
          </Text>
          {text && (
            <Text style={[styles.text, { fontSize: descFontSize, lineHeight: descFontSize * 1.5 }]}>{text}</Text>
          )}
          <View style={styles.controls}>{props.children}</View>
        </View>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, 16) }]}>
        <AuthButton disabled={button.isActive === false} text={button.text} style={width} onPress={button.onPress} />
        {second && <AuthButton isQuiet text={second.text} style={width} onPress={second.onPress} />}
      </View>
    </AboveKeyboard>
  );
}

/**
 * Has to stand before styles, which reads it while the module loads; RecoveryPage reads it later,
 * when it renders.
 */
const { colors } = QUILLORA_TOKENS;

/**
 * The leave button is 44 wide around an icon of 24, which leaves 10 on either side; the margin of
 * -10 puts the icon in line with the column's left edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { flexGrow: 1, alignItems: 'center', paddingBottom: 24 },
  leave: { width: 44, height: 44, marginLeft: -10, alignItems: 'center', justifyContent: 'center' },
  steps: { marginBottom: 12, alignItems: 'center' },
  count: { marginTop: 8, fontSize: 14, fontWeight: '800', color: colors.accent },
  name: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.secondary },
  title: { fontWeight: '800', letterSpacing: -0.5, color: colors.ink },
  text: { marginTop: 6, color: colors.secondary },
  controls: { marginTop: 20, gap: 14 },
  footer: {
    alignItems: 'center',
    gap: 10,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: colors.disabledSurface,
  },
});
