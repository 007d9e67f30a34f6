/*
 * Lists the proposed promotion texts as radio rows inside a fold, or shows a notice while there is
 * no strategy. The texts, the chosen one and the way to choose come from the Strategy object, so
 * nothing is stored here. The copies are sorted by predicted rate and drawn by CopyRow, and a
 * press hands the whole copy to chooseCopy.
 */
import { StyleSheet, View } from 'react-native';
import { createDualContent } from '@/event/summaries';
import { RadioRow } from '@/eventForm/components/RadioRow';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Fold } from '@/ui/controls/Fold';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ESTIMATE_NOTE } from './estimates';
import type { AbTestCopy } from './recommendations';
import type { Strategy } from './useStrategy';

/**
 * Highest rate first: for 4.1 and 6.3 the result is positive, so 6.3 moves ahead. Sorting works in
 * place, hence the spread where this is used, which leaves the strategy's own order alone. The
 * letters A, B and C follow that order, so the rows may read B, A, C.
 */
const byPredictedCtr = (one: AbTestCopy, other: AbTestCopy) => other.predictedCtr - one.predictedCtr;

/** The texts that the app proposes, for who would rather choose than write. */
export const PromoCopies = ({ strategy, chosenCopy, chooseCopy }: Strategy) => (
  <Fold title={t('RM_EVENTADD3_COMMAND_AB_TITLE')}>
    {strategy ? (
      <>
        <Text style={pageStyles.optionText}>{`${t('RM_EVENTADD3_COMMAND_AB_SUB')} ${ESTIMATE_NOTE}`}</Text>
        <View accessibilityRole="radiogroup">
          {[...strategy.abTestCopies].sort(byPredictedCtr).map((copy) => (
            <CopyRow key={copy.id} copy={copy} isChosen={copy === chosenCopy} onPress={() => chooseCopy(copy)} />
          ))}
        </View>
      </>
    ) : (
      <Text style={pageStyles.optionText}>{t('RM_EVENTADD3_EXEC_EMPTY')}</Text>
    )}
  </Fold>
);

interface CopyRowProps {
  copy: AbTestCopy;
  /**
   * Decided by identity, not by id: a copy from an earlier strategy marks no row, even where its
   * id is the same.
   */
  isChosen: boolean;
  onPress: () => void;
}

const CopyRow = ({ copy, isChosen, onPress }: CopyRowProps) => {
  const name = `${t('RM_EVENTADD3_COMMAND_AB_VARIANT', { label: copy.abLabel })} · ${copy.headline}`;
  const rate = t('RM_EVENTADD3_COMMAND_PREDICTED_CTR', { ctr: copy.predictedCtr });
  // For display only: a press passes on the copy with its own text, not this result.
  const text = createDualContent(copy.text, 'copywrite').summary_content;
  return (
    <RadioRow name={`${name}, ${rate}, ${text}`} isChosen={isChosen} style={styles.row} onPress={onPress}>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={pageStyles.optionTitle}>{name}</Text>
          <Text style={styles.rate}>{rate}</Text>
        </View>
        <Text style={styles.text}>{text}</Text>
      </View>
    </RadioRow>
  );
};

const styles = StyleSheet.create({
  row: {
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: EVENT_ADD_UI.border,
  },
  texts: { flex: 1 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 8 },
  rate: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: QUILLORA_TOKENS.colors.successDark },
  text: { marginTop: 2, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.text },
});
