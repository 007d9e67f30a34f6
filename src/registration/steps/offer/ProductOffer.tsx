import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { wonOf, wonText } from '@/core/values/money';
import { NextToFill } from '@/eventForm/components/NextToFill';
import { StepTextField } from '@/eventForm/components/StepTextField';
import type { RegistrationForm } from '@/eventForm/formFields';
import { applyDiscountRate } from '@/eventForm/offer/discount';
import { type Missing, missingAt, needsRegularPrice } from '@/eventForm/offer/offerChecks';
import { offerOf, priceOf, tellOffer } from '@/eventForm/offer/offerOf';
import { chosenMenuOf, regularPriceOf, sellsNewProduct } from '@/eventForm/offer/offerSubject';
import { RateChips } from '@/eventForm/offer/RateChips';
import { useRateEntry } from '@/eventForm/offer/useRateEntry';
import { nameProduct, noteNewProduct, priceNewProduct } from '@/eventForm/offer/writeOffer';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { PriceField } from '@/ui/controls/PriceField';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import type { RegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { ForEverybody } from './ForEverybody';
import { OfferedMenus } from './OfferedMenus';
import { OfferForSome } from './OfferForSome';
import { SalePriceField } from './SalePriceField';

const USUAL_RATES = [0, 10, 20, 30, 50];
const WITH_MENU = '메뉴를 선택하면 입력돼요.';

interface ProductOfferProps {
  flow: RegistrationOrchestrator;
  form: RegistrationForm;
  missing: Missing | null;
}

/** A menu item and its price come from the kiosk; what the shop takes off is its own decision. */
export function ProductOffer({ flow, form, missing }: ProductOfferProps) {
  const { kioskConfirmedRegularPrice: shown, productName, salePercent, salePrice } = form;
  const menu = shown ? chosenMenuOf(form) : null;
  const isNew = sellsNewProduct(form);
  const regular = regularPriceOf(form);
  const offer = offerOf(form);
  // Nobody pays half of one with "1+1".
  const isPlain = !(offer.off && 'promotion' in offer.off);
  const paid = isPlain ? wonText(wonOf(salePrice) ?? 0) : priceOf(offer);
  const rateEntry = useRateEntry(salePercent, applyDiscountRate);
  /** The dish that the event was about when this step opened: another one leads on to what it costs. */
  const [first] = useState(menu?.subjectId);
  return (
    <>
      {/* Who chose the kind of event at the first step has yet to read this step's question: nothing scrolls then. */}
      <OfferedMenus
        flow={flow}
        returnTo="EventAdd3"
        chosen={menu}
        isNext={!menu && !isNew && form.isExceptProduct === false}
      />
      {!isNew && !menu && knownKioskMenu() && (
        <Text style={styles.subject}>
          키오스크 메뉴 1종과 화면 표시 가격을 선택해야 다음 단계로 이동할 수 있습니다. 가격은 제출 시 서버에서
          검증됩니다.
        </Text>
      )}
      {!isNew && !menu && <LineButton text="새 상품·서비스 직접 입력" onPress={noteNewProduct} />}
      <NextToFill isNext={menu !== null && (missing !== null || menu.subjectId !== first)}>
        <View style={[pageStyles.card, styles.fields]}>
          <ProductName name={productName} isSold={menu !== null || isNew} />
          {isNew ? (
            <View>
              <Label text={t('RM_EVENTADD3_789273B3')} isRequired={needsRegularPrice(form)} />
              <PriceField
                label={t('RM_EVENTADD3_789273B3')}
                price={regular}
                missing={missingAt(missing, 'originPrice')}
                refusal={missingAt(missing, 'originPrice')}
                onChange={priceNewProduct}
              />
            </View>
          ) : (
            <Line label={t('RM_EVENTADD3_789273B3')}>
              <Text style={shown ? styles.value : styles.open}>{shown ? wonText(shown) : WITH_MENU}</Text>
            </Line>
          )}
          <OfferForSome form={form}>
            <View style={styles.rate}>
              <Label text={t('RM_EVENTADD3_EC31BB5C')} isRequired={!isNew} />
              <RateChips rate={salePercent} usual={USUAL_RATES} />
              <StepTextField
                label=""
                accessibilityLabel={t('RM_EVENTADD3_EC31BB5C')}
                placeholder={t('RM_EVENTADD3_E2EF68A1')}
                inputMode="decimal"
                unit="%"
                {...rateEntry}
              />
            </View>
            {isPlain && <SalePriceField form={form} />}
          </OfferForSome>
          {(!isPlain || offer.who === 'some') && (
            <Line label={t('RM_EVENTADD3_5C9556A9')}>
              <Text style={salePrice && salePercent ? styles.paid : styles.open}>
                {salePrice && salePercent ? paid : t('RM_EVENTADD3_06108A5A')}
              </Text>
            </Line>
          )}
          {missing === null && <Text style={styles.sentence}>{tellOffer(offer)}</Text>}
          <ForEverybody form={form} />
        </View>
      </NextToFill>
    </>
  );
}

const Label = ({ text, isRequired = true }: { text: string; isRequired?: boolean }) => (
  <Text style={styles.label}>
    {text}
    {isRequired && <Text style={pageStyles.star}> *</Text>}
  </Text>
);

const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.line}>
    <Label text={label} />
    {children}
  </View>
);

/** It comes with the dish. Whoever calls it something else for the event presses it. */
function ProductName({ name, isSold }: { name: string; isSold: boolean }) {
  const [isEdited, setIsEdited] = useState(name === '');
  const label = t('EVENT_ADD3_PRODUCT_NAME_LABEL');
  // Until then it may be one that was only thought of.
  if (!isSold) {
    return (
      <Line label={label}>
        <Text style={styles.open}>{WITH_MENU}</Text>
      </Line>
    );
  }
  if (isEdited || name === '') {
    return (
      <StepTextField
        isRequired
        autoFocus={isEdited && name !== ''}
        label={label}
        maxLength={20}
        value={name}
        onChangeText={(text) => {
          setIsEdited(true);
          nameProduct(text);
        }}
        onBlur={() => setIsEdited(false)}
      />
    );
  }
  return (
    <HighlightPressable
      accessibilityLabel={`${label} ${name}, 고치기`}
      opacity={0.6}
      style={styles.line}
      onPress={() => setIsEdited(true)}
    >
      <Label text={label} />
      <View style={styles.name}>
        <Icon name="edit" size={18} color={EVENT_ADD_UI.muted} />
        <Text style={styles.value}>{name}</Text>
      </View>
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  subject: { fontSize: 13, lineHeight: 20, color: EVENT_ADD_UI.muted },
  fields: { gap: 16 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.text },
  line: {
    minHeight: 44,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  name: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { flexShrink: 1, fontSize: 17, lineHeight: 25, fontWeight: '700', color: EVENT_ADD_UI.text },
  open: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  rate: { gap: 8 },
  paid: { fontSize: 24, lineHeight: 32, fontWeight: '800', color: EVENT_ADD_UI.primary },
  sentence: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.text },
});
