import { Children, type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { DOUBLE_TAP_MS } from '@/ui/controls/useJustShown';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useUnsavedWork } from '@/ui/unsavedWork';

interface FullScreenPanelProps {
  visible: boolean;
  onClose: () => void;
  /** Holds the panel open while something is under way that its leaving would hide. */
  locked?: boolean;
  eyebrow?: string;
  title: string;
  closeLabel?: string;
  closeSize?: number;
  maxWidth: number;
  /** Each step of what is shown in the panel begins at its top. */
  step?: number;
  /** What the content says at its end of the last press. It comes into view, however much stands above it. */
  outcome?: string;
  /** For a content of any length: each of its parts is drawn when it comes into sight. */
  isLong?: boolean;
  /** Stays in reach beneath the content. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A page over the whole screen that slides in and is left by its button or the back key. */
export function FullScreenPanel(props: FullScreenPanelProps) {
  const {
    visible,
    onClose,
    locked = false,
    eyebrow,
    title,
    closeLabel = '닫기',
    closeSize = 48,
    maxWidth,
    step,
    outcome,
    isLong = false,
    footer,
    children,
  } = props;
  const { top, bottom } = useSafeAreaInsets();
  useUnsavedWork(visible);
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => scroller.current?.scrollTo({ y: 0, animated: false }), [step]);
  useEffect(() => {
    if (outcome) scroller.current?.scrollToEnd();
  }, [outcome]);
  const close = () => {
    if (!locked) onClose();
  };
  const scrolling = {
    keyboardShouldPersistTaps: 'handled',
    contentContainerStyle: [styles.content, { maxWidth, paddingBottom: spacing.xl + (footer ? 0 : bottom) }],
  } as const;
  return (
    <Layer visible={visible} animationType="slide" onClose={close}>
      <AboveKeyboard style={[styles.page, { paddingTop: top }]}>
        <View style={[styles.header, { maxWidth }]}>
          <View style={styles.titles}>
            {eyebrow && <Text style={styles.eyebrow}>{eyebrow}</Text>}
            <Text accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
          </View>
          <HighlightPressable
            accessibilityLabel={closeLabel}
            disabled={locked}
            opacity={0.5}
            style={[styles.close, { width: closeSize, height: closeSize }, locked && styles.locked]}
            onPress={close}
          >
            <Icon name="close" />
          </HighlightPressable>
        </View>
        {isLong ? (
          <FlatList {...scrolling} data={Children.toArray(children)} renderItem={({ item }) => <>{item}</>} />
        ) : (
          <ScrollView {...scrolling} ref={scroller}>
            {children}
          </ScrollView>
        )}
        {footer && <View style={[styles.footer, { maxWidth, paddingBottom: spacing.md + bottom }]}>{footer}</View>}
        {step !== undefined && <StepGuard key={step} />}
      </AboveKeyboard>
    </Layer>
  );
}

/** Takes the second press of a double one, which was meant for the step before and would choose something of this one. */
function StepGuard() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isUp && <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />;
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: '100%',
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  titles: { flex: 1 },
  eyebrow: { fontSize: 11, fontWeight: '800', letterSpacing: 0.8, color: colors.accent },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '900', color: colors.ink },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  locked: { opacity: 0.4 },
  content: { alignSelf: 'center', width: '100%', gap: spacing.lg, padding: spacing.lg, paddingTop: spacing.xs },
  footer: {
    alignSelf: 'center',
    width: '100%',
    gap: spacing.lg,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
    borderColor: colors.border,
  },
});
