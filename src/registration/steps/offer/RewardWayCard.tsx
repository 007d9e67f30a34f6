import { StyleSheet, View } from 'react-native';
import { hasShopToVisit } from '@/event/shopToVisit';
import { type RegistrationForm, writeForm } from '@/eventForm/formFields';
import { offerKindOf } from '@/eventForm/offer/offerSubject';
import { chooseReward, rewardTypeOf } from '@/eventForm/rewardType';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Text } from '@/ui/controls/Text';
import { ChoiceCard } from './ChoiceCard';

const WAYS = [
  { type: '', label: '포인트 없이 알리기', text: '소식만 전하고, 포인트는 나가지 않아요.' },
  { type: 'visit', label: '매장 방문 인증', text: '찾아온 회원이 매장에서 인증해요.' },
  {
    type: 'quiz',
    label: '소개 퀴즈',
    text: '매장이 없어도 어디서든 참여해요.',
  },
];

/** Whoever buys something is paid for one or the other. */
const WAYS_OF_SALE = WAYS.slice(1);

/** Asks what members are paid for: not everybody has a place to visit. */
export function RewardWayCard({ form }: { form: RegistrationForm }) {
  const chosen = rewardTypeOf(form);
  const ways = offerKindOf(form) === 'menu' ? WAYS_OF_SALE : WAYS;
  const canVisit = hasShopToVisit(form.adress);
  return (
    <View style={pageStyles.card} accessibilityRole="radiogroup" accessibilityLabel="포인트를 받는 방법">
      <Text style={pageStyles.cardTitle}>회원이 포인트를 받는 방법</Text>
      <View style={styles.ways}>
        {ways
          .filter(({ type }) => canVisit || type !== 'visit')
          .map(({ type, label, text }) => (
            <ChoiceCard
              key={type}
              label={label}
              text={text}
              isChosen={type === chosen}
              onPress={() => writeForm(chooseReward(type, form))}
            />
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
});
