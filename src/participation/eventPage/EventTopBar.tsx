import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface EventTopBarProps {
  /** Lies over the picture until the member has scrolled past it. */
  isOverPicture: boolean;
  title?: string;
  onCall?: () => void;
  onShare?: () => void;
}

export function EventTopBar({ isOverPicture, title, onCall, onShare }: EventTopBarProps) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const ink = isOverPicture ? '#FFFFFF' : QUILLORA_TOKENS.colors.ink;
  const surface = [styles.button, isOverPicture && styles.onPicture];
  return (
    <View style={[styles.bar, { paddingTop: top + 8 }, !isOverPicture && styles.solid]}>
      <HighlightPressable style={surface} opacity={0.6} accessibilityLabel="뒤로 가기" onPress={navigation.leave}>
        <Icon name="arrow-back" size={24} color={ink} />
      </HighlightPressable>
      {!!title && (
        <View style={[surface, styles.title]}>
          <SteadyText>
            <Text numberOfLines={1} style={[styles.titleText, { color: ink }]}>
              {title}
            </Text>
          </SteadyText>
        </View>
      )}
      <View style={styles.right}>
        {onCall && (
          <HighlightPressable style={surface} opacity={0.6} accessibilityLabel="전화 문의" onPress={onCall}>
            <Icon name="call" size={22} color={ink} />
          </HighlightPressable>
        )}
        {onShare && (
          <HighlightPressable style={[surface, styles.share]} opacity={0.6} onPress={onShare}>
            <SteadyText>
              <Text style={[styles.shareText, { color: ink }]}>공유</Text>
            </SteadyText>
          </HighlightPressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 12, paddingBottom: 8 },
  solid: { borderBottomWidth: 1, borderColor: 'rgba(0,0,0,0.08)', backgroundColor: '#FFFFFF' },
  title: { flexShrink: 1, paddingHorizontal: 14 },
  titleText: { fontSize: 15, fontWeight: '800' },
  right: { flexDirection: 'row', gap: 8 },
  button: {
    minWidth: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(255,255,255,0)',
  },
  /** White signs have to be seen on a white picture, too. */
  onPicture: { backgroundColor: 'rgba(23,26,43,0.62)' },
  share: { paddingHorizontal: 14 },
  shareText: { fontSize: 14, fontWeight: '700' },
});
