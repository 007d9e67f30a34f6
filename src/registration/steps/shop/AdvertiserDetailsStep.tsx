/*
 * Draws the page that asks who runs the event and where, with wording that depends on whether the
 * flow is regional news or a shop's event. For news the teller is asked first, and the shop's
 * fields appear only once that teller is a shop; other events show them at once. Field values live
 * in the shared registration form, so they don't depend on ShopDetails staying mounted. The one
 * piece of local state is whether an address is being looked up: the shop part reports it, and the
 * page passes it to the frame as an obstacle.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SHOP_LENGTHS } from '@/advertiser/shopRules';
import { lettersIn } from '@/core/text/letters';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { writeForm } from '@/eventForm/formFields';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { NewsTellerFields } from '@/eventForm/shop/NewsTellerFields';
import { PageField } from '@/eventForm/shop/PageField';
import { PromotionLinksField } from '@/eventForm/shop/PromotionLinksField';
import { ShopAddressField } from '@/eventForm/shop/ShopAddressField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useFormField } from '@/eventForm/useForm';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { type RegistrationOrchestrator, useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { KioskMenuStrip } from '../offer/KioskMenuStrip';
import { AdvertiserDetailsFrame } from './AdvertiserDetailsFrame';

/** Who runs the event, and where. */
export default function AdvertiserDetailsStep({ route }: ScreenProps<'EventAdvertiserUpdate1'>) {
  const flow = useRegistrationOrchestrator(route);
  const [newsTeller] = useFormField('newsTeller');
  // Held here and not in ShopDetails because the frame around it needs the value too.
  const [isLocating, setIsLocating] = useState(false);
  const isNews = flow.kind === 'region';
  return (
    <AdvertiserDetailsFrame
      flow={flow}
      params={route.params}
      title={isNews ? '소식 등록' : t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD')}
      question={isNews ? '누가 알리는 소식인가요?' : t('EVENT_ADD_LABEL_SECTION_INFO_REWARD')}
      obstacle={isLocating ? '주소를 확인하고 있어요…' : ''}
    >
      {isNews && <NewsTellerFields />}
      {(!isNews || newsTeller === 'shop') && (
        <ShopDetails flow={flow} isLocating={isLocating} onLocating={setIsLocating} />
      )}
    </AdvertiserDetailsFrame>
  );
}

interface ShopDetailsProps {
  flow: RegistrationOrchestrator;
  isLocating: boolean;
  onLocating: (isLocating: boolean) => void;
}

function ShopDetails({ flow, isLocating, onLocating }: ShopDetailsProps) {
  const [businessName, setBusinessName] = useFormField('businessName');
  const [homepageUrl, setHomepageUrl] = useFormField('homepageUrl');
  // Only read here. ShopAddressField gets writeForm itself as onChange, so address, detail and
  // coordinate can change in a single write and needn't disagree in between.
  const [adress] = useFormField('adress');
  const [detailAdress] = useFormField('detailAdress');
  const [links, setLinks] = useFormField('youtubeUrl');
  const [coordinate] = useFormField('coordinate');

  // Runs when the shop part mounts, which for news is when the teller becomes a shop. The void
  // makes the effect return undefined; React would otherwise receive a promise where it expects a
  // cleanup function.
  useEffect(() => void loadShopDetails(), []);

  // The name's longest value grows with a name that already exceeds the event limit: were the
  // limit 30, a stored name of 34 letters would give 34, and a shorter one 30.
  return (
    <>
      <View style={[pageStyles.card, styles.fields]}>
        <StepTextField
          isRequired
          label={t('EVENT_ADD_LABEL_NAME_HINT_REWARD')}
          placeholder={t('RM_ELECTIONCANDIDATEEDIT1_5D137189')}
          maxLength={SHOP_LENGTHS.event.businessName}
          longest={Math.max(SHOP_LENGTHS.event.businessName, lettersIn(businessName))}
          value={businessName}
          onChangeText={setBusinessName}
        />
        <ShopAddressField
          {...{ adress, detailAdress, coordinate, isLocating }}
          onChange={writeForm}
          onLocating={onLocating}
        />
      </View>
      <KioskMenuStrip returnTo="EventAdvertiserUpdate1" returnParams={flow.params} />
      <View style={[pageStyles.card, styles.fields]}>
        <PageField
          label={t('EVENT_ADD_LABEL_HOMEPAGE_REWARD')}
          placeholder={t('EVENT_ADD_LABEL_HOMEPAGE_PLACEHOLDER_REWARD')}
          value={homepageUrl}
          onChangeText={setHomepageUrl}
        />
        <PromotionLinksField links={links} onChange={setLinks} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 } });
