/*
 * Draws the form section for an event that is described in words: a fixed set of text rows, then a
 * list of benefits that grows and shrinks. The values belong to the owner of the form; each edit
 * goes up through `onChange` as a partial change and comes back in `form`. The only state kept
 * here is how many benefit rows are open. A candidate's event uses the same fields under other
 * words.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tellsClosedDay } from '@/event/closedDay';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { type CopyKey, t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { StepTextField } from '../components/StepTextField';
import type { RegistrationForm } from '../formFields';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import { rowsNeeded, withBenefit, withoutBenefit } from './benefitRows';
import { type Missing, missingAt } from './offerChecks';

export type GeneralEvent = Pick<RegistrationForm, 'name' | 'target' | 'method' | 'host' | 'organizer' | 'benefit'>;

/**
 * `onChange` gets just the field that was edited, so the owner has to merge it into the rest.
 * `benefit` is the exception within its field: it comes as the whole new list.
 */
interface GeneralEventFieldsProps {
  form: GeneralEvent;
  missing: Missing | null;
  onChange: (values: Partial<GeneralEvent>) => void;
  /** A candidate invites voters. */
  isForCandidate?: boolean;
  /** For the promotion of a policy, which isn't about a meeting: all of it may stay empty. */
  isOptional?: boolean;
}

interface TextRow {
  field: 'name' | 'target' | 'method' | 'host' | 'organizer';
  label: CopyKey;
  placeholder: CopyKey;
  maxLength: number;
}

/**
 * The order here is the order on the page. `field` serves as the key into the form, into the
 * change and into what is missing; the texts are keys that are translated at each rendering.
 */
const ROWS: TextRow[] = [
  { field: 'name', label: 'RM_EVENTADD3_BD10F550', placeholder: 'RM_EVENTADD3_77ECB6D0', maxLength: 100 },
  { field: 'target', label: 'RM_EVENTADD3_A02F6B01', placeholder: 'RM_EVENTADD3_BC73EC5F', maxLength: 100 },
  { field: 'method', label: 'RM_EVENTADD3_A9ACDA5B', placeholder: 'RM_EVENTADD3_0022C3F6', maxLength: 100 },
  { field: 'host', label: 'RM_EVENTADD3_53A31494', placeholder: 'RM_EVENTADD3_932D8B11', maxLength: 40 },
  { field: 'organizer', label: 'RM_EVENTADD3_JSX_E58C0AE2', placeholder: 'RM_EVENTADD3_932D8B11', maxLength: 40 },
];

/**
 * These two are no longer required once the event's name tells of a closed day, as nobody takes
 * part in that. With the name and the host it stays as it was, and the organizer is not required
 * in either case.
 */
const TAKING_PART: readonly string[] = ['target', 'method'];

/**
 * Spread after the general label and placeholder, so an entry replaces both and a field without
 * one keeps them. Unlike the keys in `ROWS`, these texts are looked up once, when the module
 * loads.
 */
const CANDIDATE_WORDS: Partial<Record<TextRow['field'], { label: string; placeholder: string }>> = {
  name: { label: t('RM_EVENTADD3_DB5AA20A'), placeholder: t('RM_EVENTADD3_0657F5B3') },
  target: { label: '대상 유권자', placeholder: '예) 지역구 전체 주민' },
};

/** Nothing else asks for it, and the promotion's own days and address are others. */
const WHEN_AND_WHERE = '언제 어디서 만나는지도 적어 주세요. 예) 5월 9일 오후 3시, 정자역 광장';

/** An event without a product, in words: what it is, for whom, how to take part and who holds it. */
export const GeneralEventFields = ({
  form,
  missing,
  onChange,
  isForCandidate = false,
  isOptional = false,
}: GeneralEventFieldsProps) => (
  <View style={[pageStyles.card, styles.fields]}>
    {ROWS.map(({ field, label, placeholder, maxLength }) => (
      <View key={field}>
        <StepTextField
          isRequired={
            !isOptional && field !== 'organizer' && !(TAKING_PART.includes(field) && tellsClosedDay(form.name))
          }
          missing={missingAt(missing, field)}
          label={t(label)}
          placeholder={t(placeholder)}
          {...(isForCandidate && CANDIDATE_WORDS[field])}
          maxLength={maxLength}
          value={form[field]}
          onChangeText={(text) => onChange({ [field]: text })}
        />
        {isForCandidate && field === 'method' && <Text style={pageStyles.hint}>{WHEN_AND_WHERE}</Text>}
      </View>
    ))}
    <Benefits
      title={t(isForCandidate ? 'RM_EVENTADD3_7A65B76F' : 'RM_EVENTADD3_3017D36F')}
      // The law forbids to promise voters a benefit.
      rowName={isForCandidate ? '안내' : '혜택'}
      benefits={form.benefit}
      onChange={(benefit) => onChange({ benefit })}
    />
  </View>
);

/**
 * The length of `benefits` is also the limit: a row can be opened only where the list has a place
 * for it, even an empty one.
 */
interface BenefitsProps {
  title: string;
  rowName: string;
  benefits: string[];
  onChange: (benefits: string[]) => void;
}

function Benefits({ title, rowName, benefits, onChange }: BenefitsProps) {
  const [opened, setOpened] = useState(1);
  // Filled rows show even if nobody opened them here, as with a form that comes with benefits.
  // With `opened` at 1 and three rows needed, three are shown.
  const count = Math.max(opened, rowsNeeded(benefits));
  const remove = (row: number) => {
    onChange(withoutBenefit(benefits, row));
    // Counted from the rows on the page, because `opened` may lag behind them: with three shown
    // and `opened` still 1, it becomes 2. Without this, a row opened by hand would stay as an
    // empty one. The first row has no remove button, so the result is at least 1.
    setOpened(count - 1);
  };
  return (
    <View>
      <Text style={pageStyles.fieldLabel}>{title}</Text>
      {benefits.slice(0, count).map((benefit, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place.
        <View key={row} style={styles.benefit}>
          <View style={styles.entry}>
            <StepTextField
              multiline
              numberOfLines={2}
              label={`${rowName}${row + 1}`}
              maxLength={100}
              value={benefit}
              onChangeText={(text) => onChange(withBenefit(benefits, row, text))}
            />
          </View>
          {row > 0 ? (
            <RowButton icon="remove-circle-outline" label={`${rowName}${row + 1} 빼기`} onPress={() => remove(row)} />
          ) : (
            count < benefits.length && (
              <RowButton icon="add-circle-outline" label={`${rowName} 추가`} onPress={() => setOpened(count + 1)} />
            )
          )}
        </View>
      ))}
    </View>
  );
}

interface RowButtonProps {
  icon: 'add-circle-outline' | 'remove-circle-outline';
  label: string;
  onPress: () => void;
}

/**
 * The button shows an icon alone, so `label` is what a screen reader has to go by; it carries the
 * row's number where a row is removed.
 */
const RowButton = ({ icon, label, onPress }: RowButtonProps) => (
  <HighlightPressable accessibilityLabel={label} style={styles.button} opacity={0.5} onPress={onPress}>
    <Icon name={icon} color={EVENT_ADD_UI.primaryText} />
  </HighlightPressable>
);

/**
 * `entry` takes the width that the 44-point button leaves. Once all rows are open the first one
 * has no button, and its field fills the line.
 */
const styles = StyleSheet.create({
  fields: { gap: 20 },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  entry: { flex: 1 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
