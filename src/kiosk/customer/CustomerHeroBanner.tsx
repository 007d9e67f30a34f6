/*
 * Draws the card at the top of the board: a picture, the shop's name and intro, and the featured
 * product with its price and cart control. The picture is the event media if there is any, else
 * the shop's image, else that of the featured product, and the note below follows the same choice.
 * Foot holds price and control; it is built once and placed beside the picture in wide windows,
 * below it in narrow ones. The quantity comes in as qty, and presses go out through onChange.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { priceText } from '@/menu/menuPrice';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { Catalogue, KioskProduct } from './catalogue';
import { ORDER_VIEW_COPY } from './orderViewCopy';
import { QuantityStepper } from './QuantityStepper';
import type { Store } from './StoreHeader';
import { useSettled } from './steadyHands';

interface CustomerHeroBannerProps {
  store: Store;
  catalogue: Catalogue;
  /** The pictures of the event that led here, which play in the card's own. */
  media?: ReactNode;
  /** What has to be said of them. */
  mediaNote: string;
  /** The shop's own picture; without any that of the featured product is shown. */
  heroImage?: string;
  /**
   * May be undefined: the product's name and the whole foot are then left out, while the shop's
   * texts stay.
   */
  featured: KioskProduct | undefined;
  qty: number;
  onChange: (delta: 1 | -1) => void;
}

/** The product for which most customers come, with the way to put it into the cart. */
export function CustomerHeroBanner(props: CustomerHeroBannerProps) {
  const { store, catalogue, media, mediaNote, heroImage, featured } = props;
  const isWide = useWindowDimensions().width >= QUILLORA_TOKENS.layout.tablet;
  const copy = ORDER_VIEW_COPY[catalogue.kind];
  // Has to follow the same order as the pictures below: event media bring their own note, the
  // shop's image needs none, and a product picture carries the product's disclosure. With both
  // media and heroImage given, mediaNote wins. An empty string leaves the line out.
  const note = media ? mediaNote : heroImage || !featured ? '' : featured.disclosure;
  // Undefined without a featured product, so Foot can rely on having one. The narrowed value is
  // passed after the spread, because in props its type still allows undefined.
  const foot = featured && <Foot {...props} featured={featured} />;
  return (
    <View style={styles.card}>
      <View style={styles.product}>
        <View style={[styles.picture, isWide && styles.widePicture]}>
          {media ?? (heroImage && <Picture source={heroImage} contentFit="cover" style={StyleSheet.absoluteFill} />)}
          {!media && !heroImage && featured && (
            <DishPicture dish={featured} size={SMALL} style={[StyleSheet.absoluteFill, styles.dish]} />
          )}
          {media && (
            <Text maxFontSizeMultiplier={1} style={styles.caption}>
              이벤트 등록 미디어
            </Text>
          )}
        </View>
        <View style={styles.texts}>
          <View style={styles.top}>
            <Text style={styles.eyebrow}>{copy.heroEyebrow}</Text>
            <Text style={styles.chip}>{copy.heroChip}</Text>
          </View>
          <Text numberOfLines={1} style={styles.text}>
            {store.name}
          </Text>
          {featured && (
            <Text numberOfLines={2} style={styles.name}>
              {featured.name}
            </Text>
          )}
          <Text numberOfLines={isWide ? 2 : 1} style={styles.text}>
            {store.intro}
          </Text>
          {isWide && <View style={styles.wideFoot}>{foot}</View>}
        </View>
      </View>
      {!isWide && foot}
      {note !== '' && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

type FootProps = Pick<CustomerHeroBannerProps, 'catalogue' | 'qty' | 'onChange'> & { featured: KioskProduct };

function Foot({ catalogue, featured, qty, onChange }: FootProps) {
  const { heroChip, heroAction } = ORDER_VIEW_COPY[catalogue.kind];
  const { name, price, discountPercent, qtyAvailable } = featured;
  const label = `${heroChip} ${name} 담기`;
  // A second press of the button is meant for it, and not for what takes its place.
  const isCounted = useSettled(qty > 0);
  // Stock is asked first: at zero the sold-out text replaces the control, even if some are in the
  // cart. The stepper needs both a settled count and a menu catalogue; another kind keeps the
  // button whatever qty is. When qty goes from 0 to 1, isCounted follows later, so a quick second
  // press still meets the button and gives another onChange(1).
  return (
    <View style={styles.foot}>
      <Text style={styles.price}>
        {discountPercent > 0 && <Text style={styles.discount}>{`${discountPercent}% `}</Text>}
        {priceText(price)}
      </Text>
      {qtyAvailable === 0 ? (
        <Text style={styles.price}>품절</Text>
      ) : isCounted && catalogue.kind === 'menu' ? (
        <QuantityStepper name={`${heroChip} ${name}`} qty={qty} addLabel={label} onChange={onChange} />
      ) : (
        <HighlightPressable accessibilityLabel={label} opacity={0.8} style={styles.action} onPress={() => onChange(1)}>
          <Text style={styles.actionText}>{heroAction}</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;
/**
 * Side of the narrow picture box and the size asked of DishPicture, whose style then stretches it
 * over the box. It may stand below the components because they read it only when they render.
 */
const SMALL = 112;

/**
 * The absolutely filled pictures and the caption keep to the box's rounded corners only through
 * its overflow setting. The wide box of 320 by 180 is 16:9.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  product: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  picture: { width: SMALL, height: SMALL, borderRadius: 14, overflow: 'hidden', backgroundColor: colors.infoSurface },
  widePicture: { width: 320, height: 180 },
  dish: { width: '100%', height: '100%', borderRadius: 0 },
  caption: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingVertical: 2,
    fontSize: 12,
    lineHeight: 17,
    fontWeight: '700',
    textAlign: 'center',
    color: '#fff',
    backgroundColor: 'rgba(15,18,32,0.72)',
  },
  texts: { flex: 1, minWidth: 0 },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.xs },
  eyebrow: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: colors.secondary },
  chip: {
    paddingHorizontal: 6,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 19,
    fontWeight: '800',
    color: colors.accentText,
    backgroundColor: colors.brandSurface,
  },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  name: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  wideFoot: { marginTop: spacing.sm },
  // A long price in large letters has a line of its own.
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
  },
  note: { fontSize: 12, lineHeight: 17, color: colors.secondary },
  price: { flexShrink: 1, fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  discount: { color: colors.accent },
  action: {
    justifyContent: 'center',
    minHeight: layout.touchTarget,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: colors.accent,
  },
  actionText: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: '#fff' },
});
