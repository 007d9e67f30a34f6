/*
 * Draws one scene of a story as a layer that fades in and moves while the scene is current. The
 * picture is mounted even before that, and its loading or failure goes to the owner through
 * `onPicture`. The owner hands the outcome back as `picture`, which starts the motion or swaps a
 * broken picture for a message.
 */
import { StyleSheet, View } from 'react-native';
import { type Motion, Moving } from '@/platform/moving';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';
import type { AdvertisementScene } from './storyModel';

interface SceneLayerProps {
  scene: AdvertisementScene;
  /**
   * Undefined as long as the picture has neither loaded nor failed.
   */
  picture: 'shown' | 'broken' | undefined;
  /** A layer waits unseen until its scene comes, so that its picture is there by then. */
  isCurrent: boolean;
  /**
   * Shows the picture uncropped, with a blurred copy of it filling the space around.
   */
  isWhole: boolean;
  onPicture: (picture: 'shown' | 'broken') => void;
}

/**
 * Keeps the movement from being a mere jerk in a very short scene: one of 100 ms still moves over
 * 300.
 */
const SHORTEST_MOTION_MS = 300;
/** How far a scene moves sideways; the layer is that much wider than its frame. */
const PAN = 10;

/**
 * A type that isn't listed, such as the usual `still`, yields no movement, only the fade.
 */
const MOTIONS: Record<string, Pick<Motion, 'scale' | 'translateX'>> = {
  zoom_in: { scale: [1, 1.04, 1.08] },
  zoom_out: { scale: [1.08, 1.04, 1] },
  pan_left: { translateX: [PAN, 0, -PAN] },
  pan_right: { translateX: [-PAN, 0, PAN] },
  pulse: { scale: [1, 1.04, 1] },
};

export function SceneLayer({ scene, picture, isCurrent, isWhole, onPicture }: SceneLayerProps) {
  const isReduced = useReducedMotion();
  // Reduced motion drops zooming and panning but keeps the fade.
  const moves = isReduced ? undefined : MOTIONS[scene.motion.type];
  // A broken picture counts as ready too, or its message would wait for ever. A scene without an
  // address has nothing to wait for.
  const isReady = isCurrent && (picture !== undefined || !scene.imageUrl);

  const motions: Motion[] = [
    { opacity: [0, 0.5, 1], durationMs: scene.transition.durationMs },
    { ...moves, middle: 0.45, durationMs: Math.max(SHORTEST_MOTION_MS, scene.durationMs) },
  ];
  return (
    <Moving motions={motions} isRunning={isReady} style={styles.layer}>
      {scene.imageUrl && picture !== 'broken' ? (
        <>
          {isWhole && (
            <Picture source={{ uri: scene.imageUrl }} contentFit="cover" blurRadius={24} style={styles.backdrop} />
          )}
          <Picture
            source={{ uri: scene.imageUrl }}
            contentFit={isWhole ? 'contain' : 'cover'}
            loading="eager"
            onLoad={() => onPicture('shown')}
            onError={() => onPicture('broken')}
            style={[styles.picture, scene.cropScale > 1 && { transform: [{ scale: scene.cropScale }] }]}
          />
        </>
      ) : (
        <View style={styles.empty}>
          <Text style={styles.emptyText}>
            {scene.imageUrl ? '이미지를 불러오지 못했습니다' : '표시할 이미지가 없습니다'}
          </Text>
        </View>
      )}
    </Moving>
  );
}

/**
 * The layer reaches `PAN` beyond the frame on both sides. In a frame 300 wide it measures 320, so
 * a shift of 10 either way bares no edge.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, bottom: 0, left: -PAN, right: -PAN },
  picture: { flex: 1 },
  backdrop: { position: 'absolute', top: -48, right: -48, bottom: -48, left: -48 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#2A2D3E' },
  emptyText: { fontSize: 15, color: '#E6E8F0' },
});
