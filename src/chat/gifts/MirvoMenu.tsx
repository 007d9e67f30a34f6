/*
 * Draws the row of tabs above the gifts and keeps no state: the caller passes the open tab in, and
 * each press reports the wanted one through onChoose. Favourites and recent gifts are icons, while
 * the recommended ones and the keywords are words. After a search the strip of keywords gives way
 * to a heading with the found word, until another tab is chosen.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { GiftKeyword } from './giftCatalogue';

/** Which gifts the panel shows. A keyword was pressed in the menu or found by a search. */
export type GiftTab =
  { kind: 'recommand' | 'recent' | 'favorite'; keyword?: undefined } | { kind: 'keyword' | 'found'; keyword: string };

/**
 * With no keywords the search button is left out, since there would be nothing to find.
 */
interface MirvoMenuProps {
  tab: GiftTab;
  /**
   * Each keyword serves as React key and as the mark of the chosen word, so the list must not hold
   * the same one twice.
   */
  keywords: GiftKeyword[];
  onChoose: (tab: GiftTab) => void;
  onSearch: () => void;
}

/**
 * Comparing tab.keyword needs no check of the kind first: the three fixed tabs have it undefined,
 * which equals no keyword.
 */
export const MirvoMenu = ({ tab, keywords, onChoose, onSearch }: MirvoMenuProps) => (
  <View style={styles.row}>
    <Choice label="즐겨찾기" isChosen={tab.kind === 'favorite'} onPress={() => onChoose({ kind: 'favorite' })}>
      <Icon name={tab.kind === 'favorite' ? 'star' : 'star-border'} color={colorOf(tab.kind === 'favorite')} />
    </Choice>
    <Choice label="최근 보낸 이모티콘" isChosen={tab.kind === 'recent'} onPress={() => onChoose({ kind: 'recent' })}>
      <Icon name="history" color={colorOf(tab.kind === 'recent')} />
    </Choice>
    <Word text="추천" isChosen={tab.kind === 'recommand'} onPress={() => onChoose({ kind: 'recommand' })} />
    {tab.kind === 'found' ? (
      <Text role="heading" numberOfLines={1} style={[styles.words, styles.found]}>
        '{tab.keyword}' 검색 결과
      </Text>
    ) : (
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        style={styles.words}
      >
        {keywords.map(({ keyword }) => (
          <Word
            key={keyword}
            text={keyword}
            isChosen={tab.keyword === keyword}
            onPress={() => onChoose({ kind: 'keyword', keyword })}
          />
        ))}
      </ScrollView>
    )}
    {keywords.length > 0 && (
      <Choice label="이모티콘 검색" onPress={onSearch}>
        <Icon name="search" color={colors.secondary} />
      </Choice>
    )}
  </View>
);

interface ChoiceProps {
  label: string;
  /**
   * Left out by the search button, which opens something and is never a chosen tab.
   */
  isChosen?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The children are icons without text, so the label is the name that a screen reader gets.
 */
const Choice = ({ label, isChosen, onPress, children }: ChoiceProps) => (
  <HighlightPressable
    accessibilityLabel={label}
    aria-selected={isChosen}
    highlightColor={colors.disabledSurface}
    style={styles.choice}
    onPress={onPress}
  >
    {children}
  </HighlightPressable>
);

interface WordProps {
  text: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * Its text is its name, so it needs no label. The hitSlop of 4 above and below makes the 32 high
 * word as easy to hit as a Choice of 40.
 */
const Word = ({ text, isChosen, onPress }: WordProps) => (
  <HighlightPressable
    aria-selected={isChosen}
    opacity={0.6}
    hitSlop={4}
    style={[styles.word, isChosen && styles.chosen]}
    onPress={onPress}
  >
    <Text style={[styles.text, isChosen && styles.chosenText]}>{text}</Text>
  </HighlightPressable>
);

const { colors } = QUILLORA_TOKENS;

/**
 * Declared below the components that use it, which works because they call it while rendering,
 * after the module has loaded.
 */
const colorOf = (isChosen: boolean) => (isChosen ? colors.ink : colors.disabledText);

/**
 * In words, flex with a minWidth of 0 lets a long strip or heading shrink, so that the search
 * button keeps its place in the row.
 */
const styles = StyleSheet.create({
  row: {
    ...listColumn,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
  },
  choice: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  words: { flex: 1, minWidth: 0 },
  found: { paddingLeft: 8, fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
  word: { height: 32, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 16 },
  chosen: { backgroundColor: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  chosenText: { fontWeight: '700', color: '#fff' },
});
