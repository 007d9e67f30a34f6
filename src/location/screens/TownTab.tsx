/*
 * Draws a card that tells which town is selected, and a finder with quick chips, a search field
 * and a link to the address search. Both take a `RegionSelection`, so when they are given the same
 * one, a choice made in the finder shows in the card on the next render. Neither holds state of
 * its own: typed text, selection and the locating flag live in `region`, while the card's buttons
 * and the address link go through callbacks.
 */
import type { Ref } from 'react';
import { ActivityIndicator, StyleSheet, type TextInputInstance, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { regionLook } from './regionLook';
import { describeTown, quickTowns } from './regionSelectLabels';
import type { RegionSelection } from './useRegionSelection';

/** Where the member is looking, or will be, in one glance: the page proposes the town around them by itself. */
interface TownCardProps {
  region: RegionSelection;
  /**
   * Called by two controls, the round refresh button and the wide button below; both are disabled
   * while a look-up runs.
   */
  onLocate: () => void;
  /**
   * Stays pressable during a look-up, so nobody has to wait for their position before picking
   * another town.
   */
  onFindOther: () => void;
}

/**
 * The body has three states. While locating with no town yet it shows only a waiting line. With a
 * town it keeps that town on show during a new look-up, and the spinner tells of the search. With
 * neither, the empty name gives way to a request to choose.
 */
export function TownCard({ region, onLocate, onFindOther }: TownCardProps) {
  // `isBrowsed` also holds when nothing is selected, so the eyebrow changes its wording only once
  // the selection's address differs from that of the browsed town.
  const { selected: town, isBrowsed, isLocating } = region;
  // For '경기도 성남시 분당구 정자동' this gives the name '정자동' and the lines '성남시 분당구' and the full address.
  // No line occurs twice, which lets each serve as its own key.
  const { name, lines } = describeTown(town);
  return (
    <View style={regionLook.card}>
      <View style={styles.top}>
        <Text style={[regionLook.eyebrow, styles.grow]}>{isBrowsed ? '📍 지금 보고 있는 동네' : '📍 살펴볼 동네'}</Text>
        <HighlightPressable
          accessibilityLabel="현재 위치로 새로고침"
          disabled={isLocating}
          opacity={0.5}
          style={styles.refresh}
          onPress={onLocate}
        >
          {isLocating ? (
            <ActivityIndicator size="small" color={color.colorButtonBackgroundColor} />
          ) : (
            <Icon name="refresh" size={20} color={colors.secondary} />
          )}
        </HighlightPressable>
      </View>
      {isLocating && !town ? (
        <Text style={[regionLook.name, styles.waiting]}>위치 확인 중…</Text>
      ) : (
        <>
          <Text style={regionLook.name}>{name || '동네를 선택해 주세요'}</Text>
          {lines.map((line) => (
            <Text key={line} style={regionLook.detail}>
              {line}
            </Text>
          ))}
          <Text style={styles.guide}>이 동네 이벤트와 상점, 소식을 한 번에 살펴볼 수 있어요.</Text>
        </>
      )}
      <View style={styles.buttons}>
        <HighlightPressable disabled={isLocating} opacity={0.6} style={styles.button} onPress={onLocate}>
          <Text style={styles.buttonText}>현재 위치 갱신</Text>
        </HighlightPressable>
        <HighlightPressable opacity={0.6} style={[styles.button, styles.light]} onPress={onFindOther}>
          <Text style={[styles.buttonText, styles.lightText]}>다른 동네 찾기</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

interface TownFinderProps {
  region: RegionSelection;
  /**
   * Handed to the text input itself, so that the owner of the ref can reach it, for instance to
   * focus it.
   */
  field: Ref<TextInputInstance>;
  onOpenPostalSearch: () => void;
}

/** One tap on a town that is near or known, or one word. */
export function TownFinder({ region, field, onOpenPostalSearch }: TownFinderProps) {
  // The selection is needed to mark a chip. A chip with an entry is chosen at once, as its place
  // is known; one without goes through `searchTown`, which looks the name up first.
  const { selected, recent, searchTown } = region;
  // The field names the chosen town until the member types another.
  const text = region.typed ?? region.dongLabel;
  // The keyboard's search key and the magnifier both search `text`, the very words on show, so
  // with nothing typed they look up the chosen town's name again. Only null falls back to that
  // name: a field that the member has emptied holds '' and stays empty, and `searchTown` ignores
  // blank text.
  return (
    <View style={styles.finder}>
      <Text accessibilityRole="header" style={regionLook.heading}>
        최근 방문 · 추천 동네
      </Text>
      <View style={styles.chips}>
        {quickTowns(recent, selected).map(({ name, entry, isSelected }) => (
          <HighlightPressable
            key={name}
            aria-selected={isSelected}
            opacity={0.6}
            style={[styles.chip, isSelected && styles.chosen]}
            onPress={() => (entry ? region.choose(entry) : searchTown(name))}
          >
            <Text style={[styles.chipText, isSelected && styles.lightText]}>{name}</Text>
          </HighlightPressable>
        ))}
      </View>
      <View style={styles.line} />
      <Text accessibilityRole="header" style={regionLook.heading}>
        동네명 검색
      </Text>
      <View style={styles.search}>
        <TextInput
          ref={field}
          accessibilityLabel="동네명"
          placeholder="다른 동네 찾기"
          returnKeyType="search"
          enterKeyHint="search"
          selectTextOnFocus
          value={text}
          style={styles.field}
          onChangeText={region.setTyped}
          onSubmitEditing={() => searchTown(text)}
        />
        <HighlightPressable
          accessibilityLabel="검색"
          opacity={0.7}
          style={styles.magnifier}
          onPress={() => searchTown(text)}
        >
          <Icon name="search" size={24} color="#fff" />
        </HighlightPressable>
      </View>
      <Text style={regionLook.detail}>예) 상현동 · 죽전동 · 정자동 · 서현동</Text>
      <HighlightPressable opacity={0.5} hitSlop={10} style={styles.link} onPress={onOpenPostalSearch}>
        <Text style={styles.linkText}>주소로 동네 찾기</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

/**
 * Later styles in a list win: `chosen` recolours `chip`, and `light` recolours `button`.
 * `lightText` serves both the light button and a selected chip, so a change to it shows in both.
 * The margin of -10 above and below the refresh button makes it take up 20 less height in its row
 * than it is tall.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  refresh: {
    width: layout.touchTarget,
    height: layout.touchTarget,
    marginVertical: -10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.background,
  },
  waiting: { color: colors.muted },
  guide: { marginTop: spacing.sm, fontSize: 13, lineHeight: 20, color: colors.muted },
  buttons: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.lg },
  button: {
    flex: 1,
    minHeight: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderRadius: 14,
    backgroundColor: colors.disabledSurface,
  },
  buttonText: { fontSize: 15, fontWeight: '700', color: colors.ink },
  light: { backgroundColor: color.backgroundColor },
  lightText: { color: color.coloredTextColor },
  finder: { width: '100%', gap: spacing.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    minHeight: layout.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 22,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: color.colorBorderColor, backgroundColor: color.backgroundColor },
  chipText: { fontSize: 15, fontWeight: '700', color: colors.ink },
  line: { height: 1, marginVertical: spacing.xs, backgroundColor: colors.border },
  search: { flexDirection: 'row', gap: spacing.sm },
  field: {
    flex: 1,
    minWidth: 0,
    height: 50,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
    fontSize: 16,
    color: colors.ink,
    backgroundColor: colors.surface,
  },
  magnifier: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: color.coloredTextBackgroundColor,
  },
  link: { alignSelf: 'flex-start', paddingVertical: spacing.xs },
  linkText: { fontSize: 15, fontWeight: '600', textDecorationLine: 'underline', color: colors.secondary },
});
