/*
 * Shows the pictures of the promotion as a grid in which one can be made the representative,
 * single ones removed, or all cleared. The list is the form's images field, and its order carries
 * meaning: the tile in first place is the representative. Adding goes through a bottom sheet that
 * is opened by its ref and reports back while it is busy. Removing the first picture, or all of
 * them, also sets a flag outside the form saying that the primary picture was deleted.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { electionUserDeletedPrimaryImageState } from '@/core/atoms/electionDraft';
import { writeAtom } from '@/core/atoms/store';
import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { confirm } from '@/core/notice';
import { AddPicturesButton } from '@/eventForm/media/AddPicturesButton';
import { ImageUploadSheet } from '@/eventForm/media/ImageUploadSheet';
import { mediaReviewKey, ownPictureOf, withRepresentative } from '@/eventForm/media/mediaReview';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useInitialImages } from './useInitialImages';

/** The pictures of a candidate's promotion. The first one stands for the candidate. */
export default function PicturesStep({ route }: ScreenProps<'EventAdd4'>) {
  const flow = useRegistrationOrchestrator(route);
  const sheet = useRef<BottomSheetHandle>(null);
  const [images, setImages] = useFormField('images');
  // Set by the upload sheet through onBusy. While it is true, StepFrame is handed an obstacle text
  // saying that pictures are being prepared.
  const [isAdding, setIsAdding] = useState(false);
  useInitialImages();

  // Takes the index counted from 0, unlike the tile's place, which is counted from 1. With [a, b,
  // c], remove(1) leaves [a, c] and no flag, while remove(0) leaves [b, c], sets the flag and
  // makes b the representative.
  const remove = (place: number) => {
    // resolveElectionInitialImages, given such a flag, returns the existing pictures as they are,
    // even an empty list. Without it, a candidate who removes their only picture could be given
    // the official one again. It is set before the list changes, so that whatever reacts to the
    // shorter list already finds it.
    if (place === 0) writeAtom(electionUserDeletedPrimaryImageState, true);
    // The updater filters the list as it is at that moment, not the one captured at render, so a
    // picture that was added in between isn't lost.
    setImages((now) => now.filter((_, index) => index !== place));
  };
  // Nothing is touched until the candidate has confirmed; a refusal leaves both the list and the
  // flag as they were.
  const removeAll = async () => {
    const isSure = await confirm('전체 미디어 지우기', '올린 사진과 GIF를 모두 지울까요?', {
      yes: '모두 지우기',
      no: '아니요',
      destructive: true,
    });
    if (!isSure) return;
    // Clearing everything takes the first picture along, so the same flag is needed here as in
    // remove.
    writeAtom(electionUserDeletedPrimaryImageState, true);
    setImages([]);
  };
  // The button that clears everything exists only while there is a picture, and the one that adds
  // more only below MAX_UPLOADABLE_IMAGE. Tiles are keyed by the picture and not by its index,
  // because choosing or removing one shifts the places of others.
  return (
    <StepFrame
      flow={flow}
      title={t('RM_EVENTADD4_04E43CD1')}
      question={t('RM_EVENTADD4_E1061C06')}
      obstacle={isAdding ? '사진을 준비하고 있어요.' : ''}
    >
      <View style={pageStyles.card}>
        <View style={styles.head}>
          <Text role="heading" aria-level={3} style={[pageStyles.cardTitle, styles.title]}>
            홍보 미디어
          </Text>
          {images.length > 0 && (
            <HighlightPressable
              accessibilityLabel="전체 미디어 지우기"
              opacity={0.6}
              style={styles.clear}
              onPress={() => void removeAll()}
            >
              <Text style={styles.clearText}>전체 지우기</Text>
            </HighlightPressable>
          )}
          <Text style={styles.count}>{`${images.length} / ${MAX_UPLOADABLE_IMAGE}`}</Text>
        </View>
        <Text style={pageStyles.cardSubtitle}>눌러서 대표 콘텐츠를 바꿀 수 있습니다.</Text>
        <View style={styles.grid}>
          {images.map((item, index) => (
            <Tile
              key={mediaReviewKey(item)}
              item={item}
              place={index + 1}
              onChoose={() => setImages((now) => withRepresentative(now, index))}
              onRemove={() => remove(index)}
            />
          ))}
        </View>
        {images.length < MAX_UPLOADABLE_IMAGE && (
          <View style={styles.more}>
            <AddPicturesButton onPress={() => sheet.current?.present()} />
          </View>
        )}
      </View>
      <ImageUploadSheet ref={sheet} onBusy={setIsAdding} />
    </StepFrame>
  );
}

interface TileProps {
  item: EventImageEntry;
  /** Counted from 1. */
  place: number;
  /**
   * Not reached from the first tile, whose press area is disabled because it is the representative
   * already.
   */
  onChoose: () => void;
  /**
   * Called without arguments: the parent has bound the index, so a tile needn't know how its place
   * maps to the list.
   */
  onRemove: () => void;
}

function Tile({ item, place, onChoose, onRemove }: TileProps) {
  // Place 1 is index 0 of the list. Being the representative isn't stored on the picture; it
  // follows from the position alone.
  const isFirst = place === 1;
  return (
    <View style={[styles.tile, isFirst && styles.chosen]}>
      <HighlightPressable
        accessibilityLabel={isFirst ? '현재 대표 사진' : `${place}번째 사진을 대표로 선택`}
        aria-selected={isFirst}
        disabled={isFirst}
        opacity={0.8}
        onPress={onChoose}
      >
        <Picture source={ownPictureOf(item)} contentFit="cover" autoplay={false} style={styles.picture} />
        <Text style={[styles.badge, isFirst && styles.chosenBadge]}>{isFirst ? '✓ 대표 사진' : '○ 대표로 선택'}</Text>
      </HighlightPressable>
      <HighlightPressable
        accessibilityLabel={`${place}번째 미디어 삭제`}
        opacity={0.6}
        style={styles.remove}
        onPress={onRemove}
      >
        <View style={styles.cross}>
          <Icon name="close" size={18} color={EVENT_ADD_UI.cardBg} />
        </View>
      </HighlightPressable>
    </View>
  );
}

/**
 * Tiles start at 40% of the width, so two fit in a row and a third, at 120%, wraps. They grow to
 * fill the row but stop at 49%, which keeps a lone last tile from stretching across it. The remove
 * button takes touches on 44 by 44 points although the visible circle measures only 28.
 */
const styles = StyleSheet.create({
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  clear: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  clearText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.counterWarn },
  count: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.muted },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
  tile: {
    flexBasis: '40%',
    flexGrow: 1,
    maxWidth: '49%',
    borderWidth: 1.5,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    overflow: 'hidden',
  },
  chosen: { borderColor: EVENT_ADD_UI.primary },
  picture: { width: '100%', aspectRatio: 1, backgroundColor: EVENT_ADD_UI.screenBg },
  badge: {
    paddingVertical: 10,
    fontSize: 13,
    lineHeight: 19,
    fontWeight: '700',
    textAlign: 'center',
    color: EVENT_ADD_UI.muted,
  },
  chosenBadge: { color: EVENT_ADD_UI.primaryText },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  more: { marginTop: 12 },
});
