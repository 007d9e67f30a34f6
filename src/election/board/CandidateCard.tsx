/*
 * Draws one candidate as a pressable row: ballot number above the photo on the left, then name,
 * party and one pledge, each cut to a single line. The press is left to the caller. BallotNumber
 * is exported, so that the candidate's own page words the number in the same way.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CandidatePhoto } from './CandidatePhoto';
import { ELECTION_CARD_METRICS } from './cardMetrics';
import type { NecCandidate } from './necCandidate';

interface CandidateCardProps {
  candidate: NecCandidate;
  onPress: () => void;
}

export function CandidateCard({ candidate, onPress }: CandidateCardProps) {
  // Of the pledges just the first is drawn. An empty list makes pledges[0] undefined, and a
  // general prompt about pledges takes its place.
  const { name, party, partyOrder, photoUrl, pledges } = candidate;
  return (
    <HighlightPressable opacity={0.92} style={styles.card} onPress={onPress}>
      <View style={styles.left}>
        <BallotNumber number={partyOrder} />
        <CandidatePhoto address={photoUrl} size={ELECTION_CARD_METRICS.imgSize} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.party}>
          {party}
        </Text>
        <Text numberOfLines={1} style={styles.pledge}>
          {pledges[0] ?? '공약 정보 확인'}
        </Text>
      </View>
    </HighlightPressable>
  );
}

/** Preliminary candidates have no number yet. */
const ballotLabel = (number: number) => (number > 0 ? `기호 ${number}` : '기호 미정');

/**
 * A number of 2 reads "기호 2", while 0 or less reads "기호 미정".
 */
export const BallotNumber = ({ number }: { number: number }) => (
  <Text style={styles.number}>{ballotLabel(number)}</Text>
);

const { colors, spacing } = QUILLORA_TOKENS;
const { pad, radius, bg, border, shadow } = ELECTION_CARD_METRICS;

/**
 * Set up below the components that use it, which works because they read it while rendering, after
 * the whole module has run.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pad,
    padding: pad,
    borderWidth: 1,
    borderColor: border,
    borderRadius: radius,
    backgroundColor: bg,
    boxShadow: shadow,
  },
  left: { alignItems: 'center', gap: spacing.sm },
  number: { fontSize: 14, lineHeight: 20, fontWeight: '800', color: colors.ink },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  party: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  pledge: { fontSize: 15, lineHeight: 22, color: colors.ink },
});
