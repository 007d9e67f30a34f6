/*
 * Shows a candidate's name, party, office, district and election, closing with a mark of where the
 * details come from. Every line except the name and the mark disappears when its text is empty, so
 * no blank gap remains.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AuthorMark } from './AuthorMark';
import type { Candidacy } from './candidacy';

/**
 * Takes the fields of a candidacy directly as props. The authors are left out because the mark
 * here depends on isOfficial alone: the commission if true, the candidate otherwise.
 */
interface CandidateHeadProps extends Omit<Candidacy, 'authors'> {
  /** Where no bar above names the page. */
  isPageTitle?: boolean;
}

/** Who stands, for what, and who says so: the same lines in the same size for every candidate. */
export const CandidateHead = ({
  name,
  party,
  office,
  district,
  election,
  isOfficial,
  isPageTitle,
}: CandidateHeadProps) => (
  <View style={styles.head}>
    <View style={styles.names}>
      <Text accessibilityRole="header" {...(isPageTitle && { 'aria-level': 1 })} style={styles.name}>
        {name}
      </Text>
      {party !== '' && <Text style={styles.party}>{party}</Text>}
    </View>
    {office !== '' && <Text style={styles.office}>{office}</Text>}
    {district !== '' && <Text style={styles.district}>{district}</Text>}
    {election !== '' && <Text style={styles.election}>{election}</Text>}
    <AuthorMark author={isOfficial ? 'commission' : 'candidate'} />
  </View>
);

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * Name and party share a baseline despite their different sizes, and the party wraps below a long
 * name.
 */
const styles = StyleSheet.create({
  head: { flexShrink: 1 },
  names: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.md },
  name: { fontSize: 28, lineHeight: 38, fontWeight: '900', letterSpacing: -0.4, color: colors.ink },
  party: { fontSize: 17, lineHeight: 26, fontWeight: '600', color: colors.secondary },
  office: { fontSize: 18, lineHeight: 27, fontWeight: '800', color: colors.ink },
  district: { fontSize: 17, lineHeight: 26, color: colors.ink },
  election: { fontSize: 15, lineHeight: 24, color: colors.secondary },
});
