/*
 * Shows the thumbnail of a sent photo and opens the photo on a press. The box has a size before
 * the picture comes and takes the picture's proportions once it has loaded.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { thumbnailAddress } from '@/chat/media/mediaAddress';
import { useOpenMedia } from '@/chat/media/useOpenMedia';
import type { ChatMessage } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { fitMedia } from './fitMedia';

/**
 * A square stands in until then: 200 wide and 200 high by fitMedia.
 */
const UNKNOWN = fitMedia({ width: 1, height: 1 });

export function PhotoBubble({ chat }: { chat: ChatMessage }) {
  const openMedia = useOpenMedia();
  // Only the width changes on loading. A picture of 1600 by 900 would be 355 wide at a height of
  // 200, and is held at 220.
  const [size, setSize] = useState(UNKNOWN);
  // Lays an icon over the empty box, which keeps its size and can still be pressed.
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <HighlightPressable accessibilityLabel="사진 크게 보기" opacity={0.8} onPress={() => openMedia(chat)}>
      <Picture
        cachePolicy="disk"
        source={thumbnailAddress(chat.chatId)}
        style={[styles.photo, size]}
        onLoad={({ source }) => setSize(fitMedia(source))}
        onError={() => setHasFailed(true)}
      />
      {hasFailed && (
        <View style={styles.failed}>
          <Icon name="broken-image" size={36} color={colors.muted} />
        </View>
      )}
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  photo: { borderRadius: 12, backgroundColor: colors.border },
  failed: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
