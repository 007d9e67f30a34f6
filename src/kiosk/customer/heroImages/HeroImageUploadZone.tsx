/*
 * Lets an owner gather pictures and see them as customers would. The list belongs to the parent,
 * and each change is sent up as a function of the current list. Pictures come in two ways, from
 * the studio, whose result is first cut to a picture, and from the suggestions; both end in add,
 * which keeps the limit. What the studio wrote for a poster stays in this component under the
 * picture's address, where the slider looks it up.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import AiMenuStudioActionSheet from '@/menu/studio/AiMenuStudioActionSheet';
import { cutOut } from '@/menu/studio/cropFrame';
import type { StudioResult } from '@/menu/studio/studioResult';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HeroImageSlider, type Posters } from './HeroImageSlider';
import { HeroImageSuggestions } from './HeroImageSuggestions';
import { type HeroStore, heroHeight, isWideWindow, MOST_HERO_IMAGES, sampleMenuItem } from './heroImages';

interface HeroImageUploadZoneProps extends HeroStore {
  images: readonly string[];
  /**
   * Takes a function from the old list to the new one, not a finished list. Cutting a picture
   * takes time, and a list remembered from before it could bring back a picture removed meanwhile.
   */
  onImagesChange: (change: (images: readonly string[]) => readonly string[]) => void;
}

/** Where an owner puts together the pictures that stand above their board. */
export function HeroImageUploadZone({ images, onImagesChange, ...store }: HeroImageUploadZoneProps) {
  // One value for both layers, so they can't be open together. The studio sheet stays mounted and
  // follows its visible prop, while the suggestions are mounted only when open and so start with
  // nothing ticked each time.
  const [opened, setOpened] = useState<'studio' | 'suggestions' | null>(null);
  /** What the posters among them say, by their addresses. */
  const [posters, setPosters] = useState<Posters>({});
  const { storeName } = store;
  // Counted from the list as the parent gives it, so it falls to 0 at ten pictures and below 0 if
  // the parent holds more. That is why it is compared with > 0.
  const room = MOST_HERO_IMAGES - images.length;

  // With a full list this shows a notice and leaves both layers closed.
  const open = (what: 'studio' | 'suggestions') => {
    if (room > 0) setOpened(what);
    else void tell(`최대 ${MOST_HERO_IMAGES}장`, `대표 이미지는 최대 ${MOST_HERO_IMAGES}장까지 등록할 수 있습니다.`);
  };
  // Cuts to the limit again although open has checked the room, because the list may have grown
  // since. With 9 pictures and 3 added, only the first of the three gets in. Empty addresses are
  // left out first.
  const add = (added: readonly string[]) =>
    onImagesChange((now) => [...now, ...added.filter(Boolean)].slice(0, MOST_HERO_IMAGES));
  // Waits for the cut before touching any state. If it fails, the error is logged, the owner is
  // told, and both the list and the posters stay as they were.
  const addFromStudio = async (result: StudioResult) => {
    try {
      const picture = await cutOut(result);
      // The key has to be the very address that add puts into the list, or the slider finds no
      // text for the picture. Removing a picture leaves its entry here, where it has no effect
      // while that address isn't shown.
      setPosters((now) => ({ ...now, [picture]: result.menuOverlay }));
      add([picture]);
    } catch (error) {
      console.warn('[HERO_IMAGE_CUT]', messageOf(error));
      await tell('사진을 넣지 못했어요', '다른 사진으로 다시 시도해 주세요.');
    }
  };

  return (
    <View style={styles.zone}>
      {images.length > 0 ? (
        <>
          <HeroImageSlider images={images} posters={posters} storeName={storeName} />
          <Thumbnails
            images={images}
            onAdd={room > 0 ? () => open('studio') : undefined}
            onRemove={(place) => onImagesChange((now) => now.filter((_image, other) => other !== place))}
          />
        </>
      ) : (
        <EmptyZone onStudio={() => open('studio')} onSuggestions={() => open('suggestions')} />
      )}
      <Text style={styles.trial}>여기서 고른 사진은 이 미리보기에서만 보이고 저장되지 않아요.</Text>
      <AiMenuStudioActionSheet
        visible={opened === 'studio'}
        menuItem={sampleMenuItem(store)}
        storeName={storeName}
        onClose={() => setOpened(null)}
        onImageResult={(result) => void addFromStudio(result)}
      />
      {opened === 'suggestions' && (
        <HeroImageSuggestions {...store} room={room} onAdd={add} onClose={() => setOpened(null)} />
      )}
    </View>
  );
}

interface ThumbnailsProps {
  images: readonly string[];
  /**
   * Left out when the list is full, and then the tile with the plus isn't drawn.
   */
  onAdd?: () => void;
  /**
   * Goes by place and not by address, since the same picture may stand there twice and only the
   * pressed one should go.
   */
  onRemove: (place: number) => void;
}

/**
 * The row of small pictures under the slider. Their numbers start at 1 for the reader, while
 * onRemove gets the place counted from 0.
 */
function Thumbnails({ images, onAdd, onRemove }: ThumbnailsProps) {
  const { width } = useWindowDimensions();
  // A window of exactly 600 already counts as wide and gets tiles of 88; 599 gets 72.
  const size = isWideWindow(width) ? 88 : 72;
  // Built on each render because the size follows the window; the plus tile uses it as well, so it
  // lines up with the pictures.
  const tile = [styles.tile, { width: size, height: size }];
  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
        {images.map((image, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice
          <View key={`${place} ${image.slice(-40)}`} style={tile}>
            <Picture source={image} contentFit="cover" style={StyleSheet.absoluteFill} />
            <Text style={styles.number}>{place + 1}</Text>
            <HighlightPressable
              accessibilityLabel={`${place + 1}번 이미지 빼기`}
              opacity={0.7}
              hitSlop={4}
              style={styles.remove}
              onPress={() => onRemove(place)}
            >
              <Text style={styles.removeText}>✕</Text>
            </HighlightPressable>
          </View>
        ))}
        {onAdd && (
          <HighlightPressable
            accessibilityLabel="대표 이미지 촬영"
            opacity={0.7}
            style={[tile, styles.add]}
            onPress={onAdd}
          >
            <Text style={styles.plus}>+</Text>
            <Text style={styles.addText}>촬영</Text>
          </HighlightPressable>
        )}
      </ScrollView>
      <Text style={styles.count}>{`${images.length} / ${MOST_HERO_IMAGES}`}</Text>
    </View>
  );
}

/**
 * Stands in while there are no pictures, so both its buttons find the full room. The line about
 * seconds at its foot is plain text that repeats the steps of getSlideInterval, so a change to
 * those numbers has to be made here by hand too.
 */
function EmptyZone({ onStudio, onSuggestions }: { onStudio: () => void; onSuggestions: () => void }) {
  const { width } = useWindowDimensions();
  // The slider's height is only a minimum here: a window 320 wide gives 180, and the texts and
  // buttons may push the box beyond it.
  return (
    <View style={[styles.empty, { minHeight: heroHeight(width) }]}>
      <Text style={styles.emoji}>🖼</Text>
      <Text accessibilityRole="header" style={styles.title}>
        대표 광고 이미지 등록
      </Text>
      <Text style={styles.text}>{`매장 · 메뉴 · 혜택 사진을 최대 ${MOST_HERO_IMAGES}장까지 올릴 수 있습니다`}</Text>
      <Text style={styles.text}>{`0 / ${MOST_HERO_IMAGES}`}</Text>
      <HighlightPressable
        accessibilityLabel="AI 메뉴 이미지 스튜디오"
        opacity={0.8}
        style={styles.studio}
        onPress={onStudio}
      >
        <Text style={styles.studioText}>🎨 AI 메뉴 이미지 스튜디오</Text>
        <Text style={styles.studioHint}>촬영부터 AI 보정까지 한 번에</Text>
      </HighlightPressable>
      <HighlightPressable opacity={0.7} style={styles.search} onPress={onSuggestions}>
        <Text style={styles.searchText}>⚡ AI 추천 이미지 찾기</Text>
      </HighlightPressable>
      <Text style={styles.hint}>1장: 정지 · 2~5장: 3초 슬라이드 · 6~10장: 첫장 3초 + 이후 2초</Text>
    </View>
  );
}

/**
 * Has to come before styles, which reads these tokens as soon as the module loads.
 */
const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  zone: { gap: spacing.md },
  trial: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.secondary },
  tiles: { gap: spacing.sm },
  tile: { borderRadius: 14, overflow: 'hidden', backgroundColor: colors.background },
  number: {
    position: 'absolute',
    left: 4,
    bottom: 4,
    minWidth: 20,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    fontWeight: '800',
    textAlign: 'center',
    color: '#fff',
    backgroundColor: 'rgba(23,26,43,0.62)',
  },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderBottomLeftRadius: 14,
    backgroundColor: 'rgba(23,26,43,0.62)',
  },
  removeText: { fontSize: 14, fontWeight: '800', color: '#fff' },
  add: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: colors.accent },
  plus: { fontSize: 22, lineHeight: 28, fontWeight: '700', color: colors.accent },
  addText: { fontSize: 13, lineHeight: 18, fontWeight: '700', color: colors.accent },
  count: { marginTop: spacing.xs, fontSize: 13, lineHeight: 19, textAlign: 'right', color: colors.secondary },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: radius.card,
    backgroundColor: colors.darkSurface,
  },
  emoji: { fontSize: 32, lineHeight: 42 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', textAlign: 'center', color: '#fff' },
  text: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: '#fff' },
  studio: {
    alignItems: 'center',
    alignSelf: 'stretch',
    justifyContent: 'center',
    minHeight: 60,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  studioText: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: '#fff' },
  studioHint: { fontSize: 13, lineHeight: 19, color: '#fff' },
  search: {
    alignItems: 'center',
    alignSelf: 'stretch',
    justifyContent: 'center',
    minHeight: 48,
    borderRadius: radius.input,
    borderWidth: 1,
    borderColor: '#fff',
  },
  searchText: { fontSize: 15, fontWeight: '800', color: '#fff' },
  hint: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: '#fff' },
});
