import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { electionOf } from '@/event/candidates/candidacy';
import { ELECTION_FIELD_LIMITS } from '@/event/summaries';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Section } from '@/participation/eventPage/Section';
import { SwitchRow } from '@/ui/controls/SwitchRow';
import { Text } from '@/ui/controls/Text';
import { type CopyKey, t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { EditableEvent } from '../editor/editableEvent';
import { changeEditedEvent } from '../editor/editedEvent';
import type { ElectionBlock, ElectionText, QuizBlock } from './electionBlock';
import { changeElectionText, changePledges } from './electionChanges';

interface TextRow {
  field: ElectionText;
  label: CopyKey;
  placeholder?: CopyKey;
  inputMode?: 'numeric' | 'url';
  maxLength?: number;
}

const ABOUT_CANDIDATE: TextRow[] = [
  { field: 'candidateName', label: 'RM_ADEVENTPAGEEDIT_C1517DE5', placeholder: 'RM_ADEVENTPAGEEDIT_437B538F' },
  { field: 'partyName', label: 'RM_ELECTIONLIST_769CF4C9' },
  { field: 'region', label: 'RM_ADEVENTPAGEEDIT_JSX_4433AE3F' },
  {
    field: 'sgId',
    label: 'RM_ADEVENTPAGEEDIT_JSX_B429DFF2',
    placeholder: 'RM_ADEVENTPAGEEDIT_B2FDA30B',
    inputMode: 'numeric',
  },
  { field: 'electionTypeCode', label: 'RM_ADEVENTPAGEEDIT_JSX_46B230F4', inputMode: 'numeric' },
  { field: 'candidateId', label: 'RM_ADEVENTPAGEEDIT_JSX_359E9212' },
  { field: 'sdName', label: 'RM_ADEVENTPAGEEDIT_JSX_FC63FA62' },
  { field: 'sggName', label: 'RM_ADEVENTPAGEEDIT_JSX_5E95B3AE' },
  { field: 'wiwName', label: 'RM_ADEVENTPAGEEDIT_JSX_92D4270B' },
  { field: 'posterUrl', label: 'RM_ADEVENTPAGEEDIT_JSX_A3E74484', inputMode: 'url' },
];

/** What voters make of the number above. */
function aboutElection(block: ElectionBlock): string {
  const election = electionOf({ election_meta: block });
  return election
    ? `선거 ID에 따라 유권자에게 ‘${election}’로 안내됩니다.`
    : '지금 선거 ID로는 유권자에게 선거 이름이 표시되지 않습니다.';
}

const CHOICES: CopyKey[] = [
  'RM_ADEVENTPAGEEDIT_56E1B980',
  'RM_ADEVENTPAGEEDIT_2E026AC6',
  'RM_ADEVENTPAGEEDIT_9A18AC82',
  'RM_ADEVENTPAGEEDIT_D71DEFD7',
];

const LONGEST_PROFILE = ELECTION_FIELD_LIMITS.profile.full;

interface ElectionSectionProps {
  event: EditableEvent;
  isEditing: boolean;
}

/** What makes an event the promotion of a candidate; shops have none of it. */
export function ElectionSection({ event, isEditing }: ElectionSectionProps) {
  const { election_mode, election_meta: block, quiz_json: quiz } = event;
  if (!block) return null;
  const textField = ({ field, label, placeholder, ...limits }: TextRow, isLong = false) => (
    <Field
      key={field}
      isEditing={isEditing}
      label={t(label)}
      placeholder={placeholder && t(placeholder)}
      {...limits}
      multiline={isLong}
      value={block[field]}
      onChangeText={(text) => changeEditedEvent(changeElectionText(event, field, text))}
    />
  );
  const mode = t('RM_ADEVENTPAGEEDIT_JSX_B6E03F21');
  return (
    <Section title={t('RM_ADEVENTPAGEEDIT_JSX_1A2F90CB')} gap={isEditing ? spacing.lg : spacing.sm}>
      <SwitchRow
        label={mode}
        disabled={!isEditing}
        value={election_mode}
        onChange={(isOn) => changeEditedEvent({ election_mode: isOn })}
      >
        <Text style={pageStyles.optionTitle}>{mode}</Text>
      </SwitchRow>
      {election_mode && (
        <>
          {ABOUT_CANDIDATE.map((row) => textField(row))}
          <Text style={pageStyles.hint}>{aboutElection(block)}</Text>
          <Text style={pageStyles.hint}>
            NEC 연동 자동 필드입니다. 서버 측 동기화 버튼은 추후 관리자 콘솔에서 연결됩니다.
          </Text>
          {textField({ field: 'pledgeSummary', label: 'RM_ADEVENTPAGEEDIT_JSX_F2359E2F' }, true)}
          <Field
            multiline
            isEditing={isEditing}
            label={t('RM_ADEVENTPAGEEDIT_JSX_A70F07B6')}
            value={block.pledges.join('\n')}
            onChangeText={(text) => changeEditedEvent(changePledges(event, text))}
          />
          {textField({ field: 'pdfUrl', label: 'RM_ADEVENTPAGEEDIT_JSX_3FE601A1', inputMode: 'url' })}
          {textField({ field: 'profileText', label: 'RM_EVENTADD7_PROFILE_SECTION', maxLength: LONGEST_PROFILE }, true)}
          {quiz && <QuizFields quiz={quiz} isEditing={isEditing} />}
        </>
      )}
    </Section>
  );
}

function QuizFields({ quiz, isEditing }: { quiz: QuizBlock; isEditing: boolean }) {
  const { question, choices, correctIndex } = quiz;
  const change = (values: Partial<QuizBlock>) => changeEditedEvent({ quiz_json: { ...quiz, ...values } as QuizBlock });
  const field = (name: CopyKey, value: string, onChangeText: (text: string) => void) => (
    <Field
      key={name}
      isEditing={isEditing}
      label=""
      accessibilityLabel={t(name)}
      placeholder={t(name)}
      value={value}
      onChangeText={onChangeText}
    />
  );
  return (
    <>
      <View style={styles.quiz}>
        <Text style={pageStyles.fieldLabel}>{t('RM_ADEVENTPAGEEDIT_JSX_5054C2B0')}</Text>
        {field('RM_ADEVENTPAGEEDIT_F765CF57', question, (text) => change({ question: text }))}
        {CHOICES.map((name, place) =>
          field(name, choices[place] ?? '', (text) =>
            change({ choices: choices.map((choice, at) => (at === place ? text : choice)) }),
          ),
        )}
      </View>
      <View>
        <Field
          isEditing={isEditing}
          inputMode="numeric"
          label={t('RM_ADEVENTPAGEEDIT_JSX_CDBF5646')}
          value={String(correctIndex)}
          // The digit that was typed last takes the place of the former one.
          onChangeText={(text) => change({ correctIndex: Number(text.replace(/[^0-3]/g, '').at(-1) ?? 0) })}
        />
        <Text style={pageStyles.hint}>{`정답: 보기 ${correctIndex + 1}`}</Text>
      </View>
    </>
  );
}

/** While the event is only looked at, its fields show their value as text. */
const Field = ({ isEditing, ...field }: ComponentProps<typeof StepTextField> & { isEditing: boolean }) =>
  isEditing ? (
    <StepTextField numberOfLines={3} {...field} />
  ) : (
    <View>
      <Text style={pageStyles.hint}>{field.label || field.accessibilityLabel}</Text>
      <Text style={styles.value}>{field.value || '—'}</Text>
    </View>
  );

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  quiz: { gap: spacing.sm },
  value: { fontSize: 15, lineHeight: 23, color: colors.ink },
});
