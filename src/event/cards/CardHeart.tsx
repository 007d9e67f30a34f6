import { StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Icon } from '@/ui/icons/Icon';
import { RM_PREMIUM } from '@/ui/theme/marketColours';

interface CardHeartProps {
  isFavor: boolean;
  /** Where it stands below the card's upper edge. */
  top?: number;
  disabled?: boolean;
  onPress: () => void;
}

/** Lies on a card's corner rather than in its surface: a button inside a button is none to a screen reader. */
export function CardHeart({ isFavor, top = 12, disabled, onPress }: CardHeartProps) {
  return (
    <HighlightPressable
      accessibilityLabel={isFavor ? '관심 이벤트 해제' : '관심 이벤트 저장'}
      aria-selected={isFavor}
      disabled={disabled}
      opacity={0.5}
      style={[styles.heart, { top: top - INSET }]}
      onPress={onPress}
    >
      <Icon
        family="ionicons"
        name={isFavor ? 'heart' : 'heart-outline'}
        size={22}
        color={isFavor ? RM_PREMIUM.accent : RM_PREMIUM.textMuted}
      />
    </HighlightPressable>
  );
}

const SIZE = 44;
const INSET = (SIZE - 22) / 2;

const styles = StyleSheet.create({
  heart: {
    position: 'absolute',
    right: 12 - INSET,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
