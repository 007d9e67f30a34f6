/*
 * Searches for pictures that match a shop and lets the owner tick some of them in a layer over the
 * page. The search answer drives what is seen: a spinner while there is none, a message when it is
 * empty, tiles otherwise. Ticked addresses are held here alone, and the caller hears of them only
 * when the button at the foot is pressed. Leaving by the close button hands over nothing.
 */
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnswer } from '@/core/loading';
import { type MenuImageCandidate, thumbOf } from '@/menu/pictures/candidate';
import { searchMenuItemImageCandidates } from '@/menu/pictures/searchCandidates';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Layer } from '@/ui/controls/Layer';
import { Picture } from '@/ui/controls/Picture';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SheetAction } from '../SheetAction';
import { buildSearchQuery, type HeroStore } from './heroImages';

const MOST_SUGGESTIONS = 6;

interface Suggestions {
  candidates: MenuImageCandidate[];
  /**
   * Read only when there are no candidates, to tell a failed search, which offers a retry, from
   * one that found nothing. A failure that still brought some pictures shows them without a
   * message.
   */
  hasFailed?: boolean;
}

/**
 * Makes the query from the shop, and passes its category, name and menu along to the search beside
 * it. The failure mark travels with the list instead of being thrown, so the layer can choose its
 * message.
 */
async function findSuggestions(store: HeroStore, tellsLoss: boolean): Promise<Suggestions> {
  const { storeName, category, menuNames } = store;
  const query = buildSearchQuery(store);
  console.log('[HERO_PEXELS_SEARCH]', { query, storeName, category });
  const { items, hasFailed } = await searchMenuItemImageCandidates(query, {
    category,
    storeName,
    menuNames,
    tellsLoss,
  });
  // The address is what gets ticked and added, so candidates without one are dropped, and before
  // the cut: of 8 found with 2 lacking an address, 6 are still shown.
  return { candidates: items.filter(({ imageUrl }) => imageUrl).slice(0, MOST_SUGGESTIONS), hasFailed };
}

interface HeroImageSuggestionsProps extends HeroStore {
  /** How many more pictures the shop can have. */
  room: number;
  /**
   * Gets the ticked addresses in the order they were ticked, not the order of the tiles.
   */
  onAdd: (images: readonly string[]) => void;
  onClose: () => void;
}

/** Pictures that would suit the shop, to choose from. */
export function HeroImageSuggestions({ room, onAdd, onClose, ...store }: HeroImageSuggestionsProps) {
  // The search gets isSeen as its tellsLoss. The last function accepts an answer only if it has
  // candidates, so an empty one fails it whether or not the search failed.
  const [found, askAgain] = useAnswer(
    'suggestions',
    (isSeen) => findSuggestions(store, isSeen),
    ({ candidates }) => candidates.length > 0,
  );
  // Kept by address and not by place, so two tiles with the same address are ticked together and
  // count as one.
  const [selected, setSelected] = useState<readonly string[]>([]);
  const { top, bottom } = useSafeAreaInsets();
  const toggle = (image: string) => {
    // Unticking comes first, so it works even when the room is used up. With room for 2 and two
    // ticked, pressing a third tile does nothing until one of them is let go.
    if (selected.includes(image)) setSelected(selected.filter((other) => other !== image));
    else if (selected.length < room) setSelected([...selected, image]);
  };
  // Hands over the pictures before closing. The button that calls this is drawn only while
  // something is ticked, so onAdd gets no empty list from here.
  const finish = () => {
    onAdd(selected);
    onClose();
  };
  return (
    <Layer visible animationType="slide" onClose={onClose}>
      <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            AI 추천 이미지
          </Text>
          <HighlightPressable
            accessibilityLabel="추천 이미지 닫기"
            opacity={0.6}
            style={styles.close}
            onPress={onClose}
          >
            <Text style={styles.title}>✕</Text>
          </HighlightPressable>
        </View>
        <ScrollView contentContainerStyle={styles.content}>
          <Text style={styles.text}>선택한 이미지만 대표 광고 이미지로 추가됩니다</Text>
          {!found && (
            <View role="status" aria-live="polite" style={styles.state}>
              <ActivityIndicator size="large" color={colors.accent} />
              <Text style={styles.text}>이미지 검색 중...</Text>
            </View>
          )}
          {found?.candidates.length === 0 &&
            (found.hasFailed ? (
              <View role="alert" aria-live="assertive" style={styles.state}>
                <Text style={[styles.text, styles.told]}>
                  {'추천 이미지를 불러오지 못했어요\n잠시 후 다시 시도해 주세요'}
                </Text>
                <RetryButton onPress={askAgain} />
              </View>
            ) : (
              <Text style={[styles.text, styles.state, styles.told]}>
                {'검색 결과가 없습니다\n다른 키워드로 검색해 보세요'}
              </Text>
            ))}
          <View style={styles.grid}>
            {found?.candidates.map((candidate, place) => (
              <Suggestion
                // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
                key={place}
                candidate={candidate}
                isSelected={selected.includes(candidate.imageUrl ?? '')}
                onPress={() => toggle(candidate.imageUrl ?? '')}
              />
            ))}
          </View>
        </ScrollView>
        {selected.length > 0 && <SheetAction label={`${selected.length}장 추가하기`} onPress={finish} />}
      </View>
    </Layer>
  );
}

/**
 * The tile keeps no state; the parent works out isSelected from its list of addresses and changes
 * that list on a press.
 */
interface SuggestionProps {
  candidate: MenuImageCandidate;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * One tile of the grid, read out as a checkbox. The credit needs both the mark that it is required
 * and a source to name, and is missing when either is absent.
 */
function Suggestion({ candidate, isSelected, onPress }: SuggestionProps) {
  // With || an empty title also moves on to the next choice, so the tile always has a label to be
  // read out.
  const name = candidate.title || candidate.name || candidate.label || '추천 이미지';
  return (
    <HighlightPressable
      accessibilityRole="checkbox"
      accessibilityLabel={name}
      aria-checked={isSelected}
      opacity={0.8}
      style={[styles.tile, isSelected && styles.selected]}
      onPress={onPress}
    >
      <Picture source={thumbOf(candidate)} contentFit="cover" style={StyleSheet.absoluteFill} />
      {candidate.attributionRequired && candidate.sourceLabel && (
        <Text numberOfLines={1} style={styles.credit}>
          {`© ${candidate.sourceLabel}`}
        </Text>
      )}
      {isSelected && <Text style={styles.check}>✓</Text>}
    </HighlightPressable>
  );
}

/**
 * The components above use these names too. That works because their bodies run only after the
 * whole module has loaded, but styles below is built at once and must stay after this line.
 */
const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  header: {
    ...listColumn,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingLeft: spacing.lg,
  },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  close: { alignItems: 'center', justifyContent: 'center', width: 56, height: 48 },
  content: { ...listColumn, gap: spacing.lg, padding: spacing.lg },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  state: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xxl },
  told: { textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    // Three in a row, whatever the width.
    flexBasis: '30%',
    flexGrow: 1,
    maxWidth: '33%',
    aspectRatio: 1,
    borderWidth: 3,
    borderColor: colors.surface,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: colors.background,
  },
  selected: { borderColor: colors.accent },
  credit: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 6,
    fontSize: 11,
    lineHeight: 18,
    color: '#fff',
    backgroundColor: 'rgba(23,26,43,0.62)',
  },
  check: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 26,
    borderRadius: 13,
    overflow: 'hidden',
    fontSize: 15,
    lineHeight: 26,
    fontWeight: '800',
    textAlign: 'center',
    color: '#fff',
    backgroundColor: colors.accent,
  },
});
