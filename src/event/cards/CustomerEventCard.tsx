import { StyleSheet, View } from 'react-native';
import { API_URL } from '@/core/config/services';
import { readFlag, readText } from '@/core/values/read';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { getFirstDisplayableImageUri, resolveRewardMarketImageCandidates } from '../eventImages';
import { eventIdOf, type RewardMarketEventRow } from '../eventKind';
import { readEventPrice } from '../eventPrice';
import { isPublicTrialEvent } from '../isPublicTrialEvent';
import { CardHeart } from './CardHeart';
import type { ListCardContent } from './cardText';
import { EventPicture } from './EventPicture';
import { PriceLine } from './Price';

interface CustomerEventCardProps {
  item: RewardMarketEventRow;
  content: Pick<ListCardContent, 'headline' | 'dateRange' | 'pointLabel'>;
  showPrice: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** The heart shows only with it, and only on rows that say whether the member marked them. */
  onFavorite?: () => void;
}

/** An event as members meet it in lists. */
export function CustomerEventCard({ item, content, showPrice, disabled, onPress, onFavorite }: CustomerEventCardProps) {
  const hasHeart = onFavorite !== undefined && item.isFavor !== undefined;
  const product = readText(item, 'rm_product_name');
  const price = readEventPrice(item);
  return (
    <View style={styles.frame}>
      <HighlightPressable disabled={disabled} highlightColor="#FFF5F9" style={styles.card} onPress={onPress}>
        <Thumbnail item={item} pointLabel={content.pointLabel} />
        <View style={styles.text}>
          {isPublicTrialEvent(eventIdOf(item), API_URL) && <Text style={styles.trial}>체험용</Text>}
          <Text numberOfLines={1} style={[styles.business, hasHeart && styles.besideHeart]}>
            {item.ad_business_name || '매장명 확인 필요'}
          </Text>
          <Text numberOfLines={2} style={styles.headline}>
            {content.headline}
          </Text>
          {product !== '' && (
            <Text numberOfLines={1} style={styles.product}>
              {product}
            </Text>
          )}
          {showPrice && price.sale !== null && !readFlag(item, 'rm_is_except_product') && (
            <View style={styles.price}>
              <PriceLine price={price} promotion={item.rm_promotion_label} />
            </View>
          )}
          {content.dateRange !== '' && !item.__hideDateRange && (
            <Text numberOfLines={1} style={styles.period}>
              {content.dateRange}
            </Text>
          )}
        </View>
      </HighlightPressable>
      {hasHeart && <CardHeart isFavor={item.isFavor === true} disabled={disabled} onPress={onFavorite} />}
    </View>
  );
}

function Thumbnail({ item, pointLabel }: { item: RewardMarketEventRow; pointLabel: string }) {
  const address = getFirstDisplayableImageUri(resolveRewardMarketImageCandidates(item));
  return (
    <View style={styles.thumbnail}>
      <EventPicture address={address} style={styles.picture}>
        <Text style={styles.noPicture}>📷</Text>
      </EventPicture>
      {pointLabel !== '' && <Text style={styles.points}>{pointLabel}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1 },
  card: {
    flexGrow: 1,
    flexDirection: 'row',
    gap: 14,
    padding: 12,
    borderWidth: 1,
    borderColor: RM_PREMIUM.borderSubtle,
    borderRadius: 18,
    backgroundColor: RM_PREMIUM.cardBg,
  },
  thumbnail: {
    width: 88,
    height: 88,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#FFF1F6',
  },
  picture: { width: 88, height: 88 },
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
  price: { marginTop: 4 },
  period: { marginTop: 4, fontSize: 12, lineHeight: 16, color: RM_PREMIUM.textSecondary },
});
