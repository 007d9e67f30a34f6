import { StyleSheet, View } from 'react-native';
import { chosenMenuOf } from '@/eventForm/offer/offerSubject';
import { rewardTypeOf } from '@/eventForm/rewardType';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { StepFrame } from '../../frame/StepFrame';
import { useIsLowScreen } from '../../frame/useIsLowScreen';
import { KioskMenuStrip } from '../offer/KioskMenuStrip';
import { pressDish } from '../title/pressDish';
import { CategoryAndRange } from './CategoryAndRange';
import { EventKindSelectorCard } from './EventKindSelectorCard';
import { QuilloraCampaignUSP } from './QuilloraCampaignUSP';
import { useStepOne } from './useStepOne';

interface ReachStepProps extends ScreenProps<'EventAdd1'> {
  /** Off where it can only be one. */
  asksForKind?: boolean;
}

/** The first step: what kind of event it is, what it is filed under, and who gets to see it. */
export default function ReachStep({ asksForKind = true, ...props }: ReachStepProps) {
  const { flow, eventKind, aiDetected, message, selectKind, leadsOn, goNext } = useStepOne(props);
  const form = useForm();
  const menu = chosenMenuOf(form);
  const isLow = useIsLowScreen();
  // News for the neighbourhood sell nothing, pay nobody and bring no customers.
  const isNews = flow.kind === 'region';
  const isAboutMenu = !isNews && eventKind === 'commerce';
  const promises = !isNews && rewardTypeOf(form) !== '' && <QuilloraCampaignUSP />;
  return (
    <StepFrame
      flow={flow}
      question=""
      onNext={goNext}
      aboveFooter={!isLow && promises}
      showExecutivePreview={false}
      opening={
        asksForKind &&
        !isNews && <EventKindSelectorCard selected={eventKind} aiDetected={aiDetected} onSelect={selectKind} />
      }
    >
      <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
        {flow.copy.pageTitle}
      </Text>
      {isAboutMenu && message !== '' && (
        <View style={[pageStyles.infoBox, styles.message]}>
          <Text style={pageStyles.optionTitle}>Agentic AI</Text>
          <Text style={pageStyles.infoText}>{message}</Text>
        </View>
      )}
      {isAboutMenu && (
        <KioskMenuStrip
          returnTo="EventAdd1"
          returnParams={flow.params}
          chosenId={menu?.subjectId}
          onApplyMenuItem={pressDish}
        />
      )}
      <CategoryAndRange isNext={leadsOn} />
      {isLow && promises}
    </StepFrame>
  );
}

// Another menu has a shorter text: the page would move under the finger that has chosen it.
const styles = StyleSheet.create({ message: { minHeight: 88 } });
