/*
 * Draws a region's feed as one list, with the title, search, chips, count and notice in the list's
 * header so that they scroll along. The inventory belongs to the caller; only the chip and the
 * search are held here, and the visible rows are worked out anew from all three at each render.
 * The state of the inventory then decides between a waiting text, a count, a notice and an empty
 * picture.
 */
import { useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { ChipRow } from '@/ui/controls/ChipRow';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { SearchField } from '@/ui/controls/SearchField';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CommonRegionItem } from './commonRegionItem';
import { type FeedCategory, filterDisplayRows, REGION_UI_CATEGORY_ITEMS } from './feedCategories';
import { RegionCommunicationFeedCard } from './RegionCommunicationFeedCard';
import { RegionHeader } from './RegionHeader';
import type { RegionCommunicationInventory } from './regionInventory';
import { registerNews } from './registerNews';

interface RegionCommunicationEventListScreenProps {
  /** Null while the region is being asked for the first time. */
  inventory: RegionCommunicationInventory | null;
  /**
   * Can be true while an inventory is already there; the spinner then stands beside the rows that
   * are shown.
   */
  isAsking: boolean;
  /**
   * Reached only through the retry button of the notice for an incomplete feed.
   */
  onReload: () => void;
}

/** The feed of a region, with all that narrows it down. */
export function RegionCommunicationEventListScreen(props: RegionCommunicationEventListScreenProps) {
  // The inventory is taken out as a constant, which lets the compiler carry the null check made in
  // isWaiting over to the empty picture below.
  const { inventory, isAsking, onReload } = props;
  const navigation = useNavigation();
  const [category, setCategory] = useState<FeedCategory>('all');
  const [search, setSearch] = useState('');
  // Chip and search both have to match. With the chip 'notice' and the search ' 축제 ', a notice
  // whose title holds 축제 stays and an event of the same title goes. A null inventory gives no
  // rows, but that counts as waiting, so it isn't announced as 0 results.
  const shown = inventory ? filterDisplayRows(inventory.items, { category, search }) : [];
  // Members' news come first: whom the member looks for may still be on the way.
  const isWaiting = !inventory || (isAsking && shown.length === 0);
  // The category type is made from the same tags, so an entry is found for each possible value.
  const title = REGION_UI_CATEGORY_ITEMS.find(({ tag }) => tag === category)?.name;

  // A newly chosen chip starts with all its entries, since an old search could leave it empty.
  // React applies both changes in one render, so the new chip isn't drawn with the old search.
  const choose = (chosen: FeedCategory) => {
    setCategory(chosen);
    setSearch('');
  };
  // Returns no handler for entries without an event, which is how official information arrives.
  // The card takes the missing handler as its sign to show the full text and not be pressable. For
  // the others the event itself goes along as fallback data, next to its id.
  const opening = ({ event }: CommonRegionItem) =>
    event
      ? () =>
          navigation.push('EventPage', {
            rmId: event.rmId,
            preview: false,
            fromRewardMarket: false,
            fromRegionCommunication: true,
            eventFallbackData: event,
          })
      : undefined;

  // The header is passed as an element and not as an inline component. A component created here
  // would be a new type at each render, and the search field would be remounted and lose focus
  // with each letter typed. The ids serve as keys and have to be unique across events and official
  // entries. The empty picture appears only when a complete, filled inventory has nothing left
  // after chip and search; otherwise the notice speaks.
  return (
    <FlatList
      data={shown}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <RegionCommunicationFeedCard item={item} onPress={opening(item)} />}
      initialNumToRender={8}
      maxToRenderPerBatch={8}
      windowSize={5}
      keyboardShouldPersistTaps="handled"
      style={styles.page}
      contentContainerStyle={styles.content}
      ListHeaderComponent={
        <View style={styles.header}>
          <RegionHeader
            title="지역소통"
            action={
              <HighlightPressable opacity={0.8} style={styles.register} onPress={() => registerNews(navigation)}>
                <Text style={styles.registerText}>+ 지역소식 등록</Text>
              </HighlightPressable>
            }
          />
          <View style={styles.search}>
            <SearchField label="지역 소식을 검색해 보세요" text={search} onChange={setSearch} />
          </View>
          <View style={styles.edgeToEdge}>
            <ChipRow label="소식 종류" chips={REGION_UI_CATEGORY_ITEMS} chosen={category} onChoose={choose} />
          </View>
          <View style={styles.result}>
            <View>
              <Text accessibilityRole="header" style={styles.resultTitle}>
                {title}
              </Text>
              <Text aria-live="polite" style={styles.count}>
                {isWaiting ? '지역 소식을 불러오고 있어요.' : `${shown.length}건의 검색결과`}
              </Text>
            </View>
            {isAsking && <ActivityIndicator accessibilityLabel="지역 소식 불러오는 중" color={colors.accent} />}
          </View>
          {inventory && <FeedNotice inventory={inventory} onReload={onReload} />}
        </View>
      }
      ListEmptyComponent={!isWaiting && !lacksAnything(inventory) ? <NothingFound /> : undefined}
    />
  );
}

/** That nothing is found means little then, and the notice says why. */
const lacksAnything = ({ items, isIncomplete, lacksOfficials }: RegionCommunicationInventory): boolean =>
  isIncomplete || lacksOfficials || items.length === 0;

interface FeedNoticeProps {
  /**
   * Not null here: the notice is drawn only once there is an inventory.
   */
  inventory: RegionCommunicationInventory;
  onReload: () => void;
}

/** Says what is missing from the feed, and what to do about it. */
function FeedNotice({ inventory, onReload }: FeedNoticeProps) {
  // Looks at the whole inventory, not at the filtered rows, so a search without results raises no
  // notice.
  if (!lacksAnything(inventory)) return null;
  // Asked first, because a feed can be incomplete and lack officials at once, and only this notice
  // offers a retry. It is also the one announced as an alert.
  if (inventory.isIncomplete) {
    return (
      <View role="alert" aria-live="assertive" style={styles.notice}>
        <Text style={styles.noticeTitle}>{'지역 소식을 불러오지 못했습니다.\n잠시 후 다시 시도해 주세요.'}</Text>
        <RetryButton onPress={onReload} />
      </View>
    );
  }
  // Left for a feed that isn't incomplete but lacks officials or has no entries. It offers no
  // button, only the word that news will appear.
  return (
    <View style={styles.notice}>
      <Text style={styles.noticeTitle}>공식 데이터를 확인 중입니다.</Text>
      <Text style={styles.noticeText}>지역 소식이 준비되면 자동으로 표시됩니다.</Text>
    </View>
  );
}

/**
 * The colour comes from a constant declared below, which is set by the time this is drawn.
 */
const NothingFound = () => (
  <View style={styles.nothing}>
    <Icon name="inbox" size={48} color={colors.muted} />
    <Text style={styles.noticeText}>해당 지역의 소식을 준비 중입니다.</Text>
  </View>
);

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

/**
 * The wide bottom padding leaves room to scroll the last card clear of the screen's lower edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { ...pageColumn, paddingTop: spacing.lg, paddingBottom: 96 },
  header: { gap: spacing.md },
  register: {
    justifyContent: 'center',
    minHeight: layout.touchTarget,
    paddingHorizontal: 16,
    borderRadius: radius.pill,
    backgroundColor: colors.accent,
  },
  registerText: { fontSize: 16, lineHeight: 22, fontWeight: '800', color: '#fff' },
  search: { flexDirection: 'row' },
  edgeToEdge: { marginHorizontal: -layout.gutter },
  result: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  resultTitle: { fontSize: 22, lineHeight: 32, fontWeight: '800', color: colors.ink },
  count: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  notice: {
    alignItems: 'flex-start',
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: radius.input,
    backgroundColor: colors.neutralSurface,
  },
  noticeTitle: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  noticeText: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  nothing: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xxxl },
});
