/*
 * Holds the icon buttons that leave a screen or close what lies over it. CancelButton is BackArrow
 * tied to the navigation's leave, while the others do what their caller hands them. As they show
 * no text, each carries a spoken label.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { color, width } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';

/** The arrow that leaves a screen. */
export function CancelButton() {
  const navigation = useNavigation();
  return <BackArrow onPress={navigation.leave} />;
}

export function BackArrow({ onPress }: { onPress: () => void }) {
  return (
    <HighlightPressable style={styles.back} opacity={0.5} accessibilityLabel="뒤로 가기" onPress={onPress}>
      <Icon name="arrow-back" size={width * 24} color={color.defaultTextColor} />
    </HighlightPressable>
  );
}

/** Closes a picture or a dark sheet. */
export function WhiteCancelButton({ style, onPress }: { style?: StyleProp<ViewStyle>; onPress: () => void }) {
  // The button is no larger than its icon unless style says so; hitSlop lets touches up to 10
  // outside its edges count.
  return (
    <HighlightPressable style={style} opacity={0.5} hitSlop={10} accessibilityLabel="닫기" onPress={onPress}>
      <Icon name="close" size={width * 24} color={color.whiteTextColor} />
    </HighlightPressable>
  );
}

const { touchTarget } = QUILLORA_TOKENS.layout;

/**
 * The margin on both sides brings the arrow's box to width * 32 in its bar. With width 1 and a
 * touchTarget of 48 it is -8, and 48 - 16 leaves 32.
 */
const styles = StyleSheet.create({
  back: {
    width: touchTarget,
    height: touchTarget,
    // In its bar it takes no more room than its arrow needs.
    margin: (width * 32 - touchTarget) / 2,
    borderRadius: touchTarget / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
