/*
 * Draws the progress of a strategy as a title with a percentage, a filling track and a text for
 * the step at hand. It keeps no state: the phase that comes in picks a number from
 * SOURCING_PHASES, which serves as both figure and width, and a text from TEXTS. Where a callback
 * is given, a button beside that text lets the candidate stop waiting.
 */
import { StyleSheet, View } from 'react-native';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { CopyKey } from '@/ui/copy/t';
import { t } from '@/ui/copy/t';
import { SOURCING_PHASES, type SourcingPhase } from './autoSourcing';

/**
 * Seven phases share four texts, so the percentage can move while the words stay: 8, 22 and 42
 * percent show the same one. Record makes a phase that is added to SOURCING_PHASES a type error
 * until it has a text here.
 */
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
  <View role="status" aria-live="polite" style={styles.bar}>
    <View style={styles.line}>
      <Text style={styles.title}>{t('RM_EVENTADD3_AUTO_SOURCING_TITLE')}</Text>
      <Text style={styles.percent}>{`${SOURCING_PHASES[phase]}%`}</Text>
    </View>
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${SOURCING_PHASES[phase]}%` }]} />
    </View>
    <View style={styles.line}>
      <Text style={styles.phase}>{t(TEXTS[phase])}</Text>
      {onStopWaiting && (
        <HighlightPressable opacity={0.6} hitSlop={12} onPress={onStopWaiting}>
          <Text style={styles.percent}>기다리지 않고 계속하기</Text>
        </HighlightPressable>
      )}
    </View>
  </View>
);

/**
 * The fill's width is a percentage of the track, whose hidden overflow keeps it inside the rounded
 * ends.
 */
const styles = StyleSheet.create({
  bar: { gap: 6, paddingVertical: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  title: { flex: 1, fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.text },
  phase: { flex: 1, fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  percent: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: EVENT_ADD_UI.primaryText },
  track: { height: 6, borderRadius: 3, backgroundColor: EVENT_ADD_UI.border, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 3, backgroundColor: EVENT_ADD_UI.primary },
});
