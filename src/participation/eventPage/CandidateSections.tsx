import { StyleSheet, View } from 'react-native';
import type { EventId } from '@/core/records/event';
import { AuthorMark } from '@/event/candidates/AuthorMark';
import { CandidateHead } from '@/event/candidates/CandidateHead';
import { type Author, type Candidacy, sloganIn } from '@/event/candidates/candidacy';
import { PledgeList } from '@/event/candidates/PledgeList';
import { Slogan } from '@/event/candidates/Slogan';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import type { EventPageModel } from '@/event/eventRecord';
import { LinkedText } from '@/ui/controls/LinkedText';
import { Picture } from '@/ui/controls/Picture';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventMarks } from './EventSections';
import { promisesOf } from './promisesOf';
import { Section } from './Section';
import { Term, Terms } from './Terms';

interface CandidateSectionProps {
  event: EventPageModel;
  candidacy: Candidacy;
}

/** A candidate sells nothing: voters read who stands for what, what they promise, and whose words all that is. */
export const CandidateSections = ({ rmId, ...section }: CandidateSectionProps & { rmId: EventId | null }) => (
  <>
    <CandidateTitle {...section} rmId={rmId} />
    <PledgeSection {...section} />
    <CandidateTexts {...section} />
  </>
);

export function CandidateTexts({ event: { introduce, profile }, candidacy: { authors } }: CandidateSectionProps) {
  return (
    <>
      <TextSection title={t('RM_ADEVENTPAGEEDIT_JSX_27B7DAD6')} text={introduce} author={authors.introduce} />
      {/* Older promotions say both in one text. */}
      {profile !== introduce && (
        <TextSection title={t('RM_EVENTADD7_PROFILE_SECTION')} text={profile} author={authors.profile} />
      )}
    </>
  );
}

interface CandidateTitleProps extends CandidateSectionProps {
  rmId: EventId | null;
  /** False beneath a bar that names the page. */
  isPageTitle?: boolean;
}

export function CandidateTitle({ event, candidacy, rmId, isPageTitle = true }: CandidateTitleProps) {
  const logo = resolveRewardMarketImageUri(event.logo);
  return (
    <Section>
      <EventMarks event={event} rmId={rmId} />
      <View style={styles.head}>
        <View style={styles.who}>
          <CandidateHead {...candidacy} isPageTitle={isPageTitle} />
        </View>
        {logo && <Picture source={logo} contentFit="cover" style={styles.logo} />}
      </View>
      <Slogan text={sloganIn(event.title, candidacy.name)} author={candidacy.authors.title} />
    </Section>
  );
}

export function PledgeSection({ event, candidacy }: CandidateSectionProps) {
  const { pledges, text, notices } = promisesOf(event);
  return (
    <Section title={pledges.length > 0 ? '핵심 공약' : undefined}>
      {(pledges.length > 0 || text !== '') && <AuthorMark author={candidacy.authors.pledge} />}
      <PledgeList pledges={pledges} />
      {text !== '' && <LinkedText text={text} style={styles.text} />}
      {/* A meeting has a name of its own. */}
      {event.name !== candidacy.name && event.name !== event.businessName && <Term name="행사" value={event.name} />}
      <Terms event={{ ...event, benefit: notices }} />
    </Section>
  );
}

const TextSection = ({ title, text, author }: { title: string; text: string; author: Author }) =>
  text !== '' && (
    <Section title={title}>
      <AuthorMark author={author} />
      <LinkedText text={text} style={styles.text} />
    </Section>
  );

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  who: { flex: 1 },
  logo: { width: 48, height: 48, borderRadius: 24, borderWidth: 1, borderColor: colors.border },
  text: { marginTop: spacing.sm, fontSize: 17, lineHeight: 28, color: colors.ink },
});
