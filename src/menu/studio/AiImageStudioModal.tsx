import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CaptionMenuItem } from './captionTexts';
import ImageAspectRatioEditor from './ImageAspectRatioEditor';
import { PosterPanel } from './PosterPanel';
import { StudioPage } from './StudioPage';
import { type StudioImage, type StudioResult, type StudioView, studioResult } from './studioResult';
import { studioStyles } from './studioStyles';
import { type ImageStudio, useImageStudio } from './useImageStudio';

const VIEWS: readonly { view: StudioView; icon: string; label: string }[] = [
  { view: 'original', icon: '📷', label: '원본' },
  { view: 'enhanced', icon: '✨', label: 'AI 보정' },
  { view: 'poster', icon: '🎨', label: 'AI 포스터' },
];

/** On a wide window the tabs and buttons would leave the screen beneath a picture of its width. */
const MOST_WIDTH = 640;

interface AiImageStudioModalProps {
  image: StudioImage;
  menuItem?: CaptionMenuItem;
  storeName?: string;
  onComplete: (result: StudioResult) => void;
  onCancel: () => void;
}

/** What the studio is doing, or what its owner can do about the picture on show. */
function newsOf({ view, work, image, enhancement }: ImageStudio): string {
  if (work === 'enhancing') return 'AI가 사진을 보정하고 있어요…';
  if (work === 'writing') return 'AI가 문구를 쓰고 있어요…';
  if (view === 'enhanced' && !enhancement) return '원본 화면에서 ✨를 누르면 AI가 사진을 보정해요.';
  if (view === 'enhanced' && (enhancement?.fallback || !enhancement?.enhancedUri)) {
    return '사진을 보정하지 못해 원본을 보여드려요. 원본 화면에서 ✨를 다시 눌러 주세요.';
  }
  return image.cropData ? `${image.cropData.aspectRatio} 비율로 자를 위치를 정했어요.` : '';
}

/** Shows a photo as taken, enhanced or as a poster, and hands back what its owner chose. It lives as long as it shows. */
export function AiImageStudioModal(props: AiImageStudioModalProps) {
  const { image: picked, menuItem, storeName = '', onComplete, onCancel } = props;
  const studio = useImageStudio(picked, menuItem, storeName);
  const { view, work, image, enhancement, caption } = studio;
  const [isCropping, setIsCropping] = useState(false);
  const { width: windowWidth } = useWindowDimensions();
  const width = Math.min(windowWidth, MOST_WIDTH) - 32;
  const isBusy = work !== '';
  const isEnhanced = view === 'enhanced';
  const shown = (isEnhanced && enhancement?.enhancedUri) || image.uri;

  const footer = (
    <View style={[styles.footer, styles.column]}>
      <HighlightPressable opacity={0.7} style={[studioStyles.action, styles.cancel]} onPress={onCancel}>
        <Text style={studioStyles.actionText}>취소</Text>
      </HighlightPressable>
      <HighlightPressable
        disabled={isBusy}
        opacity={0.8}
        style={[studioStyles.action, styles.complete, isBusy && styles.waiting]}
        onPress={() => onComplete(studioResult(image, view, enhancement, menuItem))}
      >
        <Text style={studioStyles.actionText}>{isBusy ? '처리 중...' : '완료'}</Text>
      </HighlightPressable>
    </View>
  );

  return (
    <StudioPage visible title="AI 이미지 스튜디오" footer={footer} onClose={onCancel}>
      <View style={[styles.content, styles.column]}>
        <View style={[styles.preview, { width, height: (width * 9) / 16 }]}>
          <Picture
            source={shown}
            contentFit="cover"
            accessibilityLabel="편집 중인 사진"
            style={StyleSheet.absoluteFill}
            onError={isEnhanced ? studio.loseEnhancement : undefined}
          />
          {view === 'poster' && (caption || menuItem) && <PosterPanel caption={caption} menuItem={menuItem} />}
          <Tools
            isBusy={isBusy}
            isEnhanced={isEnhanced}
            onCrop={() => setIsCropping(true)}
            onEnhance={studio.enhance}
          />
        </View>
        <ViewTabs view={view} onShow={studio.show} />
        <Text role="status" aria-live="polite" style={styles.news}>
          {newsOf(studio)}
        </Text>
      </View>
      <StudioPage visible={isCropping} title="이미지 편집" onClose={() => setIsCropping(false)}>
        <ImageAspectRatioEditor
          imageUri={picked.uri}
          defaultRatio="16:9"
          onCropComplete={(crop) => {
            studio.crop(crop);
            setIsCropping(false);
          }}
        />
      </StudioPage>
    </StudioPage>
  );
}

interface ToolsProps {
  isBusy: boolean;
  isEnhanced: boolean;
  onCrop: () => void;
  onEnhance: () => void;
}

function Tools({ isBusy, isEnhanced, onCrop, onEnhance }: ToolsProps) {
  return (
    <View style={styles.tools}>
      <HighlightPressable accessibilityLabel="이미지 자르기" opacity={0.7} style={styles.tool} onPress={onCrop}>
        <Text style={styles.toolIcon}>✂️</Text>
      </HighlightPressable>
      <HighlightPressable
        accessibilityLabel="AI 보정 시작"
        disabled={isBusy || isEnhanced}
        opacity={0.7}
        style={[styles.tool, isEnhanced && styles.toolOn]}
        onPress={onEnhance}
      >
        <Text style={styles.toolIcon}>{isBusy ? '⏳' : '✨'}</Text>
      </HighlightPressable>
    </View>
  );
}

function ViewTabs({ view, onShow }: { view: StudioView; onShow: (view: StudioView) => void }) {
  return (
    <View role="tablist" style={styles.tabs}>
      {VIEWS.map(({ view: name, icon, label }) => (
        <HighlightPressable
          key={name}
          accessibilityRole="tab"
          accessibilityLabel={label}
          aria-selected={name === view}
          opacity={0.7}
          style={[styles.tab, name === view && styles.tabOn]}
          onPress={() => onShow(name)}
        >
          <Text style={styles.toolIcon}>{icon}</Text>
          <Text style={styles.tabText}>{label}</Text>
        </HighlightPressable>
      ))}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  column: { alignSelf: 'center', width: '100%', maxWidth: MOST_WIDTH },
  content: { gap: spacing.lg, padding: spacing.lg },
  preview: { borderRadius: 16, overflow: 'hidden', backgroundColor: colors.darkSurface },
  tools: { position: 'absolute', top: spacing.sm, right: spacing.sm, flexDirection: 'row', gap: spacing.sm },
  tool: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  toolOn: { backgroundColor: colors.accent },
  toolIcon: { fontSize: 18, lineHeight: 26, color: '#fff' },
  news: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: '#D8DBE7' },
  tabs: { flexDirection: 'row', gap: spacing.sm },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 68,
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: 14,
    backgroundColor: colors.darkSurface,
  },
  tabOn: { borderColor: colors.brandPrimary, backgroundColor: '#4A1230' },
  tabText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: '#fff' },
  footer: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.md, paddingHorizontal: spacing.lg },
  cancel: { flex: 1, backgroundColor: '#3A3F55' },
  complete: { flex: 2 },
  waiting: { backgroundColor: '#7A2A50' },
});
