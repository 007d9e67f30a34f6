/*
 * Loads a candidate by race category and id, shows what the commission's data say, and offers two
 * ways on. The outer screen handles loading and absence, so the inner component can count on a
 * candidate. One button opens a practice event page after a notice, the other drafts a promotion.
 * Practice is offered only at the end of the page, and both buttons are disabled while a draft is
 * being made.
 */
import { StyleSheet, View } from 'react-native';
import { useAnswer } from '@/core/loading';
import { ask } from '@/core/notice';
import { numberOf } from '@/core/values/read';
import { electionNamed } from '@/event/candidates/candidacy';
import { labelFromSgTypecode } from '@/event/candidates/raceLabels';
import { aboutReward } from '@/event/candidates/rewardLock';
import { useScrollProgress } from '@/participation/eventPage/useScrollProgress';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { InformationDocument } from '@/ui/information/InformationDocument';
import { InformationPage, NothingToRead, TextSection } from '@/ui/information/InformationPage';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { beginPromotionOf } from './beginPromotion';
import { type CommissionCandidate, loadCommissionCandidate } from './commissionCandidate';
import { buildElectionNecPracticeEventParams } from './practiceEvent';

/** A candidate as the election commission's data describe them. */
export default function ElectionNecDetailScreen({ route }: ScreenProps<'ElectionNecDetail'>) {
  const { electionCategory, candidateId } = route.params;
  const asked = { electionCategory, candidateId };
  // The same key names the answer and the component below, so another candidate gets a fresh load
  // and a fresh scroll state.
  const key = `${electionCategory} ${candidateId}`;
  const [candidate] = useAnswer(key, () => loadCommissionCandidate(asked));
  // Undefined means the answer is still on its way; any other empty value means there is nothing
  // to show.
  if (!candidate) return <NothingToRead isLoading={candidate === undefined} />;
  return <Candidate key={key} asked={asked} candidate={candidate} />;
}

interface CandidateProps {
  /**
   * Taken from beginPromotionOf itself, so the two can't drift apart when its parameter changes.
   */
  asked: Parameters<typeof beginPromotionOf>[1];
  candidate: CommissionCandidate;
}

function Candidate({ asked, candidate }: CandidateProps) {
  const navigation = useNavigation();
  // END_MARGIN is declared further down, which works because this runs only after the whole module
  // has been evaluated.
  const { isScrollEnd, scroll } = useScrollProgress(0, 0, END_MARGIN);
  const { candidateName, party, partyName, region, sgId, sgTypecode, status, education, hasReward, pdfUrl } = candidate;
  // Status and education get their label only with a value, so an empty status leaves no bare "등록
  // 상태:". The reward line needs hasReward and then still passes through aboutReward.
  const about = [
    party || partyName,
    labelFromSgTypecode(sgTypecode),
    region,
    electionNamed(sgId, numberOf(sgTypecode)),
    status && `등록 상태: ${status}`,
    education && `학력: ${education}`,
    hasReward ? aboutReward(t('RM_ELECTIONNECDETAIL_JSX_6FA91BB0')) : '',
  ];

  const practise = async () => {
    const answer = await ask(t('RM_EVENTADVERTISERUPDATE1_9750BA73'), PRACTICE, [{ text: t('COMMON_CONFIRM') }]);
    // The notice has a single button, number 0. Any other answer leaves the member on this page.
    if (answer !== 0) return;
    navigation.push('EventPage', buildElectionNecPracticeEventParams(candidate));
  };
  // The hook also tells whether a draft is under way, and that flag drives the disabled buttons,
  // the hourglass and the waiting label.
  const [draft, isDrafting] = useOnceAtATime(() => beginPromotionOf(navigation, asked));

  // Reading to the end is required for practice alone; a draft can be started from anywhere on the
  // page.
  return (
    <InformationPage {...scroll} source={t('RM_ELECTIONDETAIL_JSX_92CC5AF3')} name={candidateName} about={about}>
      <TextSection title={t('RM_ELECTIONNECDETAIL_JSX_F054720F')} lines={candidate.career} />
      <TextSection title={t('RM_ELECTIONDETAIL_JSX_D685DA8E')} lines={candidate.pledges} />
      <TextSection title={t('RM_ELECTIONNECDETAIL_JSX_404D9F18')} lines={candidate.partyPolicies} />
      {pdfUrl && <InformationDocument title={t('RM_ELECTIONDETAIL_JSX_32CBBCAA')} address={pdfUrl} />}
      <View style={styles.offer}>
        <Text style={styles.hint}>{t('RM_ELECTIONNECDETAIL_JSX_D0D86D9A')}</Text>
        <PrimaryCTA
          label={t('RM_EVENTPAGE_4F564D79')}
          disabled={!isScrollEnd || isDrafting}
          onPress={() => void practise()}
        />
      </View>
      <View style={styles.offer}>
        <Text style={styles.hint}>{t('RM_ELECTIONNECDETAIL_JSX_6D80D985')}</Text>
        <PrimaryCTA
          secondary
          icon={isDrafting ? 'hourglass-empty' : 'auto-awesome'}
          label={isDrafting ? '초안을 만들고 있어요…' : t('RM_ELECTIONNECDETAIL_JSX_CBE27559')}
          disabled={isDrafting}
          onPress={draft}
        />
      </View>
    </InformationPage>
  );
}

/** So near to its end the page counts as read. */
const END_MARGIN = 56;

/**
 * The second sentence mentions points only where aboutReward lets the text through; otherwise a
 * shorter one takes its place, so the notice has two parts either way.
 */
const PRACTICE = [
  '현재 선거판은 연습 운영 중입니다.',
  aboutReward('광고 참여 흐름은 정상적으로 체험할 수 있지만,\n현재는 포인트가 지급되지 않습니다.') ||
    '광고 참여 흐름은 정상적으로 체험할 수 있습니다.',
].join('\n');

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  offer: { gap: spacing.sm, marginTop: spacing.md },
  hint: { fontSize: 14, lineHeight: 21, color: colors.secondary },
});
