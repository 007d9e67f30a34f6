/*
 * Draws a photo as a rounded square over an icon of a person half its size, 36 for a side of 72.
 * The picture lies absolutely on top and hides the icon once it is there, so no loading state is
 * kept.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/ui/controls/Picture';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ELECTION_CARD_METRICS } from './cardMetrics';

/** A photo that can't be loaded leaves the icon of a person. */
export const CandidatePhoto = ({ address, size }: { address: string | null; size: number }) => (
  <View style={[styles.photo, { width: size, height: size }]}>
    <Icon name="person" size={size / 2} color={colors.disabledText} />
    {address && <Picture source={address} contentFit="cover" style={StyleSheet.absoluteFill} />}
  </View>
);

const { colors } = QUILLORA_TOKENS;

/**
 * Hiding the overflow cuts the picture to the rounded corners.
 */
const styles = StyleSheet.create({
  photo: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: ELECTION_CARD_METRICS.radius,
    backgroundColor: colors.disabledSurface,
  },
});
