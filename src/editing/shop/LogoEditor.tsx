/*
 * Lets the picture of an event's holder be chosen from the library or the camera, and previews it.
 * The picked logo lives in the state of the inner Editor until save writes it to the edited event
 * and goes back. While a picture is being picked, the page isn't ready to save and a loading modal
 * lies over it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pickLogo } from '@/eventForm/media/uploadLogo';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import type { PictureSource } from '@/platform/pictures';
import { FileUpload } from '@/ui/controls/FileUpload';
import { LoadingModal } from '@/ui/controls/Loading';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { changeEditedEvent, type EditedEvent } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';

interface LogoEditorProps {
  title: string;
  heading: string;
  /** Over the buttons, while there is no picture and once there is one. */
  noneYet: string;
  /**
   * Stands over the buttons as soon as the logo isn't an empty string.
   */
  chosen: string;
  /** Over the picture. */
  caption: string;
}

/** Changes the picture that stands for who holds an event. */
export function LogoEditor(words: LogoEditorProps) {
  const edited = useEditedEvent();
  // The inner editor copies the logo on its first render, so it is mounted only once there is an
  // event.
  return edited && <Editor edited={edited} {...words} />;
}

function Editor({ edited: { changed }, ...words }: LogoEditorProps & { edited: EditedEvent }) {
  const navigation = useNavigation();
  const [logo, setLogo] = useState(changed.logo);
  // An empty result from pickLogo leaves the logo as it was, so giving up the choice doesn't clear
  // the picture. Both buttons share this one function, hence a single isBusy covers the library
  // and the camera.
  const [choose, isBusy] = useOnceAtATime(async (source: PictureSource) => {
    const picked = await pickLogo(source);
    if (picked) setLogo(picked);
  });
  const save = () => {
    changeEditedEvent({ logo });
    navigation.goBack();
  };
  return (
    <>
      <SectionPage title={words.title} heading={words.heading} entered={logo} isReady={!isBusy} onSave={save}>
        <View style={pageStyles.infoBox}>
          <Text style={pageStyles.optionTitle}>{t('RM_ELECTIONCANDIDATEEDIT2_JSX_98BF75F5')}</Text>
          <Text style={pageStyles.infoText}>{t('RM_ELECTIONCANDIDATEEDIT2_92553071')}</Text>
        </View>
        <Text style={pageStyles.cardTitle}>{logo ? words.chosen : words.noneYet}</Text>
        <FileUpload onPress={() => choose('library')} />
        <FileUpload title={t('RM_ELECTIONCANDIDATEEDIT2_882EB7EE')} onPress={() => choose('camera')} />
        {logo !== '' && (
          <View>
            <Text style={pageStyles.fieldLabel}>{words.caption}</Text>
            <Picture source={logo} contentFit="cover" style={styles.logo} />
          </View>
        )}
      </SectionPage>
      <LoadingModal isVisible={isBusy} text={t('RM_EVENTADVERTISERUPDATE2_497E4921')} />
    </>
  );
}

const styles = StyleSheet.create({ logo: { width: 160, height: 160, borderRadius: 24 } });
