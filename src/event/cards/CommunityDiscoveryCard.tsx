/*
 * Draws a wide card for community news, with a picture on top and the text below. The card takes
 * its data from one event record and keeps no state of its own. The cover hands its picture to the
 * shared picture component, which shows the given text instead when there is no address or loading
 * fails. Without a press handler the card is disabled but looks complete.
 */
import { StyleSheet, View } from 'react-native';
import { API_URL } from '@/core/config/services';
import { CardFrame } from '@/ui/controls/CardFrame';
import { Text } from '@/ui/controls/Text';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { formatEventDateRange } from '../eventPeriod';
import type { EventPageModel } from '../eventRecord';
import { isPublicTrialEvent } from '../isPublicTrialEvent';
import { EventPicture } from './EventPicture';

interface CommunityDiscoveryCardProps {
  /**
   * An empty business name is replaced by one wording above the title and by another in the cover,
   * while an empty product name leaves its line out.
   */
  item: EventPageModel;
  /** A registration that isn't sent yet leads nowhere. */
  onPress?: () => void;
}

/** News of the neighbourhood: large, because its picture says more than a price would. */
export function CommunityDiscoveryCard({ item, onPress }: CommunityDiscoveryCardProps) {
  // The frame gets a wrapper as its handler, so a missing one does no harm; it is the disabled
  // flag that turns the press off.
  return (
    <CardFrame opacity={0.88} disabled={!onPress} onPress={() => onPress?.()}>
      {isPublicTrialEvent(item.rmId, API_URL) && <Text style={styles.trial}>체험용</Text>}
      <Cover item={item} />
      <View style={styles.body}>
        <Text numberOfLines={1} style={styles.brand}>
          {item.businessName || '퀼로라 지역소통'}
        </Text>
        <Text style={styles.title}>{item.title}</Text>
        {item.productName !== '' && (
          <Text numberOfLines={2} style={styles.product}>
            {item.productName}
          </Text>
        )}
        <View style={styles.footer}>
          <Text style={styles.period}>{formatEventDateRange(item)}</Text>
          <Text style={styles.more}>자세히 보기 →</Text>
        </View>
      </View>
    </CardFrame>
  );
}

/**
 * The text inside the picture shows only in its place, not over it. The badge comes after the
 * picture so that it is drawn on top in both cases.
 */
function Cover({ item }: { item: EventPageModel }) {
  return (
    <View style={styles.cover}>
      <EventPicture address={item.cover.address} note={item.cover.note} style={styles.picture}>
        <Text numberOfLines={2} style={styles.noPicture}>
          {item.businessName || '새로운 지역 소식'}
        </Text>
      </EventPicture>
      <Text style={styles.badge}>{item.communityType === 'company' ? '회사·제품 소개' : '생활·행사'}</Text>
    </View>
  );
}

/**
 * The cover's ratio fixes its height before a picture has loaded: a card 320 wide gets a cover 180
 * high, so the text below doesn't jump. The footer may wrap, which puts the link under a long
 * period instead of squeezing it.
 */
const styles = StyleSheet.create({
  trial: {
    paddingHorizontal: 16,
    paddingVertical: 6,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: '700',
    color: RM_PREMIUM.accent,
  },
  cover: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: QUILLORA_TOKENS.colors.brandSurface,
  },
  picture: { width: '100%', height: '100%' },
  noPicture: {
    paddingHorizontal: 24,
    fontSize: 26,
    lineHeight: 36,
    fontWeight: '900',
    textAlign: 'center',
    color: QUILLORA_TOKENS.colors.accentText,
  },
  badge: {
    position: 'absolute',
    top: 12,
    left: 12,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 12,
    backgroundColor: 'rgba(23,26,43,0.82)',
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '700',
    color: '#fff',
  },
  body: { flexGrow: 1, padding: 16 },
  brand: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: RM_PREMIUM.textSecondary },
  title: {
    marginTop: 4,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: '800',
    letterSpacing: -0.4,
    color: RM_PREMIUM.textPrimary,
  },
  product: { marginTop: 6, fontSize: 15, lineHeight: 22, color: '#4A4F57' },
  footer: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    columnGap: 8,
    marginTop: 14,
  },
  period: { fontSize: 13, lineHeight: 20, color: RM_PREMIUM.textSecondary },
  more: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: QUILLORA_TOKENS.colors.accentText },
});
