import { View } from 'react-native';
import { wonOf } from '@/core/values/money';
import type { RegistrationForm } from '@/eventForm/formFields';
import { offerOf, priceRefusal } from '@/eventForm/offer/offerOf';
import { writeDiscount } from '@/eventForm/offer/writeOffer';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { PriceField } from '@/ui/controls/PriceField';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';

/** What customers pay. It follows the rate, and who thinks in won types it: no rate with one decimal leads to 11,000 of 15,000. */
export function SalePriceField({ form }: { form: RegistrationForm }) {
  const offer = offerOf(form);
  const { off } = offer;
  const followed = form.salePercent ? wonOf(form.salePrice) : null;
  const label = t('RM_EVENTADD3_5C9556A9');
  return (
    <View>
      <Text style={pageStyles.fieldLabel}>{label}</Text>
      <PriceField
        label={label}
        placeholder={t('RM_EVENTADD3_06108A5A')}
        price={off && 'paid' in off ? off.paid : followed}
        refusal={priceRefusal(offer)}
        onChange={(paid) => writeDiscount(paid === null ? undefined : { paid })}
      />
    </View>
  );
}
