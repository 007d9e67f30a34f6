import { StyleSheet, View } from 'react-native';
import { hasShopToVisit } from '@/event/shopToVisit';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { showNavigationChooser } from '@/location/directionsPicker';
import { useMemberPosition } from '@/location/memberPosition';
import type { ReturnContext } from '@/location/returnAfterNavigation';
import { CardFrame } from '@/ui/controls/CardFrame';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { resolveMerchantIconProfile, stripLeadingEmoji } from './merchantDisplay';
import { distanceFromMember } from './merchantDistance';
import type { MerchantDiscoveryRow } from './merchantRow';

interface MerchantDiscoveryCardProps {
  item: MerchantDiscoveryRow;
  /** What the list shows again when the member comes back from a map app. */
  returnContext: ReturnContext;
}

/** Where the room is short, the line breaks between them. */
const wholeParts = (...parts: string[]) =>
  parts
    .filter(Boolean)
    .map((part) => part.replaceAll(' ', '\u00a0'))
    .join('\u00a0· ');

export function MerchantDiscoveryCard({ item, returnContext }: MerchantDiscoveryCardProps) {
  const navigation = useNavigation();
  const { label } = resolveMerchantIconProfile(item);
  const title = stripLeadingEmoji(item.businessName) || item.businessCategoryLabel || label;
  const distance = distanceFromMember(item, useBrowsedPlace(), useMemberPosition());
  const meta = [label, distance].filter(Boolean).join(' · ');
  const directions = hasShopToVisit(item.address) && (
    <HighlightPressable
      accessibilityLabel={`${title} 길찾기`}
      highlightColor="#ECEEF2"
      style={styles.directions}
      onPress={() => void showNavigationChooser(item, returnContext)}
    >
      <SteadyText>
        <Text style={styles.directionsText}>길찾기</Text>
      </SteadyText>
    </HighlightPressable>
  );
  return (
    <CardFrame
      accessibilityLabel={`${title}, ${meta}, 매장 정보 보기`}
      highlightColor="#F4F4F4"
      style={styles.card}
      onPress={() => navigation.push('MerchantDiscoveryDetail', { shop: item })}
      buttons={directions}
    >
      <MerchantCategoryImage item={item} />
      <View style={styles.text}>
        <View style={styles.store}>
          <Text numberOfLines={2} style={styles.name}>
            {title}
          </Text>
        </View>
        <Text style={styles.meta}>{wholeParts(label, distance)}</Text>
        <View style={styles.footer}>
          <Text style={styles.source}>동네 매장 · 상권정보</Text>
          <Text style={styles.open}>매장 보기 ›</Text>
        </View>
      </View>
    </CardFrame>
  );
}

export function MerchantCategoryImage({ item }: { item: MerchantDiscoveryRow }) {
  const { emoji, bg } = resolveMerchantIconProfile(item);
  return (
    <View style={[styles.symbol, { backgroundColor: bg }]}>
      <Text allowFontScaling={false} style={styles.emoji}>
        {item.categoryIcon || emoji}
      </Text>
    </View>
  );
}

const DIRECTIONS_WIDTH = 68;
const DIRECTIONS_HEIGHT = 44;

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 14, paddingHorizontal: 16, paddingVertical: 14 },
  symbol: { width: 52, height: 52, borderRadius: 26, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 26, lineHeight: 34 },
  text: { flex: 1 },
  store: { justifyContent: 'center', minHeight: DIRECTIONS_HEIGHT, marginRight: DIRECTIONS_WIDTH + 8 },
  name: {
    fontSize: 18,
    lineHeight: 24,
    fontWeight: '800',
    letterSpacing: -0.3,
    color: '#172033',
  },
  meta: { fontSize: 15, lineHeight: 21, color: '#5C6370' },
  footer: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    columnGap: 8,
    marginTop: 8,
  },
  source: { fontSize: 12, lineHeight: 22, color: '#526174' },
  open: { fontSize: 14, lineHeight: 22, fontWeight: '700', color: QUILLORA_TOKENS.colors.accentText },
  directions: {
    position: 'absolute',
    top: 14,
    right: 16,
    alignItems: 'center',
    justifyContent: 'center',
    width: DIRECTIONS_WIDTH,
    height: DIRECTIONS_HEIGHT,
    borderWidth: 1,
    borderColor: '#D9DDE3',
    borderRadius: 14,
    backgroundColor: '#fff',
  },
  directionsText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: '#2F3542' },
});
