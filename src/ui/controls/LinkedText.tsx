import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { openWebAddress } from '@/core/webAddress';
import { Text } from './Text';

/** Addresses end before the full stop or bracket that closes their sentence. */
const ADDRESS = /((?:https?:\/\/|www\.)[^\s<>"'가-힣]*[^\s<>"'가-힣.,!?)\]}])/i;

/** Text in which web addresses can be pressed. */
export function LinkedText({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  return (
    <Text style={style}>
      {text.split(ADDRESS).map((part, place) =>
        place % 2 === 0 ? (
          part
        ) : (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text stay where they are
            key={place}
            accessibilityRole="link"
            style={styles.link}
            onPress={() => openWebAddress(part)}
          >
            {part}
          </Text>
        ),
      )}
    </Text>
  );
}

const styles = StyleSheet.create({ link: { color: '#2D7FF9', textDecorationLine: 'underline' } });
