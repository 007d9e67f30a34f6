import type { StyleProp, TextStyle } from 'react-native';
import { openWebAddress } from '@/core/webAddress';
import { reachedByKeys } from '@/platform/pressedByKeys';
import { Text, withoutTurns } from './Text';

/** Addresses end before the full stop or bracket that closes their sentence. */
const ADDRESS = /((?:https?:\/\/|www\.)[^\s<>"'가-힣]*[^\s<>"'가-힣.,!?)\]}])/i;

/** How members know what they can press in a text. */
export const linkStyle: TextStyle = { color: '#174EA6', textDecorationLine: 'underline' };

/** An address that opens what it leads to. */
export const AddressLink = ({ address }: { address: string }) => (
  <Text {...reachedByKeys} accessibilityRole="link" style={linkStyle} onPress={() => openWebAddress(address)}>
    {address}
  </Text>
);

/** Text in which web addresses can be pressed. */
export function LinkedText({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  return (
    <Text style={style}>
      {withoutTurns(text)
        .split(ADDRESS)
        .map((part, place) =>
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text stay where they are
          place % 2 === 0 ? part : <AddressLink key={place} address={part} />,
        )}
    </Text>
  );
}
