/*
 * Draws the step in which a candidate picks a category and the place where the promotion is shown.
 * The category goes straight into the shared form, while useReach holds the range and region and
 * hands them to LocationSection. On opening, the step marks the form as an election promotion, and
 * whenever it is in front it checks that there is a candidate. StepFrame and the guard work with
 * the same flow, whose goNext leads on.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CategorySheet } from '@/eventForm/components/CategorySheet';
import { PickerField } from '@/eventForm/components/PickerField';
import { writeForm } from '@/eventForm/formFields';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useFormField } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { correctionOf } from '@/registration/funnel/stepMoves';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { guardElectionCandidateDataOnEventAdd1 } from '../identity/candidateData';
import { LocationSection } from './LocationSection';
import { ELECTION_EVENTADD_STRATEGIC_CATEGORIES } from './strategicCategories';
import { useReach } from './useReach';

/** The first step for a candidate: what the promotion is about, and which voters see it first. */
export default function CandidateReachStep({ route }: ScreenProps<'EventAdd1'>) {
  const flow = useRegistrationOrchestrator(route);
  // An empty string until a row is chosen, so the name is read only after a check.
  const [category, setCategory] = useFormField('category');
  const navigation = useNavigation();
  const reach = useReach(flow.params, correctionOf(navigation) !== null);
  // The step only ever opens the sheet, so the ref asks for no more than present.
  const sheet = useRef<Pick<BottomSheetHandle, 'present'>>(null);
  // Whatever a former registration was about, a candidate sells nothing.
  useEffect(() => writeForm({ eventKind: 'community', communityType: 'election' }), []);

  // A link may open this step without any candidate.
  useWhileInFront(() => void guardElectionCandidateDataOnEventAdd1(navigation, flow.params));

  // goNext is given the same two values that the effect above writes into the form. CategorySheet
  // stays mounted outside the card and shows itself when the field calls present.
  return (
    <StepFrame
      flow={flow}
      onNext={() => void flow.goNext({ eventKind: 'community', communityType: 'election' })}
      showExecutivePreview={false}
    >
      <View style={pageStyles.card}>
        <Text style={[pageStyles.cardSubtitle, styles.guide]}>{t('RM_EVENTADD1_JSX_5899F019')}</Text>
        <PickerField
          label={t('EVENT_ADD1_CATEGORY_LABEL')}
          isRequired
          value={category ? category.name : ''}
          placeholder={t('EVENT_ADD1_CATEGORY_PLACEHOLDER')}
          onPress={() => sheet.current?.present()}
        />
      </View>
      <LocationSection reach={reach} />
      <CategorySheet
        ref={sheet}
        title="홍보 카테고리 선택"
        categories={ELECTION_EVENTADD_STRATEGIC_CATEGORIES}
        category={category}
        onChoose={setCategory}
      />
    </StepFrame>
  );
}

/**
 * Comes after cardSubtitle in the style array, so these margins win.
 */
const styles = StyleSheet.create({ guide: { marginTop: 0, marginBottom: 16 } });
