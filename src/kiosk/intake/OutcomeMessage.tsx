import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { toast } from '@/core/notice';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { IntakeButton } from './IntakeButton';
import type { Outcome } from './intakeState';

/** What a page's head hides of whatever has been scrolled beneath it. */
const HEAD = 150;
/** What its buttons hide at the bottom. */
const FOOT = 100;
/** In milliseconds: a page that has just changed its step is scrolled first. */
const SETTLED = 100;

interface OutcomeMessageProps {
  message: Outcome;
  onRetry?: () => void;
  /** The page has to be scrolled so far to show all of it; without this a toast says the same. */
  onHidden?: (distance: number) => void;
}

/** Says what came of an action, also to a merchant who has scrolled away from here. */
export function OutcomeMessage({ message, onRetry, onHidden }: OutcomeMessageProps) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const navigation = useNavigation();
  const { height: windowHeight } = useWindowDimensions();
  const show = useEffectEvent(() =>
    box.current?.measureInWindow((_x, y, _width, height) => {
      const below = y + height - (windowHeight - (onHidden ? FOOT : 0));
      if (y >= HEAD && below <= 0) return;
      if (onHidden) onHidden(y < HEAD ? y - HEAD : below);
      else toast(message.text);
    }),
  );
  useEffect(() => {
    const timer = setTimeout(show, SETTLED);
    return () => clearTimeout(timer);
  }, [message]);
  return (
    <View ref={box} aria-live="polite" style={styles.box}>
      <Text style={styles.text}>{message.text}</Text>
      {message.needsShop && (
        <IntakeButton
          text="가게 등록하기"
          onPress={() => navigation.push('OneClickOnboarding', { from: 'kiosk', mode: 'new_advertiser' })}
        />
      )}
      {onRetry && <RetryButton onPress={onRetry} />}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: { gap: spacing.md, padding: spacing.lg, borderRadius: 16, backgroundColor: colors.infoSurface },
  text: { fontSize: 15, lineHeight: 22, color: colors.ink },
});
