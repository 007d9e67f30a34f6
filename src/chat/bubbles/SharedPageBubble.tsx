/*
 * Draws a shop's page as a card in the room, with its name, a line about it and the number of its
 * menu items. All of it is read from the record that came with the message, and a press hands that
 * same record to the page, so the card asks no server itself.
 */
import { StyleSheet, View } from 'react-native';
import { type Row, readRows, readText } from '@/core/values/read';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** The page of a shop that somebody has sent; a press opens it. */
export function SharedPageBubble({ page }: { page: Row }) {
  const navigation = useNavigation();
  // An empty name is replaced too, which ?? would let through. The result also serves as the label
  // for screen readers.
  const name = readText(page, 'businessName') || '매장';
  // When this is empty its line is left out, so that no blank row stands in the card.
  const said = readText(page, 'title', 'copywrite');
  // Only the count is shown, and nothing at all for a page without menu items.
  const menus = readRows(page, 'menuItems').length;
  return (
    <HighlightPressable
      accessibilityLabel={`${name} 미니홈 보기`}
      opacity={0.7}
      style={styles.card}
      onPress={() => navigation.navigate('MiniHomepage', { previewData: page })}
    >
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {said !== '' && (
          <Text numberOfLines={2} style={styles.text}>
            {said}
          </Text>
        )}
        {menus > 0 && <Text style={styles.text}>{`메뉴 ${menus}개`}</Text>}
      </View>
      <Text style={styles.open}>미니홈 보기</Text>
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The hidden overflow cuts the coloured strip at the bottom to the card's rounded corners. The
 * card is 220 wide but may shrink beside the time.
 */
const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    width: 220,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  words: { gap: 2, padding: spacing.lg },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  open: {
    paddingVertical: 11,
    fontSize: 14,
    lineHeight: 21,
    fontWeight: '800',
    textAlign: 'center',
    color: colors.accent,
    backgroundColor: colors.brandSurface,
  },
});
