import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsInFront } from '@/core/useIsInFront';
import type { Image } from '@/platform/image';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';
import { type ApprovedMediaSelection, loadApprovedMedia } from './approvedMedia';

const EACH_SHOWN_MS = 4000;

/** Undefined while it is still being looked for, null when there is none to be had. */
export type ApprovedMedia = ApprovedMediaSelection | null | undefined;

/** Shows the pictures of a live event, and tells which event that is. */
export function OnboardingApprovedMedia({ onSelection }: { onSelection: (media: ApprovedMedia) => void }) {
  const [media, setMedia] = useState<ApprovedMedia>();
  const [hasFailed, setHasFailed] = useState(false);
  const [isPaused, setIsPaused] = useState(false);

  useEffect(() => {
    const stop = new AbortController();
    const end = (found: ApprovedMedia, failed: boolean) => {
      if (stop.signal.aborted) return;
      setMedia(found);
      setHasFailed(failed);
      onSelection(found);
    };
    onSelection(undefined);
    loadApprovedMedia(stop.signal).then(
      (found) => end(found, false),
      () => end(null, true),
    );
    return () => stop.abort();
  }, []);

  return (
    <View style={styles.strip}>
      {media ? (
        <>
          <Slides media={media} isPaused={isPaused} />
          <View style={styles.row}>
            <Text numberOfLines={2} style={styles.title}>
              {media.title}
            </Text>
            <HighlightPressable
              style={styles.pause}
              opacity={0.6}
              accessibilityLabel={isPaused ? '미디어 재생' : '미디어 일시정지'}
              onPress={() => setIsPaused(!isPaused)}
            >
              <Text style={styles.pauseText}>{isPaused ? '▶ 재생' : 'Ⅱ 일시정지'}</Text>
            </HighlightPressable>
          </View>
        </>
      ) : (
        <View style={styles.frame}>
          <Text style={styles.notice}>{noticeOf(media, hasFailed)}</Text>
        </View>
      )}
      <Text style={styles.note}>소리 없이 재생 · 승인 이벤트 미디어 · 가이드 시청은 적립 참여가 아니에요.</Text>
    </View>
  );
}

function noticeOf(media: null | undefined, hasFailed: boolean): string {
  if (hasFailed) return '이벤트 연결을 확인할 수 없어요';
  return media === undefined ? '승인 이벤트를 확인하고 있어요' : '현재 표시할 승인 이벤트 미디어가 없어요';
}

/** One picture after the other. */
function Slides({ media, isPaused }: { media: ApprovedMediaSelection; isPaused: boolean }) {
  const { urls, title } = media;
  const [place, setPlace] = useState(0);
  const [broken, setBroken] = useState<number | null>(null);
  const picture = useRef<Image>(null);
  const isMoving = useIsInFront() && !isPaused;
  const transition = useReducedMotion() ? 0 : QUILLORA_TOKENS.motion.slow;
  const source = { uri: urls[place] };

  useEffect(() => {
    if (!isMoving || urls.length < 2) return;
    const timer = setInterval(() => {
      setPlace((shown) => (shown + 1) % urls.length);
      setBroken(null);
    }, EACH_SHOWN_MS);
    return () => clearInterval(timer);
  }, [isMoving, urls]);

  useEffect(() => {
    const change = isMoving ? picture.current?.startAnimating() : picture.current?.stopAnimating();
    // Browsers play an animated picture as they like.
    change?.catch(() => {});
  }, [isMoving, place]);

  return (
    <View style={styles.frame}>
      {broken === place ? (
        <Text style={styles.notice}>미디어를 표시하지 못했어요</Text>
      ) : (
        <>
          <Picture source={source} contentFit="cover" blurRadius={24} transition={transition} style={styles.backdrop} />
          <Picture
            ref={picture}
            source={source}
            contentFit="contain"
            transition={transition}
            accessibilityLabel={`${title} 승인 이벤트 미디어`}
            onError={() => setBroken(place)}
            style={StyleSheet.absoluteFill}
          />
        </>
      )}
    </View>
  );
}

const { colors, layout } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  strip: { flexGrow: 1, maxHeight: 380, gap: 4 },
  // The words around it come first: the picture has what they leave.
  frame: {
    flexGrow: 1,
    flexBasis: 88,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: colors.brandSurface,
  },
  /** Fills the sides of a tall picture; the blurred edges stay outside. */
  backdrop: { position: 'absolute', top: -32, right: -32, bottom: -32, left: -32 },
  notice: { padding: 16, textAlign: 'center', fontSize: 15, lineHeight: 22, color: colors.secondary },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: '700', color: colors.ink },
  pause: { minHeight: layout.touchTarget, justifyContent: 'center' },
  pauseText: { fontSize: 13, fontWeight: '600', color: colors.secondary },
  note: { fontSize: 12, lineHeight: 17, color: colors.muted },
});
