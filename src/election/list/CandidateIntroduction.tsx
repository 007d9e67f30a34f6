/*
 * Puts the candidate's head and slogan on top and, below them, the meeting they invite to. It
 * takes a whole CandidatePromotion but reads only candidacy, slogan and meeting. A null meeting,
 * as promotions of policies have, leaves out the second block.
 */
import { StyleSheet, View } from 'react-native';
import { CandidateHead } from '@/event/candidates/CandidateHead';
import { Slogan } from '@/event/candidates/Slogan';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CandidatePromotion } from './promotedCandidates';

/** Who stands for what, in one line, and to what they invite: the beginning of each page about a candidate. */
export const CandidateIntroduction = ({ candidacy, slogan, meeting }: CandidatePromotion) => (
  <>
    <View style={styles.head}>
      <CandidateHead {...candidacy} />
      <Slogan {...slogan} />
    </View>
    {meeting && (
      <View>
        <Text role="heading" style={styles.title}>
          {`행사 · ${meeting.name}`}
        </Text>
        {meeting.about.map(({ name, text }) => (
          <Text key={text} style={styles.text}>
            <Text style={styles.name}>{name}</Text>
            {`  ${text}`}
          </Text>
        ))}
      </View>
    )}
  </>
);

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * Read only when the component renders, by which time the whole module has run, so the styles may
 * stand below their use.
 */
const styles = StyleSheet.create({
  head: { paddingTop: spacing.sm },
  title: { marginTop: spacing.sm, fontSize: 19, lineHeight: 28, fontWeight: '800', color: colors.ink },
  name: { fontWeight: '700' },
  text: { fontSize: 17, lineHeight: 27, color: colors.ink },
});
