import type { StyleProp, TextStyle } from 'react-native';
import { splitAtAddresses } from '@/core/text/webAddresses';
import { openWebAddress } from '@/core/webAddress';
import { reachedByKeys } from '@/platform/pressedByKeys';
import { Text, withoutTurns } from './Text';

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
      {splitAtAddresses(withoutTurns(text)).map((part, place) =>
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text stay where they are
        place % 2 === 0 ? part : <AddressLink key={place} address={part} />,
      )}
    </Text>
  );
}
