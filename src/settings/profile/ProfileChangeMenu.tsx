import { StyleSheet, View } from 'react-native';
import { MEDIA_REFUSED, pickPictures } from '@/core/images/pickPictures';
import { withSize } from '@/core/images/prepare';
import { tell } from '@/core/notice';
import type { PickOptions, Picture } from '@/platform/pictures';
import { Backdrop } from '@/ui/controls/Backdrop';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ProfileChangeMenuProps {
  title: string;
  crop: PickOptions['crop'];
  /** Null for the basic image. */
  onChoose: (picture: Picture | null) => void;
  onClose: () => void;
}

/** Where a new photo comes from. It stays open until the member has chosen one, or closes it. */
export function ProfileChangeMenu({ title, crop, onChoose, onClose }: ProfileChangeMenuProps) {
  const pick = async () => {
    const [picture] = await pickPictures('library', { crop, refused: MEDIA_REFUSED });
    if (!picture) return;
    try {
      await withSize(picture.uri, picture);
    } catch {
      return void tell('사진을 가져오지 못했어요', '다른 사진을 골라 주세요.');
    }
    onChoose(picture);
  };
  return (
    <Layer visible transparent animationType="fade" onClose={onClose}>
      <View style={styles.screen}>
        <Backdrop onPress={onClose} />
        <View style={styles.card}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Choice label="앨범에서 사진 선택" onPress={pick} />
          <Choice label="기본 이미지로 변경" onPress={() => onChoose(null)} />
        </View>
      </View>
    </Layer>
  );
}

const Choice = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <HighlightPressable highlightColor={colors.background} style={styles.choice} onPress={onPress}>
    <Text style={styles.label}>{label}</Text>
  </HighlightPressable>
);

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: 280, paddingVertical: spacing.sm, borderRadius: 16, backgroundColor: colors.surface },
  title: {
    padding: spacing.md,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.ink,
  },
  choice: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 15, lineHeight: 22, color: colors.ink },
});
