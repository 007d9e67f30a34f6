import { StyleSheet, View } from 'react-native';
import {
  ADVERTISER_COST_PER_PARTICIPANT,
  FREE_TRIAL_PARTICIPANTS,
  MIN_EVENT_AMOUNT,
  POINT_PER_PARTICIPANT,
} from '@/core/constants/adPackages';
import { wonText } from '@/core/values/money';
import { BulletText } from '@/ui/controls/BulletText';
import { Fold } from '@/ui/controls/Fold';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import type { AdvertiserRewardStatus } from '../loadRewardStatus';
import { deriveAdvertiserDashboardFigures, type StatusTone } from './dashboardFigures';
import { NextActions, StarterUpsell } from './NextActions';
import { StatBlock } from './StatBlock';

const FIRST_HINT = `처음 ${FREE_TRIAL_PARTICIPANTS}명은 무료로 체험할 수 있습니다.`;
const HINTS = [
  '· 부담된다면 1,000원 스타터로 실제 반응을 확인해보세요.',
  '· 반응이 확인되면 5,000원부터 본격 운영이 가능합니다.',
].join('\n');

/** Who has paid already has left the trial behind. */
const isNewcomer = ({ freeTrialEligible, totalPayment }: AdvertiserRewardStatus) =>
  freeTrialEligible || totalPayment === 0;

const TONES: Record<StatusTone, object> = {
  neutral: { backgroundColor: '#F5F5F5' },
  trial: { backgroundColor: '#F3E5F5' },
  ok: { backgroundColor: '#E8F5E9' },
  recommend: { backgroundColor: '#E8EAF6', borderWidth: 1, borderColor: '#C5CAE9' },
  danger: { backgroundColor: '#FFEBEE' },
  warn: { backgroundColor: '#FFF8E1' },
};

/** How the advertiser's budget stands, and the next step that fits it. Without a status it is still being asked for. */
export function StatusCard({ status }: { status: AdvertiserRewardStatus | undefined }) {
  const figures = deriveAdvertiserDashboardFigures(status);
  const { banner, ctaMode, stats, nextStepHint } = figures;
  return (
    <SurfaceCard>
      <View aria-live="polite" style={[styles.box, TONES[banner.tone]]}>
        <Text role="heading" style={styles.bannerTitle}>
          {banner.title}
        </Text>
        <Text style={styles.text}>{banner.detail}</Text>
      </View>
      {status && <Funnel status={status} />}
      {!!status?.upsellParticipationMessage && (
        <View style={[styles.box, TONES.recommend]}>
          <Text style={styles.strong}>{status.upsellParticipationMessage}</Text>
        </View>
      )}
      {status && figures.showStarterTestUpsell && ctaMode !== 'need_5k_package' && <StarterUpsell status={status} />}

      <View style={styles.stats}>
        <StatBlock label="최소 등록 가능 잔액" value={wonText(MIN_EVENT_AMOUNT)} />
        {stats.map(({ label, value, emphasis }) => (
          <StatBlock
            key={label}
            label={label}
            value={value}
            emphasize={emphasis !== undefined}
            emphasizeColor={emphasis === 'none left' ? '#C62828' : '#6A1B9A'}
          />
        ))}
      </View>
      {status?.legacyBasic1000 && (
        <Text style={styles.small}>
          기존 1,000원 패키지 결제 이력이 확인되었습니다. 신규 최소 결제(5,000원) 기준과 별도로 등록 게이트가
          유지됩니다.
        </Text>
      )}
      {!!nextStepHint && <Text style={styles.strong}>{nextStepHint}</Text>}
      <NextActions status={status} ctaMode={ctaMode} canRegister={figures.canRegister} />
      {status && isNewcomer(status) && (
        <Fold title={FIRST_HINT}>
          <BulletText style={styles.text} text={HINTS} />
        </Fold>
      )}
      <Costs />
    </SurfaceCard>
  );
}

function Funnel({ status }: { status: AdvertiserRewardStatus }) {
  const { funnelCurrent, funnelNext, funnelHint } = status;
  if (!funnelCurrent) return null;
  return (
    <View>
      <View style={styles.stages}>
        <Text style={styles.strong}>현재 단계: {funnelCurrent}</Text>
        {!!funnelNext && <Text style={styles.text}>다음 단계: {funnelNext}</Text>}
      </View>
      {!!funnelHint && <Text style={styles.small}>{funnelHint}</Text>}
    </View>
  );
}

/** What a participation takes from the advertiser, and what the member gets of it. */
function Costs() {
  const cost = `${ADVERTISER_COST_PER_PARTICIPANT}원`;
  const reward = `${POINT_PER_PARTICIPANT}원`;
  return (
    <>
      <View style={[styles.box, styles.plainBox]}>
        <Text style={styles.strong}>비용·리워드 구조</Text>
        <Text style={styles.text}>
          참여 1회당 광고주 잔액에서 {cost}이 차감되며, 그중 {reward}은 사용자 리워드로 적립됩니다.
        </Text>
        <BulletText
          style={styles.text}
          text={`· 사용자 적립: ${reward}\n· 광고주 차감: ${cost}/참여\n· 위 두 금액을 혼동하지 마세요.`}
        />
      </View>
      <Text style={styles.small}>
        유저 적립 {reward} · 광고주 차감 {cost} · 최소 등록 잔액 {wonText(MIN_EVENT_AMOUNT)}
      </Text>
    </>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: { gap: 2, paddingHorizontal: spacing.lg, paddingVertical: spacing.md, borderRadius: 18 },
  plainBox: { backgroundColor: colors.neutralSurface },
  bannerTitle: { fontSize: 19, lineHeight: 27, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  strong: { fontSize: 15, lineHeight: 23, fontWeight: '700', color: colors.ink },
  small: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  stages: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.md },
  stats: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl },
});
