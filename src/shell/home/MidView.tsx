/*
 * Draws what stands under the selected tab: nothing, a notice in words, or the component that
 * statedOf finds for the body. MidView keeps the state that has to outlive that component, namely
 * which body is scrolled and when each tab last loaded, and hands down the setters. The scrolled
 * mark comes back up through setIsScrollDown and colours the line at the top of the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TabLabel } from '@/core/constants/tabs';
import { Text } from '@/ui/controls/Text';
import type { TabBodyProps } from '@/ui/navigation/tab';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ScreenBoundary } from '../navigation/ScreenBoundary';
import { type TabBody as Body, statedOf } from '../workspace/tabs';

/**
 * The keys are body names, so MidView can index this directly with the name it has just compared.
 */
const NOTICES = {
  StandingNotice: {
    title: '계정 정보를 확인하고 있습니다',
    text: '확인이 끝나기 전에는 이 화면을 열 수 없습니다. 홈과 보상마켓의 공개 혜택은 계속 둘러볼 수 있어요.',
  },
  SafeModeNotice: {
    title: '지역소통은 SAFE MODE에서만 일시 중단됩니다.',
    text: '빌드 환경의 SAFE MODE 설정을 확인한 뒤 개발 서버를 다시 시작해 주세요.',
  },
};

function Notice({ title, text }: { title: string; text: string }) {
  return (
    <View role="alert" aria-live="assertive" style={styles.notice}>
      <Text style={styles.noticeTitle}>{title}</Text>
      <Text style={styles.noticeText}>{text}</Text>
    </View>
  );
}

interface MidViewProps
  extends Pick<TabBodyProps, 'userLogOut' | 'onStartAdvertiser' | 'authorized' | 'setNeedsRoom' | 'hasRoom'> {
  tab: TabLabel;
  body: Body | null;
}

export function MidView({ tab, body, ...handed }: MidViewProps) {
  const [scrolled, setScrolled] = useState<string | null>(null);
  // Kept per tab, so a component that is mounted anew gets its tab's last time back; undefined
  // until one has been set.
  const [loadTimes, setLoadTimes] = useState<Partial<Record<TabLabel, number>>>({});
  // Has to follow both hooks, which React needs in the same order at each render.
  if (!body) return null;

  // What is left beside the name goes to the component as props, after the handed ones: { name:
  // 'UnifiedChatTab', advertiserMode: true } passes advertiserMode.
  const { name, ...options } = body;
  // The same tab may show another body: a scrolled list says nothing about the one that replaces it.
  const place = `${tab} ${name}`;
  if (name === 'StandingNotice' || name === 'SafeModeNotice') return <Notice {...NOTICES[name]} />;
  const Component = statedOf(body)?.body;
  if (!Component) return null;
  return (
    <View style={[styles.page, scrolled === place && styles.scrolled]}>
      <ScreenBoundary key={place}>
        <Component
          {...handed}
          {...options}
          setIsScrollDown={(isDown) => setScrolled(isDown ? place : null)}
          lastLoadTime={loadTimes[tab]}
          setLastLoadTime={(time) => setLoadTimes((times) => ({ ...times, [tab]: time }))}
        />
      </ScreenBoundary>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, borderTopWidth: 1, borderTopColor: 'transparent' },
  scrolled: { borderTopColor: '#E6E6E6' },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl },
  noticeTitle: { fontSize: 20, fontWeight: '700', color: colors.ink, textAlign: 'center' },
  noticeText: { marginTop: spacing.md, fontSize: 15, lineHeight: 23, color: colors.secondary, textAlign: 'center' },
});
