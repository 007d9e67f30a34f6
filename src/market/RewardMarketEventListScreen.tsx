/*
 * Gives the market list a page of its own and hands it the navigation's `leave` as the way back,
 * which makes the header show its back button.
 */
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { RewardMarketList } from './RewardMarketList';

/** The market outside Home, where a new region leads. */
export default function RewardMarketEventListScreen() {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <RewardMarketList onBack={navigation.leave} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: 8, backgroundColor: RM_PREMIUM.pageBg } });
