import { StyleSheet, View } from 'react-native';
import {
  ADVERTISER_COST_PER_PARTICIPANT,
  ADVERTISER_PACKAGE_CARDS,
  type AdvertiserPackageCard,
  FREE_TRIAL_PARTICIPANTS,
  POINT_PER_PARTICIPANT,
} from '@/core/constants/adPackages';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';

/** What each package costs and guarantees. */
export function PackageGuide() {
  const navigation = useNavigation();
  return (
    <SurfaceCard>
      <Text role="heading" style={styles.heading}>
        패키지 안내
      </Text>
      <Text style={styles.text}>
        무료 체험: 최초 {FREE_TRIAL_PARTICIPANTS}명 보장. 유료 패키지는 결제 금액별 최대 참여 인원이 정해져 있습니다.
      </Text>
      <View style={styles.cards}>
        {ADVERTISER_PACKAGE_CARDS.map((card) => (
          <PackageCard key={card.type} card={card} />
        ))}
      </View>
      <PrimaryCTA label="패키지 구매하기" onPress={() => navigation.navigate('AdCostCharge')} />
    </SurfaceCard>
  );
}

function PackageCard({ card }: { card: AdvertiserPackageCard }) {
  const { type, priceKrw, maxParticipants, title, recommended, tagline, taglineExtra } = card;
  const badge = card.badge ?? (recommended ? '추천' : '');
  const people = `최대 ${thousandsSeparator(maxParticipants)}명 참여`;
  return (
    <View style={[styles.card, recommended && styles.recommended]}>
      <View style={styles.top}>
        <Text style={styles.price}>{wonText(priceKrw)}</Text>
        {!!badge && <Text style={[styles.badge, type === 'starter' && styles.starterBadge]}>{badge}</Text>}
      </View>
      {!!title && <Text style={styles.strong}>{title}</Text>}
      <Text style={[styles.strong, type === 'basic' && styles.emphasized]}>
        {type === 'basic' ? people : `${people} 보장`}
      </Text>
      <Text style={styles.small}>
        참여 1회당 광고주 차감 {ADVERTISER_COST_PER_PARTICIPANT}원 · 사용자 적립 {POINT_PER_PARTICIPANT}원 포함
      </Text>
      <Text style={styles.text}>{tagline}</Text>
      {!!taglineExtra && <Text style={styles.text}>{taglineExtra}</Text>}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  heading: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  small: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  strong: { fontSize: 15, lineHeight: 23, fontWeight: '700', color: colors.ink },
  emphasized: { color: '#6A1B9A' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  card: {
    flexGrow: 1,
    flexBasis: 260,
    maxWidth: '100%',
    gap: 2,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 18,
  },
  recommended: { borderWidth: 2, borderColor: colors.brandPrimary },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  price: { fontSize: 20, lineHeight: 29, fontWeight: '900', color: colors.ink },
  badge: {
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: radius.pill,
    fontSize: 12,
    fontWeight: '800',
    color: colors.accent,
    backgroundColor: colors.brandSurface,
  },
  starterBadge: { color: colors.successDark, backgroundColor: colors.successSurface },
});
