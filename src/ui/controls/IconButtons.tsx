import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { color, width } from '@/ui/theme/legacy';
import { HighlightPressable } from './HighlightPressable';

/** The arrow that leaves a screen. */
export function CancelButton() {
  const navigation = useNavigation();
  return <BackArrow onPress={navigation.leave} />;
}

export function BackArrow({ onPress }: { onPress: () => void }) {
  return (
    <HighlightPressable style={styles.back} opacity={0.5} hitSlop={10} accessibilityLabel="뒤로 가기" onPress={onPress}>
      <Icon name="arrow-back" size={width * 24} color={color.defaultTextColor} />
    </HighlightPressable>
  );
}

/** Closes a picture or a dark sheet. */
export function WhiteCancelButton({ style, onPress }: { style?: StyleProp<ViewStyle>; onPress: () => void }) {
  return (
    <HighlightPressable style={style} opacity={0.5} hitSlop={10} accessibilityLabel="닫기" onPress={onPress}>
      <Icon name="close" size={width * 24} color={color.whiteTextColor} />
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  back: {
    width: width * 32,
    height: width * 32,
    borderRadius: width * 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
