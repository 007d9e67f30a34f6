import { StyleSheet, View } from 'react-native';
import { useAnswer } from '@/core/loading';
import { toast } from '@/core/notice';
import { candidateQuizLabel } from '@/event/candidates/rewardLock';
import { PAGE_SCHEMES } from '@/platform/linkScheme';
import { openLink } from '@/platform/links';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { InformationDocument } from '@/ui/information/InformationDocument';
import { InformationPage, NothingToRead, TextSection } from '@/ui/information/InformationPage';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { CommissionLink } from '../commission/CommissionLink';
import { loadCandidatePromotion } from './promotedCandidates';

/** What a candidate promises, and the quiz about it. */
export default function ElectionDetailScreen({ route }: ScreenProps<'ElectionDetail'>) {
  const { rmId } = route.params;
  const navigation = useNavigation();
  const [promotion] = useAnswer(String(rmId), () => loadCandidatePromotion(rmId));
  if (!promotion) return <NothingToRead isLoading={promotion === undefined} />;
  const { name, party, region, summary, pledges, pdfUrl, videoUrl, quiz, sgTypecode, candidateId } = promotion;
  return (
    <InformationPage source={t('RM_ELECTIONDETAIL_JSX_92CC5AF3')} name={name} about={[party, region]}>
      {summary !== '' && <Text style={styles.text}>{summary}</Text>}
      <TextSection title={t('RM_ELECTIONDETAIL_JSX_D685DA8E')} lines={pledges} />
      <PrimaryCTA
        secondary
        label="사진·소개 더 보기"
        onPress={() => navigation.push('EventPage', { rmId, entry_path: 'election_detail' })}
      />
      {pdfUrl && <InformationDocument title={t('RM_ELECTIONDETAIL_JSX_32CBBCAA')} address={pdfUrl} />}
      <Video address={videoUrl} />
      <CommissionLink sgTypecode={sgTypecode} candidateId={candidateId} />
      {quiz && (
        <PrimaryCTA
          icon="quiz"
          label={candidateQuizLabel(t('RM_ELECTIONDETAIL_JSX_0F6BE3D7'))}
          onPress={() => navigation.push('EventQuiz', { rmId, quizMode: 'fixed', electionMode: true, fixedQuiz: quiz })}
        />
      )}
    </InformationPage>
  );
}

function Video({ address }: { address: string | null }) {
  const open = async (page: string) => {
    if (!(await openLink(page, PAGE_SCHEMES))) toast('영상을 열지 못했어요.');
  };
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.sectionTitle}>
        {t('RM_ELECTIONDETAIL_JSX_0C005C1A')}
      </Text>
      {address ? (
        <PrimaryCTA
          secondary
          icon="play-arrow"
          label={t('RM_ELECTIONDETAIL_JSX_1D4DF87B')}
          onPress={() => void open(address)}
        />
      ) : (
        <Text style={styles.none}>{t('RM_ELECTIONDETAIL_JSX_39641397')}</Text>
      )}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 26, color: colors.ink },
  section: { gap: spacing.sm },
  sectionTitle: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  none: { fontSize: 15, lineHeight: 22, color: colors.secondary },
});
