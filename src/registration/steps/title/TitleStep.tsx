import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { TitleRecommandBottomModal } from '@/eventForm/components/eventSuggestions';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { isProposalOutdated, settleText } from '@/eventForm/copy/offerRefusal';
import { readForm } from '@/eventForm/formFields';
import { writeTerms } from '@/eventForm/offer/writeOffer';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { LONGEST_TITLE, LONGEST_TYPED_TITLE } from '@/eventForm/title/compactTitle';
import { titleForCard } from '@/eventForm/title/offerTitle';
import { useTitle } from '@/eventForm/title/useTitle';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { StepFrame } from '../../frame/StepFrame';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { titleLabelsOf } from './titleLabels';

/** The second step: what the event is called. */
export default function TitleStep({ route }: ScreenProps<'EventAdd2'>) {
  const flow = useRegistrationOrchestrator(route);
  const { title, setTitle, typeTitle, tidy } = useTitle((written) => titleForCard(written));
  const sheet = useRef<BottomSheetHandle>(null);
  const labels = titleLabelsOf(flow.kind);
  const goNext = async () => {
    tidy();
    // The next step then asks what is taken off.
    if (isProposalOutdated(readForm())) writeTerms({ off: undefined });
    if (await settleText('title')) await flow.goNext();
  };
  return (
    <StepFrame flow={flow} question={labels.pageTitle} onNext={goNext}>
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
      </View>
      <View>
        <HighlightPressable style={pageStyles.trigger} opacity={0.7} onPress={() => sheet.current?.present()}>
          <Text style={styles.badge}>AI</Text>
          <Text style={[pageStyles.triggerText, styles.action]}>{labels.aiButtonText}</Text>
          <Icon name="chevron-right" color={EVENT_ADD_UI.muted} />
        </HighlightPressable>
        <Text style={pageStyles.hint}>{t('RM_EVENTADD2_A97144B6')}</Text>
      </View>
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
});
