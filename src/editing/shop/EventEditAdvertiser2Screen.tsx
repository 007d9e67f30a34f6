import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PictureSource } from '@/platform/pictures';
import { pickLogo } from '@/registration/media/uploadLogo';
import { pageStyles } from '@/registration/styles/pageStyles';
import { FileUpload } from '@/ui/controls/FileUpload';
import { LoadingModal } from '@/ui/controls/Loading';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { changeEditedEvent, type EditedEvent } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';

/** Changes the logo that stands beside an event. */
export default function EventEditAdvertiser2Screen() {
  const edited = useEditedEvent();
  return edited && <LogoEditor edited={edited} />;
}

function LogoEditor({ edited: { changed } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  const [logo, setLogo] = useState(changed.logo);
  const [isBusy, setIsBusy] = useState(false);
  const choose = async (source: PictureSource) => {
    setIsBusy(true);
    const picked = await pickLogo(source);
    setIsBusy(false);
    if (picked) setLogo(picked);
  };
  const save = () => {
    changeEditedEvent({ logo });
    navigation.goBack();
  };
  return (
    <>
      <SectionPage
        title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD')}
        heading={t('RM_EVENTADVERTISERUPDATE2_B8270A3F')}
        entered={logo}
        isReady={!isBusy}
        onSave={save}
      >
        <View style={pageStyles.infoBox}>
          <Text style={pageStyles.optionTitle}>{t('RM_ELECTIONCANDIDATEEDIT2_JSX_98BF75F5')}</Text>
          <Text style={pageStyles.infoText}>{t('RM_ELECTIONCANDIDATEEDIT2_92553071')}</Text>
        </View>
        <Text style={pageStyles.cardTitle}>
          {t(logo ? 'RM_EVENTADVERTISERUPDATE2_CD2267D9' : 'RM_EVENTADVERTISERUPDATE2_EEABA2E7')}
        </Text>
        <FileUpload onPress={() => choose('library')} />
        <FileUpload title={t('RM_ELECTIONCANDIDATEEDIT2_882EB7EE')} onPress={() => choose('camera')} />
        {logo !== '' && (
          <View>
            <Text style={pageStyles.fieldLabel}>{t('RM_EVENTADVERTISERUPDATE2_JSX_2CA146FE')}</Text>
            <Picture source={logo} contentFit="cover" style={styles.logo} />
          </View>
        )}
      </SectionPage>
      <LoadingModal isVisible={isBusy} text={t('RM_EVENTADVERTISERUPDATE2_497E4921')} />
    </>
  );
}

const styles = StyleSheet.create({ logo: { width: 160, height: 160, borderRadius: 24 } });
