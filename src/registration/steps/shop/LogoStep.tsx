import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { takeLogo } from '@/eventForm/media/uploadLogo';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useFormField } from '@/eventForm/useForm';
import type { PictureSource } from '@/platform/pictures';
import { BulletText } from '@/ui/controls/BulletText';
import { FileUpload } from '@/ui/controls/FileUpload';
import { LoadingModal } from '@/ui/controls/Loading';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { StepFrame } from '../../frame/StepFrame';
import { flushRegistrationDraftBeforeNav, returnToPreview } from '../../funnel/stepMoves';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';

/** What a shop's event goes on with, wherever its advertiser came from. */
const SHOP_EVENT = {
  mode: 'reward',
  electionMode: false,
  fromTab: 'reward',
  returnTab: 'reward',
  submitSource: 'reward_market',
};

/** The shop's logo, which an event can do without. */
export default function LogoStep({ route }: ScreenProps<'EventAdvertiserUpdate2'>) {
  const flow = useRegistrationOrchestrator(route);
  const navigation = useNavigation();
  const [logo] = useFormField('logo');
  const [isBusy, setIsBusy] = useState(false);

  const choose = async (source: PictureSource) => {
    setIsBusy(true);
    await takeLogo(source);
    setIsBusy(false);
  };
  const goOn = async () => {
    if (await returnToPreview(navigation, flow.params)) return;
    const kept = await flushRegistrationDraftBeforeNav(
      { ...flow.params, ...SHOP_EVENT },
      'next_EventAdvertiserUpdate2',
    );
    if (kept) navigation.replace('EventAdd1', kept);
  };

  return (
    <StepFrame
      flow={flow}
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD')}
      question={t('RM_EVENTADVERTISERUPDATE2_B8270A3F')}
      onNext={goOn}
      showExecutivePreview={false}
    >
      <View style={pageStyles.infoBox}>
        <Text style={pageStyles.infoText}>{t('RM_ELECTIONCANDIDATEEDIT2_JSX_98BF75F5')}</Text>
        <BulletText style={pageStyles.infoText} text={t('RM_ELECTIONCANDIDATEEDIT2_92553071')} />
      </View>
      <View style={[pageStyles.card, styles.card]}>
        <Text style={pageStyles.cardTitle}>
          {t(logo ? 'RM_EVENTADVERTISERUPDATE2_CD2267D9' : 'RM_EVENTADVERTISERUPDATE2_EEABA2E7')}
        </Text>
        <FileUpload onPress={() => choose('library')} />
        <FileUpload title={t('RM_ELECTIONCANDIDATEEDIT2_882EB7EE')} onPress={() => choose('camera')} />
        {!!logo && (
          <View>
            <Text style={pageStyles.fieldLabel}>{t('RM_EVENTADVERTISERUPDATE2_JSX_2CA146FE')}</Text>
            <Picture
              accessibilityLabel={t('RM_EVENTADVERTISERUPDATE2_JSX_2CA146FE')}
              source={{ uri: logo }}
              contentFit="cover"
              style={styles.logo}
            />
          </View>
        )}
      </View>
      <LoadingModal isVisible={isBusy} text={t('RM_EVENTADVERTISERUPDATE2_497E4921')} />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  logo: { width: 160, height: 160, borderRadius: 24 },
});
