/*
 * Lets a member write a review with pictures and put it aside as a draft. What is being edited
 * lives in the screen's own state, filled from the draft atom on mounting, and goes back to the
 * atom only after the member has agreed to save. The close button and the back button share one
 * question before leaving, and neither of them writes to the draft.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomState, useAtomValue } from '@/core/atoms/hooks';
import { keyboardHeightState } from '@/core/atoms/settings';
import { atom } from '@/core/atoms/store';
import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { MEDIA_REFUSED, pickPictures } from '@/core/images/pickPictures';
import { confirm } from '@/core/notice';
import { NextButton } from '@/ui/controls/BottomButtons';
import { FileUpload } from '@/ui/controls/FileUpload';
import { RequireText } from '@/ui/controls/FormTitles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { useBackButton } from '@/ui/navigation/useBackButton';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { color, width } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** A review of an event that the member put aside while writing. */
const eventShareDraftState = atom<{ review: string; images: string[] }>({
  key: 'eventShareDraftState',
  lasts: 'session',
  default: { review: '', images: [] },
});

/**
 * The input's limit and the counter beneath it share this number, so a full review reads 250/250.
 * The counter uses the string's length, which counts UTF-16 units: many emoji take two or more.
 */
const LONGEST_REVIEW = 250;

/** Where a member writes to friends about an event. Nothing can be sent yet: no server takes it. */
export default function EventShareScreen() {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const keyboardHeight = useAtomValue(keyboardHeightState);
  const [draft, setDraft] = useAtomState(eventShareDraftState);
  // The draft is read for the first render only. A later change to the atom, such as the one
  // saveForLater makes, does not overwrite what is being typed.
  const [review, setReview] = useState(draft.review);
  const [images, setImages] = useState(draft.images);

  // Leaves only on a yes. The atom is not touched, so a draft saved earlier outlives the cancelled
  // edit.
  const cancel = async () => {
    const answers = { yes: t('COMMON_YES'), no: t('COMMON_NO') };
    if (await confirm('이벤트 공유 취소', '정말 이벤트 공유를 취소하시겠습니까?', answers)) navigation.leave();
  };
  // The handler has to answer at once, while the member's answer comes later. It therefore returns
  // true to claim the press, as with React Native's BackHandler, and leaves it to cancel whether
  // the screen closes.
  useBackButton(() => {
    void cancel();
    return true;
  });

  // Text and pictures are replaced together, which is the loss the question warns of; nothing is
  // merged with the older draft. The member stays on the screen afterwards.
  const saveForLater = async () => {
    const question = '이전의 임시 저장한 내용은 사라집니다. 임시 저장하시겠습니까?';
    if (await confirm('임시 저장', question, { yes: t('COMMON_YES'), no: '아니요' })) setDraft({ review, images });
  };
  // The picker may return no more than the room that is left: if the maximum were 5, three
  // pictures would leave a limit of 2.
  const addImages = async () => {
    const picked = await pickPictures('library', {
      limit: MAX_UPLOADABLE_IMAGE - images.length,
      refused: MEDIA_REFUSED,
    });
    // The list is taken as it stands when the picker returns. Using the list from before the wait
    // would bring back a picture removed in the meantime. An empty pick adds nothing.
    setImages((before) => [...before, ...picked.map(({ uri }) => uri)]);
  };

  // FileUpload is shown only while there is room, which keeps the limit given to the picker at 1
  // or more. Pictures are removed by their place: with three of them, pressing the second one's
  // button keeps places 0 and 2. The keyboard's height is added to the bottom padding so that the
  // review can be scrolled clear of it, and handled taps let a button react while the keyboard is
  // open.
  return (
    <View style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom + 12 }]}>
      <View style={styles.topBar}>
        <HighlightPressable style={styles.topButton} opacity={0.5} accessibilityLabel="닫기" onPress={cancel}>
          <Icon name="close" size={26} />
        </HighlightPressable>
        <HighlightPressable style={styles.topButton} opacity={0.5} onPress={saveForLater}>
          <Text style={styles.save}>임시저장</Text>
        </HighlightPressable>
      </View>
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: 24 + keyboardHeight }]}
      >
        <Text accessibilityRole="header" style={styles.heading}>
          {'이벤트를 공유한 친구가 \n이벤트 참여 시 100p을 드려요!'}
        </Text>
        <Text style={styles.subTitle}>{t('RM_EVENTSHARE_JSX_69285783')}</Text>
        {images.length < MAX_UPLOADABLE_IMAGE && <FileUpload onPress={addImages} />}
        <Text style={styles.count}>{`업로드한 이미지 ${images.length}/${MAX_UPLOADABLE_IMAGE}`}</Text>
        <View style={styles.images}>
          {images.map((uri, place) => (
            <View key={uri} style={styles.tile}>
              <Picture source={{ uri }} contentFit="cover" style={styles.image} />
              <HighlightPressable
                style={styles.remove}
                opacity={0.5}
                onPress={() => setImages(images.filter((_, other) => other !== place))}
              >
                <Text style={styles.removeText}>{t('RM_EVENTADD4_30E15A73')}</Text>
              </HighlightPressable>
            </View>
          ))}
        </View>
        <RequireText text={t('RM_EVENTSHARE_C058A8ED')} />
        <TextInput
          multiline
          maxLength={LONGEST_REVIEW}
          value={review}
          onChangeText={setReview}
          accessibilityLabel={t('RM_EVENTSHARE_C058A8ED')}
          style={styles.review}
        />
        <Text style={[styles.count, styles.reviewCount]}>{`${review.length}/${LONGEST_REVIEW}`}</Text>
      </ScrollView>
      <View style={styles.send}>
        <NextButton isAlone text={t('RM_EVENTSHARE_JSX_17AEA9A3')} onPress={() => {}} />
      </View>
    </View>
  );
}

/**
 * The touch target is used as a minimum, so an icon of 26 still gets a pressable area of at least
 * that size.
 */
const { colors, layout } = QUILLORA_TOKENS;

/**
 * The pictures wrap according to the width they find: three tiles of 96 with two gaps of 10 take
 * 308, while a fourth would need 414. The content's maxWidth keeps its computed width from
 * exceeding the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center', backgroundColor: colors.surface },
  send: { paddingHorizontal: 16 },
  topBar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 12 },
  topButton: {
    minWidth: layout.touchTarget,
    minHeight: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  save: { paddingHorizontal: 8, fontSize: 15, fontWeight: '700', color: color.coloredTextColor },
  // As wide as the buttons above and below the review.
  content: { width: width * 312, maxWidth: '100%', alignSelf: 'center' },
  heading: { marginTop: 12, fontSize: 22, lineHeight: 32, fontWeight: '800', color: colors.ink },
  subTitle: { marginTop: 28, marginBottom: 8, fontSize: 16, fontWeight: '700', color: colors.ink },
  count: { marginTop: 8, fontSize: 13, color: colors.muted },
  images: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 12, marginBottom: 20 },
  tile: { width: 96, alignItems: 'center' },
  image: { width: 96, height: 96, borderRadius: 12, backgroundColor: colors.disabledSurface },
  remove: { minHeight: layout.touchTarget, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  removeText: { fontSize: 14, fontWeight: '600', color: colors.secondary },
  review: {
    marginTop: 8,
    minHeight: 140,
    padding: 14,
    fontSize: 16,
    lineHeight: 24,
    color: colors.ink,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
  },
  reviewCount: { textAlign: 'right' },
});
