import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { lettersIn } from '@/core/text/letters';
import { AuthorMark } from '@/event/candidates/AuthorMark';
import type { Author } from '@/event/candidates/candidacy';
import { ELECTION_FIELD_LIMITS, type PledgeContent } from '@/event/summaries';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Fold } from '@/ui/controls/Fold';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { LONGEST_PLEDGE_DRAFT } from '../copy/executiveContent';
import { useTypedText } from '../copy/useTypedText';

const { full, summary } = ELECTION_FIELD_LIMITS.pledge;

const FEWEST_LINES = 3;
/** So many letters stand on a line of a narrow phone. */
const LINE = 18;

/** The field grows with its text. */
const linesOf = (text: string) =>
  Math.max(
    FEWEST_LINES,
    text.split('\n').reduce((count, line) => count + Math.max(1, Math.ceil(lettersIn(line) / LINE)), 0),
  );

interface BriefProps {
  pledge: PledgeContent;
  /** Whose words stand there. */
  author: Author;
  onChange: (text: string) => void;
  /** The candidate has left the field, with something new in it. */
  onWritten: () => void;
}

/** Where the pledges are written, a line each, and how voters first see them. */
export function ElectionPledgeExecutiveBrief({ pledge, author, onChange, onWritten }: BriefProps) {
  const { full_content: text, impactLine } = pledge;
  const seen = useRef(text);
  const entry = useTypedText(text, LONGEST_PLEDGE_DRAFT, onChange);
  const leave = () => {
    if (text !== seen.current) onWritten();
    seen.current = text;
  };
  return (
    <View>
      <Text style={pageStyles.cardTitle}>{t('RM_EVENTADD3_EB8A4565')}</Text>
      <Text style={styles.guide}>{`${t('RM_EVENTADD3_EXEC_BRIEF_EDIT')} · 한 줄에 공약 하나씩 적어 주세요.`}</Text>
      <StepTextField
        label=""
        accessibilityLabel={t('RM_EVENTADD3_EXEC_BRIEF_EDIT')}
        placeholder={t('RM_EVENTADD3_CC9018C7')}
        multiline
        numberOfLines={linesOf(entry.value)}
        longest={LONGEST_PLEDGE_DRAFT}
        onBlur={leave}
        {...entry}
      />
      <View style={styles.foot}>
        <AuthorMark author={author} />
        <Text style={[styles.counter, lettersIn(text) > full && styles.full]}>{`${lettersIn(text)}/${full}`}</Text>
      </View>
      <Text style={pageStyles.hint}>
        {`${t('RM_EVENTADD3_EXEC_BRIEF_EDIT_HINT', { max: full })} ${t('RM_EVENTADD3_EXEC_SUMMARY_CAP', { max: summary })}`}
      </Text>
      {impactLine !== '' && (
        <View style={styles.preview}>
          <Fold title={t('RM_EVENTADD3_EXEC_PREVIEW')} note={impactLine} isNoteBeside>
            <Summary {...pledge} />
          </Fold>
        </View>
      )}
    </View>
  );
}

const Summary = ({ keywords, impactLine }: PledgeContent) => (
  <View style={styles.summary}>
    <View style={styles.keywords}>
      {(keywords.length > 0 ? keywords : [t('RM_EVENTADD3_EXEC_KEYWORD_FALLBACK')]).map((keyword) => (
        <Text key={keyword} style={pageStyles.badge}>
          {keyword}
        </Text>
      ))}
    </View>
    <Text style={pageStyles.optionText}>{t('RM_EVENTADD3_EXEC_IMPACT_LABEL')}</Text>
    <Text style={pageStyles.optionTitle}>{impactLine}</Text>
  </View>
);

const styles = StyleSheet.create({
  guide: { marginBottom: 8, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, marginTop: 6 },
  counter: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  full: { fontWeight: '700', color: EVENT_ADD_UI.counterWarn },
  preview: { marginTop: 12, borderTopWidth: 1, borderColor: EVENT_ADD_UI.border },
  summary: { paddingBottom: 8 },
  keywords: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
