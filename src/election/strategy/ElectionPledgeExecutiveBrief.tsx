import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ELECTION_FIELD_LIMITS, type PledgeContent } from '@/event/summaries';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { LONGEST_PLEDGE_DRAFT } from '../copy/executiveContent';
import { useTypedText } from '../copy/useTypedText';

const { full, summary } = ELECTION_FIELD_LIMITS.pledge;

interface BriefProps {
  pledge: PledgeContent;
  /** A text is being written. */
  isWorking: boolean;
  onChange: (text: string) => void;
  /** The candidate has left the field. */
  onWritten: () => void;
}

/** The pledge as voters first see it. Opened, it is written there. */
export function ElectionPledgeExecutiveBrief({ pledge, isWorking, onChange, onWritten }: BriefProps) {
  const [isEditing, setIsEditing] = useState(false);
  const { full_content: text, impactLine } = pledge;
  return (
    <View style={pageStyles.card}>
      <View style={styles.head}>
        <View style={styles.title}>
          <Text style={styles.kicker}>{t(isEditing ? 'RM_EVENTADD3_EXEC_PREVIEW' : 'RM_EVENTADD3_EXEC_KICKER')}</Text>
          <Text style={pageStyles.cardTitle}>{t('RM_EVENTADD3_EB8A4565')}</Text>
        </View>
        <HighlightPressable style={styles.edit} opacity={0.6} onPress={() => setIsEditing(!isEditing)}>
          <Text style={styles.editText}>{isEditing ? '편집 닫기' : t('RM_EVENTADD3_EXEC_DETAIL_EDIT')}</Text>
        </HighlightPressable>
      </View>
      <Summary
        {...pledge}
        nothing={
          isWorking ? t('RM_EVENTADD3_EXEC_EMPTY') : '상세 편집에서 공약을 적거나, 위의 안 가운데 하나를 골라 주세요.'
        }
      />
      {isEditing ? (
        <Editor pledge={pledge} onChange={onChange} onWritten={onWritten} />
      ) : (
        text !== '' &&
        text !== impactLine && (
          <View style={styles.detail}>
            <Text style={pageStyles.fieldLabel}>{t('RM_EVENTADD3_EXEC_DETAIL_TITLE')}</Text>
            <Text numberOfLines={4} style={styles.text}>
              {text}
            </Text>
            <Text style={pageStyles.hint}>{t('RM_EVENTADD3_EXEC_DETAIL_NOTE')}</Text>
          </View>
        )
      )}
    </View>
  );
}

const Summary = ({ keywords, impactLine, summary_content, nothing }: PledgeContent & { nothing: string }) => (
  <>
    <View style={styles.keywords}>
      {(keywords.length > 0 ? keywords : [t('RM_EVENTADD3_EXEC_KEYWORD_FALLBACK')]).map((keyword) => (
        <Text key={keyword} style={[pageStyles.badge, styles.keyword]}>
          {keyword}
        </Text>
      ))}
    </View>
    <View style={styles.impact}>
      <Text style={pageStyles.optionText}>{t('RM_EVENTADD3_EXEC_IMPACT_LABEL')}</Text>
      <Text style={pageStyles.optionTitle}>{impactLine || summary_content || nothing}</Text>
    </View>
  </>
);

function Editor({ pledge, onChange, onWritten }: Omit<BriefProps, 'isWorking'>) {
  const entry = useTypedText(pledge.full_content, LONGEST_PLEDGE_DRAFT, onChange);
  return (
    <View style={styles.detail}>
      <StepTextField
        label={t('RM_EVENTADD3_EXEC_BRIEF_EDIT')}
        placeholder={t('RM_EVENTADD3_CC9018C7')}
        multiline
        maxLength={full}
        longest={LONGEST_PLEDGE_DRAFT}
        onBlur={onWritten}
        {...entry}
      />
      <Text style={pageStyles.hint}>
        {`${t('RM_EVENTADD3_EXEC_BRIEF_EDIT_HINT', { max: full })} ${t('RM_EVENTADD3_EXEC_SUMMARY_CAP', { max: summary })}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  kicker: { fontSize: 12, lineHeight: 18, fontWeight: '800', color: EVENT_ADD_UI.primaryText },
  edit: { minHeight: QUILLORA_TOKENS.layout.touchTarget, justifyContent: 'center', paddingLeft: 12 },
  editText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  keywords: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 12 },
  keyword: {
    paddingVertical: 4,
    borderRadius: 999,
  },
  impact: { marginTop: 12, paddingLeft: 12, borderLeftWidth: 3, borderColor: EVENT_ADD_UI.primary },
  detail: { marginTop: 16, paddingTop: 16, borderTopWidth: 1, borderColor: EVENT_ADD_UI.border },
  text: { fontSize: 14, lineHeight: 22, color: EVENT_ADD_UI.text },
});
