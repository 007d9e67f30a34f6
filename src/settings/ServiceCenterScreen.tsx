/*
 * Builds the help page out of a guide, the introduction videos, the inquiry address and the
 * company's details. Pressing a video's row puts its id into the state of the screen, and that id
 * both opens the layer and tells the player what to play. Closing takes the id away again, which
 * hides the layer. The list itself is fixed; the configuration decides which of its rows appear.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OriginalMediaGuide } from '@/advertiser/guide/OriginalMediaGuide';
import { INQUIRY_MAIL, INTRODUCTION_VIDEOS, SERVICE_COMPANY } from '@/core/config/company';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { VideoPlayer } from '@/platform/videoPlayer';
import { BarRoom } from '@/ui/controls/BarRoom';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CompanyFooter } from './CompanyFooter';

/** In the order in which a build names their videos. */
const INTRODUCTIONS = [
  { title: '퀼로라 앱 전체 서비스 소개', subtitle: '보상마켓·지역소통·AI 챗봇·내 지갑을 한 번에 이해하기' },
  {
    title: '사용자 보상받기',
    subtitle: `회원가입 후 이벤트 퀴즈 참여 → +${POINT_PER_PARTICIPANT}원 적립 → 내 지갑 사용`,
  },
  { title: '광고주 등록·이벤트 신청', subtitle: '명함·메뉴판 업로드, 키오스크 검수, 이벤트 등록 시작 방법' },
  { title: '퀼로라 서비스 목적', subtitle: '소상공인 직접 광고와 지역 고객 보상을 연결하는 이유' },
  { title: '퀼로라 앱 수익 모델', subtitle: '광고·이벤트·결제·지역 상생이 함께 성장하는 구조' },
];

/**
 * The layer stands beside the ScrollView and not in it, so it isn't part of the scrolled content.
 * The id is the one record of whether a video is open; there is no separate flag that could
 * disagree with it.
 */
export default function ServiceCenterScreen() {
  const [videoId, setVideoId] = useState('');
  return (
    <View style={styles.page}>
      <TopView title="고객센터" />
      <ScrollView contentContainerStyle={listColumn}>
        <View style={styles.guide}>
          <OriginalMediaGuide purpose="participation" />
        </View>
        {INTRODUCTIONS.map(({ title, subtitle }, place) => {
          // Titles and ids are matched by place alone: the third title plays
          // INTRODUCTION_VIDEOS[2]. Moving or inserting an introduction without doing the same to
          // the ids would put the wrong video under a title.
          const id = INTRODUCTION_VIDEOS[place];
          // A place without an id gets no row. The others keep their own places, because the list
          // isn't filtered before it is numbered: if the second id is missing, the third title
          // still takes the third.
          if (!id) return null;
          return (
            <HighlightPressable
              key={title}
              accessibilityLabel={title}
              highlightColor="#f4f4f4"
              style={styles.row}
              onPress={() => setVideoId(id)}
            >
              <View style={styles.texts}>
                <Text style={styles.title}>{title}</Text>
                <Text style={styles.text}>{subtitle}</Text>
                <Text style={styles.link}>유튜브로 보기</Text>
              </View>
              <Icon name="chevron-right" color={colors.muted} />
            </HighlightPressable>
          );
        })}
        <View style={styles.inquiry}>
          <Icon name="mail-outline" size={28} color={colors.brandPrimary} />
          <View style={styles.texts}>
            <Text style={styles.title}>이메일 문의</Text>
            <Text selectable style={styles.text}>
              {INQUIRY_MAIL}
            </Text>
          </View>
        </View>
        <CompanyFooter company={SERVICE_COMPANY} />
        <BarRoom />
      </ScrollView>
      {/* Only its cross closes it: whoever watches shouldn't lose the video by a touch. */}
      <Layer transparent visible={videoId !== ''}>
        <Video videoId={videoId} onClose={() => setVideoId('')} />
      </Layer>
    </View>
  );
}

/**
 * The cross stands outside the choice between player and message, so a video that failed can still
 * be closed.
 */
function Video({ videoId, onClose }: { videoId: string; onClose: () => void }) {
  // Goes one way: after an error the message takes the player's place, and nothing in here sets it
  // back. Another try needs this component to be mounted anew.
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <View style={styles.dim}>
      <HighlightPressable accessibilityLabel="영상 닫기" opacity={0.6} style={styles.close} onPress={onClose}>
        <Icon name="close" size={28} color="#fff" />
      </HighlightPressable>
      <View style={styles.video}>
        {hasFailed ? (
          <Text aria-live="polite" style={styles.failure}>
            영상을 불러오지 못했어요. 잠시 후 다시 시도해 주세요.
          </Text>
        ) : (
          <VideoPlayer videoId={videoId} onError={() => setHasFailed(true)} />
        )}
      </View>
    </View>
  );
}

/**
 * The components above read these names only when they render, after the whole module has run. The
 * styles below read them at once, so this line has to stay before them.
 */
const { colors, layout, spacing } = QUILLORA_TOKENS;

/**
 * The video box keeps its shape whether it holds the player or the message: at a width of 360 it
 * is 202.5 high. The cross is placed absolutely, so it doesn't push the centred video down.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  guide: { paddingHorizontal: layout.gutter, paddingBottom: spacing.md },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: layout.gutter,
    paddingVertical: spacing.lg,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  link: { marginTop: 4, fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.accent },
  inquiry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    paddingHorizontal: layout.gutter,
    paddingVertical: spacing.xl,
  },
  dim: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.7)' },
  close: {
    position: 'absolute',
    top: 40,
    left: spacing.md,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  video: { width: '100%', aspectRatio: 16 / 9, justifyContent: 'center', backgroundColor: '#000' },
  failure: { padding: spacing.xl, fontSize: 15, lineHeight: 23, color: '#fff', textAlign: 'center' },
});
