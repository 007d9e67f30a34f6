import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { color } from '@/ui/theme/legacy';

/** Stands in where a map can't be fetched or drawn. */
export default function MissingMap() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.panel]}>
      <Text style={styles.text}>지도를 불러오지 못했습니다.</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Below the pin that may stand in the middle.
  panel: { alignItems: 'center', justifyContent: 'center', paddingTop: 96 },
  text: { fontSize: 14, color: color.subTextColor },
});
