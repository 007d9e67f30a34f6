import { FlatList, StyleSheet, View } from 'react-native';
import { cancelBan, deleteBan } from '@/chat/friends/blockFriend';
import { FriendRow } from '@/chat/friends/FriendRow';
import { whyRefused } from '@/chat/friends/whyRefused';
import { useAtomValue } from '@/core/atoms/hooks';
import { blockListState } from '@/core/atoms/member';
import { confirm, toast } from '@/core/notice';
import type { FriendRecord } from '@/core/records/member';
import { BarRoom } from '@/ui/controls/BarRoom';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';

export default function BanFriendManageScreen() {
  const blocked = useAtomValue(blockListState);
  return (
    <View style={styles.page}>
      <TopView title="차단 친구 관리" />
      <FlatList
        data={blocked}
        keyExtractor={({ mb_id }) => String(mb_id)}
        contentContainerStyle={styles.column}
        ListHeaderComponent={<Text style={styles.count}>{`총 ${blocked.length}명`}</Text>}
        ListEmptyComponent={<Text style={styles.nobody}>차단한 친구가 없어요.</Text>}
        ListFooterComponent={BarRoom}
        renderItem={({ item }) => <BlockedFriend friend={item} />}
      />
    </View>
  );
}

function BlockedFriend({ friend }: { friend: FriendRecord }) {
  const [end, isBusy] = useOnceAtATime(async (change: typeof cancelBan) => {
    if ((await change(friend)) === false) toast(`변경하지 못했어요. ${await whyRefused([friend], blockListState)}`);
  });
  const remove = async () => {
    const question = `정말 ${friend.mb_nick}님을 삭제하시겠습니까?\n차단이 풀리고, 친구 목록에도 남지 않습니다.`;
    if (await confirm('차단 친구 삭제', question, { yes: '삭제', destructive: true })) end(deleteBan);
  };
  return (
    <FriendRow friend={friend}>
      <RowButton label="해제" name={friend.mb_nick} disabled={isBusy} onPress={() => end(cancelBan)} />
      <RowButton isFinal label="삭제" name={friend.mb_nick} disabled={isBusy} onPress={remove} />
    </FriendRow>
  );
}

interface RowButtonProps {
  label: string;
  name: string;
  isFinal?: boolean;
  disabled: boolean;
  onPress: () => void;
}

const RowButton = ({ label, name, isFinal = false, disabled, onPress }: RowButtonProps) => (
  <HighlightPressable
    accessibilityLabel={`${name} ${label}`}
    disabled={disabled}
    opacity={0.6}
    style={[styles.button, isFinal && styles.final, disabled && styles.busy]}
    onPress={onPress}
  >
    <Text style={[styles.buttonText, isFinal && styles.finalText]}>{label}</Text>
  </HighlightPressable>
);

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  column: { ...listColumn, padding: layout.gutter },
  count: { marginBottom: spacing.sm, fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.secondary },
  nobody: { fontSize: 16, lineHeight: 24, color: colors.secondary },
  button: {
    minWidth: 52,
    minHeight: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
  },
  final: { borderColor: colors.danger, backgroundColor: colors.danger },
  finalText: { color: '#fff' },
  busy: { opacity: 0.45 },
  buttonText: { fontSize: 14, fontWeight: '700', color: colors.ink },
});
