/*
 * Puts together the page on which an advertiser picks a billing mode, a package and a payment
 * method. usePackageChoice holds the mode and the package, an atom holds the method, and the rows
 * and the switch merely report presses to them. The new state comes back down as selected rows and
 * goes into PayBar, which decides whether the payment can go on. The screen itself looks after
 * speech, scrolling and the explaining sheet.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useAtomState } from '@/core/atoms/hooks';
import {
  ADVERTISER_COST_PER_PARTICIPANT,
  AGENCY_COMMISSION_PERCENT,
  BILLING_MODE_MONTHLY,
  BILLING_MODE_TOPUP,
  type BillingMode,
  POINT_PER_PARTICIPANT,
} from '@/core/constants/adPackages';
import { useAskOnReturn } from '@/core/loading';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { RequireText } from '@/ui/controls/FormTitles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { confirmKeptPayments } from '../checkout/unconfirmedPayments';
import { AdBalanceDescBottomModal } from './AdBalanceDescBottomModal';
import { SimplePackageRow, SimpleRadioRow } from './ChoiceRows';
import { AD_PAY_METHOD_CARD, AD_PAY_METHOD_VBANK, advertiserPayMethodState } from './chosenPackage';
import { PayBar } from './PayBar';
import { isChosen, offersOf } from './packageChoice';
import { speechDesc } from './packageCopy';
import { usePackageChoice } from './usePackageChoice';

/**
 * Pairs of the title shown and the value stored. The value is what hasValidPayMethodSelection
 * compares with, so it has to be the constant itself; the title may differ from it, as the one for
 * cards does.
 */
const METHODS = [
  ['카드결제', AD_PAY_METHOD_CARD],
  ['가상계좌 (무통장 입금)', AD_PAY_METHOD_VBANK],
] as const;

/** Where advertisers choose what they buy and how they pay for it. */
export default function AdCostChargeScreen({ route }: ScreenProps<'AdCostCharge'>) {
  // Absent when the screen is opened without a recommendation, and then no package is preselected
  // from it.
  const recommended = route.params?.recommendedPackageKrw;
  const choice = usePackageChoice(recommended);
  const [method, setMethod] = useAtomState(advertiserPayMethodState);
  // Handles for the two commands given from here, scrolling down and opening the sheet. They are
  // null until the views are mounted, hence the optional calls.
  const body = useRef<ScrollViewInstance>(null);
  const sheet = useRef<BottomSheetHandle>(null);
  // Switches the headings, the radio group's label and the two monthly notes together, so that
  // they agree with the offers listed.
  const isMonthly = choice.mode === BILLING_MODE_MONTHLY;

  // Payments still unconfirmed are followed up from here too, because PayBar withholds its button
  // as long as there is one.
  useAskOnReturn('payments', () => void confirmKeptPayments());
  // Nothing is started here: the outer function just hands back the one that stops the speech.
  useWhileInFront(() => () => void stopNaturalKoreanSpeech());
  // Kept as a boolean so that the effect below depends on whether something is chosen and not on
  // what. With a recommended 50000 and nothing chosen before, it is false on the first render and
  // turns true once the hook has selected that package; later presses on other packages leave it
  // true and don't start the effect again.
  const isPreselected = recommended !== undefined && choice.chosen !== '';
  useEffect(() => {
    if (!isPreselected) return;
    // Gives the list 300 ms to be laid out, then brings the payment methods beneath it into view,
    // as they are the next thing to choose.
    const soon = setTimeout(() => body.current?.scrollToEnd(), 300);
    // Drops a scroll still waiting when the screen goes away or the preselection is undone.
    return () => clearTimeout(soon);
  }, [isPreselected]);

  // The sheet has a listen button of its own, so speech begun on the page is silenced before the
  // sheet comes up.
  const explain = () => {
    void stopNaturalKoreanSpeech();
    sheet.current?.present();
  };

  // TopView and PayBar stand outside the ScrollView, so the title and the pay bar stay in view
  // however long the list grows; body takes the height that they leave.
  return (
    <View style={styles.page}>
      <View style={styles.column}>
        <TopView title="패키지 결제" />
      </View>
      <ScrollView ref={body} style={styles.body} contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.heading}>
          {'패키지를 선택하면\n바로 시작됩니다'}
        </Text>
        <Text style={styles.price}>
          {`참여 1회당 사용자 ${POINT_PER_PARTICIPANT}P 적립 · 광고주 ${ADVERTISER_COST_PER_PARTICIPANT}원 차감`}
        </Text>
        <View style={styles.links}>
          <OutlinedButton text="오디오 듣기" onPress={() => void speakNaturalKorean(speechDesc)} />
          <OutlinedButton text="자세히 알아보기" onPress={explain} />
        </View>

        <RequireText text="결제 유형" />
        <BillingTypeSwitch mode={choice.mode} onChange={choice.changeMode} />
        {isMonthly && (
          <View style={styles.monthly}>
            <Text style={styles.monthlyTitle}>매월 사용할 Pay를 한 번에 준비하세요</Text>
            <Text style={styles.monthlyText}>
              이벤트 수는 제한하지 않습니다. Pay 잔액 범위에서 등록·홍보하고, 매월 필요할 때 직접 갱신합니다.
            </Text>
          </View>
        )}

        <RequireText text={isMonthly ? '월 정액 플랜' : '충전 패키지'} />
        <View role="radiogroup" aria-label={isMonthly ? '월 정액 플랜' : '충전 패키지'} style={styles.choices}>
          {offersOf(choice.mode, choice.status).map((offer) => (
            <SimplePackageRow
              key={offer.title}
              offer={offer}
              isSelected={isChosen(choice.chosen, offer.selection)}
              onPress={() => {
                // Pressing a chosen package again keeps it chosen, whereas pressing a chosen
                // payment method below clears it to the empty string.
                choice.selectPackage(offer.selection);
                // The payment method comes next and lies below the packages, so the page moves on
                // to it by itself.
                body.current?.scrollToEnd();
              }}
            />
          ))}
        </View>
        {isMonthly && (
          <Text style={styles.small}>
            자동결제는 아직 실행되지 않습니다. 매월 직접 결제하며, 결제 전에 금액과 제공 Pay를 다시 확인합니다.
          </Text>
        )}

        <RequireText text="결제방식" />
        <View role="radiogroup" aria-label="결제방식" style={styles.choices}>
          {METHODS.map(([title, value]) => (
            <SimpleRadioRow
              key={value}
              title={title}
              isSelected={method === value}
              onPress={() => setMethod(method === value ? '' : value)}
            />
          ))}
        </View>
        <View style={styles.partner}>
          <Text style={styles.partnerTitle}>충전 대행 파트너 수수료 안내</Text>
          <Text style={styles.small}>
            대행사를 통해 충전한 경우 퀼로라가 결제금액의 최대 {AGENCY_COMMISSION_PERCENT}%를 해당 파트너에게
            정산합니다. 광고주의 결제금액과 제공 Pay는 동일하며 추가 부담은 없습니다.
          </Text>
        </View>
      </ScrollView>
      <SteadyText>
        <PayBar chosen={choice.chosen} method={method} check={choice.check} onCheckAgain={choice.askAgain} />
      </SteadyText>
      <BottomSheet ref={sheet}>
        <AdBalanceDescBottomModal />
      </BottomSheet>
    </View>
  );
}

/**
 * The pill shared by the two links under the price. Its minimum height is the touch target from
 * the theme, since the text alone would be lower.
 */
function OutlinedButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <HighlightPressable opacity={0.7} style={styles.link} onPress={onPress}>
      <Text style={styles.linkText}>{text}</Text>
    </HighlightPressable>
  );
}

/**
 * The order here is the order on screen. The first one is also the mode that usePackageChoice
 * starts with.
 */
const MODES = [
  [BILLING_MODE_TOPUP, '필요할 때 충전'],
  [BILLING_MODE_MONTHLY, '월 정액'],
] as const;

/**
 * Holds no state: the mode comes from usePackageChoice, and a press goes to its changeMode. That
 * also empties the chosen package, since a package of one mode isn't listed under the other.
 */
function BillingTypeSwitch({ mode, onChange }: { mode: BillingMode; onChange: (mode: BillingMode) => void }) {
  // aria-selected tells a screen reader what the raised background and the bold text tell the eye,
  // so both follow the same comparison.
  return (
    <View style={styles.modes}>
      {MODES.map(([value, text]) => (
        <HighlightPressable
          key={value}
          aria-selected={mode === value}
          opacity={0.8}
          style={[styles.mode, mode === value && styles.currentMode]}
          onPress={() => onChange(value)}
        >
          <Text style={[styles.modeText, mode === value && styles.currentModeText]}>{text}</Text>
        </HighlightPressable>
      ))}
    </View>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

/**
 * Shared by the header and the scrolled content, so that their edges line up. In a window 800 wide
 * the column is 560, with 120 left free on either side; below 560 it fills the width. The const
 * assertion keeps 'center' a literal, as the style types demand.
 */
const column = { width: '100%', maxWidth: 560, alignSelf: 'center' } as const;

/**
 * The gradient belongs to body and not to content, so it spans the full width and stays put while
 * the column scrolls over it. currentMode and currentModeText are laid over mode and modeText and
 * hold just what differs.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  body: { flex: 1, backgroundImage: `linear-gradient(180deg, ${colors.brandSurface}, ${colors.surface})` },
  column,
  content: {
    ...column,
    gap: 10,
    paddingTop: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.xl,
  },
  choices: { gap: 10 },
  heading: { fontSize: 24, lineHeight: 33, fontWeight: '700', color: colors.ink },
  price: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginBottom: spacing.sm },
  link: {
    minHeight: layout.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.brandPrimary,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  linkText: { fontSize: 14, fontWeight: '700', color: colors.accent },
  modes: { flexDirection: 'row', padding: 4, borderRadius: radius.input, backgroundColor: colors.disabledSurface },
  mode: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  currentMode: { backgroundColor: colors.surface, boxShadow: `0 1px 4px ${colors.shadow}` },
  modeText: { fontSize: 15, fontWeight: '500', color: colors.secondary },
  currentModeText: { fontWeight: '700', color: colors.accent },
  monthly: { gap: 4, padding: 14, borderRadius: 16, backgroundColor: colors.successSurface },
  monthlyTitle: { fontSize: 15, fontWeight: '700', color: colors.successDark },
  monthlyText: { fontSize: 13, lineHeight: 20, color: colors.successDark },
  small: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  partner: { gap: 4, marginTop: spacing.sm, padding: 14, borderRadius: 16, backgroundColor: colors.background },
  partnerTitle: { fontSize: 14, fontWeight: '700', color: colors.ink },
});
