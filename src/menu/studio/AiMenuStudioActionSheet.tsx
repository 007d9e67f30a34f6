import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pickPictures } from '@/core/images/pickPictures';
import { withSize } from '@/core/images/prepare';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import type { PickOptions, PictureSource } from '@/platform/pictures';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { AiImageStudioModal } from './AiImageStudioModal';
import type { CaptionMenuItem } from './captionTexts';
import type { StudioImage, StudioResult } from './studioResult';

interface SourceRow {
  icon: string;
  label: string;
  description: string;
  source: PictureSource;
  crop?: PickOptions['crop'];
  badge?: string;
}

const ROWS: readonly SourceRow[] = [
  {
    icon: '📷',
    label: '사진 촬영',
    description: '연속 촬영 · 16:9 자동 편집',
    source: 'camera',
    crop: [16, 9],
    badge: '권장',
  },
  { icon: '🖼', label: '사진 선택', description: '최근 사진에서 선택', source: 'library', crop: [16, 9] },
  { icon: '📚', label: '앨범', description: '전체 앨범에서 선택', source: 'library' },
];

const REFUSED = {
  camera: { title: '카메라 권한', message: '설정에서 카메라 권한을 허용해 주세요.' },
  library: { title: '갤러리 권한', message: '설정에서 갤러리 권한을 허용해 주세요.' },
};

/** The photo with its size, which not every picker tells. Null when there is none, which the member knows. */
async function pickStudioImage({ source, crop }: SourceRow): Promise<StudioImage | null> {
  const [picture] = await pickPictures(source, { crop, quality: 0.9, refused: REFUSED[source] });
  if (!picture) return null;
  try {
    return await withSize(picture.uri, picture);
  } catch (error) {
    console.warn('[IMAGE_STUDIO_PICK]', messageOf(error));
    await tell('읽을 수 없는 사진이 있어요', '다른 사진으로 다시 시도해 주세요.');
    return null;
  }
}

interface AiMenuStudioActionSheetProps {
  visible: boolean;
  onClose: () => void;
  onImageResult: (result: StudioResult) => void;
  menuItem?: CaptionMenuItem;
  storeName?: string;
}

/** Asks where a photo comes from, and opens the studio with it. */
export default function AiMenuStudioActionSheet({ visible, onClose, ...content }: AiMenuStudioActionSheetProps) {
  const sheet = useRef<BottomSheetHandle>(null);
  useEffect(() => {
    if (visible) sheet.current?.present();
    else sheet.current?.dismiss();
  }, [visible]);
  return (
    <BottomSheet ref={sheet} onDismiss={onClose}>
      <PhotoSources {...content} onDone={() => sheet.current?.dismiss()} />
    </BottomSheet>
  );
}

type PhotoSourcesProps = Omit<AiMenuStudioActionSheetProps, 'visible' | 'onClose'> & { onDone: () => void };

/** Goes with the sheet: a photo that comes after its closing opens nothing. */
function PhotoSources({ menuItem, storeName, onImageResult, onDone }: PhotoSourcesProps) {
  const [picked, setPicked] = useState<StudioImage | null>(null);
  const [pick] = useOnceAtATime(async (row: SourceRow) => setPicked(await pickStudioImage(row)));
  return (
    <View style={styles.content}>
      <View>
        <Text accessibilityRole="header" style={styles.title}>
          AI 메뉴 이미지 스튜디오
        </Text>
        <Text style={styles.text}>촬영부터 AI 보정까지 한 번에</Text>
      </View>
      {ROWS.map((row) => (
        <HighlightPressable
          key={row.label}
          opacity={0.7}
          style={[styles.row, row.badge !== undefined && styles.recommended]}
          onPress={() => pick(row)}
        >
          <Text style={styles.icon}>{row.icon}</Text>
          <View style={styles.texts}>
            <Text style={styles.label}>{row.label}</Text>
            <Text style={styles.text}>{row.description}</Text>
          </View>
          {row.badge && <Text style={styles.badge}>{row.badge}</Text>}
        </HighlightPressable>
      ))}
      <HighlightPressable opacity={0.7} style={styles.cancel} onPress={onDone}>
        <Text style={styles.label}>취소</Text>
      </HighlightPressable>
      {picked && (
        <AiImageStudioModal
          image={picked}
          menuItem={menuItem}
          storeName={storeName}
          onCancel={() => setPicked(null)}
          onComplete={(result) => {
            setPicked(null);
            onImageResult(result);
            onDone();
          }}
        />
      )}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingHorizontal: spacing.xl, paddingBottom: spacing.lg },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 72,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  recommended: { borderColor: colors.accent, backgroundColor: colors.brandSurface },
  icon: { fontSize: 24, lineHeight: 34 },
  texts: { flex: 1 },
  label: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  badge: {
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '800',
    color: '#fff',
    backgroundColor: colors.accent,
  },
  cancel: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    borderRadius: 12,
    backgroundColor: colors.neutralSurface,
  },
});
