/*
 * Shows one of two pages taken from the route table, chosen by a pill and handed this tab's own
 * props unchanged. The boundary is keyed by the choice, so switching mounts the page afresh.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TabBodyProps } from '@/ui/navigation/tab';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PillTabs } from '@/ui/workspaceKit/PillTabs';
import { TABS } from '../navigation/routes';
import { ScreenBoundary } from '../navigation/ScreenBoundary';

const PAGES = { wallet: TABS.PointPageTab?.body, settings: TABS.SettingPageTab?.body };

/** The wallet and the settings under one pair of pills. */
export default function MyPageTab(props: TabBodyProps) {
  const [shown, setShown] = useState<keyof typeof PAGES>('wallet');
  const Page = PAGES[shown];
  const show = (page: typeof shown) => {
    setShown(page);
    // Both pages stand under one body name, so MidView's mark doesn't change with the pill;
    // without this the line of a scrolled wallet would stay over the settings.
    props.setIsScrollDown(false);
  };
  return (
    <View style={styles.page}>
      <PillTabs labels={{ wallet: '내 지갑', settings: '설정' }} shown={shown} onShow={show} />
      <ScreenBoundary key={shown}>{Page && <Page {...props} />}</ScreenBoundary>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: QUILLORA_TOKENS.colors.background } });
