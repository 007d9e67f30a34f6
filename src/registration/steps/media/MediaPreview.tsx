/*
 * Shows one photo uncropped with its role and place, and reports whether it could be loaded. An
 * item with a `gifUri` starts with that animation; an error there switches the source to the
 * item's own picture, and the load that follows gives the result for the caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownPictureOf } from '@/eventForm/media/mediaReview';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';

interface MediaPreviewProps {
  item: EventImageEntry;
  /** Counted from 1. */
  place: number;
  count: number;
  /**
   * A failed animation is not reported as false, because the still picture gets its turn first.
   */
  onShown: (isShown: boolean) => void;
}

/** One photo as large as the page allows. An animation that can't play gives way to its still picture. */
export function MediaPreview({ item, place, count, onShown }: MediaPreviewProps) {
  const { gifUri } = item;
  // Keeps the address that failed rather than a flag, so no reset is needed when the item changes:
  // after "a.gif" fails, "b.gif" still differs from it and is tried.
  const [failedGif, setFailedGif] = useState('');
  const playsGif = !!gifUri && gifUri !== failedGif;
  // An item whose own type is "gif" keeps its GIF label even when `gifUri` is missing or has
  // failed.
  const isAnimated = playsGif || item.mediaType === 'gif';
  return (
    <View style={[pageStyles.card, styles.card]}>
      <Picture
        source={playsGif ? { uri: gifUri } : ownPictureOf(item)}
        accessibilityLabel={`${place}번째 사진`}
        contentFit="contain"
        style={styles.picture}
        onLoad={() => onShown(true)}
        onError={() => (playsGif ? setFailedGif(gifUri) : onShown(false))}
      />
      <View style={styles.bar}>
        <Text style={styles.role}>{`${place === 1 ? '대표 사진' : '홍보 사진'}${isAnimated ? ' · GIF' : ''}`}</Text>
        <Text style={styles.place}>{`${place} / ${count}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 16 / 9, backgroundColor: EVENT_ADD_UI.screenBg },
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16, paddingVertical: 10 },
  role: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.text },
  place: { fontSize: 14, lineHeight: 20, color: EVENT_ADD_UI.muted },
});
