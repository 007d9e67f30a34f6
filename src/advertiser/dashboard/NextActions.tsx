import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BASIC_PACKAGE, STARTER_PACKAGE } from '@/core/constants/adPackages';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import type { AdvertiserRewardStatus } from '../loadRewardStatus';
import { logAdvertiserFunnelEvent } from '../logAdvertiserFunnelEvent';
import { type CtaMode, starterAgain } from './dashboardFigures';

interface NextActionsProps {
  status: AdvertiserRewardStatus | undefined;
  ctaMode: CtaMode;
  canRegister: boolean;
}

/** The step that fits the advertiser, large, and the others beside each other below it. */
export function NextActions({ status, ctaMode, canRegister }: NextActionsProps) {
  const navigation = useNavigation();
  const buy = () => navigation.navigate('AdCostCharge');
  const recommend = (event: string, recommendedPackageKrw: number) => {
    logAdvertiserFunnelEvent(event, status ?? {});
    navigation.navigate('AdCostCharge', { recommendedPackageKrw });
  };
  // The door keeps a draft that the advertiser already has from being written over.
  const register = () =>
    navigation.push('OneClickOnboarding', { from: 'advertiser_dashboard', mode: 'existing_advertiser_ai' });
  const guide = (
    <PrimaryCTA
      secondary
      icon="menu-book"
      label="운영 가이드"
      onPress={() => navigation.navigate('AdvertiserGuide', { isAdvertiser: true })}
    />
  );
  const closed = (label: string) => (
    <PrimaryCTA secondary disabled icon="lock-outline" label={label} onPress={() => {}} />
  );

  switch (ctaMode) {
    case 'loading':
      return <PrimaryCTA disabled icon="hourglass-empty" label="불러오는 중…" onPress={() => {}} />;
    case 'free_trial':
    case 'register':
      return (
        <>
          <PrimaryCTA label="이벤트 등록 신청" onPress={register} />
          <Others>
            <PrimaryCTA secondary icon="shopping-cart" label="패키지 구매" onPress={buy} />
            {guide}
          </Others>
        </>
      );
    case 'no_payment_starter':
      return (
        <>
          <PrimaryCTA
            label="1,000원 스타터 시작"
            onPress={() => recommend('advertiser_starter_cta_click', STARTER_PACKAGE.price)}
          />
          <Others>
            {guide}
            {closed('이벤트 등록 (패키지 구매 후)')}
          </Others>
        </>
      );
    case 'need_5k_package':
      return (
        <>
          <PrimaryCTA
            label="5,000원 패키지 구매"
            onPress={() => recommend('advertiser_basic5k_cta_click', BASIC_PACKAGE.price)}
          />
          <Others>
            {canRegister && <PrimaryCTA secondary icon="campaign" label="이벤트 등록 신청" onPress={register} />}
            {guide}
            {!canRegister && closed('이벤트 등록 (조건 충족 후)')}
          </Others>
          {status && (
            <StarterAgain
              status={status}
              onPress={() => navigation.navigate('AdCostCharge', { recommendedPackageKrw: STARTER_PACKAGE.price })}
            />
          )}
        </>
      );
    case 'charge_blocked':
      return (
        <>
          <PrimaryCTA label="패키지 구매하기" onPress={buy} />
          <Others>
            {guide}
            {closed('이벤트 등록 (조건 충족 후)')}
          </Others>
        </>
      );
  }
}

/** As wide as each other, or one below the other where their words need it. */
const Others = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    {Children.map(children, (button) => isValidElement(button) && <View style={styles.other}>{button}</View>)}
  </View>
);

/** For those on trial who have already bought a starter. */
export function StarterUpsell({ status }: { status: AdvertiserRewardStatus }) {
  const navigation = useNavigation();
  const buy = () => navigation.navigate('AdCostCharge');
  return (
    <View style={styles.upsell}>
      <Text style={styles.title}>본격 운영으로 업그레이드</Text>
      <Text style={styles.text}>{'스타터는 테스트용입니다.\n이제 5,000원 패키지로 본격 운영을 시작해보세요.'}</Text>
      <PrimaryCTA secondary label="5,000원 패키지 구매하기" onPress={buy} />
      <StarterAgain status={status} onPress={buy} />
    </View>
  );
}

function StarterAgain({ status, onPress }: { status: AdvertiserRewardStatus; onPress: () => void }) {
  const { isOpen, hint } = starterAgain(status);
  return (
    <View>
      <HighlightPressable disabled={!isOpen} opacity={0.6} style={styles.link} onPress={onPress}>
        <Text style={[styles.linkText, !isOpen && styles.closedLink]}>스타터 다시 구매</Text>
      </HighlightPressable>
      {!!hint && <Text style={styles.text}>{hint}</Text>}
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  other: { flexGrow: 1 },
  upsell: { gap: spacing.sm, padding: spacing.lg, borderRadius: 18, backgroundColor: colors.aiSurface },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: layout.touchTarget },
  linkText: { fontSize: 15, fontWeight: '700', textDecorationLine: 'underline', color: colors.ink },
  closedLink: { textDecorationLine: 'none', color: colors.disabledText },
});
