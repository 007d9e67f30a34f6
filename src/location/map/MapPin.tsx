import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';

const SIZE = 44;
/** The icon leaves this much free below the pin's point. */
const BELOW_POINT = SIZE / 12;

/** A pin whose point is the middle of its lower edge. */
export const MapPin = ({ tint = color.coloredTextColor }: { tint?: string }) => (
  <View style={styles.pin}>
    <Icon name="location-on" size={SIZE} color={tint} />
  </View>
);

/** Stands over the middle of a map that moves below it; lay it beside the map, in the same frame. */
export const CenterPin = ({ isFaded = false }: { isFaded?: boolean }) => (
  <View style={[styles.center, isFaded && styles.faded]}>
    <MapPin />
  </View>
);

const styles = StyleSheet.create({
  pin: { width: SIZE, height: SIZE - BELOW_POINT },
  center: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    marginTop: BELOW_POINT - SIZE,
    marginLeft: -SIZE / 2,
    pointerEvents: 'none',
  },
  faded: { opacity: 0.5 },
});
