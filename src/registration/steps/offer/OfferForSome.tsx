import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RegistrationForm } from '@/eventForm/formFields';
import { termsOf } from '@/eventForm/offer/offerOf';
import { offerToAll, offerToSome } from '@/eventForm/offer/saleCondition';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Text } from '@/ui/controls/Text';
import { ChoiceCard } from './ChoiceCard';

interface OfferForSomeProps {
  form: RegistrationForm;
  /** What changes the price that everybody pays. */
  children: ReactNode;
}

/**
 * An offer for some has no rate to choose: whoever pressed the one that its words name would give it to everybody. So its
 * owner first says that they mean that, and can go back.
 */
export function OfferForSome({ form, children }: OfferForSomeProps) {
  const terms = termsOf(form);
  const isForSome = terms.who === 'some';
  const [forSome, setForSome] = useState(isForSome ? terms : null);
  if (isForSome && terms.words !== forSome?.words) setForSome(terms);
  if (!forSome) return children;
  return (
    <View style={styles.all}>
      <View>
        <Text
          style={pageStyles.fieldLabel}
        >{`「${forSome.words.replaceAll('\n', ', ')}」, 이 조건에 맞을 때만 드리나요?`}</Text>
        <View accessibilityRole="radiogroup" accessibilityLabel="혜택 조건" style={styles.choices}>
          <ChoiceCard
            label="조건에 맞을 때만"
            isChosen={isForSome}
            onPress={() => !isForSome && offerToSome(forSome)}
          />
          <ChoiceCard label="조건 없이" isChosen={!isForSome} onPress={() => isForSome && offerToAll()} />
        </View>
      </View>
      {!isForSome && children}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { gap: 16 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
