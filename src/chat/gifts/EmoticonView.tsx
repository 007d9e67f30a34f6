/*
 * Shows a grid of gifts under a menu of tabs, or a keyword search in place of both. The chosen tab
 * decides which loader runs, and its answer decides what is drawn: undefined a spinner, null a
 * retry button, an empty list a note. Menu, search and retry all go through choose, which sets the
 * tab and asks again. A pressed gift is only handed to the caller for a preview.
 */
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { readAtom } from '@/core/atoms/store';
import { useAnswer } from '@/core/loading';
import type { MirvoInfo } from '@/core/records/chat';
import { textOf } from '@/core/values/read';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { giftIdOf, stillPictureOf } from './gift';
import {
  type GiftKeyword,
  loadEmoticonListFromData,
  loadMirvoKeywordList,
  loadMirvoList,
  setFavorEmoticonListFromData,
  setRecentEmoticonListFromData,
} from './giftCatalogue';
import { type GiftTab, MirvoMenu } from './MirvoMenu';
import { MirvoSearch } from './MirvoSearch';
import { favorEmoticonListState, recentEmoticonListState } from './ownEmoticons';

/**
 * The caller owns the previewed gift; this view keeps just its tab and whether the search is open.
 */
interface EmoticonViewProps {
  setMirvoPreView: (gift: MirvoInfo) => void;
  /** The panel takes the keyboard's place. */
  keyboardHeight: number;
}

/** What a search needs above the keyboard, which covers the rest of the panel. */
const SEARCH_ROOM = 220;

/**
 * The member's own lists are read at the moment of loading, without subscribing. A star set in the
 * preview therefore shows in the open favourites tab after the next load, not at once.
 */
function loadTab({ kind, keyword }: GiftTab, keywords: GiftKeyword[]): Promise<MirvoInfo[] | null> {
  switch (kind) {
    case 'recommand':
      return loadMirvoList();
    case 'recent':
      return setRecentEmoticonListFromData(readAtom(recentEmoticonListState));
    case 'favorite':
      return setFavorEmoticonListFromData(readAtom(favorEmoticonListState));
    default:
      // Both keyword kinds end here. An unknown keyword gives no ids, which yields an empty list
      // without a call to the server.
      return loadEmoticonListFromData(keywords.find((one) => one.keyword === keyword)?.giftIds ?? []);
  }
}

/**
 * Indexed by the tab's kind, so a new kind needs a text here too. It is shown for an empty answer,
 * not for a failed one.
 */
const NOTHING = {
  recommand: '보낼 수 있는 이모티콘이 없어요.',
  recent: '아직 보낸 이모티콘이 없어요.',
  favorite: '이모티콘을 고르고 별을 누르면 여기에 모여요.',
  keyword: '이 키워드의 이모티콘이 없어요.',
  found: '이 키워드의 이모티콘이 없어요.',
};

/** The gifts that can be sent, in the keyboard's place. */
export function EmoticonView({ setMirvoPreView, keyboardHeight }: EmoticonViewProps) {
  const [tab, setTab] = useState<GiftTab>({ kind: 'recommand' });
  const [isEmoSearching, setIsEmoSearching] = useState(false);
  // Until the answer comes, and also after a failure, this is an empty list. The menu then offers
  // neither keywords nor the search, so no keyword tab can be chosen before its ids are known.
  const [keywords = []] = useAnswer('keywords', loadMirvoKeywordList);
  const [gifts, askAgain] = useAnswer(`${tab.kind} ${tab.keyword}`, () => loadTab(tab, keywords));

  /** Also for the tab that is open: what it holds may have changed. */
  const choose = (chosen: GiftTab) => {
    setTab(chosen);
    // Pressing the open tab or retrying leaves the key as it was, so setting the tab alone would
    // not load anything.
    askAgain();
  };

  // This return must stay below the hooks, which have to run in every render. With a keyboard of
  // 300 the search gets a height of 520.
  if (isEmoSearching) {
    return (
      <View style={{ height: keyboardHeight + SEARCH_ROOM }}>
        <MirvoSearch
          keywords={keywords}
          onFind={(keyword) => {
            // The kind 'found' loads the same gifts as 'keyword' but makes the menu show the word
            // as a heading. Cancelling skips this and leaves the earlier tab as it was.
            choose({ kind: 'found', keyword });
            setIsEmoSearching(false);
          }}
          onCancel={() => setIsEmoSearching(false)}
        />
      </View>
    );
  }
  return (
    <View style={{ height: keyboardHeight }}>
      <MirvoMenu tab={tab} keywords={keywords} onChoose={choose} onSearch={() => setIsEmoSearching(true)} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.grid}>
        {gifts?.map((gift, index) => (
          <MirvoList key={giftIdOf(gift)} mirvo={gift} place={index + 1} setMirvoPreView={setMirvoPreView} />
        ))}
        {gifts === undefined && <ActivityIndicator color={colors.brandPrimary} style={styles.note} />}
        {gifts?.length === 0 && <Text style={styles.note}>{NOTHING[tab.kind]}</Text>}
        {gifts === null && (
          <View style={styles.note}>
            <Text aria-live="polite" style={styles.failed}>
              이모티콘을 불러오지 못했어요.
            </Text>
            <RetryButton onPress={() => choose(tab)} />
          </View>
        )}
      </ScrollView>
    </View>
  );
}

interface MirvoListProps {
  mirvo: MirvoInfo;
  /** Names it where it isn't known what is written on it. */
  place: number;
  setMirvoPreView: (gift: MirvoInfo) => void;
}

/**
 * The label falls back on the place, which counts from 1: the third gift without a word is read
 * out as number 3.
 */
const MirvoList = ({ mirvo, place, setMirvoPreView }: MirvoListProps) => (
  <HighlightPressable
    accessibilityLabel={`이모티콘 ${textOf(mirvo.ad_word) || place}`}
    opacity={0.6}
    style={styles.cell}
    onPress={() => setMirvoPreView(mirvo)}
  >
    <Picture cachePolicy="disk" source={stillPictureOf(giftIdOf(mirvo))} style={styles.gift} />
  </HighlightPressable>
);

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  grid: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: 8,
  },
  cell: { width: '25%', alignItems: 'center', paddingVertical: 8 },
  gift: { width: 72, height: 72 },
  note: { width: '100%', alignItems: 'center', paddingVertical: 32, textAlign: 'center', color: colors.secondary },
  failed: { marginBottom: 12, color: colors.secondary },
});
