import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { keyboardHeightState } from '@/core/atoms/settings';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { FloatingFooter } from '../components/FloatingFooter';
import { PremiumDraftHeader } from '../components/PremiumDraftHeader';
import { EventAddProgress } from '../components/StepProgress';
import { TemporarySaveButton } from '../drafts/TemporarySaveButton';
import type { RegistrationOrchestrator } from './useRegistrationOrchestrator';

interface StepFrameProps {
  /** What `useRegistrationOrchestrator` gave the step. */
  flow: RegistrationOrchestrator;
  children: ReactNode;
  /** What is still missing, as a sentence to the advertiser. The next step opens as soon as nothing is. */
  refusal?: string;
  /** Where the step has something to do or to ask before it goes on. */
  onNext?: () => void;
  /** In place of the step's usual title. */
  title?: string;
  /** In place of the question that the step usually asks; empty where the content asks it. */
  question?: string;
  nextText?: string;
  /** Off where the content shows the event itself. */
  showExecutivePreview?: boolean;
}

/** What all steps of a registration have in common: the ways out, back and on, and the place of this one. */
export function StepFrame({
  flow,
  children,
  refusal = '',
  onNext,
  title,
  question,
  nextText,
  showExecutivePreview = true,
}: StepFrameProps) {
  const { top } = useSafeAreaInsets();
  const heading = question ?? flow.copy.pageTitle;
  const isTyping = useAtomValue(keyboardHeightState) > 0;
  return (
    <KeyboardAvoidingView behavior="padding" enabled={Platform.OS !== 'web'} style={[styles.page, { paddingTop: top }]}>
      <View style={styles.column}>
        <PremiumDraftHeader
          title={title ?? flow.copy.stepTitle}
          onCancel={flow.leave}
          rightSlot={<TemporarySaveButton />}
        />
        <EventAddProgress screen={flow.screen} kind={flow.kind} onStepPress={flow.goTo} />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        style={styles.scroll}
        contentContainerStyle={[styles.column, styles.content]}
      >
        {heading !== '' && (
          <Text role="heading" aria-level={2} style={styles.question}>
            {heading}
          </Text>
        )}
        {children}
      </ScrollView>
      <FloatingFooter
        onBack={flow.goBack}
        onNext={onNext ?? (() => void flow.goNext())}
        refusal={refusal}
        nextText={nextText}
        showExecutivePreview={showExecutivePreview && !isTyping}
      />
    </KeyboardAvoidingView>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  column: { width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH, alignSelf: 'center' },
  scroll: { flex: 1 },
  content: { flexGrow: 1, paddingTop: spacing.sm, paddingBottom: spacing.xl, paddingHorizontal: spacing.lg },
  question: { marginBottom: spacing.lg, fontSize: 22, lineHeight: 31, fontWeight: '700', color: colors.ink },
});
