/*
 * Gathers a campaign from the route params and the registration form, shows it in summary and
 * previews, and hands it to the submission hook. On mounting, the screen writes the visit reward
 * into the form, so what is shown and what the form holds use the same points. A setting is
 * corrected by pushing its step on top of this screen. One flag from the hook, isOnItsWay, locks
 * the settings and the submit button, hides the way out for later and shows the card about the
 * pending application.
 */
import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { isMissing, readText } from '@/core/values/read';
import { ensureBenefitFive, type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useForm } from '@/eventForm/useForm';
import { HeroImageSlider } from '@/kiosk/customer/heroImages/HeroImageSlider';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { resetToHomeTab } from '@/ui/navigation/rootNavigation';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { QuilloraCampaignUSP } from '../steps/reach/QuilloraCampaignUSP';
import { EventDetailPreview, KioskPreview, RewardMarketCardPreview } from './CampaignPreviews';
import { CampaignProgress, CampaignSteps } from './CampaignStages';
import { CAMPAIGN_BENEFITS, type Campaign, menuNames, periodOf, readCampaign } from './campaign';
import { useCampaignSubmission } from './useCampaignSubmission';

/** A campaign pays whoever visits the shop. The owner's own benefits stay. */
function settleReward(): void {
  const { benefit } = readForm();
  // The benefits are filled in only if every one is missing, which also holds for an empty list; a
  // single one from the owner keeps the whole list as it is. In that case the spread of false adds
  // nothing, so the key is absent and isn't written as undefined. The points come from the
  // constant that the texts of this page use too, so the promise and the form can't drift apart.
  writeForm({
    ...{ rewardEnabled: true, rewardType: 'visit', rewardPoint: POINT_PER_PARTICIPANT },
    ...(benefit.every(isMissing) && { benefit: ensureBenefitFive(CAMPAIGN_BENEFITS) }),
  });
}

/** A shop's last look at its campaign on one page: all of it as customers will meet it, and the application. */
export default function OnePageCampaignConfirmScreen({ route }: ScreenProps<'OnePageCampaignConfirm'>) {
  // The screen may be opened without params; the empty object lets the reading, the submission and
  // the steps work alike in that case.
  const params = route.params ?? {};
  const navigation = useNavigation<'OnePageCampaignConfirm'>();
  const { bottom } = useSafeAreaInsets();
  const form = useForm();
  // Worked out again at each render and kept in no state of its own, so the previews, the summary
  // and the submission all get the same campaign.
  const campaign = readCampaign(params, form);
  const { isOnItsWay, submit } = useCampaignSubmission(campaign, params);
  // Runs once per mount and after the first render, so that first render still sees the form
  // without these defaults. The empty list of dependencies keeps it from writing the form again
  // after each change.
  useEffect(settleReward, []);

  // The flag goes to this screen's own params and must be set before the push, while this is still
  // the screen in front. The step gets the params of the present render, so on the first
  // correction the flag is not yet among them.
  const change = (step: ChangedStep) => {
    navigation.setParams({ isBeingCorrected: true });
    navigation.push(step, params);
  };

  // The closing banner stands outside the ScrollView, so it stays in view while the page scrolls,
  // and it is the banner's wrapper that keeps clear of the bottom inset. The submit button is
  // disabled and not removed while the campaign is on its way, so its text can tell the progress.
  return (
    <View style={pageStyles.screen}>
      <TopView title="광고 캠페인 최종 확인" />
      <ScrollView contentContainerStyle={pageStyles.column}>
        <CampaignProgress />
        <Summary campaign={campaign} range={form.locationShowRange} />
        <SectionCard title="🖼 광고 Hero 이미지" subtitle="고객에게 첫 번째로 보여지는 광고 배너입니다">
          <View style={styles.hero}>
            <HeroImageSlider images={campaign.heroImages} storeName={campaign.storeName} />
          </View>
        </SectionCard>
        <SectionCard title="👁 보상마켓 카드 미리보기" subtitle="고객이 보상마켓에서 실제로 보게 될 광고 카드입니다">
          <RewardMarketCardPreview campaign={campaign} />
        </SectionCard>
        <SectionCard title="📄 이벤트 상세 페이지 미리보기" subtitle="고객이 카드를 눌렀을 때 보게 될 화면입니다">
          <EventDetailPreview campaign={campaign} />
        </SectionCard>
        <SectionCard
          title="🖥 키오스크 주문 화면 미리보기"
          subtitle="고객이 매장 키오스크에서 주문할 때 보게 될 화면입니다"
        >
          <KioskPreview campaign={campaign} />
        </SectionCard>
        <CampaignSteps />
        <SectionCard title="✨ 퀼로라 광고 혜택">
          {CAMPAIGN_BENEFITS.map((benefit) => (
            <Text key={benefit} style={styles.benefit}>
              <Text style={styles.tick}>✓</Text> {benefit}
            </Text>
          ))}
        </SectionCard>
        <Settings campaign={campaign} form={form} disabled={isOnItsWay} onChange={change} />
        {isOnItsWay && <OnItsWay />}
        <Text style={styles.note}>AI 검수 후 즉시 노출됩니다</Text>
        <HighlightPressable
          accessibilityRole="button"
          disabled={isOnItsWay}
          opacity={0.8}
          style={[styles.submit, isOnItsWay && styles.inactive]}
          onPress={submit}
        >
          <Text style={styles.submitText}>{isOnItsWay ? '접수 중…' : '이벤트 승인하고 고객 모집 시작'}</Text>
          {!isOnItsWay && <Text style={styles.submitNote}>AI 검수 후 즉시 노출됩니다</Text>}
        </HighlightPressable>
        {!isOnItsWay && (
          <HighlightPressable opacity={0.6} style={styles.later} onPress={() => resetToHomeTab(navigation, params)}>
            <Text style={styles.laterText}>나중에 신청하기</Text>
          </HighlightPressable>
        )}
      </ScrollView>
      <View style={{ paddingBottom: bottom }}>
        <QuilloraCampaignUSP />
      </View>
    </View>
  );
}

interface SummaryProps {
  campaign: Campaign;
  /**
   * Passed beside the campaign because the name of the area is read from the form's own value.
   */
  range: RegistrationForm['locationShowRange'];
}

function Summary({ campaign, range }: SummaryProps) {
  const summary = {
    업체명: campaign.storeName,
    '광고 제목': campaign.title,
    '대표 메뉴': menuNames(campaign) || '-',
    '광고 혜택': `+${POINT_PER_PARTICIPANT}P 즉시 지급`,
    '광고 도달': '고객 10명 보장',
    '노출 지역': readText(range, 'name') || '현재 지역',
    '광고 기간': periodOf(campaign),
  };
  return (
    <SectionCard title="📋 광고 캠페인 요약">
      {Object.entries(summary).map(([label, value]) => (
        <View key={label} style={styles.row}>
          <Text style={styles.label}>{label}</Text>
          <Text style={[styles.value, label === '광고 혜택' && styles.highlight]}>{value}</Text>
        </View>
      ))}
    </SectionCard>
  );
}

/**
 * Limits the settings to these three steps, so a line that names another screen doesn't compile.
 */
type ChangedStep = 'EventAdd1' | 'EventAdd3' | 'EventAdd5';

interface SettingsProps {
  campaign: Campaign;
  form: RegistrationForm;
  disabled: boolean;
  /**
   * Gets the step only; the caller adds the params and does the navigation.
   */
  onChange: (step: ChangedStep) => void;
}

/** What can still be changed; each line opens its step. */
function Settings({ campaign, form, disabled, onChange }: SettingsProps) {
  // Four lines lead to three steps, as the category and the area are both set in EventAdd1. The
  // texts after || are only shown and not written to the form: a form without a category reads
  // '음식점' here and still has none.
  const settings: [label: string, value: string, step: ChangedStep][] = [
    ['카테고리', readText(form.category, 'name') || '음식점', 'EventAdd1'],
    ['노출 범위', readText(form.locationShowRange, 'name') || '현재 동네', 'EventAdd1'],
    ['광고 기간', periodOf(campaign), 'EventAdd5'],
    ['혜택 설정', `+${POINT_PER_PARTICIPANT}P · 지역화폐 · 직거래`, 'EventAdd3'],
  ];
  // The spoken label joins the name and the value of a line, as in "카테고리, 음식점", which leaves out
  // the arrow that is only there for the eye. While disabled the lines keep their look but don't
  // react.
  return (
    <SectionCard title="⚙️ 광고 설정" subtitle="탭하여 수정 가능합니다">
      {settings.map(([label, value, step]) => (
        <HighlightPressable
          key={label}
          accessibilityLabel={`${label}, ${value}`}
          opacity={0.6}
          disabled={disabled}
          style={styles.setting}
          onPress={() => onChange(step)}
        >
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
          <Text style={styles.label}>›</Text>
        </HighlightPressable>
      ))}
    </SectionCard>
  );
}

/**
 * The gap between entries comes from the inner View, so callers can pass several children without
 * spacing them. The subtitle line is left out when there is none.
 */
const SectionCard = ({ title, subtitle, children }: { title: string; subtitle?: string; children: ReactNode }) => (
  <View style={pageStyles.card}>
    <Text role="heading" aria-level={2} style={pageStyles.cardTitle}>
      {title}
    </Text>
    {subtitle && <Text style={pageStyles.cardSubtitle}>{subtitle}</Text>}
    <View style={styles.content}>{children}</View>
  </View>
);

/** The last step may still refuse the campaign: nothing here says that it is registered. */
const OnItsWay = () => (
  <View role="status" aria-live="polite" style={[pageStyles.card, styles.sent]}>
    <Text style={styles.tick}>✓</Text>
    <Text style={pageStyles.cardTitle}>광고 등록 접수 중</Text>
    <Text style={pageStyles.optionText}>현재 상태 · 접수 중</Text>
    <Text style={pageStyles.optionText}>예상 승인 · 1~2일</Text>
    <Text style={pageStyles.hint}>심사가 완료되면 앱 알림으로 안내해 드립니다.</Text>
  </View>
);

const { colors, layout, spacing } = QUILLORA_TOKENS;

/**
 * In a row the value takes all the width that the label leaves and is set to the right, so long
 * values wrap without pushing the label away. The style inactive is listed after submit and only
 * lowers the opacity, so the button keeps its size and the page doesn't jump when it is pressed.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.sm, marginTop: spacing.md },
  row: { flexDirection: 'row', gap: spacing.md },
  label: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  value: { flex: 1, fontSize: 14, lineHeight: 21, fontWeight: '700', textAlign: 'right', color: EVENT_ADD_UI.text },
  highlight: { color: EVENT_ADD_UI.primaryText },
  hero: { borderRadius: 12, overflow: 'hidden' },
  benefit: { fontSize: 15, lineHeight: 23, color: EVENT_ADD_UI.text },
  tick: { fontWeight: '800', color: colors.successDark },
  setting: { minHeight: layout.touchTarget, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  sent: { alignItems: 'center' },
  note: { fontSize: 13, lineHeight: 20, textAlign: 'center', color: EVENT_ADD_UI.muted },
  submit: {
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.md,
    borderRadius: 16,
    backgroundColor: EVENT_ADD_UI.primary,
  },
  inactive: { opacity: 0.55 },
  submitText: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.surface },
  submitNote: { fontSize: 13, lineHeight: 19, color: colors.surface },
  later: { minHeight: layout.touchTarget, alignItems: 'center', justifyContent: 'center' },
  laterText: { fontSize: 15, lineHeight: 22, color: EVENT_ADD_UI.muted },
});
