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
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { StepFrame } from '../../frame/StepFrame';
import { flushRegistrationDraftBeforeNav, returnToPreview } from '../../funnel/stepMoves';
import type { RegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';

interface LogoPageProps {
  flow: RegistrationOrchestrator;
  title: string;
  /** Over the buttons, while there is no picture and once there is one. */
  noneYet: string;
  chosen: string;
  /** With what the first step goes on. */
  next: EventAddRouteParams;
}

/** The picture that stands for who registers, which an event can do without. */
export function LogoPage({ flow, title, noneYet, chosen, next }: LogoPageProps) {
  const navigation = useNavigation();
  const [logo] = useFormField('logo');
  const [choose, isBusy] = useOnceAtATime((source: PictureSource) => takeLogo(source));

  const goOn = async () => {
    if (await returnToPreview(navigation, flow.params)) return;
    const kept = await flushRegistrationDraftBeforeNav({ ...flow.params, ...next }, 'next_EventAdvertiserUpdate2');
    if (kept) navigation.replace('EventAdd1', kept);
  };

  return (
    <StepFrame
      flow={flow}
      title={title}
      question={t('RM_EVENTADVERTISERUPDATE2_B8270A3F')}
      onNext={goOn}
      showExecutivePreview={false}
    >
      <View style={pageStyles.infoBox}>
        <Text style={pageStyles.infoText}>{t('RM_ELECTIONCANDIDATEEDIT2_JSX_98BF75F5')}</Text>
        <BulletText style={pageStyles.infoText} text={t('RM_ELECTIONCANDIDATEEDIT2_92553071')} />
      </View>
      <View style={[pageStyles.card, styles.card]}>
        <Text style={pageStyles.cardTitle}>{logo ? chosen : noneYet}</Text>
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
