/*
 * Draws an event as a row with a thumbnail on the left and its text on the right. The caller
 * prepares the headline, period and points label, while names, price facts and the favourite mark
 * come from the record. The card measures itself and shrinks the thumbnail where there is little
 * room. The last measured width is shared by all these cards through a module variable, so a new
 * card can start with the right size. Whether the member was already paid comes from a hook and
 * changes the points badge.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsPaid } from '@/core/atoms/paidEvents';
import { API_URL } from '@/core/config/services';
import { CardFrame } from '@/ui/controls/CardFrame';
import { Text } from '@/ui/controls/Text';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { EventPageModel } from '../eventRecord';
import { isPublicTrialEvent } from '../isPublicTrialEvent';
import { isSoldOut } from '../isSoldOut';
import { CardHeart } from './CardHeart';
import type { ListCardContent } from './cardText';
import { EventPicture } from './EventPicture';
import { PriceLine } from './Price';

interface CustomerEventCardProps {
  item: EventPageModel;
  /**
   * An empty points label or period leaves its element out, the badge even for a member who was
   * paid.
   */
  content: Pick<ListCardContent, 'headline' | 'dateRange' | 'pointLabel'>;
  /**
   * Not enough by itself: the price row also needs a sale that isn't null and an event that isn't
   * marked as without a product.
   */
  showPrice: boolean;
  /**
   * Holds for the card and its heart alike.
   */
  disabled?: boolean;
  onPress: () => void;
  /** The heart shows only with it, and only where the list said whether the member marked the event. */
  onFavorite?: () => void;
}

/**
 * The limit itself still counts as wide: at 340 the thumbnail is 88 across, at 339 it is 72.
 */
const NARROW = 340;
/** The cards of a list are equally wide: what one has measured holds for the next, which needs no second look. */
let usualWidth = 360;

/** An event as members meet it in lists. */
export function CustomerEventCard({ item, content, showPrice, disabled, onPress, onFavorite }: CustomerEventCardProps) {
  // Read once, when the card mounts. Before anything is measured the width is taken as 360, so the
  // first card starts wide.
  const [isNarrow, setIsNarrow] = useState(usualWidth < NARROW);
  const isPaid = useIsPaid(item);
  // Null means that the mark is unknown and hides the heart; false is a known answer and shows it
  // as an outline.
  const hasHeart = onFavorite !== undefined && item.isFavor !== null;
  return (
    <CardFrame
      disabled={disabled}
      highlightColor={QUILLORA_TOKENS.colors.brandSurface}
      style={styles.card}
      onLayout={({ nativeEvent }) => {
        // Set before the comparison below, which reads it. Changing this variable redraws nothing,
        // so cards already mounted rely on their own layout event.
        usualWidth = nativeEvent.layout.width;
        // As long as the answer stays the same, a new width causes no further change of layout.
        setIsNarrow(usualWidth < NARROW);
      }}
      onPress={onPress}
      buttons={hasHeart && <CardHeart isFavor={item.isFavor === true} disabled={disabled} onPress={onFavorite} />}
    >
      <View style={[styles.thumbnail, isNarrow && styles.smallThumbnail]}>
        <EventPicture address={item.cover.address} note={item.cover.note} style={styles.picture}>
          <Text style={styles.noPicture}>📷</Text>
        </EventPicture>
        {content.pointLabel !== '' && (
          <Text style={[styles.points, isPaid && styles.paid]}>{isPaid ? '이미 받은 포인트' : content.pointLabel}</Text>
        )}
      </View>
      <View style={styles.text}>
        {isPublicTrialEvent(item.rmId, API_URL) && <Text style={styles.trial}>체험용</Text>}
        <Text numberOfLines={1} style={[styles.business, hasHeart && styles.besideHeart]}>
          {item.businessName || '매장명 확인 필요'}
        </Text>
        <Text numberOfLines={2} style={styles.headline}>
          {content.headline}
        </Text>
        {item.productName !== '' && (
          <Text numberOfLines={1} style={styles.product}>
            {item.productName}
          </Text>
        )}
        {showPrice && item.sale !== null && !item.isExceptProduct && (
          <View style={styles.price}>
            <PriceLine price={item} promotion={item.promotionLabel} />
            {isSoldOut(item) && <Text style={styles.audience}>품절</Text>}
            {item.audienceLimit !== null && <Text style={styles.audience}>{`선착순 ${item.audienceLimit}명`}</Text>}
          </View>
        )}
        {content.dateRange !== '' && <Text style={styles.period}>{content.dateRange}</Text>}
      </View>
    </CardFrame>
  );
}

/**
 * The heart's icon is 22 wide and ends 12 from the card's edge, where the padding ends too, so it
 * reaches 22 into the text. The margin of 32 beside it leaves 10 free. The thumbnail clips what it
 * holds, which rounds the outer corner of the points badge as well.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 14, padding: 12 },
  thumbnail: {
    width: 88,
    height: 88,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: QUILLORA_TOKENS.colors.brandSurface,
  },
  smallThumbnail: { width: 72, height: 72 },
  picture: { width: '100%', height: '100%' },
  noPicture: { fontSize: 28, lineHeight: 36 },
  points: {
    position: 'absolute',
    top: 0,
    left: 0,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderBottomRightRadius: 10,
    backgroundColor: RM_PREMIUM.accent,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '800',
    color: '#fff',
  },
  paid: { backgroundColor: RM_PREMIUM.textSecondary },
  text: { flex: 1 },
  trial: { fontSize: 12, lineHeight: 16, fontWeight: '700', color: RM_PREMIUM.accent },
  business: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: RM_PREMIUM.textSecondary },
  besideHeart: { marginRight: 32 },
  headline: {
    marginTop: 2,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: '700',
    letterSpacing: -0.3,
    color: RM_PREMIUM.textPrimary,
  },
  product: { marginTop: 2, fontSize: 13, lineHeight: 18, color: RM_PREMIUM.textSecondary },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8, marginTop: 4 },
  audience: { fontSize: 13, lineHeight: 18, fontWeight: '700', color: RM_PREMIUM.textSecondary },
  period: { marginTop: 4, fontSize: 12, lineHeight: 16, color: RM_PREMIUM.textSecondary },
});
