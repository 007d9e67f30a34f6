import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Shopfront } from '@/ui/pictures/Shopfront';

/** Leads from anywhere to the whole reward market. */
export function RewardMarketBanner() {
  const navigation = useNavigation();
  return (
    <HighlightPressable
      opacity={0.5}
      style={styles.banner}
      onPress={() => navigation.navigate('RewardMarketEventList')}
    >
      <View style={styles.picture}>
        <Shopfront />
      </View>
      <Text style={styles.text}>내 주변</Text>
      <Text style={styles.text}>이벤트 전체 보기</Text>
      <Text style={styles.label}>똑똑한 소비생활</Text>
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    justifyContent: 'center',
    alignItems: 'flex-start',
    height: 150,
    overflow: 'hidden',
    paddingLeft: 20,
    borderRadius: 18,
    backgroundColor: '#FFEFC5',
  },
  picture: { position: 'absolute', right: 0, bottom: 0, width: 181, height: 138 },
  text: { fontSize: 18, lineHeight: 25, fontWeight: '800', letterSpacing: -0.4, color: '#3A2A10' },
  label: {
    marginTop: 8,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: '#8A6A2C',
    borderRadius: 10,
    fontSize: 11,
    lineHeight: 18,
    fontWeight: '600',
    color: '#6B4F1A',
  },
});
