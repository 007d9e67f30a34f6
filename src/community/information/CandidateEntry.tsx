import { StyleSheet, View } from 'react-native';
import type { EventId } from '@/core/records/event';
import { CandidateIntroduction } from '@/election/list/CandidateIntroduction';
import type { CandidatePromotion } from '@/election/list/promotedCandidates';
import { AuthorMark } from '@/event/candidates/AuthorMark';
import { PledgeList } from '@/event/candidates/PledgeList';
import { candidateQuizLabel } from '@/event/candidates/rewardLock';
import { LineButton } from '@/ui/controls/LineButton';
import { LinkedText } from '@/ui/controls/LinkedText';
import { Text } from '@/ui/controls/Text';
import { InformationDocument } from '@/ui/information/InformationDocument';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';

interface CandidateEntryProps {
  rmId: EventId;
  promotion: CandidatePromotion;
  summary: string;
}

/** What voters read of a candidate, and the ways to their page and to the quiz about them. */
export function CandidateEntry({ rmId, promotion, summary }: CandidateEntryProps) {
  const navigation = useNavigation();
  const { candidacy, slogan, pledges, pdfUrl, quiz } = promotion;
  return (
    <>
      <CandidateIntroduction {...promotion} />
      {summary !== '' && summary !== slogan.text && (
        <View>
          <AuthorMark author={candidacy.authors.introduce} />
          <LinkedText text={summary} style={styles.text} />
        </View>
      )}
      {pledges.length > 0 && (
        <View>
          <Text role="heading" style={styles.title}>
            공약·내용
          </Text>
          <AuthorMark author={candidacy.authors.pledge} />
          <PledgeList pledges={[...new Set(pledges)]} />
        </View>
      )}
      {pdfUrl && <InformationDocument title="PDF" address={pdfUrl} />}
      <LineButton text="사진·소개 더 보기" onPress={() => navigation.push('EventPage', { rmId })} />
      {quiz && (
        <PrimaryCTA
          icon="quiz"
          label={candidateQuizLabel('퀴즈 참여 (보상은 검수 후 지급)')}
          onPress={() => navigation.push('EventQuiz', { rmId, quizMode: 'fixed', electionMode: true, fixedQuiz: quiz })}
        />
      )}
    </>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  title: { marginTop: spacing.sm, fontSize: 19, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 17, lineHeight: 28, color: colors.ink },
});
