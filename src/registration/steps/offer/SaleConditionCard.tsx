import { StyleSheet, View } from 'react-native';
import { tell } from '@/core/notice';
import { thousandsSeparator } from '@/core/values/money';
import { NextToFill } from '@/eventForm/components/NextToFill';
import type { RegistrationForm } from '@/eventForm/formFields';
import { incentivePackageName } from '@/eventForm/offer/incentivePackages';
import { findMissing } from '@/eventForm/offer/offerChecks';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import {
  chooseSaleCondition,
  decisionOf,
  EVENT_ADD3_SALE_CONDITIONS,
  hintOf,
  paidAmountOf,
  saleConditionOf,
} from '@/eventForm/offer/saleCondition';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Text } from '@/ui/controls/Text';
import { ChoiceCard } from './ChoiceCard';
import { Decision } from './Decision';
import { DiscountControl } from './DiscountControl';
import { ForEverybody } from './ForEverybody';
import { OfferForSome } from './OfferForSome';
import { SalePriceField } from './SalePriceField';

interface SaleConditionCardProps {
  form: RegistrationForm;
  isDecided: boolean;
  /** What its owner reads once they have decided. */
  next: string;
  onDecide: () => void;
}

/** The regular price is the kiosk's; the advertiser decides what the customer pays of it. */
export function SaleConditionCard({ form, isDecided, next, onDecide }: SaleConditionCardProps) {
  const condition = saleConditionOf(form);
  const missing = findMissing(form);
  const hint = hintOf(form);
  const decide = () => {
    if (missing) void tell('', missing.message);
    else onDecide();
  };
  return (
    <View style={pageStyles.card}>
      <Text style={pageStyles.cardTitle}>할인 조건</Text>
      <Text style={pageStyles.cardSubtitle}>정상가는 승인한 키오스크 가격을 사용합니다.</Text>
      <View style={styles.product}>
        <Text style={styles.name}>{incentivePackageName(form.productName.trim() || '승인된 대표 메뉴')}</Text>
        <Text style={styles.regular}>{`정상가 ${thousandsSeparator(form.originPrice)}원`}</Text>
      </View>

      <NextToFill isNext={missing !== null}>
        <OfferForSome form={form}>
          <View>
            <Text style={pageStyles.fieldLabel}>혜택 유형</Text>
            <View accessibilityRole="radiogroup" accessibilityLabel="혜택 유형" style={styles.choices}>
              {EVENT_ADD3_SALE_CONDITIONS.map((choice) => (
                <ChoiceCard
                  key={choice.key}
                  label={choice.label}
                  text={choice.description}
                  isChosen={choice === condition}
                  onPress={() => chooseSaleCondition(choice)}
                />
              ))}
            </View>
            {condition.guide ? (
              <Text style={pageStyles.hint}>{condition.guide}</Text>
            ) : (
              <View style={styles.price}>
                <DiscountControl rate={form.salePercent} />
                <SalePriceField form={form} />
              </View>
            )}
          </View>
        </OfferForSome>
      </NextToFill>

      <View style={styles.result}>
        <View style={styles.resultRow}>
          <Text style={styles.resultLabel}>{condition.resultLabel}</Text>
          <Text style={styles.amount}>{`${paidAmountOf(form)}원`}</Text>
        </View>
        <Text style={styles.sentence}>{tellOffer(offerOf(form))}</Text>
        {hint !== '' && <Text style={pageStyles.optionText}>{hint}</Text>}
        <ForEverybody form={form} />
      </View>
      <NextToFill isNext={missing === null && !isDecided}>
        <Decision
          question={condition.question}
          text="판매 조건을 확인한 뒤 아래 버튼을 눌러 주세요."
          button={condition.decide}
          label="판매 조건 결정"
          onDecide={decide}
          decided={isDecided ? `✓ ${decisionOf(form)} ${next}` : ''}
        />
      </NextToFill>
    </View>
  );
}

const styles = StyleSheet.create({
  product: { marginVertical: 16, padding: 14, borderRadius: 12, backgroundColor: EVENT_ADD_UI.screenBg },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: EVENT_ADD_UI.text },
  regular: { marginTop: 2, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 16 },
  price: { gap: 16 },
  result: { marginTop: 20, padding: 14, borderRadius: 12, backgroundColor: EVENT_ADD_UI.primarySurface },
  resultRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between' },
  resultLabel: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: EVENT_ADD_UI.text },
  sentence: { marginVertical: 4, fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.text },
  amount: { fontSize: 22, lineHeight: 30, fontWeight: '800', color: EVENT_ADD_UI.primaryText },
});
