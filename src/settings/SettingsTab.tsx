/*
 * Lays out the settings tab: the account, the advertiser's part for those who are one, two fixed
 * lists of links, and the version of the app. Whether the member is an advertiser is read from a
 * shared atom, while a check is started as the tab mounts. The lists are plain data that Section
 * turns into rows, each leading to its route. The version card keeps to itself and handles the way
 * to the store.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { checkAdvertiser } from '@/advertiser/access/advertiserAccess';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { tell } from '@/core/notice';
import { appInfo } from '@/platform/appInfo';
import { runtime } from '@/platform/runtime';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { ListRow } from '@/ui/controls/ListRow';
import { Text } from '@/ui/controls/Text';
import type { RouteName } from '@/ui/navigation/route';
import type { TabBodyProps } from '@/ui/navigation/tab';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { scrollCue } from '@/ui/workspaceKit/scrollCue';
import { AccountCard } from './AccountCard';
import { AdvertiserCentre } from './AdvertiserCentre';
import { openAppStoreUpdate } from './storeUpdate';

interface Row {
  title: string;
  text?: string;
  /**
   * Extract keeps just those names that RouteName really has. If a route is renamed there, its old
   * name drops out of this union and the row that still uses it no longer compiles.
   */
  route: Extract<
    RouteName,
    'NoticeSetting' | 'FriendSetting' | 'LockSetting' | 'OperatorNotice' | 'ServiceCenter' | 'TermAndPolicy'
  >;
}

/**
 * The rows appear in this order, and each title is also its key, so no two in a list may be the
 * same.
 */
const PERSONAL: Row[] = [
  { title: '알림 설정', text: '알림 수신 여부를 선택합니다.', route: 'NoticeSetting' },
  { title: '친구 설정', text: '친구 관련 공개·수신 설정을 관리합니다.', route: 'FriendSetting' },
  { title: '화면 잠금 설정', text: '앱 접근 시 사용할 잠금 방식을 설정합니다.', route: 'LockSetting' },
];

const HELP: Row[] = [
  { title: '공지사항', route: 'OperatorNotice' },
  { title: '고객센터', route: 'ServiceCenter' },
  { title: '약관 및 정책', route: 'TermAndPolicy' },
];

export function SettingsTab({ setIsScrollDown, userLogOut }: TabBodyProps) {
  // Anything but a plain true counts as no advertiser, so an undecided value shows the ordinary
  // page and not the advertiser's part.
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;
  useEffect(() => {
    // Runs once per mount and waits at most on its own limit of 8000 ms, not on the page: nothing
    // here uses the answer, and what is drawn follows the atom.
    void checkAdvertiser({ timeoutMs: 8000 });
  }, []);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content} {...scrollCue(setIsScrollDown)}>
      <AccountCard isAdvertiser={isAdvertiser} userLogOut={userLogOut} />
      {isAdvertiser && <AdvertiserCentre />}
      <Section title="개인 설정" text="앱 사용 환경과 보안을 관리합니다." rows={PERSONAL} />
      <Section title="도움말 및 정보" text="공지, 고객 지원, 앱 정보를 확인합니다." rows={HELP} />
      <AppVersion />
    </ScrollView>
  );
}

function Section({ title, text, rows }: { title: string; text: string; rows: Row[] }) {
  const navigation = useNavigation();
  return (
    <SurfaceCard>
      <View>
        <Text role="heading" style={styles.heading}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      <View>
        {rows.map((row) => (
          <ListRow key={row.title} title={row.title} about={row.text} onPress={() => navigation.navigate(row.route)} />
        ))}
      </View>
    </SurfaceCard>
  );
}

/**
 * Either part of the version may be lacking. Version 2.1.0 with code 45 reads "퀼로라 앱 V2.1.0 (45)";
 * with neither it reads "퀼로라 앱 개발 버전". The update button is drawn only where runtime.native holds.
 */
function AppVersion() {
  const { version, versionCode } = appInfo;
  // The busy flag disables the button while the store is being opened, so a second press can't
  // start another attempt.
  const [update, isBusy] = useOnceAtATime(async () => {
    // A false answer means that the store didn't open; the member is then told to search for the
    // app themselves.
    if (!(await openAppStoreUpdate())) {
      void tell('업데이트 안내', '스토어를 열지 못했습니다. Google Play에서 퀼로라 앱을 검색해 주세요.');
    }
  });
  return (
    <SurfaceCard style={styles.version}>
      <View style={styles.texts}>
        <Text style={styles.title}>앱 정보</Text>
        <Text style={styles.text}>
          {`퀼로라 앱 ${version ? `V${version}` : '개발 버전'}${versionCode ? ` (${versionCode})` : ''}`}
        </Text>
      </View>
      {runtime.native && (
        <HighlightPressable disabled={isBusy} opacity={0.6} style={styles.update} onPress={update}>
          <Text style={styles.updateText}>업데이트</Text>
        </HighlightPressable>
      )}
    </SurfaceCard>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

/**
 * pageColumn is spread first, so the gap and the vertical padding given here win over any that it
 * brings.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { ...pageColumn, gap: spacing.lg, paddingVertical: spacing.lg },
  heading: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  version: { flexDirection: 'row', alignItems: 'center' },
  update: { minHeight: layout.touchTarget, justifyContent: 'center', paddingHorizontal: spacing.md },
  updateText: { fontSize: 15, fontWeight: '700', color: colors.accent },
});
