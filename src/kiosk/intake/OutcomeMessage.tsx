import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { toast } from '@/core/notice';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** What a page's head hides of whatever has been scrolled beneath it. */
const HEAD = 150;

interface OutcomeMessageProps {
  message: { text: string };
  onRetry?: () => void;
}

/** Says what came of an action; shortly also to a merchant who has scrolled away from here. */
export function OutcomeMessage({ message, onRetry }: OutcomeMessageProps) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const { height: windowHeight } = useWindowDimensions();
  useEffect(() => {
    box.current?.measureInWindow((_x, y, _width, height) => {
      if (y < HEAD || y + height > windowHeight) toast(message.text);
    });
  }, [message]);
  return (
    <View ref={box} aria-live="polite" style={styles.box}>
      <Text style={styles.text}>{message.text}</Text>
      {onRetry && <RetryButton onPress={onRetry} />}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: { gap: spacing.md, padding: spacing.lg, borderRadius: 16, backgroundColor: colors.infoSurface },
  text: { fontSize: 15, lineHeight: 22, color: colors.ink },
});
