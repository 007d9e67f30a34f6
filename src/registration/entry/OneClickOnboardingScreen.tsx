/*
 * Finds out where a registration has to begin and replaces itself with that screen. The lookup, a
 * timer and the loading of the likely next code all start when it mounts. The page stays
 * see-through at first, and shows a card with a cancel button only if the answer takes long.
 * Without a way in it leaves.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { noticesState } from '@/core/notice';
import { useTurn } from '@/core/turn';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { findWayIn } from './findWayIn';

/** The server mostly answers sooner, and then nothing flashes up. */
const SHOWN_AFTER_MS = 400;

/** The code of the usual first step arrives while the server is being asked. */
function fetchFirstStep(): void {
  // A failed load is ignored here. It is only a head start, and StepScreen imports ReachStep
  // itself when the step opens.
  import('./ReopenableStep').catch(() => {});
  import('../steps/reach/ReachStep').catch(() => {});
}

/** The door into every registration. It lies over the screen that the member came from, and gives way to the next. */
export default function OneClickOnboardingScreen({ route }: ScreenProps<'OneClickOnboarding'>) {
  const navigation = useNavigation();
  const [isSlow, setIsSlow] = useState(false);
  // While a notice is open the card stays hidden, so that the two don't lie over each other.
  const isAsked = useAtomValue(noticesState).length > 0;

  const begin = useTurn();
  // As an effect event it reads the current route, though the effect below runs only on mount.
  const enter = useEffectEvent(async (isWanted: () => boolean) => {
    const { from = 'unknown', mode } = route.params ?? {};
    console.log('[EVENT_FUNNEL_OPEN]', { from, mode });
    const way = await findWayIn(route.params);
    // The turn may have passed during the wait. A late answer must then neither leave nor replace
    // whatever is in front.
    if (!isWanted()) return;
    if (!way) return navigation.leave();
    const [name, params] = way;
    // Replaced, so that going back from the first step doesn't open the door and ask again.
    navigation.replace(name, params);
  });
  useEffect(() => {
    // An answer after 300 ms unmounts the page and clears the timer, so the card never shows. One
    // after 900 ms leaves it up for about 500 ms.
    const slow = setTimeout(() => setIsSlow(true), SHOWN_AFTER_MS);
    void enter(begin());
    fetchFirstStep();
    return () => clearTimeout(slow);
  }, []);

  if (!isSlow || isAsked) return <View style={styles.page} />;
  return (
    <View style={[styles.page, styles.dim]}>
      <View style={styles.card} aria-live="polite">
        <ActivityIndicator size="large" color={colors.brandPrimary} />
        <Text style={styles.text}>이벤트를 등록할 수 있는지 확인하고 있어요</Text>
        <HighlightPressable opacity={0.6} style={styles.button} onPress={navigation.leave}>
          <Text style={styles.buttonText}>취소</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The page has no background of its own, which lets the screen beneath show through until dim is
 * added.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl },
  dim: { backgroundColor: 'rgba(23,26,43,0.4)' },
  card: {
    alignItems: 'center',
    gap: spacing.md,
    width: '100%',
    maxWidth: 320,
    padding: spacing.xl,
    paddingBottom: spacing.md,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.ink },
  button: { justifyContent: 'center', minHeight: 44, paddingHorizontal: spacing.xl },
  buttonText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.secondary },
});
