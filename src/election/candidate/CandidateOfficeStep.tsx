import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { logAdvertiserFunnelEvent } from '@/advertiser/logAdvertiserFunnelEvent';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { writeForm } from '@/eventForm/formFields';
import { PageField } from '@/eventForm/shop/PageField';
import { PromotionLinksField } from '@/eventForm/shop/PromotionLinksField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { flushRegistrationDraftBeforeNav, returnToPreview } from '@/registration/funnel/stepMoves';
import { PaymentBanner } from '@/registration/steps/shop/PaymentBanner';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { fillCandidate } from './fillCandidate';
import { OfficeAddressField } from './OfficeAddressField';
import { officeRefusal } from './officeAddress';
import { useCandidateFlow } from './useCandidateFlow';

/** Where the campaign has its office, and how voters reach it. */
export default function CandidateOfficeStep({ route }: ScreenProps<'EventAdvertiserUpdate1'>) {
  const flow = useCandidateFlow(route);
  const navigation = useNavigation();
  const form = useForm();
  const { businessName, phoneNumber, homepageUrl, youtubeUrl } = form;
  const { fromPaymentComplete = false, paidAmount } = route.params ?? {};
  const log = (event: string) => logAdvertiserFunnelEvent(event, { fromPaymentComplete, paidAmount });
  useEffect(() => void fillCandidate(route.params), []);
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
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_ELECTION')}
      question={t('EVENT_ADD_LABEL_SECTION_INFO_ELECTION')}
      obstacle={officeRefusal(form)}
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
          label={t('RM_EVENTADVERTISERUPDATE1_CF32498D')}
          placeholder={t('RM_EVENTADVERTISERUPDATE1_44B5659D')}
          maxLength={20}
          value={businessName}
          onChangeText={(text) => writeForm({ businessName: text })}
        />
        <OfficeAddressField />
        <StepTextField
          isRequired
          label={t('RM_EVENTADVERTISERUPDATE1_C644DC4F')}
          placeholder={t('RM_EVENTADVERTISERUPDATE1_129AE005')}
          inputMode="tel"
          maxLength={20}
          value={phoneNumber}
          // An office's number is there for voters.
          onChangeText={(text) => writeForm({ phoneNumber: text, isInquirePhone: text.trim() !== '' })}
        />
      </View>
      <View style={[pageStyles.card, styles.fields]}>
        <PageField
          label={t('EVENT_ADD_LABEL_HOMEPAGE_ELECTION')}
          placeholder={t('EVENT_ADD_LABEL_HOMEPAGE_PLACEHOLDER_ELECTION')}
          value={homepageUrl}
          onChangeText={(text) => writeForm({ homepageUrl: text })}
        />
        <PromotionLinksField links={youtubeUrl} onChange={(links) => writeForm({ youtubeUrl: links })} />
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 } });
