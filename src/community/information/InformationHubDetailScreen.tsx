import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnswer } from '@/core/loading';
import { toast } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import { PAGE_SCHEMES } from '@/platform/linkScheme';
import { openLink } from '@/platform/links';
import { SitePage } from '@/platform/sitePage';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { HubBack, HubBadges } from './hubParts';
import { type InformationHubDetailResult, loadInformationDetail } from './information';

/** One entry, from which members go on to its event or its quiz. */
export default function InformationHubDetailScreen({ route }: ScreenProps<'InformationHubDetail'>) {
  const rmId = route.params?.rmId;
  const { top, bottom } = useSafeAreaInsets();
  const entry = useAnswer(rmId ? String(rmId) : null, () => loadInformationDetail(rmId ?? ''));
  if (rmId && entry === undefined) {
    return (
      <View style={[styles.page, styles.centre]}>
        <ActivityIndicator size="large" accessibilityLabel="불러오는 중" color={colors.brandPrimary} />
      </View>
    );
  }
  if (!rmId || !entry) return <Missing />;
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom + spacing.xl }]}
    >
      <Text style={styles.source}>본 정보는 공개 자료 기반이며 공식 정보는 해당 기관을 우선합니다.</Text>
      <HubBack />
      <Text accessibilityRole="header" style={styles.name}>
        {entry.name}
      </Text>
      {entry.party !== '' && <Text style={styles.about}>{entry.party}</Text>}
      {entry.region !== '' && <Text style={styles.about}>{entry.region}</Text>}
      {entry.info.uxBanner !== '' && <Text style={styles.banner}>{entry.info.uxBanner}</Text>}
      <HubBadges {...entry.info} />
      {entry.hasEventPage ? <ToEvent rmId={rmId} /> : <Reading rmId={rmId} entry={entry} />}
    </ScrollView>
  );
}

function Missing() {
  const navigation = useNavigation();
  return (
    <View style={[styles.page, styles.centre]}>
      <Text style={styles.about}>불러올 수 없습니다.</Text>
      <PrimaryCTA secondary icon="arrow-back" label="뒤로" onPress={navigation.leave} />
    </View>
  );
}

function ToEvent({ rmId }: { rmId: EventId }) {
  const navigation = useNavigation();
  return <PrimaryCTA label="상세 페이지에서 참여하기" onPress={() => navigation.push('EventPage', { rmId })} />;
}

function Reading({ rmId, entry }: { rmId: EventId; entry: InformationHubDetailResult }) {
  const navigation = useNavigation();
  const { isElection, summary, pledges, pdfUrl, fixedQuiz, info } = entry;
  const openQuiz = () =>
    navigation.push(
      'EventQuiz',
      fixedQuiz
        ? { rmId, quizMode: 'fixed', electionMode: true, fixedQuiz }
        : { rmId, electionMode: false, rewardPolicy: info.rewardPolicy },
    );
  return (
    <>
      {summary !== '' && <Text style={styles.text}>{summary}</Text>}
      {pledges.length > 0 && (
        <View style={styles.section}>
          <Text role="heading" style={styles.sectionTitle}>
            공약·내용
          </Text>
          {pledges.map((pledge) => (
            <Text key={pledge} style={styles.text}>{`· ${pledge}`}</Text>
          ))}
        </View>
      )}
      {pdfUrl && <CandidateDocument address={pdfUrl} />}
      <PrimaryCTA icon="quiz" label={isElection ? '퀴즈 참여 (보상은 검수 후 지급)' : '퀴즈 참여'} onPress={openQuiz} />
    </>
  );
}

function CandidateDocument({ address }: { address: string }) {
  const { width } = useWindowDimensions();
  const openOutside = async () => {
    if (!(await openLink(address, PAGE_SCHEMES))) toast('문서를 열지 못했어요.');
  };
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.sectionTitle}>
        PDF
      </Text>
      <View style={[styles.document, { height: Math.min(width, listColumn.maxWidth) }]}>
        <SitePage address={address} onMove={() => true} onLoading={() => {}} />
      </View>
      <HighlightPressable
        accessibilityRole="link"
        opacity={0.6}
        style={styles.outside}
        onPress={() => void openOutside()}
      >
        <Text style={styles.outsideText}>브라우저에서 열기</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  centre: { alignItems: 'center', justifyContent: 'center', gap: spacing.lg },
  content: { ...listColumn, gap: spacing.md, paddingHorizontal: spacing.lg },
  source: {
    marginHorizontal: -spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    backgroundColor: colors.disabledSurface,
    fontSize: 13,
    lineHeight: 20,
    color: colors.secondary,
  },
  name: { fontSize: 24, lineHeight: 34, fontWeight: '900', color: colors.ink },
  about: { fontSize: 16, lineHeight: 24, color: colors.secondary },
  banner: {
    padding: spacing.md,
    borderRadius: 14,
    backgroundColor: colors.warningSurface,
    fontSize: 15,
    lineHeight: 23,
    color: colors.ink,
  },
  text: { fontSize: 16, lineHeight: 26, color: colors.ink },
  section: { gap: spacing.xs },
  sectionTitle: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  document: { overflow: 'hidden', borderWidth: 1, borderColor: colors.border, borderRadius: 14 },
  outside: { minHeight: 44, justifyContent: 'center' },
  outsideText: { fontSize: 16, fontWeight: '700', color: '#174EA6' },
});
