/*
 * Shows a picture scaled to the window, lays a movable frame of the chosen ratio over it and hands
 * the frame's place to the caller on request. Sizes are derived anew on each render in one chain:
 * loaded pixel size, shown size, frame size, then the room left for moving. The frame's place
 * lives outside that chain in one animated `offset`, which the centring effect and the dragging
 * finger both write and the finish button reads. A change of ratio, picture size or window width
 * therefore resizes the frame and springs it back to the middle.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Size } from '@/platform/pictureEncoder';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CROP_RATIO_OPTIONS, type CropData, type CropRatioId, displaySizeOf, frameSizeOf } from './cropFrame';
import { dragWithin } from './dragWithin';
import { studioStyles } from './studioStyles';

interface ImageAspectRatioEditorProps {
  imageUri: string;
  /**
   * Called from the finish button, not while the frame is being dragged.
   */
  onCropComplete?: (crop: CropData) => void;
  /**
   * Read on the first render alone, as the start value of state; a later change of this prop
   * leaves the chosen ratio as it is.
   */
  defaultRatio?: CropRatioId;
}

/** Lays a frame of a chosen shape over a picture. It tells where the frame lies and cuts nothing. */
export default function ImageAspectRatioEditor(props: ImageAspectRatioEditorProps) {
  const { imageUri, onCropComplete, defaultRatio = '16:9' } = props;
  const { width: windowWidth } = useWindowDimensions();
  const [ratio, setRatio] = useState<CropRatioId>(defaultRatio);
  // Zero by zero until `onLoad` reports the pixels. `displaySizeOf` answers that with a stand-by
  // box, 350 by 300 in a window 390 wide.
  const [picture, setPicture] = useState<Size>({ width: 0, height: 0 });
  // One object for the component's whole life. Moving it doesn't render the component again, so a
  // drag stays cheap.
  const [offset] = useState(() => new Animated.ValueXY());

  const display = displaySizeOf(picture, windowWidth);
  const frame = frameSizeOf(display, ratio);
  // How far the frame's top left corner can travel. A 4:3 picture shown at 350 by 262.5 with a 1:1
  // frame of 262.5 leaves 87.5 across and 0 down.
  const room = { width: display.width - frame.width, height: display.height - frame.height };

  // The dependencies are plain numbers because `room` and `frame` are new objects on each render;
  // listing the objects would restart the spring every time and pull the frame from under the
  // finger.
  useEffect(() => {
    const middle = { x: room.width / 2, y: room.height / 2 };
    // Moved by the page itself, which has to know at any moment where the frame lies.
    Animated.spring(offset, { toValue: middle, friction: 9, useNativeDriver: false }).start();
  }, [offset, room.width, room.height, frame.width, frame.height]);

  // Has to stay below the hooks, which React needs in the same order on each render.
  if (!imageUri) return null;

  // `stopAnimation` passes on the place reached at that moment, so a press during the spring
  // reports where the frame is seen, not where it was heading. The place is in shown points;
  // `displaySize` goes with it so that `cropPixels` can scale it to real pixels.
  const complete = () =>
    offset.stopAnimation((at) =>
      onCropComplete?.({ ...at, ...frame, aspectRatio: ratio, displaySize: display, originalSize: picture }),
    );

  return (
    <View style={styles.editor}>
      <View style={[styles.picture, display]}>
        <Picture
          source={imageUri}
          contentFit="fill"
          style={StyleSheet.absoluteFill}
          onLoad={({ source: { width, height } }) => setPicture({ width, height })}
        />
        <View style={[StyleSheet.absoluteFill, styles.shade]} />
        <CropFrame key={`${room.width} ${room.height}`} offset={offset} size={frame} room={room} />
      </View>
      <View role="radiogroup" aria-label="비율" style={styles.ratios}>
        {CROP_RATIO_OPTIONS.map(({ id, label, description }) => (
          <HighlightPressable
            key={id}
            accessibilityRole="radio"
            aria-checked={id === ratio}
            opacity={0.7}
            style={[styles.ratio, id === ratio && styles.chosen]}
            onPress={() => setRatio(id)}
          >
            <Text style={styles.ratioLabel}>{label}</Text>
            <Text style={styles.ratioText}>{description}</Text>
          </HighlightPressable>
        ))}
      </View>
      <Text style={styles.help}>
        {'크롭 영역을 드래그하여 위치를 조정하세요\n비율을 선택하면 자동으로 크기가 조정됩니다'}
      </Text>
      <HighlightPressable opacity={0.8} style={[studioStyles.action, styles.complete]} onPress={complete}>
        <Text style={studioStyles.actionText}>크롭 완료</Text>
      </HighlightPressable>
    </View>
  );
}

interface CropFrameProps {
  offset: Animated.ValueXY;
  size: Size;
  /**
   * Upper bounds of `offset`; the lower bounds are 0.
   */
  room: Size;
}

/** Browsers would scroll the page or drag the picture away. */
const OWN_TOUCHES: object = { touchAction: 'none', userSelect: 'none', cursor: 'move' };

/**
 * The draggable frame. Its parent keys it by `room`, so a new room mounts a new frame.
 */
function CropFrame({ offset, size, room }: CropFrameProps) {
  // Built once per mount, and the handlers keep the `room` they were given then. Without the
  // parent's key they would go on clamping to the old bounds after a change of ratio.
  const [handlers] = useState(() => dragWithin(room, offset));
  return (
    <Animated.View
      {...handlers}
      accessibilityLabel="크롭 영역"
      style={[styles.frame, size, OWN_TOUCHES, { transform: offset.getTranslateTransform() }]}
    >
      <View style={styles.handle} />
    </Animated.View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * `frame` is pinned to the top left corner of the picture, which makes its translation equal to
 * the `x` and `y` of the crop. Other values of `top` or `left` would shift what is seen against
 * what is reported.
 */
const styles = StyleSheet.create({
  editor: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.lg, paddingHorizontal: 20 },
  picture: { borderRadius: 12, overflow: 'hidden' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  frame: {
    position: 'absolute',
    top: 0,
    left: 0,
    borderWidth: 2,
    borderColor: colors.brandPrimary,
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  handle: {
    position: 'absolute',
    top: 4,
    left: 4,
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: colors.brandPrimary,
  },
  ratios: { flexDirection: 'row', gap: spacing.sm, width: '100%', maxWidth: 560 },
  ratio: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 60,
    paddingHorizontal: 2,
    borderWidth: 1.5,
    borderColor: '#3A3F55',
    borderRadius: 12,
    backgroundColor: colors.darkSurface,
  },
  chosen: { borderColor: colors.brandPrimary, backgroundColor: '#4A1230' },
  ratioLabel: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: '#fff' },
  ratioText: { fontSize: 12, lineHeight: 17, textAlign: 'center', color: '#D8DBE7' },
  help: { fontSize: 13, lineHeight: 20, textAlign: 'center', color: '#D8DBE7' },
  complete: { width: '100%', maxWidth: 560 },
});
