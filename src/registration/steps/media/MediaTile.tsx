/*
 * Draws one photo as a tile with its caption, and with two action buttons while the list is being
 * edited. The tile holds no state: selection and failure come in as props, and presses and load
 * results go out through callbacks. The caller decides on edit mode by passing `edit` or leaving
 * it out.
 */
import { StyleSheet, View } from 'react-native';
import { ownPictureOf } from '@/eventForm/media/mediaReview';
import { type EventImageEntry, isMadeByAi } from '@/eventForm/mediaItem';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';

interface MediaTileProps {
  item: EventImageEntry;
  /** Counted from 1. */
  place: number;
  isSelected: boolean;
  /**
   * Lays a notice over the picture. The picture stays mounted beneath it, so a later load can
   * still report through `onShown`.
   */
  hasFailed: boolean;
  onSelect: () => void;
  /**
   * Tells the outcome for the item's own picture; unlike the large preview, the tile doesn't try
   * `gifUri`.
   */
  onShown: (isShown: boolean) => void;
  /** While the advertiser changes the list. */
  edit?: { makeFirst: () => void; remove: () => void };
}

/** One photo of the event in its list. */
export function MediaTile({ item, place, isSelected, hasFailed, onSelect, onShown, edit }: MediaTileProps) {
  // The first photo is captioned as the representative one and the others by number, so place 3
  // reads "3", or "3 · AI 예시" for a picture made by AI.
  const caption = place === 1 ? '대표' : `${place}`;
  // The action buttons sit beside the pressable picture, not inside it, so a press on delete
  // doesn't also select the photo.
  return (
    <View style={[styles.tile, isSelected && styles.selected]}>
      <HighlightPressable accessibilityLabel={`${place}번째 사진 미리보기`} opacity={0.8} onPress={onSelect}>
        <Picture
          source={ownPictureOf(item)}
          contentFit="cover"
          autoplay={false}
          style={styles.picture}
          onLoad={() => onShown(true)}
          onError={() => onShown(false)}
        />
        {hasFailed && <Text style={styles.failed}>사진을 불러올 수 없어요</Text>}
        <Text style={[styles.caption, place === 1 && styles.first]}>
          {isMadeByAi(item) ? `${caption} · AI 예시` : caption}
        </Text>
      </HighlightPressable>
      {edit && (
        <View style={styles.actions}>
          <HighlightPressable
            accessibilityLabel={`${place}번째 사진 대표로 설정`}
            opacity={0.6}
            style={styles.action}
            onPress={edit.makeFirst}
          >
            <Text style={styles.actionText}>대표로</Text>
          </HighlightPressable>
          <HighlightPressable
            accessibilityLabel={`${place}번째 사진 삭제`}
            opacity={0.6}
            style={styles.action}
            onPress={edit.remove}
          >
            <Text style={[styles.actionText, styles.remove]}>삭제</Text>
          </HighlightPressable>
        </View>
      )}
    </View>
  );
}

/**
 * A basis of 40% puts two tiles in a row, since three would need 120%. They grow to fill the row,
 * and the 49% limit keeps a lone last tile from stretching across it.
 */
const styles = StyleSheet.create({
  tile: {
    flexBasis: '40%',
    flexGrow: 1,
    maxWidth: '49%',
    borderWidth: 1.5,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
    overflow: 'hidden',
  },
  selected: { borderColor: EVENT_ADD_UI.primary },
  picture: { width: '100%', aspectRatio: 16 / 9, backgroundColor: EVENT_ADD_UI.screenBg },
  failed: {
    position: 'absolute',
    top: 12,
    left: 8,
    right: 8,
    fontSize: 13,
    lineHeight: 19,
    textAlign: 'center',
    color: EVENT_ADD_UI.counterWarn,
  },
  caption: {
    paddingVertical: 8,
    fontSize: 13,
    lineHeight: 19,
    fontWeight: '600',
    textAlign: 'center',
    color: EVENT_ADD_UI.muted,
  },
  first: { fontWeight: '800', color: EVENT_ADD_UI.primaryText },
  actions: { flexDirection: 'row', borderTopWidth: 1, borderColor: EVENT_ADD_UI.border },
  action: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  actionText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.text },
  remove: { color: EVENT_ADD_UI.counterWarn },
});
