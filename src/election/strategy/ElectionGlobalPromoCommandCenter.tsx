import { StyleSheet, View } from 'react-native';
import { createDualContent } from '@/event/summaries';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { typePledge } from '../copy/ownPledge';
import { ElectionPledgeExecutiveBrief } from './ElectionPledgeExecutiveBrief';
import { ElectionPromoAutoSourcingBar } from './ElectionPromoAutoSourcingBar';
import { ESTIMATE_NOTE, type PromoType } from './estimates';
import type { AbTestCopy, CoreStrategy } from './recommendations';
import type { Strategy } from './useStrategy';

const TYPES: { type: PromoType; label: string }[] = [
  { type: 'policy', label: t('EVENT_ADD3_TYPE_PRODUCT_ELECTION') },
  { type: 'rally', label: t('RM_EVENTADD3_6AEDD0FC') },
];

const byPredictedCtr = (one: AbTestCopy, other: AbTestCopy) => other.predictedCtr - one.predictedCtr;

/** What was worked out for the candidate: the main points, the kind of promotion and its text, each to choose. */
export function ElectionGlobalPromoCommandCenter({ plan }: { plan: Strategy }) {
  const { strategy, type, pledge, chosenCopy } = plan;
  return (
    <>
      <View>
        <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
          {t('RM_EVENTADD3_COMMAND_HERO_TITLE')}
        </Text>
        <Text style={pageStyles.cardSubtitle}>{t('RM_EVENTADD3_COMMAND_HERO_SUB')}</Text>
      </View>
      {(!strategy || plan.stopWaiting) && (
        <ElectionPromoAutoSourcingBar phase={plan.phase} onStopWaiting={plan.stopWaiting} />
      )}
      {strategy && (
        <>
          <View style={pageStyles.infoBox}>
            <Text style={pageStyles.optionTitle}>{t('RM_EVENTADD3_EXEC_OVERVIEW_TITLE')}</Text>
            <Text style={pageStyles.optionText}>{t('RM_EVENTADD3_EXEC_OVERVIEW_SUB')}</Text>
            {strategy.draftLines.map((line) => (
              <Text key={line} style={styles.draft}>
                • {line}
              </Text>
            ))}
          </View>
          <View style={[pageStyles.card, styles.strategies]}>
            {strategy.coreStrategies.map((core) => (
              <StrategyRow key={core.id} {...core} />
            ))}
            <Text style={pageStyles.hint}>{ESTIMATE_NOTE}</Text>
          </View>
        </>
      )}
      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>{t('RM_EVENTADD3_COMMAND_TYPE_TITLE')}</Text>
        <View accessibilityRole="radiogroup" style={styles.types}>
          {TYPES.map(({ type: offered, label }) => (
            <TypeCard
              key={offered}
              label={label}
              isChosen={type === offered}
              isRecommended={strategy?.recommendedPromoType === offered}
              onPress={() => plan.chooseType(offered)}
            />
          ))}
        </View>
      </View>
      {strategy && (
        <View style={pageStyles.card}>
          <Text style={pageStyles.cardTitle}>{t('RM_EVENTADD3_COMMAND_AB_TITLE')}</Text>
          <Text style={pageStyles.cardSubtitle}>{t('RM_EVENTADD3_COMMAND_AB_SUB')}</Text>
          <Text style={pageStyles.hint}>{ESTIMATE_NOTE}</Text>
          <View accessibilityRole="radiogroup" style={styles.copies}>
            {[...strategy.abTestCopies].sort(byPredictedCtr).map((copy) => (
              <CopyCard
                key={copy.id}
                copy={copy}
                isChosen={copy === chosenCopy}
                onPress={() => plan.chooseCopy(copy)}
              />
            ))}
          </View>
        </View>
      )}
      {/* Voters of a meeting read it, too: nothing goes out that can't be seen here. */}
      <ElectionPledgeExecutiveBrief
        pledge={pledge}
        isWorking={plan.isWorking}
        onChange={typePledge}
        onWritten={plan.followPledge}
      />
    </>
  );
}

const StrategyRow = ({ rank, heatLabel, heatScore, title, summary }: CoreStrategy) => (
  <View>
    <View style={styles.head}>
      <Text style={styles.rank}>{t('RM_EVENTADD3_COMMAND_STRATEGY_RANK', { rank })}</Text>
      <Text style={styles.heat}>{`${heatLabel} · ${heatScore}%`}</Text>
    </View>
    <Text style={pageStyles.optionTitle}>{title}</Text>
    <Text style={pageStyles.optionText}>{summary}</Text>
  </View>
);

interface TypeCardProps {
  label: string;
  isChosen: boolean;
  isRecommended: boolean;
  onPress: () => void;
}

const TypeCard = ({ label, isChosen, isRecommended, onPress }: TypeCardProps) => (
  <HighlightPressable
    accessibilityRole="radio"
    accessibilityLabel={label}
    aria-checked={isChosen}
    style={[pageStyles.option, styles.type, isChosen && pageStyles.optionChosen]}
    opacity={0.8}
    onPress={onPress}
  >
    <Text style={styles.recommended}>{isRecommended ? t('RM_EVENTADD3_COMMAND_AI_RECOMMEND') : ' '}</Text>
    <Text style={[pageStyles.optionTitle, isChosen && pageStyles.optionTitleChosen]}>{label}</Text>
  </HighlightPressable>
);

interface CopyCardProps {
  copy: AbTestCopy;
  isChosen: boolean;
  onPress: () => void;
}

const CopyCard = ({ copy, isChosen, onPress }: CopyCardProps) => {
  const name = `${t('RM_EVENTADD3_COMMAND_AB_VARIANT', { label: copy.abLabel })} · ${copy.headline}`;
  return (
    <HighlightPressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      style={[pageStyles.option, isChosen && pageStyles.optionChosen]}
      opacity={0.8}
      onPress={onPress}
    >
      <View style={styles.head}>
        <Text style={[pageStyles.optionTitle, isChosen && pageStyles.optionTitleChosen]}>{name}</Text>
        <Text style={styles.rate}>{t('RM_EVENTADD3_COMMAND_PREDICTED_CTR', { ctr: copy.predictedCtr })}</Text>
      </View>
      <Text style={styles.text}>{createDualContent(copy.text, 'copywrite').summary_content}</Text>
    </HighlightPressable>
  );
};

const styles = StyleSheet.create({
  draft: { marginTop: 6, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.text },
  strategies: { gap: 16 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 8 },
  rank: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.muted },
  heat: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  types: { flexDirection: 'row', gap: 10, marginTop: 12 },
  type: { flex: 1, paddingHorizontal: 12, paddingTop: 8 },
  recommended: { fontSize: 12, lineHeight: 18, fontWeight: '800', color: '#1565C0' },
  copies: { gap: 10, marginTop: 12 },
  rate: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: QUILLORA_TOKENS.colors.successDark },
  text: { marginTop: 6, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.text },
});
