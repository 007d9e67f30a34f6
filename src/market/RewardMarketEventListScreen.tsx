import { StyleSheet, View } from 'react-native';
import { homeTabSwitchRequestState } from '@/core/atoms/browsing';
import { writeAtom } from '@/core/atoms/store';
import { contents, type TabLabel } from '@/core/constants/tabs';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { AppShell } from '@/ui/workspaceKit/AppShell';
import { BottomView } from '@/ui/workspaceKit/BottomView';
import { RewardMarketList } from './RewardMarketList';

/** The market outside Home, where a new region leads. Its tabs lead back into Home. */
export default function RewardMarketEventListScreen() {
  const navigation = useNavigation();
  const openTab = (tab: TabLabel) => {
    writeAtom(homeTabSwitchRequestState, tab);
    navigation.navigate('Home');
  };
  return (
    <AppShell
      renderNavigation={(layoutMode) => (
        <BottomView
          uiRenewal
          layoutMode={layoutMode}
          bottomContents={contents.rewardMarket}
          onPressContents={(tab) => tab !== contents.rewardMarket && openTab(tab)}
        />
      )}
    >
      <View style={styles.page}>
        <RewardMarketList onBack={() => (navigation.canGoBack() ? navigation.goBack() : openTab(contents.home))} />
      </View>
    </AppShell>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: 8, backgroundColor: RM_PREMIUM.pageBg } });
