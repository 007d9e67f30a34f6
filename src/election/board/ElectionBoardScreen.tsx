/*
 * Lists the candidates of the chosen race and place, with the controls for choosing in the list's
 * header. The controls write to the board's store, the store's new selection triggers a fetch, and
 * the result comes back as candidates, loading or error. While loading, or when a gap explains why
 * nobody is shown, the list is emptied so that a spinner or a note takes its place. A press on a
 * card opens the candidate's page.
 */
import { useEffect } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAskAgain } from '@/core/loading';
import { ELECTION_NAME, isElectionOver } from '@/event/candidates/electionCalendar';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { linkStyle } from '@/ui/controls/LinkedText';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { BoardGapNote } from './BoardGapNote';
import { CandidateCard } from './CandidateCard';
import { CategorySegment } from './CategorySegment';
import { DCountdownBadge } from './DCountdownBadge';
import { DistrictPicker } from './DistrictPicker';
import { isPassing, isSelectionWhole, useElectionBoardStore } from './electionBoard';

/** Who stands in a race, by their numbers on the ballot. */
export default function ElectionBoardScreen() {
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const board = useElectionBoardStore();
  const { selectedCategory, selectedDistrict, candidates, loading, error, setCategory, setDistrict } = board;
  const { sido, sigungu } = selectedDistrict;
  const isWhole = isSelectionWhole(board);
  // An unfinished selection comes before any error in the store, so voters are asked to choose a
  // place even before a first fetch, and an old error can't hide that request.
  const gap = isWhole ? error : '__EMPTY_DISTRICT__';

  // Fetches on opening and after each change of race or place, once the selection is whole. It
  // depends on the two names rather than on selectedDistrict, since a new object with the same
  // names would otherwise fetch again.
  useEffect(() => {
    if (isWhole) void board.fetch();
  }, [isWhole, selectedCategory, sido, sigungu]);
  // Asking again is switched on just for gaps that isPassing accepts. This call passes false,
  // unlike the effect above and the retry button.
  useAskAgain(isPassing(gap), () => void board.fetch(false));

  // Keys join candidateId with the place in the list, so two rows with the same id still get
  // different keys. Data must be empty during loading or a gap, because FlatList draws its empty
  // component only then. After the election the header adds a remark and a link to the results,
  // while the controls stay usable.
  return (
    <View style={styles.page}>
      <TopView title="선거 홍보판" />
      <FlatList
        data={loading || gap ? [] : candidates}
        keyExtractor={({ candidateId }, place) => `${candidateId} ${place}`}
        renderItem={({ item }) => (
          <CandidateCard candidate={item} onPress={() => navigation.push('CandidateDetail', { candidate: item })} />
        )}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.lg }]}
        ListHeaderComponent={
          <View style={styles.head}>
            <DCountdownBadge />
            {isElectionOver(Date.now()) && (
              <View>
                <Text style={styles.note}>{ELECTION_NAME}에 나왔던 후보예요.</Text>
                <HighlightPressable
                  accessibilityRole="link"
                  opacity={0.6}
                  style={styles.results}
                  onPress={() => navigation.push('ElectionResults')}
                >
                  <Text style={[styles.note, linkStyle]}>당선 결과 보기</Text>
                </HighlightPressable>
              </View>
            )}
            <CategorySegment value={selectedCategory} onChange={setCategory} />
            <DistrictPicker race={selectedCategory} province={sido} district={sigungu} onChange={setDistrict} />
          </View>
        }
        ListEmptyComponent={
          loading ? (
            <ActivityIndicator
              size="large"
              accessibilityLabel="불러오는 중"
              color={colors.brandPrimary}
              style={styles.waiting}
            />
          ) : gap ? (
            <BoardGapNote code={gap} onRetry={() => void board.fetch()} />
          ) : undefined
        }
        ListFooterComponent={<Text style={styles.source}>선거정보 제공: 중앙선거관리위원회</Text>}
      />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * Here flexGrow lets the content fill the screen even when few or no cards are there.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { ...listColumn, flexGrow: 1, gap: spacing.md, paddingHorizontal: spacing.lg },
  head: { gap: spacing.md },
  results: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  note: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  waiting: { paddingVertical: spacing.xxxl },
  source: { paddingVertical: spacing.sm, textAlign: 'center', fontSize: 13, lineHeight: 19, color: colors.secondary },
});
