import { StyleSheet, View } from 'react-native';
import { priceText } from '@/menu/menuPrice';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { Catalogue, KioskProduct } from './catalogue';
import { ORDER_VIEW_COPY } from './orderViewCopy';
import type { Store } from './StoreHeader';

interface CustomerHeroBannerProps {
  store: Store;
  catalogue: Catalogue;
  /** The shop's own picture; without it that of the featured product stands behind the texts. */
  heroImage?: string;
  featured: KioskProduct | undefined;
  onAdd: () => void;
}

export function CustomerHeroBanner({ store, catalogue, heroImage, featured, onAdd }: CustomerHeroBannerProps) {
  const copy = ORDER_VIEW_COPY[catalogue.kind];
  const pictureNote = heroImage || !featured ? '' : featured.disclosure;
  return (
    <View style={styles.banner}>
      {featured?.picture && (
        <DishPicture dish={featured} size={200} style={[StyleSheet.absoluteFill, styles.picture]} />
      )}
      {heroImage && <Picture source={heroImage} contentFit="cover" style={StyleSheet.absoluteFill} />}
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <View style={styles.top}>
        <Text style={styles.eyebrow}>{copy.heroEyebrow}</Text>
        <Text style={styles.chip}>{copy.heroChip}</Text>
      </View>
      <Text numberOfLines={2} style={styles.store}>
        {store.name}
      </Text>
      {featured && (
        <Text numberOfLines={2} style={styles.featured}>
          {featured.name}
        </Text>
      )}
      <Text numberOfLines={2} style={styles.intro}>
        {store.intro}
      </Text>
      {featured && (
        <View style={styles.foot}>
          <Text style={styles.price}>{priceText(featured.price)}</Text>
          {featured.qtyAvailable === 0 ? (
            <Text style={styles.price}>품절</Text>
          ) : (
            <HighlightPressable
              accessibilityLabel={`${copy.heroChip} ${featured.name} 담기`}
              opacity={0.8}
              style={styles.action}
              onPress={onAdd}
            >
              <Text style={styles.actionText}>{copy.heroAction}</Text>
            </HighlightPressable>
          )}
        </View>
      )}
      {pictureNote !== '' && <Text style={styles.note}>{pictureNote}</Text>}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%', borderRadius: 0 },
  banner: {
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.darkSurface,
  },
  shade: { backgroundColor: 'rgba(15,18,32,0.62)' },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  eyebrow: { flexShrink: 1, fontSize: 13, fontWeight: '700', color: '#fff' },
  chip: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 12,
    fontWeight: '800',
    color: colors.ink,
    backgroundColor: '#fff',
  },
  store: { marginTop: spacing.lg, fontSize: 16, lineHeight: 23, fontWeight: '700', color: '#fff' },
  featured: { fontSize: 26, lineHeight: 34, fontWeight: '800', color: '#fff' },
  intro: { fontSize: 15, lineHeight: 22, color: '#fff' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  note: { fontSize: 12, lineHeight: 17, color: '#fff' },
  price: { flexShrink: 1, fontSize: 20, fontWeight: '800', color: '#fff' },
  action: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: colors.accent,
  },
  actionText: { fontSize: 15, fontWeight: '800', color: '#fff' },
});
