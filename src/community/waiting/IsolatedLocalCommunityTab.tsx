/*
 * Renders a community tab out of fixed posts and a draft that can be tried out. The chosen filter
 * narrows the posts and is also the category that a draft is submitted under. A draft is masked,
 * then handed to the adapter, and only the ok of its reply comes back to the screen, as the status
 * line.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip, SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { ResponsiveScreen, ScreenHeader } from '@/ui/workspaceKit/pages';
import {
  COMMUNITY_FILTERS,
  type CommunityFilter,
  type CommunityPost,
  createIsolatedSocialAdapter,
  ISOLATED_COMMUNITY_POSTS,
  redactCommunityText,
} from './socialPreview';

/**
 * Shared by the tab and its posts. The adapter keeps no state, so one for the module will do, and
 * rendering again doesn't create another.
 */
const adapter = createIsolatedSocialAdapter();

/** Shows how neighbours would write to each other, with posts of its own: nothing leaves the device. */
export default function IsolatedLocalCommunityTab() {
  // '전체' is a filter like the others here, so a draft written under it is submitted with '전체' as
  // its category.
  const [filter, setFilter] = useState<CommunityFilter>('전체');
  const [draft, setDraft] = useState('');
  // One line for both the preview and the image button: whichever was pressed last decides what it
  // says. It is shown in a live region, so a screen reader can announce the change.
  const [status, setStatus] = useState('격리 미리보기 · 운영 게시 없음');
  // Worked out anew at each render from the filter, so there is no second list to keep in step.
  // '매장소식' leaves one of the two posts, while '질문' leaves none and brings up the card for an empty
  // list.
  const posts = ISOLATED_COMMUNITY_POSTS.filter(({ category }) => filter === '전체' || category === filter);

  const preview = async () => {
    // Masked before it is handed over, while the text field keeps what was typed. A draft of
    // blanks stays blank and gives ok false. A draft that is nothing but '010-1234-5678' becomes
    // '[전화번호 숨김]', which counts as content and gives ok true.
    const { ok } = await adapter.submitCommunityPreview({ text: redactCommunityText(draft), category: filter });
    setStatus(ok ? '격리 미리보기 준비 완료 · 운영 게시 없음' : '내용을 입력해 주세요');
  };

  return (
    <ResponsiveScreen testID="tab-local-community">
      <ScreenHeader
        eyebrow="LOCAL COMMUNITY"
        title="지역소통"
        description="현재 동네 인증 범위 안에서 소식과 질문을 나눠요."
        action={<StatusChip label="인증된 현재 동네" tone="success" />}
      />
      <View role="tablist" aria-label="글 종류" style={styles.row}>
        {COMMUNITY_FILTERS.map((name) => {
          // Decides both the colours and aria-selected, so what is seen and what a screen reader
          // says can't differ.
          const isChosen = name === filter;
          return (
            <HighlightPressable
              key={name}
              accessibilityRole="tab"
              aria-selected={isChosen}
              opacity={0.8}
              style={[styles.pill, isChosen && styles.chosen]}
              onPress={() => setFilter(name)}
            >
              <Text style={[styles.pillText, isChosen && styles.chosenText]}>{name}</Text>
            </HighlightPressable>
          );
        })}
      </View>
      <SurfaceCard accessibilityLabel="지역소통 글 작성">
        <Text style={styles.heading}>동네 글 미리보기</Text>
        <TextInput
          multiline
          accessibilityLabel="지역소통 내용"
          placeholder="정확한 주소나 연락처 없이 내용을 적어 주세요"
          value={draft}
          style={styles.draft}
          onChangeText={setDraft}
        />
        <PrimaryCTA
          secondary
          icon="add-photo-alternate"
          label="이미지 선택"
          onPress={() => setStatus('승인된 이미지 선택기만 사용할 수 있어요')}
        />
        <PrimaryCTA icon="preview" label="미리보기" onPress={preview} />
        <Text aria-live="polite" style={styles.text}>
          {status}
        </Text>
      </SurfaceCard>
      {posts.length === 0 && (
        <SurfaceCard>
          <Text style={styles.heading}>아직 게시물이 없어요</Text>
          <Text style={styles.text}>필터를 바꾸거나 나중에 다시 시도해 주세요.</Text>
        </SurfaceCard>
      )}
      {posts.map((post) => (
        <Post key={post.key} post={post} />
      ))}
      <SurfaceCard>
        <Text style={styles.text}>
          오프라인·권한 거부·신고 완료·차단 작성자·속도 제한 상태는 개인정보 없이 복구 안내를 제공합니다.
        </Text>
      </SurfaceCard>
    </ResponsiveScreen>
  );
}

/**
 * A sponsored post shows '광고·보상' in place of its author type: the shop's post is labelled as
 * advertising, not as '매장'. The reward gets a chip of its own, and posts without one have no such
 * chip.
 */
function Post({ post }: { post: CommunityPost }) {
  const { sponsored, authorType, reward, category, body, neighborhood, relativeTime, comments } = post;
  return (
    <SurfaceCard>
      <View style={styles.row}>
        <StatusChip label={sponsored ? '광고·보상' : authorType} tone={sponsored ? 'warning' : 'neutral'} />
        {reward && <StatusChip label={reward} tone="success" />}
      </View>
      <Text style={styles.heading}>{category}</Text>
      <Text style={styles.text}>{body}</Text>
      <Text style={styles.text}>{`${neighborhood} · ${relativeTime} · 댓글 ${comments}`}</Text>
      <View style={styles.row}>
        <PrimaryCTA secondary icon="report" label="신고" onPress={() => void adapter.moderate('report')} />
        <PrimaryCTA secondary icon="block" label="작성자 차단" onPress={() => void adapter.moderate('block')} />
      </View>
    </SurfaceCard>
  );
}

/**
 * Stands below the components that use the styles. That works because they read them only when
 * they render, after the whole module has run.
 */
const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

/**
 * Order matters where styles are combined: chosen and chosenText come after pill and pillText in
 * their arrays, so their colours win. The row wraps, which lets the filters go on in a second line
 * on a narrow screen.
 */
const styles = StyleSheet.create({
  pill: {
    justifyContent: 'center',
    minHeight: layout.touchTarget,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  chosen: { backgroundColor: colors.ink },
  pillText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  chosenText: { color: '#fff' },
  heading: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  draft: {
    minHeight: 112,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    fontSize: 16,
    lineHeight: 24,
    color: colors.ink,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
