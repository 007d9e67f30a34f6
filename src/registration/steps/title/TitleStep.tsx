import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { TitleRecommandBottomModal } from '@/eventForm/components/eventSuggestions';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { proposeMenu } from '@/eventForm/offer/approvedMenus';
import { OfferQuestion } from '@/eventForm/offer/OfferQuestion';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { LONGEST_TITLE, LONGEST_TYPED_TITLE } from '@/eventForm/title/compactTitle';
import { titleForCard } from '@/eventForm/title/offerTitle';
import { useTitle } from '@/eventForm/title/useTitle';
import { useForm } from '@/eventForm/useForm';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { StepFrame } from '../../frame/StepFrame';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { titleLabelsOf } from './titleLabels';
import { useApprovedMenus } from './useApprovedMenus';
import { useTitledOffer } from './useTitledOffer';

/** The second step: what the event is called. What a shop's title offers counts once it leads on. */
export default function TitleStep({ route }: ScreenProps<'EventAdd2'>) {
  const flow = useRegistrationOrchestrator(route);
  const { title, setTitle, typeTitle } = useTitle((written) => titleForCard(written));
  const sheet = useRef<BottomSheetHandle>(null);
  const labels = titleLabelsOf(flow.kind);
  const isSale = flow.kind === 'reward';
  const form = useForm();
  const approved = useApprovedMenus(flow.params);
  // The first step has proposed it by its name alone.
  const takeNamed = useEffectEvent(() =>
    proposeMenu(approved?.menus.find(({ name }) => name === form.productName) ?? null),
  );
  const isLoaded = isSale && approved !== null;
  useEffect(() => {
    if (isLoaded) takeNamed();
  }, [isLoaded]);
  const offer = useTitledOffer(title, approved?.menus ?? [], isSale);
  const decide = async (answer?: string) => {
    if (await offer.decide(answer)) await flow.goNext();
  };
  const obstacle = approved ? '' : '메뉴를 불러오고 있어요.';
  return (
    <StepFrame
      flow={flow}
      question={labels.pageTitle}
      obstacle={isSale ? flow.refusal || obstacle : ''}
      onNext={() => void decide()}
      // It still shows what counted before.
      showExecutivePreview={!offer.isOther}
    >
      <View style={pageStyles.card}>
        <StepTextField
          isRequired
          label={labels.fieldLabel}
          placeholder={labels.placeholder}
          missing={flow.refusal}
          returnKeyType="done"
          maxLength={LONGEST_TITLE}
          longest={LONGEST_TYPED_TITLE}
          value={title}
          onChangeText={typeTitle}
        />
        {labels.hint !== '' && <Text style={pageStyles.hint}>{labels.hint}</Text>}
        {offer.line !== '' && <Text style={[pageStyles.infoBox, pageStyles.infoText, styles.offer]}>{offer.line}</Text>}
      </View>
      <View>
        <HighlightPressable style={pageStyles.trigger} opacity={0.7} onPress={() => sheet.current?.present()}>
          <Text style={styles.badge}>AI</Text>
          <Text style={[pageStyles.triggerText, styles.action]}>{labels.aiButtonText}</Text>
          <Icon name="chevron-right" color={EVENT_ADD_UI.muted} />
        </HighlightPressable>
        <Text style={pageStyles.hint}>{t('RM_EVENTADD2_A97144B6')}</Text>
      </View>
      <OfferQuestion
        question={offer.question}
        onAnswer={(answer) => void decide(answer)}
        onClose={offer.closeQuestion}
      />
      <TitleRecommandBottomModal sheet={sheet} keyword={title} onApply={setTitle} />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 19,
    fontWeight: '800',
    color: EVENT_ADD_UI.cardBg,
    backgroundColor: EVENT_ADD_UI.primaryText,
  },
  action: { flex: 1 },
  offer: { marginTop: 12 },
});
