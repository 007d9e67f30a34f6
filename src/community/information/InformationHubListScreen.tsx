import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnswer } from '@/core/loading';
import { ElectionWays } from '@/election/list/ElectionWays';
import { AuthorMark } from '@/event/candidates/AuthorMark';
import { REWARD_HARDLOCK } from '@/event/candidates/rewardLock';
import { DEFAULT_COORDINATE, useBrowsedPlace } from '@/location/browsedPlace';
import { NATIONWIDE_REGION_HINT } from '@/location/regionMode';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HubBadges, HubNotice } from './hubParts';
import { type InformationHubRow, loadInformationList } from './information';

/** What one category holds near the place where the member browses. */
export default function InformationHubListScreen({ route }: ScreenProps<'InformationHubList'>) {
  const { category = 'all', title = '목록' } = route.params ?? {};
  const { bottom } = useSafeAreaInsets();
  const { coordinate, isNationwide, address } = useBrowsedPlace();
  const region = address === NATIONWIDE_REGION_HINT ? '' : address;
  const request = {
    category,
    coordinate: {
      latitude: coordinate?.latitude || DEFAULT_COORDINATE.latitude,
      longitude: coordinate?.longitude || DEFAULT_COORDINATE.longitude,
    },
    isNationwide,
  };
  const [rows, askAgain] = useAnswer(JSON.stringify([request, region]), (isSeen) =>
    loadInformationList(request, region, isSeen),
  );
  const hasCandidates = category === 'election' || rows?.some(({ isCandidate }) => isCandidate);
  return (
    <View style={styles.page}>
      <TopView title={title} />
      {rows === undefined ? (
        <ActivityIndicator
          size="large"
          accessibilityLabel="불러오는 중"
          color={colors.brandPrimary}
          style={styles.waiting}
        />
      ) : (
        <FlatList
          data={rows ?? []}
          keyExtractor={({ rmId }, place) => rmId || String(place)}
          renderItem={({ item }) => <Entry row={item} category={category} />}
          contentContainerStyle={[styles.list, { paddingBottom: bottom + spacing.xl }]}
          ListHeaderComponent={
            <View style={styles.head}>
              {!(REWARD_HARDLOCK && hasCandidates) && <HubNotice />}
              {category === 'election' && <ElectionWays />}
            </View>
          }
          ListEmptyComponent={
            <View style={styles.empty}>
              <Text style={styles.text}>{rows ? '표시할 정보가 없습니다.' : '불러올 수 없습니다.'}</Text>
              {!rows && <RetryButton onPress={askAgain} />}
            </View>
          }
        />
      )}
    </View>
  );
}

interface EntryProps {
  row: InformationHubRow;
  category: string;
}

function Entry({ row: { rmId, title, picture, standsFor, author, info }, category }: EntryProps) {
  const navigation = useNavigation();
  return (
    <HighlightPressable
      opacity={0.7}
      style={styles.card}
      onPress={() => navigation.push('InformationHubDetail', { rmId, category })}
    >
      {picture ? (
        <Picture source={picture} cachePolicy="memory-disk" contentFit="cover" style={styles.picture} />
      ) : (
        <View style={styles.picture} />
      )}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {title}
        </Text>
        {standsFor.map((line) => (
          <Text key={line} style={styles.standsFor}>
            {line}
          </Text>
        ))}
        {info.subline !== '' && (
          <Text numberOfLines={2} style={styles.text}>
            {info.subline}
          </Text>
        )}
        {author && <AuthorMark author={author} />}
        <HubBadges {...info} />
      </View>
    </HighlightPressable>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  waiting: { flex: 1 },
  list: { ...listColumn, gap: spacing.md, paddingHorizontal: spacing.lg },
  head: { gap: spacing.sm },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  empty: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.xxxl },
  card: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  picture: { width: 88, height: 88, borderRadius: 14, backgroundColor: colors.disabledSurface },
  texts: { flex: 1, gap: 4 },
  standsFor: { fontSize: 14, lineHeight: 21, color: colors.ink },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
});
