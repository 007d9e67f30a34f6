import { useDeferredValue, useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { useIsTyping } from '@/core/useIsTyping';
import type { EventPageModel } from '@/event/eventRecord';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { useMemberPosition, useMemberWatch } from '@/location/memberPosition';
import type { ReturnContext } from '@/location/returnAfterNavigation';
import { useRewardMarketEventEntry } from '@/registration/entry/useRewardMarketEventEntry';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useCardGrid } from '@/ui/workspaceKit/useCardGrid';
import { CardSkeletons } from './CardSkeletons';
import { matchesRewardMarketLbsScope } from './discoveryScope';
import { ApprovedEventSection } from './events/ApprovedEventSection';
import { canOrderEvents, orderEvents } from './events/orderEvents';
import { chooseInMarket, showAllEvents, showMoreEvents, useMarketChoice } from './marketChoice';
import { MerchantDiscoveryCard } from './merchants/MerchantDiscoveryCard';
import { matchesEventRewardChip } from './merchants/merchantCategories';
import type { EmptyMerchants } from './merchants/merchantFeedTexts';
import { useMerchantPage } from './merchants/useMerchantPage';
import { RewardMarketHeader } from './RewardMarketHeader';
import { sortKeyState } from './sortChoice';
import { useListPlace } from './useListPlace';
import { useLowWindow } from './useLowWindow';

interface RewardMarketListProps {
  /** Missing where nothing lies before it. */
  onBack?: () => void;
  /** Told whether the list could use the room of what stands above it. */
  onNeedRoom?: (needsRoom: boolean) => void;
  /** Whether it has that room. */
  hasRoom?: boolean;
}

/** The live events of a place and, below them, its shops: what members come to the market for. */
export function RewardMarketList({ onBack, onNeedRoom, hasRoom }: RewardMarketListProps) {
  const place = useBrowsedPlace();
  useMemberWatch();
  const member = useMemberPosition();
  const grid = useCardGrid();
  // What was pressed or typed is seen above the list at once, the cards follow.
  const choice = useDeferredValue(useMarketChoice());
  const isTyping = useIsTyping();
  const sortKey = useDeferredValue(useAtomValue(sortKeyState));
  const shops = useMerchantPage(place, member, choice, sortKey);

  const isWanted = (event: EventPageModel) =>
    matchesEventRewardChip(event, choice.chip) &&
    matchesRewardMarketLbsScope(event, { ...place, radiusKm: shops.radiusKm });
  const order = (events: EventPageModel[]) => orderEvents(events, sortKey, place.coordinate);
  const isSearch = choice.search.trim() !== '';
  const areEventsShown = isSearch ? shops.eventCount > 0 : choice.chip === 'all' && !choice.isForShops;

  const { list, page, isScrollDown, isBrowsed, isReturn, noteEventsHeight, noteLayout, noteOrder, noteScroll } =
    useListPlace({
      listed: [shops.region, choice.chip, choice.search, choice.page, choice.shop, choice.isForShops, choice.turn].join(
        '\n',
      ),
      isFurtherPage: choice.page > 1,
      order: sortKey,
      isSeenInShops: areEventsShown && !canOrderEvents(sortKey),
      hasRoom,
    });
  const needsRoom = grid.columns === 1 && (isBrowsed || isTyping || choice.search !== '');
  useEffect(() => onNeedRoom?.(needsRoom), [needsRoom, onNeedRoom]);

  const returnContext: ReturnContext = {
    tab: 'rewardMarket',
    regionMode: place.isNationwide ? 'nationwide' : 'town',
    regionHint: place.address,
    selectedCategory: choice.chip,
    coordinate: place.coordinate,
  };

  const { addEvent } = useRewardMarketEventEntry();

  const isLow = useLowWindow();
  const header = (
    <RewardMarketHeader
      place={place}
      resultCountLabel={shops.countLabel}
      isScrollDown={isScrollDown}
      isInList={isLow}
      onBack={onBack}
      onAddEvent={addEvent}
      onOrder={noteOrder}
    />
  );
  // A shop that has an event needn't stand in the register of shops.
  const isFoundAmongEvents = shops.eventCount > 0 && (choice.shop || shops.emptyText?.action === 'clearSearch');

  /** Another button leads back to all events then. */
  const leadsOn = shops.emptyText?.action === 'clearSearch' || shops.emptyText?.action === 'showAll';

  return (
    <View ref={page} style={styles.page} onLayout={noteLayout}>
      {!isLow && header}
      <FlatList
        ref={list}
        // It can't change its columns while it stands, and would draw its whole page at once for another trade.
        key={`${grid.columns} ${isLow || choice.chip}`}
        testID="reward-market-list"
        data={shops.items}
        // The register may give one number to two shops.
        keyExtractor={({ shopId }, index) => `${shopId} ${index}`}
        numColumns={grid.columns}
        columnWrapperStyle={grid.rows}
        renderItem={({ item, index }) => (
          <View testID={`reward-market-card-${index}`} style={grid.cell}>
            <MerchantDiscoveryCard item={item} returnContext={returnContext} />
          </View>
        )}
        ListHeaderComponent={
          <View onLayout={({ nativeEvent }) => noteEventsHeight(nativeEvent.layout.height)}>
            {isLow && header}
            {areEventsShown ? (
              <Text accessibilityRole="header" style={styles.heading}>
                {isSearch ? `검색한 이벤트 ${shops.eventCount}개` : '이벤트 보기'}
              </Text>
            ) : (
              !isTyping && !leadsOn && <EventsButton />
            )}
            {areEventsShown &&
              (choice.shop ? (
                <ApprovedEventSection rewardOnly showAll featuredOnly featuredBrand={choice.shop} order={order} />
              ) : (
                <ApprovedEventSection
                  rewardOnly
                  // A search may be for a shop, so the events above the shops take little room.
                  compact={isSearch}
                  query={choice.search}
                  filterRows={isWanted}
                  order={order}
                  isGradual={!isReturn}
                  morePages={choice.moreEvents}
                  onMore={showMoreEvents}
                />
              ))}
          </View>
        }
        ListEmptyComponent={
          isFoundAmongEvents ? undefined : (
            <NoShops reason={shops.emptyText} reload={shops.reload} isBelowEvents={areEventsShown} />
          )
        }
        ListFooterComponent={
          shops.hasMore ? (
            <ListButton text="다음 50곳 보기" onPress={() => chooseInMarket({ page: choice.page + 1 })} />
          ) : shops.lastText ? (
            <Text style={styles.last}>{shops.lastText}</Text>
          ) : undefined
        }
        initialNumToRender={isReturn ? shops.items.length : 6}
        // A page is short: taking its cards away and bringing them back costs more than keeping them.
        windowSize={51}
        maxToRenderPerBatch={4}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => noteScroll(nativeEvent)}
      />
    </View>
  );
}

/** Leads back to the events while a chip or a search keeps them away. */
const EventsButton = () => (
  <HighlightPressable opacity={0.85} style={styles.eventsButton} onPress={showAllEvents}>
    <Text style={styles.eventsButtonText}>이벤트 보기</Text>
  </HighlightPressable>
);

interface NoShopsProps {
  /** Null while the shops are on their way. */
  reason: EmptyMerchants | null;
  reload: () => void;
  /** Little of the screen is left then. */
  isBelowEvents: boolean;
}

function NoShops({ reason, reload, isBelowEvents }: NoShopsProps) {
  if (!reason) return <CardSkeletons count={isBelowEvents ? 2 : 6} label="매장 불러오는 중" />;
  const { text, action } = reason;
  return (
    <View style={styles.empty}>
      <View style={styles.emptyIcon}>
        <Icon name={action === 'reload' ? 'cloud-off' : 'search-off'} size={36} color={RM_PREMIUM.accent} />
      </View>
      <Text style={styles.emptyText}>{text}</Text>
      {action === 'reload' && <RetryButton label="새로고침" onPress={reload} />}
      {action === 'clearSearch' && <ListButton text="검색어 지우기" onPress={() => chooseInMarket({ search: '' })} />}
      {action === 'searchAll' && <ListButton text="전체에서 찾기" onPress={() => chooseInMarket({ chip: 'all' })} />}
      {action === 'showAll' && <ListButton text="전체 보기" onPress={showAllEvents} />}
    </View>
  );
}

/** Goes on in the list, or shows more of it. */
const ListButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <HighlightPressable opacity={0.85} style={styles.button} onPress={onPress}>
    <Text style={styles.buttonText}>{text}</Text>
  </HighlightPressable>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: RM_PREMIUM.pageBg },
  // A browser moves the list by itself when it is drawn anew after a look at an event, and loses the place.
  list: { ...({ overflowAnchor: 'none' } as object) },
  content: { ...pageColumn, paddingTop: 4, paddingBottom: 24 },
  heading: { fontSize: 17, lineHeight: 28, fontWeight: '800', color: RM_PREMIUM.textPrimary },
  eventsButton: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginBottom: 12,
    borderRadius: 12,
    backgroundColor: RM_PREMIUM.accent,
  },
  eventsButtonText: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: '#fff' },
  empty: { alignItems: 'center', paddingVertical: 40 },
  emptyIcon: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: QUILLORA_TOKENS.colors.brandSurface,
  },
  emptyText: {
    // A long word breaks only where the text knows its width.
    alignSelf: 'stretch',
    marginVertical: 20,
    fontSize: 16,
    lineHeight: 25,
    textAlign: 'center',
    color: RM_PREMIUM.textSecondary,
  },
  last: { paddingVertical: 12, fontSize: 14, lineHeight: 21, textAlign: 'center', color: RM_PREMIUM.textSecondary },
  button: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    borderRadius: 16,
    backgroundColor: '#172033',
  },
  buttonText: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: '#fff' },
});
