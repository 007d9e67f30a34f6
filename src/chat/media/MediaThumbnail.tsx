/*
 * Draws one pressable tile for a photo or a video. A photo loads its small stored version by
 * address, while a video has its first frame read from the clip and laid under a play mark.
 */
import { StyleSheet, View } from 'react-native';
import { useAnswer } from '@/core/loading';
import type { InChatImageEntry } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { loadVideoThumbnails } from './loadVideoThumbnails';
import { thumbnailAddress } from './mediaAddress';

interface MediaThumbnailProps {
  /**
   * Its url is the id of the message, not a full address; the address helpers add the rest.
   */
  media: InChatImageEntry;
  /** By which it is told from its neighbours. */
  place: number;
  onPress: () => void;
}

/** A photo or video among others. It fills the square that it is given. */
export const MediaThumbnail = ({ media: { url, isVideo }, place, onPress }: MediaThumbnailProps) => (
  <HighlightPressable
    accessibilityLabel={`${isVideo ? '동영상' : '사진'} ${place}`}
    opacity={0.7}
    style={styles.square}
    onPress={onPress}
  >
    {isVideo ? (
      <VideoStill chatId={url} />
    ) : (
      <Picture cachePolicy="disk" source={thumbnailAddress(url)} style={styles.picture} />
    )}
  </HighlightPressable>
);

/**
 * The frame is asked for by chatId. A failed read resolves to null, so the tile then keeps its
 * plain background and play mark.
 */
function VideoStill({ chatId }: { chatId: string }) {
  const [frame] = useAnswer(chatId, () => loadVideoThumbnails(chatId));
  return (
    <View style={[styles.picture, styles.video]}>
      {frame && <Picture source={frame.uri} style={StyleSheet.absoluteFill} />}
      <View style={styles.play}>
        <Icon name="play-arrow" size={20} color="#fff" />
      </View>
    </View>
  );
}

/**
 * The video style stands after picture in the array, so its darker background wins. The play mark
 * is 20 + 2 * 4 = 28 wide, and a radius of 14 makes it round.
 */
const styles = StyleSheet.create({
  square: { flex: 1 },
  picture: { flex: 1, backgroundColor: QUILLORA_TOKENS.colors.disabledSurface },
  video: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: '#4E556F' },
  play: { padding: 4, borderRadius: 14, backgroundColor: 'rgba(0,0,0,0.5)' },
});
