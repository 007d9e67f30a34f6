import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logAdvertiserFunnelEvent } from '@/advertiser/logAdvertiserFunnelEvent';
import { SHOP_LENGTHS } from '@/advertiser/shopRules';
import { lettersIn } from '@/core/text/letters';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { writeForm } from '@/eventForm/formFields';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { PageField } from '@/eventForm/shop/PageField';
import { PromotionLinksField } from '@/eventForm/shop/PromotionLinksField';
import { ShopAddressField } from '@/eventForm/shop/ShopAddressField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useFormField } from '@/eventForm/useForm';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { StepFrame } from '../../frame/StepFrame';
import { flushRegistrationDraftBeforeNav, returnToPreview } from '../../funnel/stepMoves';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { OfferedMenus } from '../offer/OfferedMenus';
import { PaymentBanner } from './PaymentBanner';

/** Who runs the event, and where. */
export default function AdvertiserDetailsStep({ route }: ScreenProps<'EventAdvertiserUpdate1'>) {
  const flow = useRegistrationOrchestrator(route);
  const navigation = useNavigation();
  const [businessName, setBusinessName] = useFormField('businessName');
  const [homepageUrl, setHomepageUrl] = useFormField('homepageUrl');
  const [adress] = useFormField('adress');
  const [detailAdress] = useFormField('detailAdress');
  const [links, setLinks] = useFormField('youtubeUrl');
  const [coordinate] = useFormField('coordinate');
  const [isLocating, setIsLocating] = useState(false);
  const [chosen] = useFormField('canonicalSubject');
  // Only the way from a purchase brings these along; a later registration must not show them again.
  const { fromPaymentComplete = false, paidAmount } = route.params ?? {};
  const log = (event: string) => logAdvertiserFunnelEvent(event, { fromPaymentComplete, paidAmount });

  useEffect(() => void loadShopDetails(), []);
  useWhileInFront(() => log('advertiser_register_step1_view'));

  const goOn = async () => {
    log('advertiser_register_submit_attempt');
    if (await returnToPreview(navigation, flow.params)) return;
    const kept = await flushRegistrationDraftBeforeNav(flow.params, 'next_EventAdvertiserUpdate1');
    if (!kept) return;
    log('advertiser_register_submit_success');
    navigation.navigate('EventAdvertiserUpdate2', kept);
  };

  return (
    <StepFrame
      flow={flow}
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD')}
      question={t('EVENT_ADD_LABEL_SECTION_INFO_REWARD')}
      obstacle={isLocating ? '주소를 확인하고 있어요…' : ''}
      onNext={goOn}
      showExecutivePreview={false}
    >
      {fromPaymentComplete && (
        <>
          <PaymentBanner paidAmount={paidAmount} />
          <Text style={pageStyles.hint}>{t('RM_EVENTADVERTISERUPDATE1_JSX_C2272454')}</Text>
        </>
      )}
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
          onLocating={setIsLocating}
        />
      </View>
      <OfferedMenus flow={flow} returnTo="EventAdvertiserUpdate1" chosen={chosen} />
      <View style={[pageStyles.card, styles.fields]}>
        <PageField
          label={t('EVENT_ADD_LABEL_HOMEPAGE_REWARD')}
          placeholder={t('EVENT_ADD_LABEL_HOMEPAGE_PLACEHOLDER_REWARD')}
          value={homepageUrl}
          onChangeText={setHomepageUrl}
        />
        <PromotionLinksField links={links} onChange={setLinks} />
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 } });
