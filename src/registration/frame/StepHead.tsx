import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { SteadyText } from '@/ui/controls/SteadyText';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { PremiumDraftHeader, type PremiumDraftHeaderProps } from './PremiumDraftHeader';
import { EventAddProgress, type EventAddProgressProps } from './StepProgress';

/** Stands above each step, and above the pages that lead to the first: what it is called, and how far one has come. */
export function StepHead({ screen, kind, onStepPress, ...header }: PremiumDraftHeaderProps & EventAddProgressProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.head, { paddingTop: top }]}>
      <SteadyText>
        <View style={styles.column}>
          <PremiumDraftHeader {...header} />
          <EventAddProgress {...{ screen, kind, onStepPress }} />
        </View>
      </SteadyText>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: EVENT_ADD_UI.cardBg },
  column: { width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH, alignSelf: 'center' },
});
