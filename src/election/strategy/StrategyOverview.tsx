/*
 * Shows the result of the sourcing in one card: a fold with introductory texts and the draft
 * lines, and beneath it either the progress bar or the core strategies. Strategy, phase and the
 * way to stop waiting come in from outside. The one thing kept here is whether the strategies are
 * opened, which Strategies holds for all its lines together and passes down to StrategyLine.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Fold } from '@/ui/controls/Fold';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { ElectionPromoAutoSourcingBar } from './ElectionPromoAutoSourcingBar';
import { ESTIMATE_NOTE } from './estimates';
import type { CoreStrategy } from './recommendations';
import type { Strategy } from './useStrategy';

/** What was worked out for the candidate, a line each until they ask for more. */
export function StrategyOverview({ strategy, phase, isWorking, stopWaiting }: Strategy) {
  // The bar wins over a strategy that is already there: while a new one is being worked out, the
  // old main points give way to it, but the old draft lines stay in the fold.
  return (
    <View style={[pageStyles.card, styles.card]}>
      <Fold title={t('RM_EVENTADD3_COMMAND_HERO_TITLE')} note={t('RM_EVENTADD3_EXEC_OVERVIEW_TITLE')} isNoteBeside>
        <View style={styles.overview}>
          <Text style={pageStyles.optionText}>{t('RM_EVENTADD3_COMMAND_HERO_SUB')}</Text>
          <Text style={pageStyles.optionText}>{t('RM_EVENTADD3_EXEC_OVERVIEW_SUB')}</Text>
          {strategy?.draftLines.map((line) => (
            <Text key={line} style={styles.draft}>
              • {line}
            </Text>
          ))}
        </View>
      </Fold>
      {/* One room for both, so that nothing moves when the strategies are there. */}
      <View style={styles.strategies}>
        {isWorking || !strategy ? (
          <ElectionPromoAutoSourcingBar phase={phase} onStopWaiting={stopWaiting} />
        ) : (
          <Strategies strategies={strategy.coreStrategies} />
        )}
      </View>
    </View>
  );
}

/**
 * The whole block is one pressable, so its lines open and close together. The note on estimates
 * comes with the opened lines, because that is when the heat scores appear.
 */
function Strategies({ strategies }: { strategies: CoreStrategy[] }) {
  // Lost when the progress bar takes this component's place, so a newly worked out strategy starts
  // closed.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <HighlightPressable aria-expanded={isOpen} opacity={0.6} style={styles.rows} onPress={() => setIsOpen(!isOpen)}>
      <View style={styles.lines}>
        {strategies.map((strategy) => (
          <StrategyLine key={strategy.id} {...strategy} isOpen={isOpen} />
        ))}
        {isOpen && <Text style={pageStyles.hint}>{ESTIMATE_NOTE}</Text>}
      </View>
      <Icon name={isOpen ? 'expand-less' : 'expand-more'} color={EVENT_ADD_UI.muted} />
    </HighlightPressable>
  );
}

/**
 * Closed, a strategy is its rank and a title cut to one line; opened, numberOfLines is undefined,
 * which lifts that limit, and the heat and summary follow. A second strategy with a score of 81
 * reads "화제 · 81%", since that label covers 78 to 87.
 */
const StrategyLine = ({ rank, title, summary, heatLabel, heatScore, isOpen }: CoreStrategy & { isOpen: boolean }) => (
  <View style={isOpen && styles.opened}>
    <View style={styles.line}>
      <Text style={styles.rank}>{t('RM_EVENTADD3_COMMAND_STRATEGY_RANK', { rank })}</Text>
      <Text numberOfLines={isOpen ? undefined : 1} style={styles.title}>
        {title}
      </Text>
    </View>
    {isOpen && (
      <>
        <Text style={styles.heat}>{`${heatLabel} · ${heatScore}%`}</Text>
        <Text style={pageStyles.optionText}>{summary}</Text>
      </>
    )}
  </View>
);

/**
 * The minimum height of 84 is about what three closed lines take: 3 × 24 of line height plus 2 × 6
 * of padding. The lower progress bar is centred in the same room.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 4 },
  overview: { paddingBottom: 12 },
  draft: { marginTop: 6, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.text },
  strategies: { minHeight: 84, justifyContent: 'center', borderTopWidth: 1, borderColor: EVENT_ADD_UI.border },
  rows: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6 },
  lines: { flex: 1 },
  opened: { marginBottom: 12 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  rank: { fontSize: 13, lineHeight: 24, fontWeight: '600', color: EVENT_ADD_UI.muted },
  title: { flex: 1, fontSize: 15, lineHeight: 24, fontWeight: '700', color: EVENT_ADD_UI.text },
  heat: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
