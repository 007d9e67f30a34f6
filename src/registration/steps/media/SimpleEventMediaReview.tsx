/*
 * Shows one large photo above a grid of them all, with controls to reorder, remove and add. The
 * form's `images` field holds the list, and both the large photo and the tiles are drawn from it.
 * Edit mode belongs to the caller, while the selected position and the help fold are kept here.
 * Load results from the preview and the tiles go up through `noteShown`, and failures come back
 * down through `hasFailed`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddPicturesButton } from '@/eventForm/media/AddPicturesButton';
import { mediaReviewKey, withoutPicture, withRepresentative } from '@/eventForm/media/mediaReview';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { MediaPreview } from './MediaPreview';
import { MediaTile } from './MediaTile';

interface SimpleEventMediaReviewProps {
  /** While pictures are on their way into the list. */
  isPreparing: boolean;
  hasFailed: (item: EventImageEntry) => boolean;
  /**
   * The selected photo is drawn twice, large and as a tile, so this can be called more than once
   * for the same item.
   */
  noteShown: (item: EventImageEntry, isShown: boolean) => void;
  /** While the advertiser puts them in order. */
  isEditing: boolean;
  onEdit: (isEditing: boolean) => void;
  /** Without it the pictures are only those that are made for the advertiser. */
  onAdd?: () => void;
  /** Whether the kiosk has one that the event can show. */
  hasMenuPicture: boolean;
  /** Makes pictures, and tells how far they are. It goes on while it is folded away. */
  preparation?: ReactNode;
}

/**
 * Chooses the text for an empty list. Preparing comes first, then whether the advertiser may add
 * photos at all; the menu picture is offered only where adding is possible, as in `onAdd` given
 * and `hasMenuPicture` true.
 */
function whileEmpty(isPreparing: boolean, { onAdd, hasMenuPicture }: SimpleEventMediaReviewProps): string {
  if (isPreparing) return `사진을 준비하고 있어요.${onAdd ? ' 직접 추가할 수도 있어요.' : ''}`;
  if (!onAdd) return '아직 사진이 없어요.';
  return `아직 사진이 없어요. ${hasMenuPicture ? '직접 추가하거나 메뉴 사진을 쓸 수 있어요.' : '직접 추가해 주세요.'}`;
}

/** The event's photos as members will see them, to be put in order, left out and added to. */
export function SimpleEventMediaReview(props: SimpleEventMediaReviewProps) {
  const { isPreparing, hasFailed, noteShown, isEditing, onEdit, onAdd, preparation } = props;
  const [images, setImages] = useFormField('images');
  const [title] = useFormField('title');
  const [selected, setSelected] = useState(0);
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  // Keeps the position inside a list that may have become shorter: with the last of three photos
  // selected, removing it gives min(2, 1) = 1. An empty list gives -1, so `item` is undefined and
  // the empty card is drawn instead.
  const shown = Math.min(selected, images.length - 1);
  const item = images[shown];

  // `place` counts from 0 here, as the list functions expect, while the tiles and the preview are
  // given `place + 1`.
  const editAt = (place: number) => ({
    makeFirst: () => {
      // The updater form works on the list as it stands when the change is applied, not on the one
      // from this render.
      setImages((now) => withRepresentative(now, place));
      // The photo has moved to the front, so the selection goes there with it.
      setSelected(0);
    },
    // One removal can shorten the list by more than one entry, because pictures cut from the
    // removed photo go too. `selected` is left alone, and `shown` brings it back into range.
    remove: () => setImages((now) => withoutPicture(now, place)),
  });

  // The tiles are keyed by `mediaReviewKey` rather than by position, so a tile stays with its
  // photo when the order changes. The add button appears in edit mode or while the list is empty.
  // The details fold only when there is a photo: an empty list has no toggle to open them with, so
  // they stay open.
  return (
    <>
      <Text style={styles.help}>마음에 들면 아래 ‘사진이 맞아요’를 눌러주세요.</Text>
      {item ? (
        <MediaPreview
          item={item}
          place={shown + 1}
          count={images.length}
          onShown={(isShown) => noteShown(item, isShown)}
        />
      ) : (
        <View style={[pageStyles.card, styles.empty]}>
          <Text style={styles.emptyText}>{whileEmpty(isPreparing, props)}</Text>
        </View>
      )}
      {title !== '' && (
        <Text numberOfLines={2} style={pageStyles.cardTitle}>
          {title}
        </Text>
      )}
      {item && (
        <View style={styles.head}>
          <Text style={pageStyles.optionTitle}>{`전체 사진 · ${images.length}장`}</Text>
          <HighlightPressable
            opacity={0.6}
            style={styles.toggle}
            aria-expanded={isEditing}
            onPress={() => onEdit(!isEditing)}
          >
            <Text style={styles.toggleText}>{isEditing ? '수정 마치기' : '사진 수정'}</Text>
          </HighlightPressable>
        </View>
      )}
      {item && (
        <View style={styles.grid}>
          {images.map((image, place) => (
            <MediaTile
              key={mediaReviewKey(image)}
              item={image}
              place={place + 1}
              isSelected={place === shown}
              hasFailed={hasFailed(image)}
              onSelect={() => setSelected(place)}
              onShown={(isShown) => noteShown(image, isShown)}
              edit={isEditing ? editAt(place) : undefined}
            />
          ))}
        </View>
      )}
      {onAdd && (isEditing || !item) && <AddPicturesButton onPress={onAdd} />}
      {item && (
        <HighlightPressable
          opacity={0.6}
          style={styles.toggle}
          aria-expanded={isHelpOpen}
          onPress={() => setIsHelpOpen(!isHelpOpen)}
        >
          <Text style={styles.toggleText}>{isHelpOpen ? '준비 상태 접기 −' : '준비 상태·도움말 ＋'}</Text>
        </HighlightPressable>
      )}
      <View style={[styles.details, !isHelpOpen && item && styles.folded]}>
        <Text style={styles.help}>
          첫 사진이 이벤트 카드 표지로 사용돼요. AI 예시가 실제 상품과 맞는지 확인해 주세요.
        </Text>
        {preparation}
      </View>
    </>
  );
}

/**
 * `folded` hides the details with `display: 'none'` instead of unmounting them, which lets
 * `preparation` keep its state and carry on with its work.
 */
const styles = StyleSheet.create({
  details: { gap: 12 },
  folded: { display: 'none' },
  help: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  empty: { aspectRatio: 16 / 9, alignItems: 'center', justifyContent: 'center' },
  emptyText: { fontSize: 15, lineHeight: 23, textAlign: 'center', color: EVENT_ADD_UI.muted },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  toggle: { minHeight: 44, justifyContent: 'center' },
  toggleText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
