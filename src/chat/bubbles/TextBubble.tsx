/*
 * Draws a written message in a bubble whose colour and flattened corner tell whose it is. With
 * search words it marks them in a selectable text; otherwise the text goes to LinkedText.
 */
import { StyleSheet, View } from 'react-native';
import { SearchedText } from '@/chat/SearchedText';
import { LinkedText } from '@/ui/controls/LinkedText';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface TextBubbleProps {
  text: string;
  /** What a search has found in it, or nothing. */
  found: string;
  isOwn?: boolean;
}

/**
 * Only one of the two ways is used at a time, so a message that a search has led to is not drawn
 * by LinkedText while its words are marked.
 */
export const TextBubble = ({ text, found, isOwn = false }: TextBubbleProps) => (
  <View style={[styles.bubble, isOwn ? styles.own : styles.friend]}>
    {found ? (
      <Text selectable style={styles.text}>
        <SearchedText chatting={text} searchChatting={found} />
      </Text>
    ) : (
      <LinkedText text={text} style={styles.text} />
    )}
  </View>
);

const { colors } = QUILLORA_TOKENS;

/**
 * The corner of 4 is at the top right for own messages and at the top left for others.
 */
const styles = StyleSheet.create({
  bubble: { flexShrink: 1, paddingVertical: 8, paddingHorizontal: 12, borderRadius: 16 },
  own: { borderTopRightRadius: 4, backgroundColor: colors.brandTint },
  friend: { borderTopLeftRadius: 4, backgroundColor: colors.surface },
  text: { fontSize: 15, lineHeight: 22, color: colors.ink },
});
