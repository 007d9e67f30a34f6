import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { CopyKey } from '@/ui/copy/t';
import { t } from '@/ui/copy/t';
import { SOURCING_PHASES, type SourcingPhase } from './autoSourcing';

const TEXTS: Record<SourcingPhase, CopyKey> = {
  nec_connect: 'RM_EVENTADD3_AUTO_PHASE_NEC',
  nec_fetch: 'RM_EVENTADD3_AUTO_PHASE_NEC',
  nec_merge: 'RM_EVENTADD3_AUTO_PHASE_NEC',
  pdf_analyze: 'RM_EVENTADD3_AUTO_PHASE_PDF',
  highlights: 'RM_EVENTADD3_AUTO_PHASE_AI',
  ai_strategy: 'RM_EVENTADD3_AUTO_PHASE_AI',
  done: 'RM_EVENTADD3_AUTO_PHASE_DONE',
};

interface ElectionPromoAutoSourcingBarProps {
  phase: SourcingPhase;
  /** Goes on with what is there. */
  onStopWaiting?: () => void;
}

/** How far the strategy is that is being worked out. */
export const ElectionPromoAutoSourcingBar = ({ phase, onStopWaiting }: ElectionPromoAutoSourcingBarProps) => (
  <View role="status" style={pageStyles.card}>
    <View style={styles.head}>
      <Text style={[pageStyles.optionTitle, styles.title]}>{t('RM_EVENTADD3_AUTO_SOURCING_TITLE')}</Text>
      <Text style={styles.percent}>{`${SOURCING_PHASES[phase]}%`}</Text>
    </View>
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${SOURCING_PHASES[phase]}%` }]} />
    </View>
    <Text style={pageStyles.optionText}>{t(TEXTS[phase])}</Text>
    {onStopWaiting && (
      <HighlightPressable opacity={0.6} style={styles.button} onPress={onStopWaiting}>
        <Text style={styles.buttonText}>기다리지 않고 계속하기</Text>
      </HighlightPressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 12 },
  title: { flex: 1 },
  percent: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: EVENT_ADD_UI.primaryText },
  track: {
    height: 8,
    marginVertical: 10,
    borderRadius: 4,
    backgroundColor: EVENT_ADD_UI.border,
    overflow: 'hidden',
  },
  button: { alignSelf: 'center', justifyContent: 'center', minHeight: 48, paddingHorizontal: 16 },
  buttonText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  fill: { height: '100%', borderRadius: 4, backgroundColor: EVENT_ADD_UI.primary },
});
