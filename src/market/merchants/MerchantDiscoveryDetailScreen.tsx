import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnswer, useAskOnReturn } from '@/core/loading';
import { tell } from '@/core/notice';
import { isRow } from '@/core/values/read';
import { loadEventPage } from '@/event/loadEventPage';
import { parseRewardConfig } from '@/event/rewardConfig';
import { hasShopToVisit } from '@/event/shopToVisit';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { useMemberPosition, useMemberWatch } from '@/location/memberPosition';
import { openVisitDirections, openVisitPhone } from '@/location/visitTarget';
import { priceText } from '@/menu/menuPrice';
import { EventBottomBar } from '@/participation/eventPage/EventBottomBar';
import { RewardBenefitCard } from '@/participation/RewardBenefitCard';
import { RewardDetailActionRow } from '@/participation/RewardDetailActionRow';
import { visitActionLabel } from '@/participation/rewardStatus';
import { useChatInquiry } from '@/participation/useChatInquiry';
import { useVisitInView } from '@/participation/useVisitInView';
import { useVisitReward } from '@/participation/useVisitReward';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { listColumn, pageColumn } from '@/ui/theme/pageColumn';
import { MerchantBenefits } from './MerchantBenefits';
import { resolveMerchantBusinessHours, resolveMerchantIconProfile } from './merchantDisplay';
import { distanceFromMember } from './merchantDistance';
import { isMerchantDiscoveryRow, type MerchantDiscoveryRow } from './merchantRow';
import { isForVisit, isRewardPaid, rewardOf, visitKeyOf } from './merchantVisit';

/** One shop, as the card that led here knows it. */
export default function MerchantDiscoveryDetailScreen({ route }: ScreenProps<'MerchantDiscoveryDetail'>) {
  const shop = route.params.shop;
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      {isRow(shop) && isMerchantDiscoveryRow(shop) && shop.businessName ? <Shop shop={shop} /> : <NoShop />}
    </View>
  );
}

function BackLink() {
  const navigation = useNavigation();
  return (
    <HighlightPressable accessibilityLabel="뒤로" opacity={0.5} style={styles.back} onPress={navigation.goBack}>
      <Text style={styles.backText}>← 뒤로</Text>
    </HighlightPressable>
  );
}

function NoShop() {
  return (
    <View style={styles.empty}>
      <Text style={styles.emptyText}>매장 정보를 불러올 수 없습니다.</Text>
      <BackLink />
    </View>
  );
}

/** How often the server is asked whether it has paid a visit by now. */
const PAID_EVERY_MS = 15_000;

const tellNoChat = () =>
  tell('채팅 문의', '상권 매장 채팅 문의는 곧 제공됩니다.\n혜택 등록 후 사장님과 바로 대화할 수 있어요.');

function Shop({ shop }: { shop: MerchantDiscoveryRow }) {
  const { bottom } = useSafeAreaInsets();
  const { emoji, bg, label, lines } = resolveMerchantIconProfile(shop);
  const hours = resolveMerchantBusinessHours(shop);
  const navigation = useNavigation();
  const [isRefused, setRefused] = useState(false);
  const reward = isRefused ? null : rewardOf(shop);
  const [isPaid, setPaid] = useState(shop.isRecvPoint);
  const visit = useVisitReward({
    targetKey: visitKeyOf(shop),
    rmId: shop.registeredRmId,
    target: shop,
    points: parseRewardConfig(shop).reward_point,
    isRecvPoint: isPaid,
    screenName: 'MerchantDiscoveryDetail',
    onRefused: () => setRefused(true),
  });
  const [isEventOpened, setEventOpened] = useState(false);
  const takesVisit = reward !== null && isForVisit(reward);
  const status = takesVisit || isPaid ? visit.status : 'idle';
  // The shop itself only knows what its list did.
  useAskOnReturn(
    `${status} ${isEventOpened}`,
    () => {
      const mayBePaid = status === 'verified' || (status === 'idle' && isEventOpened);
      if (mayBePaid) void isRewardPaid(shop).then((isNow) => setPaid((wasPaid) => wasPaid || isNow));
    },
    takesVisit ? PAID_EVERY_MS : undefined,
  );
  const scroller = useVisitInView(takesVisit && status === 'in_progress');
  const participate = async () => {
    if (takesVisit) return visit.onParticipate();
    setEventOpened(true);
    navigation.push('EventPage', { rmId: shop.registeredRmId ?? undefined, preview: false, fromRewardMarket: true });
  };

  // The list names the dishes; what they cost stands with the event.
  const { registeredRmId } = shop;
  const [event] = useAnswer(registeredRmId === null ? null : String(registeredRmId), async () =>
    registeredRmId === null ? null : (await loadEventPage(registeredRmId)).event,
  );
  const priceOf = (menu: string) => {
    const price = event?.menuItems.find(({ name }) => name === menu)?.unitPrice;
    return price == null ? '' : priceText(price);
  };

  useMemberWatch();
  const distance = distanceFromMember(shop, useBrowsedPlace(), useMemberPosition());
  const inquire = useChatInquiry(shop.registeredRmId, shop.businessName);

  return (
    <>
      <View style={styles.column}>
        <BackLink />
      </View>
      <ScrollView
        ref={scroller}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.column, styles.content, { paddingBottom: bottom + 32 }]}
      >
        <View>
          <View style={styles.head}>
            <View style={[styles.hero, { backgroundColor: bg }]}>
              <Text allowFontScaling={false} style={styles.heroEmoji}>
                {emoji}
              </Text>
            </View>
            <View style={styles.headTexts}>
              <Text accessibilityRole="header" aria-level={1} style={styles.name}>
                {shop.businessName}
              </Text>
              <Text style={styles.meta}>{[label, distance].filter(Boolean).join(' · ')}</Text>
            </View>
          </View>
          <Text style={styles.address}>{shop.address}</Text>
          <Text style={styles.introduction}>{lines[0]}</Text>
        </View>
        {shop.menus.length > 0 && <Facts title="대표 메뉴" lines={shop.menus} asideOf={priceOf} />}
        {hours !== '' && <Facts title="영업시간" lines={[hours]} />}
        <RewardDetailActionRow
          onPhone={shop.phone ? () => void openVisitPhone(shop) : undefined}
          onDirections={hasShopToVisit(shop.address) ? () => void openVisitDirections(shop) : undefined}
          onChat={shop.registeredRmId === null ? tellNoChat : shop.takesChat ? inquire : undefined}
        />
        {reward ? (
          <RewardBenefitCard
            {...visit}
            status={status}
            rewardConfig={reward}
            showParticipateButton={false}
            onParticipate={participate}
          />
        ) : (
          <MerchantBenefits shop={shop} />
        )}
      </ScrollView>
      {reward && (
        <View style={styles.bar}>
          <EventBottomBar
            isLowest
            button={{
              text: visitActionLabel(status, reward.reward_point),
              action: status === 'idle' ? 'participate' : undefined,
            }}
            onPress={() => void participate()}
          />
        </View>
      )}
    </>
  );
}

interface FactsProps {
  title: string;
  lines: string[];
  /** What stands at the end of a line; empty where nobody knows. */
  asideOf?: (line: string) => string;
}

function Facts({ title, lines, asideOf }: FactsProps) {
  return (
    <View>
      <Text accessibilityRole="header" style={styles.factTitle}>
        {title}
      </Text>
      {lines.map((line) => (
        <View key={line} style={styles.line}>
          <Text style={[styles.fact, styles.factName]}>{line}</Text>
          {asideOf && <Text style={[styles.fact, styles.value]}>{asideOf(line)}</Text>}
        </View>
      ))}
    </View>
  );
}

const INK = '#172033';
const GREY = '#5C6370';

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  // As wide as the heads of other pages: the way back stays where it is.
  column: { ...pageColumn, ...listColumn },
  content: { gap: 20 },
  back: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 48, paddingRight: 16 },
  backText: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: INK },

  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  emptyText: { fontSize: 16, lineHeight: 24, color: GREY },

  head: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  headTexts: { flex: 1, minWidth: 0 },
  hero: { width: 72, height: 72, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  heroEmoji: { fontSize: 36, lineHeight: 46 },
  name: { fontSize: 26, lineHeight: 35, fontWeight: '800', letterSpacing: -0.6, color: INK },
  meta: { marginTop: 2, fontSize: 15, lineHeight: 22, color: GREY },
  address: { marginTop: 12, fontSize: 15, lineHeight: 22, color: GREY },
  introduction: { marginTop: 4, fontSize: 17, lineHeight: 25, fontWeight: '600', color: INK },
  bar: { width: '100%', maxWidth: listColumn.maxWidth, alignSelf: 'center' },
  line: { flexDirection: 'row', gap: 16 },
  factName: { flex: 1 },
  value: { fontWeight: '700', color: INK },
  factTitle: { marginBottom: 6, fontSize: 17, lineHeight: 24, fontWeight: '800', color: INK },
  fact: { fontSize: 16, lineHeight: 26, color: GREY },
});
