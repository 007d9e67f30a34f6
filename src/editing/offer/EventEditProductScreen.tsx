/*
 * Edits the product name and the three linked figures of an offer: regular price, discount rate
 * and sale price. The name and the offer are a draft held by the inner component, which is mounted
 * once there is an event to edit. Each figure that is typed goes through a function of offerPrices
 * that returns a whole offer, so the figures can't drift apart. Saving passes the draft to the
 * shared edited event and goes back, unless there is a refusal to tell.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { tell } from '@/core/notice';
import { lettersIn } from '@/core/text/letters';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { useRateEntry } from '@/eventForm/offer/useRateEntry';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { PriceField } from '@/ui/controls/PriceField';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { changeEditedEvent, type EditedEvent, eventWithChanges } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';
import { EventKindCard } from './EventKindCard';
import {
  HIGHEST_REGULAR_PRICE,
  offerAt,
  pricesRefusal,
  readPrices,
  saleRefusal,
  typeRate,
  typeSale,
} from './offerPrices';

/** Changes what an event sells, and for how much. */
export default function EventEditProductScreen() {
  const edited = useEditedEvent();
  return edited && <ProductEditor edited={edited} />;
}

function ProductEditor({ edited }: { edited: EditedEvent }) {
  const { changed } = edited;
  const { promotionLabel } = eventWithChanges(edited);
  const navigation = useNavigation();
  const [name, setName] = useState(changed.productName);
  // Taken once from the stored name: 26 letters give 26, 8 letters give 20. Were it worked out on
  // each render, the bound would grow with the typed text.
  const [longest] = useState(() => Math.max(20, lettersIn(name)));
  const [offer, setOffer] = useState(() => readPrices(changed.originPrice, changed.salePrice));
  // A stored price above the usual bound raises it for both price fields: 12,000,000 stays
  // enterable. Being state, it doesn't sink when the price is cleared or lowered.
  const [highest] = useState(Math.max(HIGHEST_REGULAR_PRICE, offer.price ?? 0));
  // Text that is no rate, such as 101, gives back the same offer object, so the state doesn't
  // change and the prices stay.
  const rateEntry = useRateEntry(offer.rate, (typed) => setOffer(typeRate(typed, offer)));
  const refusal = pricesRefusal(name, offer);
  const save = () => {
    if (refusal) return void tell('', refusal);
    // The rate isn't handed over. On the next opening readPrices derives it again from the two
    // prices.
    changeEditedEvent({ productName: name.trim(), originPrice: offer.price, salePrice: offer.sale });
    navigation.goBack();
  };
  return (
    <SectionPage
      title={t('RM_EVENTEDITPRODUCT_JSX_53F93197')}
      heading={t('EVENT_ADD3_PAGE_TITLE_REWARD')}
      entered={[name, offer]}
      isReady={refusal === ''}
      onSave={save}
    >
      <EventKindCard kind="product" />
      <StepTextField
        isRequired
        label={t('EVENT_ADD3_PRODUCT_NAME_LABEL')}
        maxLength={20}
        longest={longest}
        value={name}
        onChangeText={setName}
      />
      {promotionLabel !== '' && (
        <View style={pageStyles.infoBox}>
          <Text style={pageStyles.infoText}>
            지금은 “{promotionLabel}” 행사예요. 가격이나 할인율을 바꾸면 할인 행사로 바뀌어요.
          </Text>
        </View>
      )}
      <View>
        <Text style={pageStyles.fieldLabel}>
          {t('RM_EVENTADD3_789273B3')}
          <Text style={pageStyles.star}> *</Text>
        </Text>
        <PriceField
          label={t('RM_EVENTADD3_789273B3')}
          placeholder={t('RM_EVENTADD3_5EE6539D')}
          highest={highest}
          price={offer.price}
          onChange={(price) => setOffer(offerAt(price, offer.rate))}
        />
      </View>
      <StepTextField
        isRequired
        label={t('RM_EVENTADD3_EC31BB5C')}
        placeholder={t('RM_EVENTADD3_E2EF68A1')}
        inputMode="decimal"
        unit="%"
        {...rateEntry}
      />
      <View>
        <Text style={pageStyles.fieldLabel}>{t('RM_EVENTADD3_5C9556A9')}</Text>
        <PriceField
          label={t('RM_EVENTADD3_5C9556A9')}
          placeholder={t('RM_EVENTADD3_06108A5A')}
          highest={highest}
          price={offer.sale}
          refusal={saleRefusal(offer)}
          onChange={(sale) => setOffer(typeSale(sale, offer))}
        />
      </View>
    </SectionPage>
  );
}
