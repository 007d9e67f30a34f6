import { type ReactNode, type RefObject, useRef } from 'react';
import { Platform, type ScrollViewInstance } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { keyboardHeightState } from '@/core/atoms/settings';
import { FloatingFooter, type FloatingFooterProps } from '@/eventForm/components/FloatingFooter';
import { NextPlaceContext, useNextInView } from '@/eventForm/components/NextToFill';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useFormField } from '@/eventForm/useForm';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarredScroll } from '@/ui/controls/BarredScroll';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TemporarySaveButton } from '../drafts/TemporarySaveButton';
import { correctionOf } from '../funnel/stepMoves';
import type { RegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { companyPartOf } from '../parts/companyPart';
import { CandidateHelp } from './CandidateHelp';
import { EventAddExecutivePreviewStrip } from './EventAddExecutivePreviewStrip';
import { GeneralEventJourney } from './GeneralEventJourney';
import { StepHead } from './StepHead';
import { EventAddStepNarration } from './StepNarration';

interface StepFrameProps extends Partial<Pick<FloatingFooterProps, 'nextText' | 'readyText' | 'isNextActive'>> {
  /** What `useRegistrationOrchestrator` gave the step. */
  flow: RegistrationOrchestrator;
  children: ReactNode;
  /** What this visit still waits for beside the rules of the step: a decision, or something that is being prepared. */
  obstacle?: string;
  /** Said while the rules of the step are broken, in place of their own sentence. */
  hint?: string;
  /** Where the step has something to do or to ask before it goes on. */
  onNext?: () => void;
  /** In place of the step's usual title. */
  title?: string;
  /** In place of the question that the step usually asks; empty where the content asks it. */
  question?: string;
  /** The spoken guide of the step, by itself or only when it is asked. */
  narration?: 'spoken' | 'onRequest';
  /** Above the help for general events, which would push it from under the finger that has asked for one. */
  opening?: ReactNode;
  /** For a step that leads to a part of its content. */
  scrollRef?: RefObject<ScrollViewInstance | null>;
  /** Stays in sight while the content scrolls. */
  aboveFooter?: ReactNode;
  /** Off where the content shows the event itself. */
  showExecutivePreview?: boolean;
}

const WAY_BACK = { preview: '미리보기로 돌아가기', application: '등록 신청으로 돌아가기' };

/** What all steps of a registration have in common: the ways out, back and on, and the place of this one. */
export function StepFrame({
  flow,
  children,
  obstacle = '',
  hint,
  onNext,
  title,
  question,
  narration,
  opening,
  scrollRef,
  aboveFooter,
  showExecutivePreview = true,
  isNextActive = true,
  ...footer
}: StepFrameProps) {
  const ownScroller = useRef<ScrollViewInstance>(null);
  const scroller = scrollRef ?? ownScroller;
  const { setPlace, scrollProps } = useNextInView(scroller);
  const correction = correctionOf(useNavigation());
  const [logo] = useFormField('logo');
  const heading = question ?? flow.copy.pageTitle;
  const company = companyPartOf(flow.params);
  const isGeneral = flow.kind === 'community' || flow.kind === 'region';
  // The keyboard leaves room for little more than the field.
  const isTyping = useAtomValue(keyboardHeightState) > 0;
  return (
    <AboveKeyboard style={pageStyles.screen}>
      <BarredScroll
        {...scrollProps}
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        // In a browser every scrolling counts as a drag, also that which follows the typing: it took the focus away.
        keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
        head={
          <StepHead
            screen={flow.screen}
            kind={flow.kind}
            title={title ?? flow.copy.stepTitle}
            onCancel={flow.leave}
            rightSlot={<TemporarySaveButton />}
            symbolThumbnailUri={flow.kind === 'election' ? logo : undefined}
            onStepPress={flow.goTo}
          />
        }
        foot={
          <>
            {!isTyping && <SteadyText>{aboveFooter}</SteadyText>}
            <FloatingFooter
              {...footer}
              {...(correction && { nextText: WAY_BACK[correction], readyText: '' })}
              onBack={flow.goBack}
              onNext={onNext ?? (() => void flow.goNext())}
              refusal={obstacle || (flow.refusal && (hint ?? flow.refusal))}
              isNextActive={isNextActive && flow.refusal === '' && obstacle === ''}
            >
              {showExecutivePreview && !isTyping && <EventAddExecutivePreviewStrip />}
            </FloatingFooter>
          </>
        }
        contentStyle={pageStyles.column}
      >
        <NextPlaceContext value={setPlace}>
          {company && <company.SampleNotice sample={flow.params.sampleEventCard} />}
          {narration && <EventAddStepNarration step={flow.copy.progress} autoPlay={narration === 'spoken'} />}
          {opening}
          {isGeneral && <GeneralEventJourney flow={flow} />}
          {heading !== '' && (
            <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
              {heading}
            </Text>
          )}
          {children}
          <CandidateHelp {...flow} />
        </NextPlaceContext>
      </BarredScroll>
    </AboveKeyboard>
  );
}
