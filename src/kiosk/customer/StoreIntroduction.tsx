/*
 * Introduces a shop in two parts: a dark banner with one featured product that can be added at
 * once, and a header with fixed notices and the contact details. Both draw what they are given and
 * keep no state. `onAdd` is given no product, so the caller has to add the same one that it passed
 * as `featured`.
 */
import { StyleSheet, View } from 'react-native';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type KioskProduct, priceText } from './catalogue';

/**
 * The banner cuts the name and the intro after two lines each; the header shows both in full.
 * Address and phone appear in the header alone, and '' leaves their row out.
 */
export interface Store {
  name: string;
  intro: string;
  address: string;
  phone: string;
}

interface CustomerHeroBannerProps {
  store: Store;
  /** Whose picture stands behind the texts. */
  shown: KioskProduct | undefined;
  /**
   * The name, the price and the add button all speak of this product and vanish together when it
   * is undefined, as `featuredOf` returns for a board without products. It may be another product
   * than `shown`, which gives nothing but the picture.
   */
  featured: KioskProduct | undefined;
  onAdd: () => void;
}

/**
 * The order of the children is the order of painting: picture, shade, then texts. With the shade
 * further down, it would darken the texts as well. Picture and shade are laid out absolutely and
 * take no room, so the texts and the padding set the height of the banner. Without `shown`, the
 * shade lies on the dark background colour and the white texts stay readable.
 */
export function CustomerHeroBanner({ store, shown, featured, onAdd }: CustomerHeroBannerProps) {
  return (
    <View style={styles.banner}>
      {shown && <DishPicture dish={shown} size={200} style={[StyleSheet.absoluteFill, styles.picture]} />}
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <View style={styles.bannerTop}>
        <Text style={styles.eyebrow}>상품 확인 · 주문판</Text>
        <Text style={styles.chip}>대표 메뉴</Text>
      </View>
      <Text numberOfLines={2} style={styles.bannerStore}>
        {store.name}
      </Text>
      {featured && (
        <Text numberOfLines={2} style={styles.featured}>
          {featured.name}
        </Text>
      )}
      <Text numberOfLines={2} style={styles.bannerIntro}>
        {store.intro}
      </Text>
      {featured && (
        <View style={styles.bannerFoot}>
          <Text style={styles.bannerPrice}>{priceText(featured)}</Text>
          <HighlightPressable
            accessibilityLabel={`대표 메뉴 ${featured.name} 담기`}
            opacity={0.8}
            style={styles.action}
            onPress={onAdd}
          >
            <Text style={styles.actionText}>상품 담기</Text>
          </HighlightPressable>
        </View>
      )}
    </View>
  );
}

/**
 * Each text is also the React key of its row, so no two may be alike.
 */
const MENU_HERO_BENEFITS = [
  '등록된 상품과 가격 확인',
  '할인·이용 조건은 행사 안내 확인',
  '가상 결제는 실제 주문·적립이 없어요',
];

/**
 * Returns a fragment, so the notices and the shop's details are two separate children of whatever
 * holds them, and that container sets the distance between them. A shop with address '' and phone
 * '031-1' gets its name, its intro and "전화 · 031-1".
 */
export function StoreHeader({ store: { name, intro, address, phone } }: { store: Store }) {
  return (
    <>
      <View style={styles.benefits}>
        {MENU_HERO_BENEFITS.map((benefit) => (
          <Text key={benefit} style={styles.benefit}>
            {benefit}
          </Text>
        ))}
      </View>
      <View style={styles.store}>
        <Text accessibilityRole="header" style={styles.storeName}>
          {name}
        </Text>
        <Text style={styles.storeText}>{intro}</Text>
        {address !== '' && <Text style={styles.storeText}>{`주소 · ${address}`}</Text>}
        {phone !== '' && <Text style={styles.storeText}>{`전화 · ${phone}`}</Text>}
      </View>
    </>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * `overflow: 'hidden'` on `banner` cuts the picture and the shade at the rounded corners. The
 * shade covers 62% of what lies beneath: a white spot in a photo drops from 255 to about 106 in
 * red (0.62 × 15 + 0.38 × 255), which keeps white text legible. The radius of 22 on `action` is
 * half its minimum height of 44, which gives the button round ends.
 */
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
  bannerTop: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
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
  bannerStore: { marginTop: spacing.lg, fontSize: 16, lineHeight: 23, fontWeight: '700', color: '#fff' },
  featured: { fontSize: 26, lineHeight: 34, fontWeight: '800', color: '#fff' },
  bannerIntro: { fontSize: 15, lineHeight: 22, color: '#fff' },
  bannerFoot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  bannerPrice: { flexShrink: 1, fontSize: 20, fontWeight: '800', color: '#fff' },
  action: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: colors.accent,
  },
  actionText: { fontSize: 15, fontWeight: '800', color: '#fff' },
  benefits: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  benefit: {
    paddingVertical: 6,
    paddingHorizontal: spacing.md,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 18,
    color: colors.secondary,
    backgroundColor: colors.infoSurface,
  },
  store: { gap: spacing.xs },
  storeName: { fontSize: 22, lineHeight: 30, fontWeight: '800', color: colors.ink },
  storeText: { fontSize: 15, lineHeight: 22, color: colors.secondary },
});
