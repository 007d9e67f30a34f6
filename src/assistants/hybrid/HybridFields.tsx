/*
 * Shows the cards of facts for the chosen mode and reports edits as partial changes to the form,
 * which lives in useHybridInput. Most inputs get their value and handler from the helpers field
 * and choice; benefit, price and period have handlers of their own, because their edits need
 * converting or touch more than one field. A general event has its type in place of benefit and
 * price, and the material block belongs to manual entry alone.
 */
import { View } from 'react-native';
import { wonOf } from '@/core/values/money';
import { PeriodFields } from '@/editing/period/PeriodFields';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { HYBRID_EVENT_MODE } from '@/eventForm/prefill/hybridDraft';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { priceText } from '@/menu/menuPrice';
import { ChoiceRow } from '@/ui/controls/ChoiceRow';
import { PriceField } from '@/ui/controls/PriceField';
import { Text } from '@/ui/controls/Text';
import type { HybridForm } from './hybridForm';
import { HYBRID_BENEFIT_TYPES, HYBRID_CTA_TYPES, HYBRID_GENERAL_EVENT_TYPES } from './hybridInput';
import { withBenefitType } from './ownerOffer';
import { RepresentativeMaterial } from './RepresentativeMaterial';
import type { HybridInput } from './useHybridInput';

/**
 * The type's text is both key and label, so the form stores exactly what the chip shows.
 */
const EVENT_TYPES = HYBRID_GENERAL_EVENT_TYPES.map((type) => ({ key: type, label: type }));

/**
 * Names of the form fields that hold text. A field of another type maps to never and drops out of
 * the union, so passing its name to field or choice doesn't compile.
 */
type TextField = {
  [Name in keyof HybridForm]: HybridForm[Name] extends string ? Name : never;
}[keyof HybridForm];

/** What the owner confirms. Each way of making an event asks for its own part. */
export function HybridFields({ input: { mode, form, menu, change } }: { input: HybridInput }) {
  // Kiosk and manual entry share the other branch, and a mode of null would fall into it as well;
  // the screen renders these fields only once a mode is set.
  const isGeneral = mode === HYBRID_EVENT_MODE.GENERAL;
  // Spread into a StepTextField, this binds it to one form field; each keystroke sends a change
  // with that single key.
  const field = (name: TextField) => ({
    value: form[name],
    onChangeText: (text: string) => change({ [name]: text }),
  });
  // The same binding for a ChoiceRow, where the key of the pressed chip becomes the field's value.
  const choice = (name: TextField) => ({ chosen: form[name], onChoose: (key: string) => change({ [name]: key }) });
  // The number continues the labels above: a general event has type, subject, period and place
  // before it, the others name, benefit and period.
  const ctaLabel = isGeneral ? '5. CTA와 연락 방법' : '4. CTA';

  // A new benefit type goes through withBenefitType with the whole form, not through choice, so
  // the change can depend on the other fields. In kiosk mode the price is only displayed, from the
  // menu item. In manual entry a price of 9900 is stored as the text "9900"; where PriceField
  // reports null, the typed text is kept as it stands, so the owner's input isn't lost.
  return (
    <>
      <View style={[pageStyles.card, styles.fields]}>
        {isGeneral && (
          <View>
            <Text style={pageStyles.fieldLabel}>1. 유형</Text>
            <ChoiceRow label="유형" choices={EVENT_TYPES} {...choice('eventType')} />
          </View>
        )}
        <StepTextField isRequired label={isGeneral ? '2. 단일 주제' : '1. 상품·서비스 이름'} {...field('name')} />
        <StepTextField
          isRequired={mode !== HYBRID_EVENT_MODE.KIOSK}
          label="설명"
          multiline
          numberOfLines={3}
          {...field('description')}
        />
      </View>
      {!isGeneral && (
        <View style={[pageStyles.card, styles.fields]}>
          <View>
            <Text style={pageStyles.fieldLabel}>2. 혜택</Text>
            <ChoiceRow
              label="혜택"
              choices={HYBRID_BENEFIT_TYPES}
              chosen={form.benefitType}
              onChoose={(type) => change(withBenefitType(form, type))}
            />
          </View>
          <StepTextField label="혜택 값" placeholder="예: 20%, 아메리카노 1잔, 9,900원" {...field('benefitValue')} />
          {mode === HYBRID_EVENT_MODE.KIOSK ? (
            <View>
              <Text style={pageStyles.fieldLabel}>기준 가격</Text>
              <Text style={pageStyles.optionTitle}>{menu ? priceText(menu.unitPrice) : '-'}</Text>
              <Text style={pageStyles.hint}>키오스크에 표시된 가격이에요. 키오스크에서 바꿀 수 있어요.</Text>
            </View>
          ) : (
            <View>
              <Text style={pageStyles.fieldLabel}>기준 가격</Text>
              <PriceField
                label="기준 가격"
                price={wonOf(form.price)}
                typed={form.price}
                onChange={(price, typed) => change({ price: price === null ? typed : String(price) })}
              />
            </View>
          )}
        </View>
      )}
      <View style={[pageStyles.card, styles.fields]}>
        <Text style={pageStyles.cardTitle}>{isGeneral ? '3. 기간' : '3. 기간과 장소·대상'}</Text>
        <PeriodFields
          period={{ start: form.startDate, end: form.endDate }}
          onChange={({ start, end }) => change({ startDate: start, endDate: end })}
        />
        <StepTextField
          isRequired
          label={isGeneral ? '4. 지역·장소' : '장소'}
          placeholder="매장이 아닌 곳이면 도로명 주소"
          {...field('place')}
        />
        <StepTextField isRequired label="대상" {...field('target')} />
      </View>
      <View style={[pageStyles.card, styles.fields]}>
        <View>
          <Text style={pageStyles.fieldLabel}>{ctaLabel}</Text>
          <ChoiceRow label="CTA" choices={HYBRID_CTA_TYPES} {...choice('cta')} />
        </View>
        <StepTextField
          isRequired={isGeneral}
          label="연락 방법"
          placeholder="전화번호 또는 문의 방법"
          {...field('contact')}
        />
      </View>
      {mode === HYBRID_EVENT_MODE.MANUAL && <RepresentativeMaterial form={form} onChange={change} />}
    </>
  );
}

/**
 * The labelled groups within a card get their distance from this gap.
 */
const styles = { fields: { gap: 20 } };
