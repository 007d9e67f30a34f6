/*
 * Draws the button that floats over a list and ties it to the tab that is open.
 * RewardMarketAddEvent picks the label, the action and whether the button is disabled, and
 * AgenticRegisterFab only draws what it is given. The list's scroll position passes through both
 * and changes the size in election mode alone.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { navigateFabEntry } from './electionEntry';
import { useRewardMarketEventEntry } from './useRewardMarketEventEntry';

interface AgenticRegisterFabProps {
  /** The promotions' button is smaller, and shrinks while their list scrolls. */
  mode?: 'reward' | 'election';
  /**
   * Both the visible text and the name that a screen reader speaks.
   */
  collapsedLabel?: string;
  onStart: () => void;
  disabled?: boolean;
  scrollAnimatedValue?: Animated.Value | null;
}

/** The button that floats over a list and starts a registration. */
export function AgenticRegisterFab({
  mode = 'reward',
  collapsedLabel = '이벤트 등록',
  onStart,
  disabled = false,
  scrollAnimatedValue,
}: AgenticRegisterFabProps) {
  const isPill = mode === 'reward';
  // At the top the scale is 1, after 60 it is 0.96, and from 120 on it stays at 0.92. The clamp
  // also keeps it at 1 when the list is pulled below its start.
  const shrink = { inputRange: [0, 120], outputRange: [1, 0.92], extrapolate: 'clamp' } as const;
  // The interpolation is an animated value, so the button follows the scrolling without rendering
  // again. Without a scroll value the size stays fixed.
  const scale = isPill ? 1 : (scrollAnimatedValue?.interpolate(shrink) ?? 1);
  // Hides the module's own `text`, the base that both of these styles spread.
  const text = isPill ? styles.pillText : styles.capsuleText;
  return (
    <View style={[styles.place, isPill ? styles.pillPlace : styles.capsulePlace]}>
      <Animated.View style={{ transform: [{ scale }] }}>
        <HighlightPressable
          accessibilityLabel={collapsedLabel}
          opacity={0.92}
          disabled={disabled}
          style={[styles.body, isPill ? styles.pill : styles.capsule, disabled && styles.disabled]}
          onPress={onStart}
        >
          <Text style={text}>+</Text>
          <Text numberOfLines={1} style={text}>
            {collapsedLabel}
          </Text>
        </HighlightPressable>
      </Animated.View>
    </View>
  );
}

interface RewardMarketAddEventProps {
  currentTab?: 'reward' | 'election';
  scrollAnimatedValue?: Animated.Value | null;
}

/** The same for whoever looks at the market or at the promotions. */
export function RewardMarketAddEvent({ currentTab = 'reward', scrollAnimatedValue }: RewardMarketAddEventProps) {
  const navigation = useNavigation();
  // Called on both tabs, since a hook can't depend on a condition. The election tab uses neither
  // of its results: its button is never disabled and starts by navigateFabEntry.
  const { addEvent, fabDisabled } = useRewardMarketEventEntry({ returnTab: currentTab });
  // Outside the election tab the label is passed as undefined, which lets the default of
  // AgenticRegisterFab apply.
  const isElection = currentTab === 'election';
  return (
    <AgenticRegisterFab
      mode={currentTab}
      collapsedLabel={isElection ? t('EVENT_ADD0_STEP_TITLE') : undefined}
      disabled={!isElection && fabDisabled}
      scrollAnimatedValue={scrollAnimatedValue}
      onStart={isElection ? () => void navigateFabEntry(navigation) : addEvent}
    />
  );
}

const { colors } = QUILLORA_TOKENS;
const text = { fontWeight: '800', color: colors.surface } as const;

/**
 * The radius of each shape is half its height, 34 of 68 and 29 of 58, which makes the ends round.
 * With box-none the strip around the button lets touches through to the list.
 */
const styles = StyleSheet.create({
  // In a wide window the button keeps to the list that it belongs to.
  place: { ...listColumn, position: 'absolute', zIndex: 1000, alignItems: 'flex-end', pointerEvents: 'box-none' },
  pillPlace: { bottom: 48, paddingRight: 32 },
  capsulePlace: { bottom: 42, paddingRight: 18 },
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    boxShadow: `0px 6px 16px ${colors.shadow}`,
  },
  pill: { height: 68, paddingHorizontal: 24, borderRadius: 34, backgroundColor: colors.accent },
  capsule: { minWidth: 180, height: 58, paddingHorizontal: 26, borderRadius: 29, backgroundColor: colors.accent },
  disabled: { opacity: 0.45 },
  pillText: { ...text, fontSize: 24, lineHeight: 32 },
  capsuleText: { ...text, fontSize: 20, lineHeight: 28 },
});
