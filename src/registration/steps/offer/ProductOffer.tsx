import { StyleSheet, View } from 'react-native';
import { thousandsSeparator } from '@/core/values/money';
import { StepTextField } from '@/eventForm/components/StepTextField';
import type { RegistrationForm } from '@/eventForm/formFields';
import { applyDiscountRate } from '@/eventForm/offer/discount';
import { type Missing, missingAt } from '@/eventForm/offer/offerChecks';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { chosenMenuOf } from '@/eventForm/offer/offerSubject';
import { useRateEntry } from '@/eventForm/offer/useRateEntry';
import { nameProduct } from '@/eventForm/offer/writeOffer';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { RegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { OfferedMenus } from './OfferedMenus';

interface ProductOfferProps {
  flow: RegistrationOrchestrator;
  form: RegistrationForm;
  missing: Missing | null;
}

/** A menu item and its price come from the kiosk; what the shop takes off is its own decision. */
export function ProductOffer({ flow, form, missing }: ProductOfferProps) {
  const { kioskConfirmedRegularPrice: shown, productName, salePercent, salePrice } = form;
  const menu = shown ? chosenMenuOf(form) : null;
  const rateEntry = useRateEntry(salePercent, applyDiscountRate);
  return (
    <>
      {/* Who chose the kind of event at the first step has yet to read this step's question: nothing scrolls then. */}
      <OfferedMenus flow={flow} returnTo="EventAdd3" chosen={menu} isNext={!menu && form.isExceptProduct === false} />
      {menu && shown ? (
        <Text style={styles.subject}>
          {`선택 메뉴 ID: ${menu.subjectId} · 키오스크 표시 가격 ${thousandsSeparator(shown)}원 (서버 검증 전 제안값)`}
        </Text>
      ) : (
        <Text style={[styles.subject, styles.warning]}>
          키오스크 메뉴 1종과 화면 표시 가격을 선택해야 다음 단계로 이동할 수 있습니다. 가격은 제출 시 서버에서
          검증됩니다.
        </Text>
      )}
      <View style={[pageStyles.card, styles.fields]}>
        <StepTextField
          isRequired
          missing={missingAt(missing, 'productName')}
          label={t('EVENT_ADD3_PRODUCT_NAME_LABEL')}
          maxLength={20}
          value={productName}
          onChangeText={nameProduct}
        />
        <StepTextField
          isRequired
          editable={false}
          label={t('RM_EVENTADD3_789273B3')}
          placeholder="메뉴를 선택하면 입력돼요."
          unit="원"
          value={shown ? thousandsSeparator(shown) : ''}
        />
        <StepTextField
          isRequired
          missing={missingAt(missing, 'salePercent')}
          label={t('RM_EVENTADD3_EC31BB5C')}
          placeholder={t('RM_EVENTADD3_E2EF68A1')}
          inputMode="decimal"
          unit="%"
          {...rateEntry}
        />
        <StepTextField
          isRequired
          editable={false}
          label={t('RM_EVENTADD3_5C9556A9')}
          placeholder={t('RM_EVENTADD3_06108A5A')}
          unit="원"
          value={shown && salePercent ? thousandsSeparator(salePrice) : ''}
        />
        {missing === null && <Text style={styles.sentence}>{tellOffer(offerOf(form))}</Text>}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  subject: { fontSize: 13, lineHeight: 20, color: EVENT_ADD_UI.muted },
  sentence: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.text },
  warning: { color: EVENT_ADD_UI.counterWarn },
  fields: { gap: 20 },
});
