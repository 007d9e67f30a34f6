/*
 * Draws one product of a catalogue: picture, name, description, badges and price in a pressable
 * area, with the caller's control and actions outside of it. The control lies over the lower right
 * corner, while an empty box inside the pressable area keeps room for it beside the price. The
 * only state is the width of that box, which follows from the control's measured layout. Packages
 * also get a tone that colours the frame and the price.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { thousandsSeparator } from '@/core/values/money';
import { priceText } from '@/menu/menuPrice';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CatalogueKind, KioskProduct } from './catalogue';
import { getPackageTone } from './packageTone';

interface CatalogueRowProps {
  /**
   * Only 'incentive_package' changes the look; other kinds are drawn alike.
   */
  kind: CatalogueKind;
  product: KioskProduct;
  /** What the chosen way to order adds. */
  modeBadge?: string;
  /** Absent where there is nothing more to see. */
  onOpen?: () => void;
  /** Beside the price. */
  control?: ReactNode;
  /** Beneath the product. */
  actions?: ReactNode;
}

/** What the picture doesn't say already. */
function badgesOf(product: KioskProduct, modeBadge?: string): string[] {
  const { isRepresentative, isRecommended, discountPercent, qtyAvailable } = product;
  return [
    qtyAvailable === 0 && '품절',
    !isRepresentative && isRecommended && '사장 추천',
    discountPercent > 0 && `${discountPercent}% 할인`,
    modeBadge,
  ].filter((badge) => typeof badge === 'string');
}

/** As wide as the buttons for a number of products, also while only "+" shows: a price never moves by a press. */
const STEPPER_WIDTH = 124;

/**
 * `control` and `actions` are siblings of the pressable area, not children, so pressing them
 * doesn't also open the product.
 */
export function CatalogueRow({ kind, product, modeBadge, onOpen, control, actions }: CatalogueRowProps) {
  // A representative product wears BEST on its picture, so a recommendation is then neither put
  // before its name nor given as a badge.
  const { name, isRepresentative, isRecommended, participationLimit: limit } = product;
  // The texts also serve as keys below, so a `modeBadge` must differ from the other badges.
  const badges = badgesOf(product, modeBadge);
  // Null for anything but a package, which switches off the frame, the insets and the coloured
  // price together.
  const tone = kind === 'incentive_package' ? getPackageTone(name) : null;
  // Starts at the room for the full stepper and can only grow: a control measured at 44 leaves it
  // at 124, one of 150 raises it to 150. Were it to shrink with the control, the price could move
  // when a quantity changes. Setting the same number again changes nothing, so measuring doesn't
  // loop.
  const [controlWidth, setControlWidth] = useState(STEPPER_WIDTH);
  // The product's own words come first. A package without them tells its limit, so a limit of 50
  // reads '최대 50명 참여'; with a limit of 0, or for other kinds, the line is left out.
  const description = product.description || (tone && limit > 0 ? `최대 ${thousandsSeparator(limit)}명 참여` : '');
  // Without `onOpen` the area is disabled and loses its role as a button, so it isn't announced as
  // something to press.
  return (
    <View style={[styles.row, tone && styles.framed, tone && { borderColor: tone.border, backgroundColor: tone.soft }]}>
      <HighlightPressable
        accessibilityRole={onOpen ? 'button' : 'none'}
        disabled={!onOpen}
        opacity={0.7}
        style={[styles.product, tone && styles.inset]}
        onPress={() => onOpen?.()}
      >
        <View>
          <DishPicture dish={product} size={80} />
          {isRepresentative && <Text style={styles.best}>BEST</Text>}
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {isRecommended && !isRepresentative ? `추천 ${name}` : name}
          </Text>
          {description !== '' && (
            <Text numberOfLines={2} style={styles.description}>
              {description}
            </Text>
          )}
          {product.disclosure !== '' && <Text style={styles.disclosure}>{product.disclosure}</Text>}
          <View style={styles.foot}>
            <View style={styles.cost}>
              {badges.length > 0 && (
                <View style={styles.badges}>
                  {badges.map((badge) => (
                    <Text key={badge} style={styles.badge}>
                      {badge}
                    </Text>
                  ))}
                </View>
              )}
              <Text style={[styles.price, tone && { color: tone.accent }]}>{priceText(product.price)}</Text>
            </View>
            {control != null && <View style={[styles.room, { width: controlWidth }]} />}
          </View>
        </View>
      </HighlightPressable>
      {control != null && (
        <View
          style={[styles.control, tone && styles.insetControl]}
          onLayout={({ nativeEvent }) => setControlWidth((known) => Math.max(known, nativeEvent.layout.width))}
        >
          {control}
        </View>
      )}
      {actions != null && <View style={[styles.actions, tone && styles.inset]}>{actions}</View>}
    </View>
  );
}

interface RowButtonProps {
  text: string;
  /**
   * Read by screen readers in place of `text`, so it can say which product the button belongs to.
   */
  label: string;
  onPress: () => void;
}

export const RowButton = ({ text, label, onPress }: RowButtonProps) => (
  <HighlightPressable accessibilityLabel={label} opacity={0.7} hitSlop={2} style={styles.button} onPress={onPress}>
    <Text style={styles.buttonText}>{text}</Text>
  </HighlightPressable>
);

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * `control` is taken out of the flow, which is what makes `room` necessary: whoever moves or
 * resizes one has to look at the other.
 */
const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderColor: colors.border },
  framed: { marginTop: spacing.md, borderWidth: 1, borderRadius: radius.input },
  product: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.md },
  inset: { paddingHorizontal: spacing.md },
  best: {
    position: 'absolute',
    top: 4,
    left: 4,
    paddingHorizontal: 6,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 17,
    fontWeight: '800',
    color: '#fff',
    backgroundColor: colors.accent,
  },
  texts: { flex: 1, minWidth: 0, minHeight: 80, justifyContent: 'space-between', gap: spacing.xs },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '700', color: colors.ink },
  description: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  disclosure: { fontSize: 12, lineHeight: 17, color: colors.muted },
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
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  cost: { maxWidth: '100%', gap: spacing.xs },
  // Where the buttons come to lie, which stand outside of what opens the product. A price that needs it all pushes it down.
  room: { height: 44 },
  price: { fontSize: 17, lineHeight: 24, fontWeight: '800', color: colors.ink },
  control: {
    position: 'absolute',
    right: 0,
    bottom: spacing.md,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
  },
  insetControl: { right: spacing.md },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    paddingBottom: spacing.md,
  },
  button: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.lg,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.accent,
    backgroundColor: colors.surface,
  },
  buttonText: { fontSize: 15, fontWeight: '800', color: colors.accent },
});
