import { StyleSheet } from 'react-native';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Names the place whose news are shown, and leads to another one. */
export function BrowsedPlaceButton() {
  const navigation = useNavigation();
  const { label } = useBrowsedPlace();
  return (
    <HighlightPressable
      accessibilityLabel={`${label} · 지역 변경`}
      highlightColor={colors.brandSurface}
      style={styles.button}
      onPress={() => navigation.push('RegionSelect', { selectorContext: 'region_communication' })}
    >
      <Text style={styles.text}>📍 </Text>
      <Text numberOfLines={1} style={[styles.text, styles.place]}>
        {label}
      </Text>
      <Text style={styles.text}> ▼</Text>
    </HighlightPressable>
  );
}

const { colors, layout, radius } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  button: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: layout.touchTarget,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 16, lineHeight: 22, fontWeight: '800', color: colors.ink },
  place: { flexShrink: 1 },
});
