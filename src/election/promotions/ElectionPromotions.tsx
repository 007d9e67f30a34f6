/*
 * Draws the page of election promotions as one scrolling grid of cards, with the search field and
 * the race grid in the list's header and a registration button beside the list. The chosen race
 * goes to useElectionPromotions, which loads the rows and the counts. The search word stays here
 * and only narrows what has been loaded, so typing sends no request. When nothing is left to show,
 * the empty part tells loading, failure, an unmatched search and a region without promotions
 * apart, in that order.
 */
import { type ReactElement, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { normalizeElectionRowToEventCard } from '@/event/candidates/normalizeElectionRowToEventCard';
import { RewardMarketColumnEvent } from '@/event/cards/RewardMarketColumnEvent';
import { RewardMarketAddEvent } from '@/registration/entry/RegisterFab';
import { LineButton } from '@/ui/controls/LineButton';
import { RetryButton } from '@/ui/controls/RetryButton';
import { SearchField } from '@/ui/controls/SearchField';
import { Text } from '@/ui/controls/Text';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useCardGrid } from '@/ui/workspaceKit/useCardGrid';
import { getElectionVisibilityLabel } from './promotionRegion';
import { filterElectionRowsBySearchQuery } from './promotionRules';
import { RaceGrid } from './RaceGrid';
import { useElectionPromotions } from './useElectionPromotions';

/** The last card can be scrolled out from under the button. */
const BELOW_BUTTON = 120;

/**
 * The header is placed inside the list's own header, so it scrolls away with the cards.
 */
interface ElectionPromotionsProps {
  /** Says where, and leads to other places. */
  header: ReactElement;
  /**
   * Offered only when no promotions are loaded and the scope is known not to be nationwide. The
   * page keeps no region of its own, so the caller has to change it.
   */
  onShowNationwide: () => void;
}

/** The candidates who promote themselves in a region, race by race. */
export function ElectionPromotions({ header, onShowNationwide }: ElectionPromotionsProps) {
  // The column count is also the list's key: a new count mounts a new list, while race and search
  // survive because they live in this component. FlatList refuses a columnWrapperStyle on a single
  // column, so grid.rows must be undefined then.
  const grid = useCardGrid();
  // Has to be a category of ELECTION_PROMO_FILTER_CHIPS; the loader reads an unknown one as all
  // races, but then no chip would be highlighted.
  const [category, setCategory] = useState('all');
  const [search, setSearch] = useState('');
  const { rows, counts, isLoading, hasFailed, hasMore, ...promotions } = useElectionPromotions(category);
  // Keep rows and shown apart: with 50 rows loaded and none matching, shown is empty while
  // rows.length is 50, so the empty part speaks of the search and not of a region without news.
  const shown = filterElectionRowsBySearchQuery(rows, search);

  // Scrolling loads further pages only while the search is blank; the footer button works during a
  // search too. The index is part of each key because rows without a number would otherwise share
  // one. A failure is told only in an empty list, so cards already there stay visible without it.
  return (
    <View style={styles.page}>
      <FlatList
        // A list can't change its columns while it stands.
        key={grid.columns}
        data={shown}
        keyExtractor={({ rmId }, index) => `${rmId} ${index}`}
        numColumns={grid.columns}
        columnWrapperStyle={grid.rows}
        renderItem={({ item, index }) => (
          <View style={grid.cell}>
            <RewardMarketColumnEvent
              item={normalizeElectionRowToEventCard(item)}
              listScope="election"
              placementType="election_list"
              listIndex={index}
              sortContextLabel={getElectionVisibilityLabel(item, promotions.ownRegion)}
            />
          </View>
        )}
        initialNumToRender={8}
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        onEndReachedThreshold={0.5}
        // A word may stand on no page at all: looking further is the member's choice then.
        onEndReached={search.trim() ? undefined : promotions.loadMore}
        ListHeaderComponent={
          <View style={styles.header}>
            {header}
            <View style={styles.search}>
              <SearchField label="후보, 정당, 지역을 검색해 보세요" text={search} onChange={setSearch} />
            </View>
            <RaceGrid chosen={category} counts={counts} onChoose={setCategory} />
          </View>
        }
        ListEmptyComponent={
          <View style={styles.empty}>
            {isLoading ? (
              <ActivityIndicator size="large" accessibilityLabel="선거 홍보 불러오는 중" color={colors.accent} />
            ) : hasFailed ? (
              <>
                <Text role="alert" style={styles.text}>
                  {'지역 소식을 불러오지 못했습니다.\n잠시 후 다시 시도해 주세요.'}
                </Text>
                <RetryButton onPress={promotions.reload} />
              </>
            ) : rows.length > 0 ? (
              <Text aria-live="polite" style={styles.text}>
                {hasMore ? `지금까지 불러온 후보 ${rows.length}명 중에는 없습니다.` : '검색어와 맞는 후보가 없습니다.'}
              </Text>
            ) : (
              <>
                <Text aria-live="polite" style={styles.text}>
                  해당 지역의 소식을 준비 중입니다.
                </Text>
                {!promotions.isNationwide && <LineButton text="전국 소식 보기" onPress={onShowNationwide} />}
              </>
            )}
          </View>
        }
        ListFooterComponent={
          hasMore ? <LineButton text="후보 더 보기" style={styles.more} onPress={promotions.loadMore} /> : undefined
        }
      />
      {!(hasFailed && rows.length === 0) && <RewardMarketAddEvent currentTab="election" />}
    </View>
  );
}

/**
 * Declared below the component, which is fine because it is read only while rendering, after the
 * whole module has run.
 */
const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { ...pageColumn, paddingTop: spacing.lg, paddingBottom: BELOW_BUTTON },
  header: { gap: spacing.md, paddingBottom: spacing.lg },
  search: { flexDirection: 'row' },
  empty: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.lg },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.secondary },
  more: { alignSelf: 'center' },
});
