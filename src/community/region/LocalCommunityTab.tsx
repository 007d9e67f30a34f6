/*
 * Draws the scrolling page of local news: a leading event, ways to information, then a list
 * narrowed by search and topic. Search, topic and the count of further pages are held here and
 * handed down, so the sections below follow the same state. Both event sections share one filter
 * built from the browsed place. The official topic replaces the event list with election content,
 * and its winner cards receive the same search text.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { FEATURED_BRAND } from '@/core/config/flags';
import { ElectionWays } from '@/election/list/ElectionWays';
import { NecWinnerCards } from '@/election/official/NecWinnerCards';
import type { EventPageModel } from '@/event/eventRecord';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { matchesRewardMarketLbsScope } from '@/market/discoveryScope';
import { ApprovedEventSection } from '@/market/events/ApprovedEventSection';
import { SMALL_MERCHANT_DEFAULT_RADIUS_KM } from '@/market/merchants/nearbyMerchants';
import { ChipRow } from '@/ui/controls/ChipRow';
import { Fold } from '@/ui/controls/Fold';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SearchField } from '@/ui/controls/SearchField';
import { Text } from '@/ui/controls/Text';
import type { TabBodyProps } from '@/ui/navigation/tab';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { scrollCue } from '@/ui/workspaceKit/scrollCue';
import { InformationWays } from '../information/InformationWays';
import { BrowsedPlaceButton } from './BrowsedPlaceButton';
import { registerNews } from './registerNews';

/**
 * The order here is the order of the chips, and the first entry is the topic the page opens with.
 * Three of these texts are also compared literally below, to pick what registering starts with,
 * whether the list is whole, and whether official content is shown. Changing a text means changing
 * its comparison too.
 */
const TOPICS = ['새로운 발견', '회사·제품', '생활·행사', '공식 정보'] as const;
/**
 * Derived from the values, so a comparison with a text that is no longer in the list fails to
 * compile.
 */
type Topic = (typeof TOPICS)[number];
/**
 * Name and tag are the same text, so what the chip row reports can be stored as the topic without
 * looking anything up.
 */
const CHIPS = TOPICS.map((name) => ({ name, tag: name }));

/** What the neighbourhood tells, and the way to tell something oneself. */
export default function LocalCommunityTab({ setIsScrollDown }: Pick<TabBodyProps, 'setIsScrollDown'>) {
  // Both register buttons, the one in the top bar and the one in the invitation, go through this
  // navigation by way of the same function.
  const navigation = useNavigation();
  const place = useBrowsedPlace();
  // Follows the window as it is resized. At 759 the discovery heading is drawn at size 24, from
  // 760 on at size 34.
  const isWide = useWindowDimensions().width >= 760;
  // Kept as typed, spaces included; only the test for the whole list trims it.
  const [search, setSearch] = useState('');
  const [topic, setTopic] = useState<Topic>(TOPICS[0]);
  // Counts the pages asked for beyond the first, so 0 means none. Kept here and not in the
  // section, it outlasts the section being unmounted while the official topic is shown.
  const [morePages, setMorePages] = useState(0);
  // Reads the topic at the moment of the press: under '회사·제품' it hands over 'company', under the
  // other three an empty text.
  const register = () => registerNews(navigation, topic === '회사·제품' ? 'company' : '');
  // The radius is written after the spread, so it wins over a radiusKm the place might carry. Both
  // event sections get this same test; with different ones, the leading event and the list below
  // could speak of different areas.
  const isHere = (event: EventPageModel) =>
    matchesRewardMarketLbsScope(event, { ...place, radiusKm: SMALL_MERCHANT_DEFAULT_RADIUS_KM });
  // The event that leads the page isn't told a second time below.
  const isWhole = topic === '새로운 발견' && search.trim() === '';

  // The leading section is drawn whatever the topic and search are. The list below asks for
  // 'remaining' only under the first topic with a blank search; a search of two spaces still
  // counts as blank. With a real search or another topic it passes no placement, so the leading
  // event isn't held back from the results. The top bar stands outside the scroll view and stays
  // in sight, and taps are handled while the keyboard is open, so a chip needs one tap after
  // typing.
  return (
    <View style={styles.page}>
      <View style={styles.top}>
        <View style={styles.topColumn}>
          <View>
            <Text style={styles.wordmark}>QUILLORA LOCAL</Text>
            <Text accessibilityRole="header" aria-level={1} style={styles.title}>
              지역소통
            </Text>
          </View>
          <HighlightPressable accessibilityLabel="소식 등록" opacity={0.8} style={styles.register} onPress={register}>
            <Text style={styles.registerText}>＋ 소식 등록</Text>
          </HighlightPressable>
        </View>
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        {...scrollCue(setIsScrollDown)}
      >
        <View style={styles.placeRow}>
          <BrowsedPlaceButton />
        </View>
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.75}
          style={[styles.discovery, isWide && styles.wideDiscovery]}
        >
          우리 동네의 새로운 발견
        </Text>
        <ApprovedEventSection community homePlacement="featured" filterRows={isHere} />
        <InformationWays />
        <View style={styles.search}>
          <SearchField
            label="공개된 지역 소식 검색"
            placeholder="회사, 소식 제목으로 찾아보세요"
            text={search}
            onChange={setSearch}
          />
        </View>
        <View style={styles.edgeToEdge}>
          <ChipRow label="소식 종류" chips={CHIPS} chosen={topic} onChoose={setTopic} />
        </View>
        {topic === '공식 정보' ? (
          <>
            <ElectionWays />
            <NecWinnerCards query={search} />
          </>
        ) : (
          <View>
            <Text accessibilityRole="header" style={styles.sectionTitle}>
              {topic}
            </Text>
            <ApprovedEventSection
              community
              homePlacement={isWhole ? 'remaining' : undefined}
              query={search}
              onClearSearch={() => setSearch('')}
              category={topic}
              featuredBrand={FEATURED_BRAND}
              filterRows={isHere}
              morePages={morePages}
              onMore={() => setMorePages(morePages + 1)}
            />
          </View>
        )}
        <View style={styles.invitation}>
          <Text accessibilityRole="header" style={styles.sectionTitle}>
            당신의 이야기도 들려주세요
          </Text>
          <Text style={styles.text}>회사 소개나 행사 자료를 준비하면 등록 과정을 안내해 드려요.</Text>
          <HighlightPressable opacity={0.8} style={styles.register} onPress={register}>
            <Text style={styles.registerText}>새 소식 등록하기 →</Text>
          </HighlightPressable>
        </View>
        <Help />
      </ScrollView>
    </View>
  );
}

/**
 * Each line is also its own key when drawn, so no two may be equal.
 */
const HELP = [
  '정보 작성 → 미리보기 → 등록 신청 → 관리자 승인 후 공개됩니다.',
  '적립 가능 여부는 각 이벤트 상세의 참여 조건을 확인하세요. 공식 정치 정보 열람에는 적립 혜택을 붙이지 않습니다.',
  '공개할 사진과 연락처는 권한과 동의를 먼저 확인해 주세요.',
];

/**
 * Uses styles that are declared further down. That works because the function body runs only when
 * the page is drawn, after the whole module has loaded.
 */
const Help = () => (
  <Fold title="등록·참여 안내">
    <View style={styles.help}>
      {HELP.map((line) => (
        <Text key={line} style={styles.text}>
          {line}
        </Text>
      ))}
    </View>
  </Fold>
);

/**
 * Has to stand before the style sheet, which reads these values as soon as the module loads.
 */
const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

/**
 * The register button has a minimum height and not a fixed one, so it can grow with larger text,
 * and alignSelf keeps it from stretching across the invitation. The negative margin of edgeToEdge
 * widens the chip row by one gutter on each side.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  top: { borderBottomWidth: 1, borderBottomColor: colors.border, backgroundColor: colors.surface },
  topColumn: {
    ...pageColumn,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
    paddingVertical: spacing.sm,
  },
  wordmark: { fontSize: 12, lineHeight: 17, fontWeight: '800', letterSpacing: 0.8, color: colors.accent },
  title: { fontSize: 24, lineHeight: 33, fontWeight: '900', color: colors.ink },
  register: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 18,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  registerText: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: '#fff' },
  content: { ...pageColumn, gap: spacing.md, paddingTop: spacing.md, paddingBottom: 40 },
  placeRow: { flexDirection: 'row' },
  discovery: { marginTop: spacing.sm, fontSize: 24, lineHeight: 34, fontWeight: '900', color: colors.ink },
  wideDiscovery: { fontSize: 34, lineHeight: 46 },
  search: { flexDirection: 'row' },
  edgeToEdge: { marginHorizontal: -layout.gutter },
  sectionTitle: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  text: { fontSize: 16, lineHeight: 24, color: colors.secondary },
  invitation: { gap: spacing.md, padding: spacing.xl, borderRadius: radius.card, backgroundColor: colors.brandSurface },
  help: { gap: spacing.md, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.surface },
});
