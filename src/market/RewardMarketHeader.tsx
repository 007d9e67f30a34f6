/*
 * Draws the top of the market: title row, region button, search field, category chips, and the
 * result line with its sort button. The place and the result count come in as props, while chip,
 * search text and shop are read from the shared market choice and the order from its own atom.
 * Presses and typing write back to that shared state, so the list hears of them without a
 * callback. Only going back, adding an event and a newly chosen order are passed up through props.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { CURRENT_POSITION_LABEL } from '@/location/address';
import type { BrowsedPlace } from '@/location/browsedPlace';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SearchField, searchFrame } from '@/ui/controls/SearchField';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { color } from '@/ui/theme/legacy';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ChoiceSheet } from './ChoiceSheet';
import { getRewardMarketSortLabel, REWARD_MARKET_SORT_OPTIONS, type RewardMarketSortKey } from './feedOrder';
import { chooseInMarket, showAllEvents, useMarketChoice } from './marketChoice';
import { REWARD_MARKET_CATEGORY_CHIPS } from './merchants/merchantCategories';
import { chooseSortKey, sortKeyState } from './sortChoice';

interface RewardMarketHeaderProps {
  place: BrowsedPlace;
  /** How much the list holds; empty while nobody knows. */
  resultCountLabel: string;
  /**
   * Colours the line under the header, though only while the header stands outside the list;
   * inside it, the header scrolls away with the cards.
   */
  isScrollDown: boolean;
  /** Scrolls along with the cards. */
  isInList: boolean;
  /** Missing where nothing lies before the market. */
  onBack?: () => void;
  onAddEvent: () => void;
  /** Told which order was chosen. */
  onOrder: (key: RewardMarketSortKey) => void;
}

/** Where the member browses, what they look for, and in which order. It stays while the list scrolls below it, unless the window is low. */
export function RewardMarketHeader(props: RewardMarketHeaderProps) {
  // `actions` gathers the handlers. A missing `onBack` does two things below: it leaves out the
  // back button and gives the top row the padding of `first`.
  const { place, resultCountLabel, isScrollDown, isInList, ...actions } = props;
  const navigation = useNavigation();
  // A non-empty `shop` outranks the chip: it becomes the title of the results, and no category is
  // marked as chosen.
  const { chip, search, shop } = useMarketChoice();

  return (
    <SteadyText>
      <View style={[styles.header, isScrollDown && !isInList && styles.scrolled]}>
        <View style={!isInList && pageColumn}>
          <View style={[styles.top, !actions.onBack && styles.first]}>
            {actions.onBack && (
              <HighlightPressable
                accessibilityLabel="이전 화면으로 돌아가기"
                opacity={0.5}
                style={styles.back}
                onPress={actions.onBack}
              >
                <Icon name="arrow-back" color={TITLE} />
              </HighlightPressable>
            )}
            <Text accessibilityRole="header" aria-level={1} style={styles.title}>
              보상마켓
            </Text>
            <HighlightPressable
              accessibilityLabel="새 이벤트 등록"
              opacity={0.85}
              style={styles.register}
              onPress={actions.onAddEvent}
            >
              <Text style={styles.registerText}>+ 이벤트 등록</Text>
            </HighlightPressable>
          </View>

          <View style={styles.finders}>
            <HighlightPressable
              accessibilityLabel={`${place.label} · 지역 변경`}
              highlightColor="#F4F5F7"
              style={searchFrame}
              onPress={() => navigation.push('RegionSelect', { selectorContext: 'reward_market' })}
            >
              <Text style={styles.place}>📍 </Text>
              <Text numberOfLines={1} style={[styles.place, styles.placeName]}>
                {place.label}
              </Text>
              <Text style={styles.place}> ▼</Text>
            </HighlightPressable>
            <SearchField
              label="매장·업종·주소 검색"
              text={search}
              clearLabel="검색창 비우기"
              onChange={(text) => chooseInMarket({ search: text })}
            />
          </View>

          <CategoryStrip chosen={chip} shop={shop} />
          <ResultHeader
            title={shop || resultTitle(place, chip)}
            countLabel={resultCountLabel}
            onOrder={actions.onOrder}
          />
        </View>
      </View>
    </SteadyText>
  );
}

/**
 * Names the results by the first case that fits: a chosen category gives its own name wherever the
 * member browses, then comes the nationwide text, then the one for a neighbourhood.
 */
function resultTitle({ isNationwide, address, label, isStandIn }: BrowsedPlace, chip: string): string {
  // 'all' is a chip too, but it is left out here so that it falls through to the titles made from
  // the place.
  const category = REWARD_MARKET_CATEGORY_CHIPS.find(({ tag }) => tag === chip && tag !== 'all');
  if (category) return category.name;
  // An address of '서울특별시' gives '서울특별시 둘러보기'; an empty one gives '전국 둘러보기'.
  if (isNationwide) return `${address || '전국'} 둘러보기`;
  // The list is that of the town that was chosen, wherever the member is.
  return isStandIn || label === CURRENT_POSITION_LABEL ? '내 주변 둘러보기' : `${label} 주변 둘러보기`;
}

/**
 * Shows the chips as a sideways scrolling row, or as wrapped rows in a wide window. A chosen shop
 * gets a chip of its own in front of the categories, and pressing it goes back to all events.
 */
function CategoryStrip({ chosen, shop }: { chosen: string; shop: string }) {
  // The hooks stand before the early return for wide windows, so their order stays the same when a
  // resize crosses that width.
  const isDesktop = useWindowDimensions().width >= QUILLORA_TOKENS.layout.desktop;
  // Stays null in a wide window, where no ScrollView is drawn; the scrolling below is then
  // skipped.
  const strip = useRef<ScrollViewInstance>(null);
  // The chip as the effect last saw it. It starts out equal to `chosen`, so the first run never
  // scrolls; a later change from another chip to 'all' does.
  const last = useRef(chosen);
  useEffect(() => {
    // "이벤트 보기" chooses the first one while the row may stand at its end. A new row stands at its start, and
    // scrolling it would have the whole page laid out once more.
    if (chosen === 'all' && last.current !== 'all') strip.current?.scrollTo({ x: 0, animated: true });
    // Has to follow the comparison above: set any earlier, both values would be equal and the row
    // would never scroll back.
    last.current = chosen;
  }, [chosen]);
  // False without a shop, which React draws as nothing.
  const picked = shop !== '' && (
    <HighlightPressable
      accessibilityLabel={`${shop}만 보기 해제`}
      opacity={0.5}
      style={[styles.chip, styles.chosenChip, styles.shopChip]}
      onPress={showAllEvents}
    >
      <Text numberOfLines={1} style={[styles.chipText, styles.chosenChipText, styles.shopName]}>
        {shop}
      </Text>
      <Icon name="cancel" size={20} color={color.coloredTextColor} />
    </HighlightPressable>
  );
  const chips = REWARD_MARKET_CATEGORY_CHIPS.map(({ tag, name }) => {
    // With a shop chosen, its own chip is the marked one, even though `chosen` still holds a
    // category.
    const isChosen = tag === chosen && !shop;
    return (
      <HighlightPressable
        key={tag}
        aria-selected={isChosen}
        opacity={0.5}
        style={[styles.chip, isChosen && styles.chosenChip]}
        onPress={() => chooseInMarket({ chip: tag })}
      >
        <Text style={[styles.chipText, isChosen && styles.chosenChipText]}>{name}</Text>
      </HighlightPressable>
    );
  });
  // A mouse can't push the row aside.
  if (isDesktop)
    return (
      <View style={styles.chipRows}>
        {picked}
        {chips}
      </View>
    );
  // The shop's chip comes first, so it is in sight when the row stands at its start.
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.stripContent}
    >
      {picked}
      {chips}
    </ScrollView>
  );
}

interface ResultHeaderProps extends Pick<RewardMarketHeaderProps, 'onOrder'> {
  title: string;
  countLabel: string;
}

/**
 * Shows the title, the count and the current order, and opens the sheet that changes the order.
 * The chosen key travels from the atom to the sheet and back through `chooseSortKey`, so the
 * button's label follows by itself.
 */
function ResultHeader({ title, countLabel, onOrder }: ResultHeaderProps) {
  const sortKey = useAtomValue(sortKeyState);
  // Typed by the one method that `ChoiceSheet` exposes; the sheet closes itself after a choice.
  const sheet = useRef<{ present: () => void }>(null);
  const sortLabel = getRewardMarketSortLabel(sortKey);
  return (
    <View style={styles.result}>
      <View style={styles.resultText}>
        <Text accessibilityRole="header" numberOfLines={1} style={styles.resultTitle}>
          {title}
        </Text>
        <Text aria-live="polite" numberOfLines={2} style={styles.count}>
          {countLabel}
        </Text>
      </View>
      <HighlightPressable
        accessibilityLabel={`정렬: ${sortLabel}`}
        opacity={0.5}
        style={styles.sort}
        onPress={() => sheet.current?.present()}
      >
        <Text style={styles.sortText}>{sortLabel}</Text>
        <Icon name="expand-more" size={20} color={RM_PREMIUM.textSecondary} />
      </HighlightPressable>
      <ChoiceSheet
        ref={sheet}
        title="정렬"
        choices={REWARD_MARKET_SORT_OPTIONS}
        chosen={sortKey}
        onChoose={({ key }) => {
          chooseSortKey(key);
          // Pages are counted within one order, so page 3 of the old order means nothing in the
          // new one and the list starts over at 1.
          chooseInMarket({ page: 1 });
          // Told last, after the key and the page are set. It is also told when the member picks
          // the order that already holds.
          onOrder(key);
        }}
      />
    </View>
  );
}

/**
 * The components above may use this because they read it only when they are drawn. `styles` reads
 * it while the module loads, so it has to stay above that.
 */
const TITLE = '#172033';

/**
 * Several values here belong together. `header` keeps a transparent border so that `scrolled`
 * changes only its colour and nothing shifts. `strip` reaches 20 points past the column on both
 * sides and `stripContent` pads the same 20 back in, so chips can slide out to there while the
 * first one still starts in line. `chip` has a radius of 22, half its height of 44, for round
 * ends. `count` keeps the height of one line, so the row doesn't jump when an empty label is
 * filled.
 */
const styles = StyleSheet.create({
  header: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: 'transparent' },
  scrolled: { borderBottomColor: RM_PREMIUM.borderSubtle },

  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', minHeight: 48 },
  // Without the way back nothing keeps the row off the edge of the screen.
  first: { paddingTop: 8 },
  back: { width: 48, height: 48, marginLeft: -12, alignItems: 'center', justifyContent: 'center' },
  title: { flexGrow: 1, fontSize: 24, lineHeight: 32, fontWeight: '800', color: TITLE },
  register: {
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: RM_PREMIUM.accent,
  },
  registerText: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: '#fff' },

  // Side by side where there is room for both.
  finders: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4 },
  place: { fontSize: 17, lineHeight: 22, fontWeight: '800', color: '#101114' },
  placeName: { flexShrink: 1 },

  strip: { flexGrow: 0, marginTop: 6, marginBottom: 4, marginHorizontal: -20 },
  chipRows: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8, marginBottom: 6 },
  stripContent: { gap: 8, paddingHorizontal: 20 },
  chip: {
    justifyContent: 'center',
    height: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: RM_PREMIUM.borderSubtle,
    borderRadius: 22,
    backgroundColor: '#fff',
  },
  // One point less on each side for the thicker border, so that no chip moves.
  chosenChip: { paddingHorizontal: 15, borderWidth: 2, borderColor: color.colorButtonBorderColor },
  shopChip: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shopName: { maxWidth: 220 },
  chipText: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: RM_PREMIUM.textSecondary },
  chosenChipText: { color: color.coloredTextColor },

  result: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#DADDE3',
  },
  resultText: { flex: 1 },
  resultTitle: { fontSize: 18, lineHeight: 24, fontWeight: '700', color: TITLE },
  count: { minHeight: 18, fontSize: 13, lineHeight: 18, color: RM_PREMIUM.textSecondary },
  sort: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  sortText: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: RM_PREMIUM.textPrimary },
});
