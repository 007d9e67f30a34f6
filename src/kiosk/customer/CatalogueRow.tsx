import { StyleSheet, View } from 'react-native';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type KioskProduct, priceText } from './catalogue';
import { QuantityStepper } from './QuantityStepper';

interface CatalogueRowProps {
  product: KioskProduct;
  qty: number;
  /** What the chosen way to order adds to every row. */
  modeBadge?: string;
  onOpen: () => void;
  onChange: (delta: 1 | -1) => void;
}

function badgesOf({ isRepresentative, isRecommended, discountPercent }: KioskProduct, modeBadge?: string): string[] {
  const rank = isRepresentative ? 'BEST' : isRecommended && '사장 추천';
  return [rank, discountPercent > 0 && `${discountPercent}% 할인`, modeBadge].filter(
    (badge) => typeof badge === 'string',
  );
}

export function CatalogueRow({ product, qty, modeBadge, onOpen, onChange }: CatalogueRowProps) {
  const { name, description } = product;
  const badges = badgesOf(product, modeBadge);
  return (
    <View style={styles.row}>
      <HighlightPressable opacity={0.7} style={styles.product} onPress={onOpen}>
        <DishPicture dish={product} size={80} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          {description !== '' && (
            <Text numberOfLines={2} style={styles.description}>
              {description}
            </Text>
          )}
          {badges.length > 0 && (
            <View style={styles.badges}>
              {badges.map((badge) => (
                <Text key={badge} style={styles.badge}>
                  {badge}
                </Text>
              ))}
            </View>
          )}
          <View style={styles.priceLine}>
            <Text style={styles.price}>{priceText(product)}</Text>
          </View>
        </View>
      </HighlightPressable>
      <View style={styles.stepper}>
        <QuantityStepper collapses name={name} qty={qty} addLabel={`${name} 장바구니 담기`} onChange={onChange} />
      </View>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { borderRadius: radius.input, borderWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  product: { flexDirection: 'row', gap: spacing.md, padding: spacing.md, borderRadius: radius.input },
  texts: { flex: 1, minWidth: 0, gap: spacing.xs },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '700', color: colors.ink },
  description: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  badge: {
    paddingVertical: 2,
    paddingHorizontal: spacing.sm,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 12,
    fontWeight: '700',
    color: colors.accent,
    backgroundColor: colors.brandSurface,
  },
  // As high as the buttons beside it, which stand outside of what opens the product.
  priceLine: { justifyContent: 'center', minHeight: 40, paddingRight: 116 },
  price: { fontSize: 16, fontWeight: '800', color: colors.ink },
  stepper: { position: 'absolute', right: spacing.md, bottom: spacing.md },
});
