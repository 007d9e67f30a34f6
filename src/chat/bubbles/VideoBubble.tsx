/*
 * Shows a video by a still frame and opens the video on a press. The frame is loaded by the
 * message's id, and both the size of the box and what stands in it follow from that answer.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { loadVideoThumbnails } from '@/chat/media/loadVideoThumbnails';
import { useOpenMedia } from '@/chat/media/useOpenMedia';
import { useAnswer } from '@/core/loading';
import type { ChatMessage } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Icon } from '@/ui/icons/Icon';
import { fitMedia } from './fitMedia';

/**
 * Fitted like a real frame, this gives a square of 200 by 200 until the frame's own size is known.
 */
const UNKNOWN = { width: 1, height: 1 };

/** A video by its first picture; a press plays it. */
export function VideoBubble({ chat }: { chat: ChatMessage }) {
  const openMedia = useOpenMedia();
  // Undefined means still loading and shows the spinner. Any other answer shows the play sign,
  // even one without a frame, which then stands on the plain background, so a video without a
  // picture can still be opened.
  const [frame] = useAnswer(chat.chatId, () => loadVideoThumbnails(chat.chatId));
  return (
    <HighlightPressable
      accessibilityLabel="동영상 재생"
      opacity={0.8}
      style={[styles.video, fitMedia(frame ?? UNKNOWN)]}
      onPress={() => openMedia(chat)}
    >
      {frame && <Picture source={frame.uri} style={StyleSheet.absoluteFill} />}
      {frame === undefined ? (
        <ActivityIndicator size="large" color="#fff" />
      ) : (
        <View style={styles.play}>
          <Icon name="play-arrow" size={36} color="#fff" />
        </View>
      )}
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  video: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#4E556F',
  },
  play: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});
