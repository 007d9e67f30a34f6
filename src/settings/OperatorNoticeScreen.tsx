import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { loadOfficialNotices, type OfficialNotice } from '@/chat/lists/officialNotices';
import { useAskAgain, useLoader } from '@/core/loading';
import { isoToAppUseDate } from '@/core/values/dates';
import { BarRoom } from '@/ui/controls/BarRoom';
import { ChipRow } from '@/ui/controls/ChipRow';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Loading } from '@/ui/controls/Loading';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const ALL = '전체';
const CHIPS = [ALL, '운영', '이벤트', '개발'].map((name) => ({ name, tag: name }));

export default function OperatorNoticeScreen() {
  const [notices, setNotices] = useState<OfficialNotice[] | null>(null);
  const [hasFailed, setHasFailed] = useState(false);
  const [chip, setChip] = useState(ALL);
  const loader = useLoader<OfficialNotice[]>(setNotices);
  const load = () => {
    setHasFailed(false);
    loader.load('', loadOfficialNotices).catch(() => setHasFailed(true));
  };
  useEffect(load, []);
  useAskAgain(hasFailed && !notices, () => void loader.load('', loadOfficialNotices).catch(() => {}));
  const shown = notices?.filter(({ category }) => chip === ALL || category === chip);

  return (
    <View style={styles.page}>
      <TopView title="공지사항" />
      <View style={styles.chips}>
        <ChipRow label="공지 종류" chips={CHIPS} chosen={chip} onChoose={setChip} />
      </View>
      {shown && <Text style={styles.count}>{`${chip} ${shown.length}건`}</Text>}
      {!shown && !hasFailed && <Loading />}
      {!shown && hasFailed && (
        <View style={styles.middle}>
          <Text aria-live="polite" style={styles.note}>
            공지사항 정보를 불러올 수 없습니다.
          </Text>
          <RetryButton onPress={load} />
        </View>
      )}
      {shown?.length === 0 && (
        <View style={styles.middle}>
          <Text style={styles.note}>아직 공지사항이 없어요.</Text>
        </View>
      )}
      {!!shown?.length && (
        <ScrollView contentContainerStyle={styles.list}>
          {shown.map((notice) => (
            <NoticeRow key={notice.key} notice={notice} />
          ))}
          <BarRoom />
        </ScrollView>
      )}
    </View>
  );
}

function NoticeRow({ notice: { category, title, body, timestamp } }: { notice: OfficialNotice }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.notice}>
      <HighlightPressable
        aria-expanded={isOpen}
        highlightColor="#f4f4f4"
        style={styles.row}
        onPress={() => setIsOpen(!isOpen)}
      >
        <View style={styles.texts}>
          <Text style={styles.date}>{isoToAppUseDate(timestamp)}</Text>
          <Text style={styles.title}>{category ? `[${category}] ${title}` : title}</Text>
        </View>
        <Icon name={isOpen ? 'expand-less' : 'expand-more'} size={24} color={colors.muted} />
      </HighlightPressable>
      {isOpen && <Text style={styles.body}>{body}</Text>}
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  chips: { ...listColumn, paddingVertical: spacing.sm },
  count: {
    ...listColumn,
    paddingHorizontal: layout.gutter,
    paddingVertical: spacing.sm,
    fontSize: 14,
    color: colors.secondary,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg, padding: spacing.xl },
  note: { fontSize: 15, lineHeight: 23, color: colors.secondary, textAlign: 'center' },
  list: { ...listColumn, paddingBottom: spacing.xxl },
  notice: { borderBottomWidth: 1, borderBottomColor: colors.border },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: layout.gutter,
    paddingVertical: spacing.lg,
  },
  texts: { flex: 1, gap: 4 },
  date: { fontSize: 13, lineHeight: 19, color: colors.muted },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  body: {
    paddingHorizontal: layout.gutter,
    paddingVertical: spacing.lg,
    fontSize: 15,
    lineHeight: 24,
    color: colors.ink,
    backgroundColor: colors.brandSurface,
  },
});
