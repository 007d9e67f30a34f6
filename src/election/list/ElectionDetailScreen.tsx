/*
 * Loads one candidate's promotion by the rmId of the route and lays it out as introduction,
 * pledges and a column of rows leading further. The answer passes through three states: undefined
 * while it loads, null when there is nothing to show, and otherwise the promotion whose parts fill
 * the page. The booklet, the commission's page and the quiz get a row only where they exist, while
 * the video keeps its row and says so itself when there is none.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnswer } from '@/core/loading';
import { toast } from '@/core/notice';
import { AuthorMark } from '@/event/candidates/AuthorMark';
import { PledgeList } from '@/event/candidates/PledgeList';
import { candidateQuizLabel } from '@/event/candidates/rewardLock';
import { PAGE_SCHEMES } from '@/platform/linkScheme';
import { openLink } from '@/platform/links';
import { Fold } from '@/ui/controls/Fold';
import { ListRow } from '@/ui/controls/ListRow';
import { Text } from '@/ui/controls/Text';
import { WideButton } from '@/ui/controls/WideButton';
import { t } from '@/ui/copy/t';
import { DocumentView } from '@/ui/information/InformationDocument';
import { InformationFrame, NothingToRead } from '@/ui/information/InformationPage';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { commissionPageOf, TO_COMMISSION } from '../commission/CommissionLink';
import { CandidateIntroduction } from './CandidateIntroduction';
import { loadCandidatePromotion } from './promotedCandidates';

/** Who a candidate is and what they promise, in the same order for all; then whatever else is there to look at. */
export default function ElectionDetailScreen({ route }: ScreenProps<'ElectionDetail'>) {
  const { rmId } = route.params;
  const navigation = useNavigation();
  // The loader hands isSeen on to the server call as tellsLoss. A failed call and an answer that
  // names no candidate both come back as null.
  const [promotion] = useAnswer(String(rmId), (isSeen) => loadCandidatePromotion(rmId, isSeen));
  // Stays below the two hooks, since React needs the same hooks in the same order on each render,
  // whether or not there is an answer yet.
  if (!promotion) return <NothingToRead isLoading={promotion === undefined} />;
  const { candidacy, pledges, pdfUrl, videoUrl, quiz } = promotion;
  const author = candidacy.authors.pledge;
  // Takes the whole promotion, with the commission's codes for race and candidate in it; without a
  // result the row to the commission is left out.
  const commissionPage = commissionPageOf(promotion);
  // The Set drops repeated pledges and keeps the first of each in place, so A, B, A is listed as
  // A, B. The quiz travels along in the route's parameters as fixedQuiz.
  return (
    <InformationFrame source={candidacy.isOfficial ? t('RM_ELECTIONDETAIL_JSX_92CC5AF3') : ''}>
      <CandidateIntroduction {...promotion} />
      <View>
        <Text role="heading" style={styles.title}>
          {t('RM_ELECTIONDETAIL_JSX_D685DA8E')}
        </Text>
        {pledges.length > 0 ? (
          <>
            <AuthorMark author={author} />
            <PledgeList pledges={[...new Set(pledges)]} />
          </>
        ) : (
          <Text style={styles.quiet}>등록된 공약이 없습니다.</Text>
        )}
      </View>
      <WideButton
        text="사진·소개 더 보기"
        onPress={() => navigation.push('EventPage', { rmId, entry_path: 'election_detail' })}
      />
      <View style={styles.rows}>
        {pdfUrl && (
          <Row>
            <Fold title={t('RM_ELECTIONDETAIL_JSX_32CBBCAA')}>
              <DocumentView address={pdfUrl} />
            </Fold>
          </Row>
        )}
        <Row>
          <Video address={videoUrl} />
        </Row>
        {commissionPage && (
          <Row>
            <ListRow title={TO_COMMISSION} onPress={() => navigation.push('ElectionNecDetail', commissionPage)} />
          </Row>
        )}
        {quiz && (
          <Row>
            <ListRow
              title={candidateQuizLabel(t('RM_ELECTIONDETAIL_JSX_0F6BE3D7'))}
              onPress={() =>
                navigation.push('EventQuiz', { rmId, quizMode: 'fixed', electionMode: true, fixedQuiz: quiz })
              }
            />
          </Row>
        )}
      </View>
    </InformationFrame>
  );
}

/**
 * Draws its own line along the top, so a row that is left out takes its line with it.
 */
const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

/**
 * Either a row that opens the video or, for a null address, two texts that can't be pressed.
 */
function Video({ address }: { address: string | null }) {
  // Takes the page as an argument because address may still be null here; the call below comes
  // after the check and passes a string.
  const open = async (page: string) => {
    if (!(await openLink(page, PAGE_SCHEMES))) toast('영상을 열지 못했어요.');
  };
  if (address) return <ListRow title={t('RM_ELECTIONDETAIL_JSX_1D4DF87B')} onPress={() => void open(address)} />;
  return (
    <View style={styles.none}>
      <Text style={styles.name}>{t('RM_ELECTIONDETAIL_JSX_0C005C1A')}</Text>
      <Text style={styles.quiet}>{t('RM_ELECTIONDETAIL_JSX_39641397')}</Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  title: { marginTop: spacing.sm, fontSize: 19, lineHeight: 28, fontWeight: '800', color: colors.ink },
  quiet: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  rows: { marginTop: spacing.sm },
  row: {
    justifyContent: 'center',
    minHeight: 56,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
  },
  none: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
});
