/*
 * Draws the older tab bar, whose labels are the tab keys themselves. `olderTabs` gives the tabs in
 * order, the window's width sets one font size for all labels, and `TabBarFrame` stands around
 * them. A tab shows its picture in the on or off version, or an icon if it has none. The selected
 * tab comes in as a prop, and a press hands back the pressed one.
 */
import { useWindowDimensions, View } from 'react-native';
import { unconfirmChatIdsState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { countTotalChat } from '@/core/chat/timeline';
import { contents, type TabLabel } from '@/core/constants/tabs';
import type { ImageProps } from '@/platform/image';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_ICON_PINK } from '@/ui/theme/metrics';
import type { ShellLayoutMode } from '@/ui/workspaceKit/AppShell';
import { marketplaceStyles } from '@/ui/workspaceKit/marketplaceStyles';
import { TabBarFrame } from './TabBarFrame';
import { olderTabs } from './tabs';

interface TabPicture {
  on: ImageProps['source'];
  off: ImageProps['source'];
}

/**
 * Of the older bar's tabs `informationHub` alone has no entry and falls back to the icon. The
 * paths are written out because the bundler resolves `require` from literals.
 */
const PICTURES: Partial<Record<TabLabel, TabPicture>> = {
  [contents.rewardMarket]: {
    on: require('@/assets/tabs/rewardMarket_onClick.png'),
    off: require('@/assets/tabs/rewardMarket_offClick.png'),
  },
  [contents.benefit]: {
    on: require('@/assets/tabs/benefit_onClick.png'),
    off: require('@/assets/tabs/benefit_offClick.png'),
  },
  [contents.chatting]: {
    on: require('@/assets/tabs/chatting_onClick.png'),
    off: require('@/assets/tabs/chatting_offClick.png'),
  },
  [contents.myWallet]: {
    on: require('@/assets/tabs/myWallet_onClick.png'),
    off: require('@/assets/tabs/myWallet_offClick.png'),
  },
  [contents.setting]: {
    on: require('@/assets/tabs/setting_onClick.png'),
    off: require('@/assets/tabs/setting_offClick.png'),
  },
};

interface LegacyTabBarProps {
  selected: TabLabel;
  onPress: (tab: TabLabel) => void;
  layoutMode: ShellLayoutMode;
  showInformationHubTab: boolean;
}

/** The tabs of the interface before its renewal. */
export function LegacyTabBar({ selected, onPress, layoutMode, showInformationHubTab }: LegacyTabBarProps) {
  // At a width of 390, six tabs get 65 each; less 4 and divided by 4 that is 15.25, so size 15.
  // Five tabs would give 18, which is capped at 16.
  const { width } = useWindowDimensions();
  const tabs = olderTabs(showInformationHubTab);
  // The longest labels have four syllables, each as wide as the font is high.
  const fontSize = Math.min(16, Math.floor((width / tabs.length - 4) / 4));
  // There is no wide form of this bar, so a sidebar is drawn as a rail too.
  return (
    <TabBarFrame layoutMode={layoutMode === 'bottom' ? 'bottom' : 'rail'}>
      {tabs.map((tab) => {
        // Tints the label and the fallback icon; a picture shows the state through its two files
        // instead.
        const color = tab === selected ? QUILLORA_ICON_PINK : '#8E95A3';
        const picture = PICTURES[tab]?.[tab === selected ? 'on' : 'off'];
        return (
          <HighlightPressable
            key={tab}
            accessibilityRole="tab"
            accessibilityLabel={tab}
            aria-selected={tab === selected}
            style={[marketplaceStyles.bottomContentsView, { paddingHorizontal: 0 }]}
            onPress={() => onPress(tab)}
          >
            {!picture && <Icon name="campaign" size={30} color={color} />}
            {picture && tab === contents.chatting && <BottomChatContents path={picture} />}
            {picture && tab !== contents.chatting && <Picture source={picture} style={marketplaceStyles.bottomIcon} />}
            <Text numberOfLines={1} style={[marketplaceStyles.bottomText, { color, fontSize }]}>
              {tab}
            </Text>
          </HighlightPressable>
        );
      })}
    </TabBarFrame>
  );
}

/** The chat tab's picture with the number of unread messages. */
export function BottomChatContents({ path }: { path: ImageProps['source'] }) {
  // Subscribing here and not in the bar keeps a new message from redrawing the other tabs.
  const unread = countTotalChat(useAtomValue(unconfirmChatIdsState));
  // The comparison gives false at zero; a bare 0 would become text directly inside the View, which
  // React Native refuses.
  return (
    <View>
      <Picture source={path} style={marketplaceStyles.bottomIcon} />
      {unread > 0 && <Text style={marketplaceStyles.chatTotalCount}>{unread}</Text>}
    </View>
  );
}
