/*
 * Lets the advertiser choose between all customers and a limited number, and then confirm that
 * choice. The form holds the mode and the last number that could be read, while the card's own
 * state holds the text as typed, so the two can differ during typing. Each readable text goes
 * straight to the form through chooseAudience; an unreadable one is reported through onUnclear,
 * and the confirming part disappears until the text is readable again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NextToFill } from '@/eventForm/components/NextToFill';
import { StepTextField } from '@/eventForm/components/StepTextField';
import type { RegistrationForm } from '@/eventForm/formFields';
import { audienceOf, chooseAudience, customersIn } from '@/eventForm/offer/saleCondition';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Text } from '@/ui/controls/Text';
import { ChoiceCard } from './ChoiceCard';
import { Decision } from './Decision';

interface BenefitAudienceCardProps {
  form: RegistrationForm;
  isDecided: boolean;
  onDecide: () => void;
  /** What was decided holds no longer: a text stands there that names no number. */
  onUnclear: () => void;
}

/** Who gets the benefit: every customer, or those who come first. */
export function BenefitAudienceCard({ form, isDecided, onDecide, onUnclear }: BenefitAudienceCardProps) {
  const { mode, limit } = audienceOf(form);
  // While it is typed the number may be missing, which the form never is.
  const [typed, setTyped] = useState(String(limit ?? 100));
  // Worked out from the text, not from the form: the form still has its last good number while the
  // field shows something unreadable.
  const isUnclear = mode === 'limited' && customersIn(typed) === null;
  // An unreadable text leaves the form as it was, so nothing in the form would show that an
  // earlier decision is out of date; onUnclear has to say so.
  const type = (text: string) => {
    const customers = customersIn(text);
    // A readable text is replaced by its plain number, but an empty one stays empty, so that the
    // field can be cleared before a new number is typed.
    setTyped(customers === null || text === '' ? text : String(customers));
    if (customers === null) onUnclear();
    else chooseAudience('limited', customers);
  };
  return (
    <NextToFill isNext={!isDecided}>
      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>혜택을 누구에게 제공할까요?</Text>
        <Text style={pageStyles.cardSubtitle}>전체 고객 또는 선착순 인원 중 하나를 선택하세요.</Text>
        <View accessibilityRole="radiogroup" accessibilityLabel="제공 대상" style={styles.choices}>
          <ChoiceCard
            label="전체 고객 · 무제한"
            isChosen={mode === 'unlimited'}
            onPress={() => chooseAudience('unlimited')}
          />
          <ChoiceCard
            label="선착순 인원"
            isChosen={mode === 'limited'}
            onPress={() => chooseAudience('limited', customersIn(typed) ?? undefined)}
          />
        </View>
        {mode === 'limited' && (
          <StepTextField
            label="선착순 인원"
            accessibilityLabel="선착순 혜택 인원"
            inputMode="numeric"
            unit="명"
            value={typed}
            onChangeText={type}
            missing={isUnclear ? '인원은 6자리까지의 숫자 하나로 적어 주세요.' : ''}
            onBlur={() => !isUnclear && setTyped(String(limit))}
          />
        )}
        {!isUnclear && (
          <Decision
            question="제공 대상을 선택했나요?"
            text="아래 버튼을 누르면 제공 대상이 결정됩니다."
            button="✓ 제공 대상 결정하기"
            label="제공 대상 결정"
            onDecide={onDecide}
            decided={isDecided ? '✓ 판매 조건과 제공 대상을 모두 결정했어요. 아래 버튼을 눌러 진행하세요.' : ''}
          />
        )}
      </View>
    </NextToFill>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginVertical: 16 },
});
