/*
 * Draws an event's price in two layouts that share one rule: the sale price counts, the regular
 * price steps in where there is none, and with neither nothing is drawn. Price puts the old price
 * above the current one; PriceLine sets saving, price and struck old price side by side. They
 * differ in what reveals a reduction: the first goes by the discount alone, the second also
 * compares both prices and accepts a promotion text.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { wonText } from '@/core/values/money';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { type EventPrice, separateThousands } from '../eventPrice';

interface PriceProps {
  /**
   * The discount is used as it comes; neither component works it out from the two prices.
   */
  price: EventPrice;
  style?: StyleProp<ViewStyle>;
}

/** What an event costs, under what it cost before. An event of which only the regular price is known shows that. */
export function Price({ price: { origin, sale, discount }, style }: PriceProps) {
  // `??` keeps a sale price of 0, so a free event shows 0; `||` would fall back to the regular
  // price.
  const price = sale ?? origin;
  if (price === null) return null;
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

interface PriceLineProps {
  price: EventPrice;
  /** Says what is saved where a percentage can't, such as "1+1". */
  promotion?: string | null;
}

/** The same on one line, as cards want it. */
export function PriceLine({ price: { origin, sale, discount }, promotion }: PriceLineProps) {
  // Without a sale price this equals `origin`, so the comparison `origin > price` below fails and
  // nothing is struck through.
  const price = sale ?? origin;
  if (price === null) return null;
  // A free offer says so by its price.
  const saving = price > 0 && (promotion || (discount > 0 && `${discount}%`));
  // `saving` is either a non-empty text or false, because an empty promotion falls through to the
  // discount. With a regular price of 10,000, a sale price of 7,500 and a discount of 25, the line
  // reads 25%, 7,500원 and a struck 10,000원.
  return (
    <View style={styles.line}>
      {saving && <Text style={[styles.amount, styles.saving]}>{saving}</Text>}
      <Text style={[styles.amount, price === 0 && styles.saving]}>{price === 0 ? '무료' : wonText(price)}</Text>
      {price > 0 && origin !== null && origin > price && <Text style={styles.struck}>{wonText(origin)}</Text>}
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
  line: { maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 5 },
  amount: { fontSize: 16, lineHeight: 22, fontWeight: '800', color: RM_PREMIUM.textPrimary },
  saving: { color: RM_PREMIUM.accent },
  struck: { fontSize: 13, lineHeight: 18, textDecorationLine: 'line-through', color: RM_PREMIUM.textSecondary },
});
