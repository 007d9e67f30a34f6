/*
 * Renders the card where the owner picks one main picture and ticks whether the item also goes on
 * the kiosk menu. It holds no state: both values come in through `form` and each change leaves
 * through `onChange`, so a new value shows once the parent passes it back.
 */
import { StyleSheet, View } from 'react-native';
import { pickPictures } from '@/core/images/pickPictures';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { TickBox } from '@/ui/controls/TickBox';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import type { HybridForm } from './hybridForm';

const REFUSED = { title: '사진 권한', message: '대표 이미지를 선택하려면 사진 접근 권한이 필요합니다.' };

interface RepresentativeMaterialProps {
  form: HybridForm;
  /**
   * Gets just the changed fields, so the caller has to merge them into the form and not replace
   * it.
   */
  onChange: (changes: Partial<HybridForm>) => void;
}

/** The picture of something new, and whether the kiosk is to sell it too. */
export function RepresentativeMaterial({ form: { image, addToKioskMenu }, onChange }: RepresentativeMaterialProps) {
  const pick = async () => {
    const [picture] = await pickPictures('library', { quality: 0.85, refused: REFUSED });
    // An empty result leaves `picture` undefined, and the image chosen before then stays.
    if (picture) onChange({ image: picture.uri });
  };
  return (
    <View style={[pageStyles.card, styles.card]}>
      <Text style={pageStyles.cardTitle}>5. 대표 자료</Text>
      <PrimaryCTA secondary label={image ? '대표 이미지 변경' : '대표 이미지 선택'} onPress={pick} />
      {image !== '' && (
        <Picture accessibilityLabel="대표 이미지" source={{ uri: image }} contentFit="cover" style={styles.picture} />
      )}
      <HighlightPressable
        accessibilityRole="checkbox"
        aria-checked={addToKioskMenu}
        style={styles.row}
        opacity={0.7}
        onPress={() => onChange({ addToKioskMenu: !addToKioskMenu })}
      >
        <TickBox isTicked={addToKioskMenu} />
        <Text style={styles.text}>키오스크 메뉴에도 추가 (기존 메뉴는 변경하지 않음)</Text>
      </HighlightPressable>
    </View>
  );
}

/**
 * Has to be unpacked before the style sheet below, which reads it while the module loads. The
 * component reads `styles` at render time and may stand above both.
 */
const { layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  picture: { width: '100%', aspectRatio: 4 / 3, borderRadius: 12 },
  row: { minHeight: layout.touchTarget, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1, fontSize: 15, lineHeight: 22 },
});
