import { StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Tells a candidate, who would begin where shops do, that they need none. */
export const CandidateLine = ({ onPress }: { onPress: () => void }) => (
  <HighlightPressable opacity={0.6} style={styles.line} onPress={onPress}>
    <Text style={styles.text}>선거 후보자는 매장 없이 ‘선거판’에서 등록해요 ›</Text>
  </HighlightPressable>
);

const { colors, layout } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  line: { justifyContent: 'center', minHeight: layout.touchTarget },
  text: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.secondary },
});
