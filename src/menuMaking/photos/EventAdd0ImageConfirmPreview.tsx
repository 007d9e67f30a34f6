/*
 * Shows the first chosen photo, says how many more were chosen, and offers to pick another or take
 * it again. It keeps no state: the addresses come in as props, and both buttons only call back.
 */
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { LineButton } from '@/ui/controls/LineButton';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';

interface ImageConfirmPreviewProps {
  /**
   * Expects at least one address, since the first is the one previewed.
   */
  imageUris: readonly string[];
  onPickGallery: () => void;
  onRetakeCamera: () => void;
}

/** Asks whether the photo can be read before it is sent away. */
export function EventAdd0ImageConfirmPreview({ imageUris, onPickGallery, onRetakeCamera }: ImageConfirmPreviewProps) {
  // Three photos give 2 and the line "외 2장 더 선택됨"; a single photo gives 0 and no line.
  const others = imageUris.length - 1;
  return (
    <>
      <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
        사진을 확인해 주세요
      </Text>
      <View style={[pageStyles.card, styles.frame]}>
        <Picture
          source={{ uri: imageUris[0] }}
          accessibilityLabel="선택한 사진 미리보기"
          contentFit="contain"
          style={styles.photo}
        />
      </View>
      {others > 0 && <Text style={styles.others}>{`외 ${others}장 더 선택됨`}</Text>}
      <Text style={styles.question}>이 사진으로 메뉴판을 읽을까요?</Text>
      <View style={styles.choices}>
        <LineButton text="다른 사진 선택" style={styles.choice} onPress={onPickGallery} />
        <LineButton text="다시 촬영" style={styles.choice} onPress={onRetakeCamera} />
      </View>
    </>
  );
}

/**
 * The photo's box is square whatever the picture's shape, and the "contain" fit keeps a tall board
 * whole inside it instead of cropping it.
 */
const styles = StyleSheet.create({
  frame: { padding: 0, overflow: 'hidden' },
  photo: { width: '100%', aspectRatio: 1 },
  others: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: EVENT_ADD_UI.muted },
  question: { fontSize: 17, lineHeight: 25, fontWeight: '700', textAlign: 'center', color: EVENT_ADD_UI.text },
  choices: { flexDirection: 'row', gap: 10 },
  choice: { flex: 1 },
});
