/*
 * Shows one candidate in full: a centred head, a section of pledges, a section of career lines
 * and, where hasCommissionId holds, a link to the commission. The candidate comes whole through
 * the route, so the page loads none of these fields itself; career lines are looked up by
 * candidateId. Below the scrolling part stands a fixed bar, whose buttons open the candidate's
 * pledge page and share a short text. Both report trouble by a toast.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { toast } from '@/core/notice';
import { AuthorMark } from '@/event/candidates/AuthorMark';
import { electionNamed } from '@/event/candidates/candidacy';
import { NEC_REGISTRATION_SG_ID } from '@/event/candidates/electionCalendar';
import { labelFromSgTypecode } from '@/event/candidates/raceLabels';
import { PAGE_SCHEMES } from '@/platform/linkScheme';
import { openLink } from '@/platform/links';
import { shareText } from '@/platform/share';
import { BulletText } from '@/ui/controls/BulletText';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { CommissionLink } from '../commission/CommissionLink';
import { BallotNumber } from './CandidateCard';
import { CandidatePhoto } from './CandidatePhoto';
import { ELECTION_CARD_METRICS } from './cardMetrics';
import { getElectionCareerLines } from './electionBoard';
import { hasCommissionId, type NecCandidate } from './necCandidate';

/**
 * Larger than the 72 of a board card, which is why the size is a property of CandidatePhoto.
 */
const PHOTO_SIZE = 112;

/** What a candidate of the board promises and did before. */
export default function CandidateDetailScreen({ route }: ScreenProps<'CandidateDetail'>) {
  // The candidate is the copy that the board pushed along with the route, so a later fetch of the
  // board doesn't change an open page.
  const { candidate } = route.params;
  const { candidateId, sgTypecode, name, party, partyOrder, photoUrl, pledges } = candidate;
  return (
    <View style={styles.page}>
      <TopView title="후보 정보" />
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <BallotNumber number={partyOrder} />
          <CandidatePhoto address={photoUrl} size={PHOTO_SIZE} />
          <Text accessibilityRole="header" style={styles.name}>
            {name}
          </Text>
          <Text style={styles.about}>{party}</Text>
          <Text style={styles.office}>{labelFromSgTypecode(sgTypecode)}</Text>
          <Text style={styles.about}>{regionOf(candidate)}</Text>
          <Text style={styles.about}>{electionNamed(NEC_REGISTRATION_SG_ID, sgTypecode)}</Text>
          <AuthorMark author="commission" />
        </View>
        <Section title="공약">
          <CandidatePledgeBlock lines={pledges} />
        </Section>
        <Section title="경력">
          <Lines lines={getElectionCareerLines(candidateId)} none="등록된 필드가 없습니다." />
        </Section>
        {hasCommissionId(candidate) && <CommissionLink sgTypecode={sgTypecode} candidateId={candidateId} />}
      </ScrollView>
      <Actions candidate={candidate} />
    </View>
  );
}

/**
 * The parts that are missing drop out before joining, so no stray blank remains: 경기도 with 성남시
 * gives "경기도 성남시", and 경기도 with a null sigungu gives "경기도". The head and the shared text both use
 * it.
 */
const regionOf = ({ district }: NecCandidate) => [district.sido, district.sigungu].filter(Boolean).join(' ');

/**
 * Frames its children like a board card, from the same metrics, and marks the title as a heading
 * for screen readers.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.sectionTitle}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * Joins the lines into one text with a bullet before each, so "a" and "b" become "• a" and "• b"
 * on two rows. An empty list shows the sentence in none instead of an empty box.
 */
const Lines = ({ lines, none }: { lines: readonly string[]; none: string }) =>
  lines.length > 0 ? (
    <BulletText text={lines.map((line) => `• ${line}`).join('\n')} style={styles.text} />
  ) : (
    <Text style={styles.about}>{none}</Text>
  );

/**
 * Gives pledges their own words for an empty list; the drawing is left to Lines.
 */
const CandidatePledgeBlock = ({ lines }: { lines: readonly string[] }) => (
  <Lines lines={lines} none="공약 정보 등록 대기 중" />
);

/**
 * Stands outside the ScrollView, so the buttons stay in reach however long the pledges are.
 */
function Actions({ candidate }: { candidate: NecCandidate }) {
  // The bar touches the lower edge of the screen, so this inset is added to its padding to keep
  // the buttons above the system's own controls.
  const { bottom } = useSafeAreaInsets();
  const { name, party, externalPledgeUrl } = candidate;
  const share = async () => {
    // Shares two rows: name and party, then the region.
    const result = await shareText(`${name} · ${party}\n${regionOf(candidate)}`);
    // Copying needs a word, since nothing else on the screen would show it. Results other than
    // these two pass in silence.
    if (result === 'copied') toast('공유할 내용을 복사했습니다.');
    if (result === 'failed') toast('공유하지 못했습니다.');
  };
  // Takes the address as an argument because the button passes it after checking that there is
  // one, which spares a second check here.
  const read = async (address: string) => {
    if (!(await openLink(address, PAGE_SCHEMES))) toast('공약 페이지를 열지 못했어요.');
  };
  // With a pledge page, its button leads and sharing turns secondary. Without one, sharing is the
  // sole button and takes the primary look.
  return (
    <View style={[styles.bar, { paddingBottom: bottom + spacing.md }]}>
      <View style={styles.buttons}>
        {externalPledgeUrl && (
          <PrimaryCTA icon="open-in-new" label="공약 자세히 보기" onPress={() => void read(externalPledgeUrl)} />
        )}
        <PrimaryCTA icon="share" secondary={Boolean(externalPledgeUrl)} label="공유" onPress={() => void share()} />
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;
const { pad, radius, bg, border, shadow } = ELECTION_CARD_METRICS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  scroll: { flex: 1 },
  content: { ...listColumn, gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
  head: { alignItems: 'center', gap: spacing.xs },
  name: { marginTop: spacing.sm, fontSize: 24, lineHeight: 34, fontWeight: '900', color: colors.ink },
  office: { fontSize: 18, lineHeight: 27, fontWeight: '800', color: colors.ink },
  about: { fontSize: 16, lineHeight: 24, color: colors.secondary },
  section: {
    gap: spacing.sm,
    padding: pad,
    borderWidth: 1,
    borderColor: border,
    borderRadius: radius,
    backgroundColor: bg,
    boxShadow: shadow,
  },
  sectionTitle: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 16, lineHeight: 25, color: colors.ink },
  bar: { paddingTop: spacing.md, borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.surface },
  buttons: { ...listColumn, gap: spacing.sm, paddingHorizontal: spacing.lg },
});
