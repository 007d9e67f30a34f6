/*
 * Lets a candidate type the promotion's introduction, look at examples, or have the text written
 * anew. The text lives in the shared form under introduce, not in the component: typing goes
 * through changeIntroduction, and the new value comes back through useFormField. That one value
 * feeds the agreement wrapper, the text field, the counter and the writing hook. Going on first
 * stores the trimmed text and then moves the flow ahead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createDualContent, ELECTION_FIELD_LIMITS } from '@/event/summaries';
import { IntroductionExamples } from '@/eventForm/components/IntroductionExamples';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { OwnTextAgreement } from '../copy/OwnTextAgreement';
import { ElectionAiCopyPanel } from './ElectionAiCopyPanel';
import { introduceExample } from './introduceExample';
import { changeIntroduction, INTRODUCTION_LENGTH } from './introduction';
import { useWrittenIntroduction } from './useWrittenIntroduction';

/** What voters read of the promotion, in the candidate's own words or the assistant's. */
export default function IntroductionStep({ route }: ScreenProps<'EventAdd8'>) {
  const flow = useRegistrationOrchestrator(route);
  // The setter that useFormField also returns is left out on purpose of consistency:
  // changeIntroduction writes the form, the executive content and the followed pledges together,
  // and setting the form alone would leave the other two behind.
  const [introduce] = useFormField('introduce');
  const [isShowingExamples, setIsShowingExamples] = useState(false);
  const { isWriting, writeAnew } = useWrittenIntroduction(flow.params, introduce);
  const { most } = INTRODUCTION_LENGTH;
  // Used by goOn only. The counter measures the untrimmed text, so five letters with a space at
  // both ends count as 7 on the screen but are stored as 5.
  const written = introduce.trim();
  // Derived again at each render, so the first half of the counter follows the summary made from
  // the text, while the second half follows the text itself.
  const summary = createDualContent(introduce, 'introduce').summary_content;
  // Serves twice: as the visible heading with the star, and as the accessibility label of the text
  // field, whose own label is blank.
  const label = t('RM_EVENTADD8_13DAE2C7');

  // The trimmed text has to be stored before the flow moves, since goNext isn't handed the text.
  const goOn = () => {
    changeIntroduction(written);
    void flow.goNext();
  };
  return (
    <>
      <StepFrame flow={flow} title={t('RM_EVENTADD8_971E92A0')} question={t('RM_EVENTADD8_CBE968B6')} onNext={goOn}>
        <OwnTextAgreement field="introduce" text={introduce}>
          <View style={pageStyles.card}>
            <View style={styles.head}>
              <Text style={pageStyles.optionTitle}>
                {label}
                <Text style={pageStyles.star}> *</Text>
              </Text>
              <HighlightPressable opacity={0.6} style={styles.examples} onPress={() => setIsShowingExamples(true)}>
                <Text style={styles.examplesText}>{t('RM_EVENTADD8_JSX_8E7E6553')}</Text>
              </HighlightPressable>
            </View>
            <StepTextField
              multiline
              numberOfLines={8}
              label=""
              accessibilityLabel={label}
              placeholder={t('RM_EVENTADD8_81E06136')}
              longest={most}
              value={introduce}
              onChangeText={(text) => changeIntroduction(text)}
            />
            <Text style={styles.counter}>
              {`요약 ${summary.length}/${ELECTION_FIELD_LIMITS.introduce.summary} · 상세 ${introduce.length}/${most}`}
            </Text>
          </View>
        </OwnTextAgreement>
        <ElectionAiCopyPanel
          label={t('RM_EVENTADD8_6981AD0D')}
          hint={t('RM_EVENTADD8_2DEFBF2B')}
          loading={isWriting}
          onRegenerate={() => void writeAnew()}
        />
      </StepFrame>
      <IntroductionExamples
        examples={introduceExample}
        visible={isShowingExamples}
        onClose={() => setIsShowingExamples(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  examples: { minHeight: 44, justifyContent: 'center', paddingLeft: 12 },
  examplesText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  counter: { marginTop: 6, fontSize: 13, lineHeight: 19, textAlign: 'right', color: EVENT_ADD_UI.muted },
});
