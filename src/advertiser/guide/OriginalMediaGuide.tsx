/*
 * Offers a card that opens a bundled guide video in a layer above the current screen, so that a
 * form being filled in stays where it is. The purpose picks title and notice here and the clip
 * from GUIDE_CLIPS. The card's component holds whether the layer is open, while the video inside
 * keeps its own failure and retry state and steers the player through a ref.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsInFront } from '@/core/useIsInFront';
import { type ClipHandle, ClipPlayer } from '@/platform/clipPlayer';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { GUIDE_CLIPS } from './guideClips';

/**
 * Each key must also exist in GUIDE_CLIPS, because the same purpose looks up the clip there. The
 * notices say what watching does not achieve, such as a registration or points.
 */
const GUIDES = {
  advertiser: {
    title: '광고주 등록 안내',
    notice: '명함 인식 후 정보를 확인·수정하고 저장해야 등록됩니다.',
  },
  event: {
    title: '이벤트 작성 안내',
    notice: '키오스크 검수, 이벤트 신청, 관리자 승인은 각각 별도 단계입니다.',
  },
  participation: {
    title: '캠페인 참여 방법 안내',
    notice: '이 안내 시청에는 포인트가 지급되지 않습니다. 실제 이벤트의 서버 퀴즈 검증과 원장 확정이 필요합니다.',
  },
};

/**
 * Derived from the keys above, so a new guide becomes a valid purpose by being added there.
 */
type Purpose = keyof typeof GUIDES;

/** Opens the app's own guide video over whatever the member is doing. */
export function OriginalMediaGuide({ purpose }: { purpose: Purpose }) {
  const [isOpen, setIsOpen] = useState(false);
  // A screen that is covered by another stays mounted in a stack, so its open layer would lie over
  // the new screen. Combined with isOpen this hides the layer meanwhile; isOpen itself is kept,
  // and the layer shows again on return.
  const isFocused = useIsFocused();
  const close = () => setIsOpen(false);
  return (
    <>
      <HighlightPressable opacity={0.8} style={styles.card} onPress={() => setIsOpen(true)}>
        <Icon name="play-circle-outline" size={28} color={colors.brandPrimary} />
        <Text style={styles.cardText}>{`${GUIDES[purpose].title} 영상 보기`}</Text>
      </HighlightPressable>
      <Layer visible={isOpen && isFocused} onClose={close}>
        <GuideVideo purpose={purpose} onClose={close} />
      </Layer>
    </>
  );
}

function GuideVideo({ purpose, onClose }: { purpose: Purpose; onClose: () => void }) {
  const { title, notice } = GUIDES[purpose];
  const { top, bottom } = useSafeAreaInsets();
  // The optional calls on this ref do nothing while no player is mounted.
  const player = useRef<ClipHandle>(null);
  const [hasFailed, setHasFailed] = useState(false);
  // Serves as the player's key: going from 0 to 1 makes React discard the failed player and mount
  // a fresh one.
  const [attempt, setAttempt] = useState(0);
  const isInFront = useIsInFront();

  // Pauses the clip when the app is no longer in front. Coming back doesn't resume it; the member
  // presses play again.
  useEffect(() => {
    if (!isInFront) player.current?.pause();
  }, [isInFront]);

  const tryAgain = () => {
    // Takes the retry button away until the new player reports a failure of its own.
    setHasFailed(false);
    setAttempt(attempt + 1);
  };
  return (
    <View style={[styles.page, { paddingTop: top + spacing.xl, paddingBottom: bottom + spacing.xl }]}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.video}>
        <ClipPlayer key={attempt} ref={player} clip={GUIDE_CLIPS[purpose]} onError={() => setHasFailed(true)} />
      </View>
      <View style={styles.texts}>
        <PrimaryCTA icon="volume-up" label="소리 켜고 재생" onPress={() => player.current?.play()} />
        <Text style={styles.notice}>{notice}</Text>
        <Text style={styles.small}>원본 안내 영상 · 검수된 자막 미제공</Text>
        {hasFailed && <PrimaryCTA secondary icon="refresh" label="재생 실패 · 다시 시도" onPress={tryAgain} />}
        <PrimaryCTA secondary icon="arrow-back" label="작성 중인 화면으로 돌아가기" onPress={onClose} />
      </View>
    </View>
  );
}

/**
 * Read by the styles below while the module loads, and by the card's icon only at render time, so
 * it may stand beneath the components but not beneath the styles.
 */
const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
    backgroundColor: colors.surface,
  },
  cardText: { flex: 1, fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  page: { flex: 1, alignItems: 'center', gap: spacing.lg, backgroundColor: colors.surface },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  video: { width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH, height: 260, backgroundColor: '#000' },
  texts: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    gap: spacing.md,
    paddingHorizontal: spacing.xl,
  },
  notice: { fontSize: 15, lineHeight: 23, color: colors.ink },
  small: { fontSize: 13, lineHeight: 19, color: colors.secondary },
});
