/*
 * Cuts a text at each exact match of the search words and puts the words back in colour between
 * the pieces.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** A text in which every place that was searched for stands out. */
export function SearchedText({ chatting, searchChatting }: { chatting: string; searchChatting: string }) {
  // Splitting at an empty string would cut the text into single characters.
  if (!searchChatting) return chatting;
  // "banana" searched for "an" gives the pieces "b", "" and "a", drawn as b, an, an, a. The place
  // in the key keeps equal pieces apart.
  return chatting.split(searchChatting).flatMap((piece, place) => {
    const key = `${place} ${piece}`;
    const found = (
      <Text key={key} style={styles.found}>
        {searchChatting}
      </Text>
    );
    return place > 0 ? [found, piece] : [piece];
  });
}

const styles = StyleSheet.create({ found: { color: QUILLORA_TOKENS.colors.accentText } });
