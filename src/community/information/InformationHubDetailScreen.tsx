import { StyleSheet } from 'react-native';
import { useAnswer } from '@/core/loading';
import type { EventId } from '@/core/records/event';
import { AuthorMark } from '@/event/candidates/AuthorMark';
import { candidateQuizLabel } from '@/event/candidates/rewardLock';
import { Text } from '@/ui/controls/Text';
import { InformationDocument } from '@/ui/information/InformationDocument';
import { InformationPage, NothingToRead, TextSection } from '@/ui/information/InformationPage';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { HubBadges } from './hubParts';
import { type InformationHubDetailResult, loadInformationDetail } from './information';

/** One entry, from which members go on to its event or its quiz. */
export default function InformationHubDetailScreen({ route }: ScreenProps<'InformationHubDetail'>) {
  const rmId = route.params?.rmId;
  const [entry] = useAnswer(rmId ? String(rmId) : null, () => loadInformationDetail(rmId ?? ''));
  if (!rmId || !entry) return <NothingToRead isLoading={Boolean(rmId) && entry === undefined} />;
  const isOwnWords = entry.author !== null && entry.author !== 'commission';
  return (
    <InformationPage
      source={
        entry.hasEventPage || isOwnWords ? '' : '본 정보는 공개 자료 기반이며 공식 정보는 해당 기관을 우선합니다.'
      }
      name={entry.name}
      about={[entry.party, entry.region]}
    >
      {entry.info.uxBanner !== '' && <Text style={styles.banner}>{entry.info.uxBanner}</Text>}
      <HubBadges {...entry.info} />
      {entry.hasEventPage ? <ToEvent rmId={rmId} /> : <Reading rmId={rmId} entry={entry} />}
    </InformationPage>
  );
}

function ToEvent({ rmId }: { rmId: EventId }) {
  const navigation = useNavigation();
  return <PrimaryCTA label="상세 페이지에서 참여하기" onPress={() => navigation.push('EventPage', { rmId })} />;
}

function Reading({ rmId, entry }: { rmId: EventId; entry: InformationHubDetailResult }) {
  const navigation = useNavigation();
  const { isElection, author, summary, pledges, pdfUrl, fixedQuiz, info } = entry;
  const openQuiz = () =>
    navigation.push(
      'EventQuiz',
      fixedQuiz
        ? { rmId, quizMode: 'fixed', electionMode: true, fixedQuiz }
        : { rmId, electionMode: false, rewardPolicy: info.rewardPolicy },
    );
  return (
    <>
      {author && <AuthorMark author={author} />}
      {summary !== '' && <Text style={styles.text}>{summary}</Text>}
      <TextSection title="공약·내용" lines={pledges} />
      {pdfUrl && <InformationDocument title="PDF" address={pdfUrl} />}
      <PrimaryCTA
        icon="quiz"
        label={isElection ? candidateQuizLabel('퀴즈 참여 (보상은 검수 후 지급)') : '퀴즈 참여'}
        onPress={openQuiz}
      />
    </>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  banner: {
    padding: spacing.md,
    borderRadius: 14,
    backgroundColor: colors.warningSurface,
    fontSize: 15,
    lineHeight: 23,
    color: colors.ink,
  },
  text: { fontSize: 16, lineHeight: 26, color: colors.ink },
});
