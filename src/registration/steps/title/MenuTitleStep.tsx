import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tell } from '@/core/notice';
import { speakNaturalKorean } from '@/core/speech/speak';
import { NextToFill } from '@/eventForm/components/NextToFill';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { takesNothingOff } from '@/eventForm/copy/offerRefusal';
import { followOffer } from '@/eventForm/copy/ownTexts';
import { readForm } from '@/eventForm/formFields';
import { findEventMenu, proposeMenu } from '@/eventForm/offer/approvedMenus';
import { OfferQuestion } from '@/eventForm/offer/OfferQuestion';
import { isAboutAnyDish } from '@/eventForm/offer/offerSubject';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { LONGEST_TITLE, LONGEST_TYPED_TITLE } from '@/eventForm/title/compactTitle';
import { buildNextApprovedEventTitle, titleForMenu } from '@/eventForm/title/titleRules';
import { useForm, useFormField } from '@/eventForm/useForm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { KioskStepCard } from '../../frame/KioskStepCard';
import { StepFrame } from '../../frame/StepFrame';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { ApprovedMenuCard } from './ApprovedMenuCard';
import { useApprovedMenus } from './useApprovedMenus';
import { useTitledOffer } from './useTitledOffer';

const UNDECIDED = '제목이 마음에 들면 ‘결정’을 눌러 주세요.';
const DECIDED = '이 제목으로 결정했어요. 이제, 아래에 있는 다음 단계 버튼을 눌러 주세요.';

/** The second step for an approved menu: the title comes from the menu, and the advertiser decides on it. */
export default function MenuTitleStep({ route }: ScreenProps<'EventAdd2'>) {
  const flow = useRegistrationOrchestrator(route);
  const [title, setTitle] = useFormField('title');
  const [canonicalSubject] = useFormField('canonicalSubject');
  const [productName] = useFormField('productName');
  const [businessName] = useFormField('businessName');
  /** Any other title has to be decided anew. */
  const [decided, setDecided] = useState<string | null>(null);
  const isDecided = decided === title;
  /** Why there is another title, for as long as it stands. */
  const [retitled, setRetitled] = useState({ title: '', text: '' });

  const approved = useApprovedMenus(flow.params);
  const menus = approved?.menus ?? [];
  const isOpen = isAboutAnyDish(useForm());
  const representative = isOpen ? null : approved?.representative;
  const current = findEventMenu(menus, { canonicalSubject, productName }) ?? representative ?? null;
  const shownName = productName || current?.name || (isOpen && businessName) || '대표 메뉴';

  /** Who types before the menu is there keeps every word. */
  const isTyped = useRef(false);
  const propose = useEffectEvent(() => {
    proposeMenu(current);
    if (!isTyped.current) setTitle(titleForMenu(title, shownName, businessName));
    followOffer();
  });
  const isLoaded = approved !== null;
  useEffect(() => {
    if (isLoaded) propose();
  }, [isLoaded]);

  const offer = useTitledOffer(title, menus);
  // What the title offers is read by the kiosk's prices.
  const isInactive = flow.refusal !== '' || !approved;
  const undecided = approved ? UNDECIDED : '메뉴를 불러오고 있어요.';
  const decide = async (answer?: string) => {
    if (flow.refusal) return void tell('', flow.refusal);
    if (!(await offer.decide(answer))) return;
    const { title: finished } = readForm();
    setDecided(finished);
    void speakNaturalKorean(`${finished}. ${DECIDED}`, { rate: 0.98, pitch: 1 });
  };

  return (
    <StepFrame
      flow={flow}
      question=""
      narration="spoken"
      obstacle={flow.refusal || (isDecided ? '' : undecided)}
      readyText="아래 버튼을 눌러 진행하세요."
      nextText="다음 단계"
      showExecutivePreview={false}
    >
      <KioskStepCard
        flow={flow}
        title="이벤트 제목을 결정해 주세요"
        text="고객이 혜택을 바로 이해할 수 있는 제목을 선택하거나 직접 고쳐 주세요."
        stages={['✓ 노출 설정', '2 제목 확인', '3~11 등록 완성']}
        current={1}
      />
      <ApprovedMenuCard
        menus={menus}
        current={current}
        productName={shownName}
        onChange={() => setDecided(null)}
        onRetitled={(text) => setRetitled({ title: readForm().title, text })}
      />
      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>AI가 작성한 이벤트 제목</Text>
        <Text aria-live="polite" style={[pageStyles.cardSubtitle, styles.guide]}>
          {retitled.text && retitled.title === title ? retitled.text : '그대로 사용하거나 필요한 부분만 고쳐 주세요.'}
        </Text>
        {offer.line !== '' && <Text style={[pageStyles.infoBox, pageStyles.infoText, styles.guide]}>{offer.line}</Text>}
        <NextToFill isNext={!isDecided}>
          <StepTextField
            label="이벤트 제목"
            placeholder="고객에게 보여줄 이벤트 제목"
            missing={flow.refusal}
            returnKeyType="done"
            maxLength={LONGEST_TITLE}
            longest={LONGEST_TYPED_TITLE}
            value={title}
            onChangeText={(text) => {
              isTyped.current = true;
              setTitle(text);
            }}
            action={
              <HighlightPressable
                disabled={!approved}
                style={[styles.decide, isInactive && styles.inactive]}
                opacity={0.8}
                accessibilityLabel="이 이벤트 제목으로 결정"
                accessibilityHint={offer.line}
                onPress={() => decide()}
              >
                <Text style={styles.decideText}>결정</Text>
              </HighlightPressable>
            }
          />
        </NextToFill>
        <Text style={pageStyles.hint}>고객이 이해하기 쉬운 20자 이내 이벤트 명으로 작성해 주세요.</Text>
        <OfferQuestion question={offer.question} onAnswer={decide} onClose={offer.closeQuestion} />
        {isDecided && (
          <Text role="status" aria-live="polite" style={styles.decided}>
            ✓ 이 제목으로 결정했어요.
          </Text>
        )}
        <LineButton
          text="마음에 안 들면 다른 제목 만들기"
          style={styles.other}
          onPress={() => setTitle(buildNextApprovedEventTitle(shownName, title, takesNothingOff(readForm())))}
        />
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  other: { marginTop: 12 },
  guide: { marginBottom: 12 },
  decide: {
    minHeight: 44,
    marginRight: 4,
    paddingHorizontal: 16,
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: EVENT_ADD_UI.primary,
  },
  inactive: { backgroundColor: EVENT_ADD_UI.placeholder },
  decideText: { fontSize: 15, fontWeight: '700', color: EVENT_ADD_UI.cardBg },
  decided: { marginTop: 12, fontSize: 14, lineHeight: 21, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
