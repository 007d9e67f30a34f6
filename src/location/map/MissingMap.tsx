import { StyleSheet, View } from 'react-native';
import type { MissingCodeProps } from '@/ui/controls/MissingCode';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { NEWER_CLIENT } from '@/ui/newerClient';
import { color } from '@/ui/theme/legacy';

/** Stands in where a map can't be drawn, or be fetched: only that can be tried again. */
export default function MissingMap({ isOutdated, onRetry }: Partial<MissingCodeProps>) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.panel]}>
      <Text style={styles.text}>지도를 불러오지 못했습니다.</Text>
      {onRetry && <RetryButton label={isOutdated ? NEWER_CLIENT.open : undefined} onPress={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // Below the pin that may stand in the middle.
  panel: { alignItems: 'center', justifyContent: 'center', gap: 12, paddingTop: 96 },
  text: { fontSize: 14, color: color.subTextColor },
});
