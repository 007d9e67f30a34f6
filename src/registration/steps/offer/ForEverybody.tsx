import type { RegistrationForm } from '@/eventForm/formFields';
import { termsOf } from '@/eventForm/offer/offerOf';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Text } from '@/ui/controls/Text';

/** A title may mean some customers in words that nobody understood: whoever decides on the price reads that all of them pay it. */
export function ForEverybody({ form }: { form: RegistrationForm }) {
  const { who, words } = termsOf(form);
  if (who === 'some' || words !== '' || !Number(form.salePercent)) return null;
  return (
    <Text style={pageStyles.hint}>
      조건 없이 모든 손님께 드려요. 일부 손님만이라면 이벤트 제목에 「학생만 반값」처럼 적어 주세요.
    </Text>
  );
}
