import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAnswer } from '@/core/loading';
import type { EventId } from '@/core/records/event';
import { Text } from '@/ui/controls/Text';
import { InformationDocument } from '@/ui/information/InformationDocument';
import { InformationFrame, InformationPage, NothingToRead, TextSection } from '@/ui/information/InformationPage';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { CandidateEntry } from './CandidateEntry';
import { HubBadges } from './hubParts';
import { type InformationHubDetailResult, loadInformationDetail } from './information';

const OF_PUBLIC_SOURCE = '본 정보는 공개 자료 기반이며 공식 정보는 해당 기관을 우선합니다.';

/** One entry, from which members go on to its event or its quiz. */
export default function InformationHubDetailScreen({ route }: ScreenProps<'InformationHubDetail'>) {
  const rmId = route.params?.rmId;
  const [entry] = useAnswer(rmId ? String(rmId) : null, (isSeen) => loadInformationDetail(rmId ?? '', isSeen));
  if (!rmId || !entry) return <NothingToRead isLoading={Boolean(rmId) && entry === undefined} />;
  if (entry.hasEventPage) return <ToEvent rmId={rmId} />;
  const { promotion, info } = entry;
  const marks = (
    <>
      {info.uxBanner !== '' && <Text style={styles.banner}>{info.uxBanner}</Text>}
      <HubBadges {...info} />
    </>
  );
  if (promotion) {
    const isOfficial = promotion.candidacy.isOfficial;
    return (
      <InformationFrame source={isOfficial ? OF_PUBLIC_SOURCE : ''}>
        {marks}
        <CandidateEntry rmId={rmId} promotion={promotion} summary={entry.summary} />
      </InformationFrame>
    );
  }
  return (
    <InformationPage source={OF_PUBLIC_SOURCE} name={entry.name} about={[entry.party, entry.region]}>
      {marks}
      <Reading rmId={rmId} entry={entry} />
    </InformationPage>
  );
}

/** An event says all of it on its own page. */
function ToEvent({ rmId }: { rmId: EventId }) {
  const navigation = useNavigation();
  useEffect(() => navigation.replace('EventPage', { rmId }), []);
  return <NothingToRead isLoading />;
}

function Reading({ rmId, entry }: { rmId: EventId; entry: InformationHubDetailResult }) {
  const navigation = useNavigation();
  const { summary, pledges, pdfUrl, info } = entry;
  return (
    <>
      {summary !== '' && <Text style={styles.text}>{summary}</Text>}
      <TextSection title="공약·내용" lines={pledges} />
      {pdfUrl && <InformationDocument title="PDF" address={pdfUrl} />}
      <PrimaryCTA
        icon="quiz"
        label="퀴즈 참여"
        onPress={() => navigation.push('EventQuiz', { rmId, electionMode: false, rewardPolicy: info.rewardPolicy })}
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
