import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ContactFriendSync } from '@/chat/friends/ContactFriendSync';
import { useAtomState } from '@/core/atoms/hooks';
import { isSetAutoAddFriendState } from '@/core/atoms/settings';
import { ask } from '@/core/notice';
import { contacts } from '@/platform/contacts';
import { BarRoom } from '@/ui/controls/BarRoom';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SwitchRow } from '@/ui/controls/SwitchRow';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnce } from '@/ui/useOnce';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';

const QUESTION =
  '연락처의 전화번호만 퀼로라 서버와 비교해요. 이름과 사진은 보내지 않아요. 찾은 친구는 내가 수락해야 등록돼요.';

async function agrees(): Promise<boolean> {
  const buttons = [{ text: '나중에', style: 'cancel' as const }, { text: '허용하고 추천받기' }];
  return (await ask('친구를 추천해 드릴까요?', QUESTION, buttons)) === 1;
}

export default function FriendSettingScreen() {
  const navigation = useNavigation();
  const [isEnabled, setIsEnabled] = useAtomState(isSetAutoAddFriendState);
  const [needsPermission, setNeedsPermission] = useState(false);
  const { run, isWaiting: isBusy } = useOnce();
  const [message, setMessage] = useState('');

  useEffect(() => {
    contacts.isAllowed().then(
      (isAllowed) => setNeedsPermission(!isAllowed),
      () => {},
    );
  }, []);

  const turnOn = () =>
    run(async (wait) => {
      if (!(await agrees())) return;
      setMessage('');
      try {
        if (await wait(contacts.askPermission())) {
          setNeedsPermission(false);
          setIsEnabled(true);
        } else {
          setMessage('연락처를 허용하면 자동으로 추천해요. 지금은 기존 친구와 대화할 수 있어요.');
        }
      } catch {
        setMessage('허용 여부를 확인하지 못했어요. 설정은 바꾸지 않았어요.');
      }
    });

  return (
    <View style={styles.page}>
      <TopView title="친구 설정" />
      <ScrollView contentContainerStyle={styles.column}>
        {contacts.available && (
          <SurfaceCard>
            <View>
              <Text role="heading" style={styles.title}>
                찾는 일은 퀼로라에게
              </Text>
              <Text style={styles.text}>한 번 허용하면 아는 친구를 자동으로 추천해요.</Text>
            </View>
            <SwitchRow
              label="자동 친구 추천 허용"
              disabled={isBusy}
              value={isEnabled}
              onChange={(isOn) => (isOn ? void turnOn() : setIsEnabled(false))}
            >
              <Text style={styles.label}>자동 친구 추천</Text>
            </SwitchRow>
            {(!isEnabled || needsPermission) && (
              <PrimaryCTA
                icon="person-add"
                label={isBusy ? '허용 확인 중…' : '허용하고 추천받기'}
                disabled={isBusy}
                onPress={turnOn}
              />
            )}
            <Text style={styles.text}>친구 등록은 수락할 때만. 언제든 끌 수 있어요.</Text>
            {message !== '' && (
              <Text aria-live="polite" style={styles.text}>
                {message}
              </Text>
            )}
          </SurfaceCard>
        )}
        {(isEnabled || !contacts.available) && <ContactFriendSync />}
        <HighlightPressable style={styles.link} opacity={0.6} onPress={() => navigation.push('BanFriendManage')}>
          <Text style={styles.label}>차단한 친구 관리 ›</Text>
        </HighlightPressable>
        <BarRoom />
      </ScrollView>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  column: { ...listColumn, gap: spacing.lg, padding: spacing.lg },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  text: { marginTop: 4, fontSize: 14, lineHeight: 21, color: colors.secondary },
  label: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
  link: { minHeight: 52, justifyContent: 'center', paddingHorizontal: spacing.xs },
});
