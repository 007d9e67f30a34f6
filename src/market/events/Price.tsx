/*
 * Shows an event's price as a large figure, with a small row above it when there is a discount.
 * The raw prices go through readEventPrice, and its numbers alone decide what is drawn.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { wonText } from '@/core/values/money';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { readEventPrice, separateThousands } from './eventPrice';

interface PriceProps {
  originPrice: number | string | null;
  salePrice: number | string | null;
  style?: StyleProp<ViewStyle>;
}

/** What an event costs, under what it cost before. An event of which only the regular price is known shows that. */
export function Price({ style, ...prices }: PriceProps) {
  const { origin, sale, discount } = readEventPrice(prices);
  // A sale price of 0 is a price too: ?? passes over null only, so 0 stays and is drawn in the
  // colour of free events.
  const price = sale ?? origin;
  if (price === null) return null;
  // The comparison yields false for no discount. A bare 0 would be left as a child of the View,
  // and React Native refuses a number outside a Text.
  return (
    <View style={style}>
      {discount > 0 && origin !== null && (
        <View style={styles.before}>
          <Icon name="arrow-downward" size={14} color={color.coloredTextColor} />
          <Text style={styles.discount}>{discount}%</Text>
          <Text style={styles.origin}>{wonText(origin)}</Text>
        </View>
      )}
      <Text style={[styles.price, price === 0 && styles.free]}>{separateThousands(price)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  before: { flexDirection: 'row', alignItems: 'center' },
  discount: { marginLeft: 1, fontSize: 16, lineHeight: 22, fontWeight: '800', color: color.coloredTextColor },
  origin: {
    marginLeft: 6,
    fontSize: 14,
    lineHeight: 20,
    color: color.subTextColor,
    textDecorationLine: 'line-through',
  },
  price: { fontSize: 26, lineHeight: 34, fontWeight: '800', letterSpacing: -0.5, color: color.defaultTextColor },
  free: { color: color.coloredTextColor },
});
