/*
 * Shows the form page for the campaign office: name, address and phone number in one card,
 * homepage and promotion links in another. The fields show what the shared form holds and write
 * each change straight back to it, so the page keeps no copy of its own. The frame around them is
 * told the first obstacle found, the office's before the pages', and works with the same flow and
 * route params.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { writeForm } from '@/eventForm/formFields';
import { PageField } from '@/eventForm/shop/PageField';
import { PromotionLinksField } from '@/eventForm/shop/PromotionLinksField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { AdvertiserDetailsFrame } from '@/registration/steps/shop/AdvertiserDetailsFrame';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { pagesRefusal } from './candidateForm';
import { fillCandidate } from './fillCandidate';
import { OfficeAddressField } from './OfficeAddressField';
import { officeRefusal } from './officeAddress';
import { useCandidateFlow } from './useCandidateFlow';

/** Where the campaign has its office, and how voters reach it. */
export default function CandidateOfficeStep({ route }: ScreenProps<'EventAdvertiserUpdate1'>) {
  const flow = useCandidateFlow(route);
  // Both refusals are worked out from this form on every render, so the obstacle follows each
  // keystroke.
  const form = useForm();
  // Typing a phone number also sets isInquirePhone: '02' turns it on, while a field of blanks
  // turns it off again.
  const { businessName, phoneNumber, homepageUrl, youtubeUrl } = form;
  // Runs once, after the first render, and not again if the params change. The void matters: React
  // takes whatever an effect returns for its cleanup function.
  useEffect(() => void fillCandidate(route.params), []);

  return (
    <AdvertiserDetailsFrame
      flow={flow}
      params={route.params}
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_ELECTION')}
      question={t('EVENT_ADD_LABEL_SECTION_INFO_ELECTION')}
      obstacle={officeRefusal(form) || pagesRefusal(form)}
    >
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
    </AdvertiserDetailsFrame>
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 } });
