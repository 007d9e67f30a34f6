/*
 * Shows the pictures of an event as tiles, where they can be removed and added, and hands the
 * resulting list to the shared edited event on saving. The list is a draft: both operations build
 * a new array and leave the event's own one alone. The remaining pictures keep their order and
 * their `slot` numbers, from which placePictures can tell what has moved. The page counts as ready
 * while at least one picture is left.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { ImageEditSheet } from '@/eventForm/media/ImageEditSheet';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { changeEditedEvent, type EditedEvent } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';
import { addPicture } from './editedPictures';

/** Takes pictures out of an event and adds new ones. */
export default function EventEditImageScreen() {
  const edited = useEditedEvent();
  return edited && <PicturesEditor edited={edited} />;
}

/**
 * Removing the first of the pictures 1, 2 and 3 leaves slots 2 and 3 at places 1 and 2. The slots
 * mustn't be renumbered here, or placePictures would take both for unmoved and send neither.
 */
function PicturesEditor({ edited: { changed } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  // Null until the sheet is mounted, hence the optional call where it is opened.
  const sheet = useRef<Pick<BottomSheetHandle, 'present'>>(null);
  const [pictures, setPictures] = useState(changed.pictures);
  // At the maximum the tile for adding disappears. addPicture cuts the list to the same length,
  // and works on the latest list instead of the one from this render, so additions in quick
  // succession don't overwrite each other.
  const count = pictures.length;
  const save = () => {
    changeEditedEvent({ pictures });
    navigation.goBack();
  };
  return (
    <>
      <SectionPage
        title={t('RM_EVENTEDITIMAGE_JSX_7A75B81C')}
        heading={t('RM_EVENTADD4_9700D910')}
        entered={pictures}
        isReady={count > 0}
        onSave={save}
      >
        <View style={pageStyles.infoBox}>
          <Text style={pageStyles.optionTitle}>{t('RM_ELECTIONCANDIDATEEDIT2_JSX_98BF75F5')}</Text>
          <Text style={pageStyles.infoText}>{t('RM_EVENTADD4_452B40BA')}</Text>
        </View>
        <Text aria-live="polite" style={pageStyles.optionTitle}>{`이미지 ${count}/${MAX_UPLOADABLE_IMAGE}`}</Text>
        <View style={styles.tiles}>
          {pictures.map((picture, place) => (
            <View key={`${picture.slot} ${picture.uri}`} style={styles.tile}>
              <Picture source={picture.uri} contentFit="contain" style={styles.picture} />
              <HighlightPressable
                accessibilityLabel={`${place + 1}번째 사진 삭제`}
                style={styles.remove}
                opacity={0.5}
                onPress={() => setPictures(pictures.filter((one) => one !== picture))}
              >
                <Text style={styles.removeText}>{t('RM_EVENTADD4_30E15A73')}</Text>
              </HighlightPressable>
            </View>
          ))}
          {count < MAX_UPLOADABLE_IMAGE && (
            <HighlightPressable
              accessibilityLabel="사진 추가"
              style={[styles.tile, styles.add]}
              opacity={0.5}
              onPress={() => sheet.current?.present()}
            >
              <Icon name="photo-camera" size={32} color={colors.accent} />
            </HighlightPressable>
          )}
        </View>
      </SectionPage>
      <ImageEditSheet ref={sheet} count={count} onAdd={(uri) => setPictures((held) => addPicture(held, uri))} />
    </>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

/**
 * A tile is 128 wide with a border of 1 on both sides, which leaves 126 for the picture.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  tile: {
    width: 128,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  picture: { width: 126, height: 126, backgroundColor: colors.background },
  remove: { alignItems: 'center', justifyContent: 'center', minHeight: layout.touchTarget },
  removeText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.danger },
  add: { alignItems: 'center', justifyContent: 'center', minHeight: 126, borderStyle: 'dashed' },
});
