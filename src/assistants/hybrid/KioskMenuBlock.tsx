/*
 * Shows the kiosk's menu item that the event is about, lets the owner swap it in a bottom sheet,
 * and leads to the menu pages where an item or its price is missing. Data and actions come in
 * through input; the block itself keeps only a handle on the sheet. What shows depends on whether
 * menus are loading, whether the answer is known, and whether an item is chosen.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { sheetStyles } from '@/eventForm/styles/sheetStyles';
import { priceText } from '@/menu/menuPrice';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { representativeMenuOf } from './loadKioskMenus';
import type { HybridInput } from './useHybridInput';

/** The one menu item of the kiosk that the event is about, and the others in its place. */
export function KioskMenuBlock({ input, onMakeMenu }: { input: HybridInput; onMakeMenu: () => void }) {
  const { kiosk, menu, isLoading, source, selectMenu, loadMenus } = input;
  const picker = useRef<BottomSheetHandle>(null);
  // No kiosk and a kiosk without items look the same from here on. Only the source tells whether
  // that emptiness is an answer.
  const items = kiosk?.menuItems ?? [];
  // Without an answer it isn't known whether there is a menu: another one would take its place.
  const isUnknown = source === 'cache' && items.length === 0;
  // Used by each row of the sheet: the choice goes to the shared input first, then the sheet
  // closes over the updated block.
  const pick = (item: MiniHomeMenuItem) => {
    selectMenu(item);
    picker.current?.dismiss();
  };

  // A chosen item stays visible while menus load again, as its part doesn't look at isLoading. The
  // offer to make a menu waits until loading is over and the answer is known; an unknown answer
  // brings a retry button in its place. An item without a price gets a second button, which calls
  // the same onMakeMenu, because the footer refuses to go on without a price.
  return (
    <View style={pageStyles.card}>
      <Text style={pageStyles.cardTitle}>승인된 키오스크 메뉴</Text>
      {isLoading && <Text style={pageStyles.hint}>메뉴를 불러오는 중...</Text>}
      {!isLoading && source === 'blocked_production_target' && (
        <Text style={styles.warning}>지금은 이 휴대폰에 저장된 메뉴만 불러올 수 있어요.</Text>
      )}
      {!isLoading && isUnknown && (
        <View style={styles.chosen}>
          <Text style={pageStyles.optionText}>메뉴를 불러오지 못했어요. 저장된 메뉴는 그대로 있어요.</Text>
          <RetryButton onPress={loadMenus} />
        </View>
      )}
      {!isLoading && !isUnknown && items.length === 0 && (
        <Text style={pageStyles.hint}>사용할 수 있는 승인 메뉴가 없습니다.</Text>
      )}
      {menu && (
        <View style={[pageStyles.option, pageStyles.optionChosen, styles.chosen]}>
          <Text style={pageStyles.optionText}>
            {kiosk && menu.id === representativeMenuOf(kiosk)?.id ? '자동 선택된 대표 메뉴' : '선택한 메뉴'}
          </Text>
          <Text style={pageStyles.optionTitle}>{menu.name}</Text>
          <Text style={styles.price}>{priceText(menu.unitPrice)}</Text>
          <PrimaryCTA secondary label="메뉴 변경" onPress={() => picker.current?.present()} />
          {!menu.unitPrice && <PrimaryCTA label="키오스크에서 가격 정하기" onPress={onMakeMenu} />}
        </View>
      )}
      {!isLoading && !isUnknown && !menu && (
        <View style={[pageStyles.option, styles.chosen]}>
          <Text style={pageStyles.optionTitle}>키오스크 미니홈을 먼저 만들어 주세요</Text>
          <Text style={pageStyles.optionText}>
            메뉴판 사진을 올리면 AI가 메뉴를 정리하고 키오스크 미니홈 초안을 보여드립니다. 완성 후 대표 메뉴를 선택해
            이벤트로 돌아옵니다.
          </Text>
          <PrimaryCTA label="메뉴판 사진으로 키오스크 미니홈 만들기" onPress={onMakeMenu} />
        </View>
      )}
      <BottomSheet ref={picker}>
        <View style={sheetStyles.content}>
          <View style={styles.head}>
            <Text accessibilityRole="header" style={sheetStyles.title}>
              키오스크 전체 메뉴
            </Text>
            <HighlightPressable style={styles.close} opacity={0.6} onPress={() => picker.current?.dismiss()}>
              <Text style={pageStyles.optionTitleChosen}>닫기</Text>
            </HighlightPressable>
          </View>
          {items.map((item) => (
            <MenuRow key={item.id} item={item} isChosen={item.id === menu?.id} onPress={() => pick(item)} />
          ))}
        </View>
      </BottomSheet>
    </View>
  );
}

interface MenuRowProps {
  item: MiniHomeMenuItem;
  /**
   * Found by comparing ids with the menu item in use; as long as there is none, no row is chosen.
   */
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The spoken label joins name and price into one phrase, and the choice is told twice: by
 * aria-checked for screen readers and by a word at the end of the row for the eye.
 */
function MenuRow({ item: { name, unitPrice }, isChosen, onPress }: MenuRowProps) {
  return (
    <HighlightPressable
      accessibilityRole="radio"
      accessibilityLabel={`${name}, ${priceText(unitPrice)}`}
      aria-checked={isChosen}
      style={sheetStyles.row}
      opacity={0.6}
      onPress={onPress}
    >
      <View style={sheetStyles.rowTexts}>
        <Text style={sheetStyles.name}>{name}</Text>
        <Text style={sheetStyles.desc}>{priceText(unitPrice)}</Text>
      </View>
      {isChosen && <Text style={[sheetStyles.name, pageStyles.optionTitleChosen]}>선택됨</Text>}
    </HighlightPressable>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

/**
 * The warning style goes on a Text, where iOS clips the background to the rounded corners only
 * with overflow hidden. The style called chosen merely sets spacing, which is why the retry and
 * empty states use it too.
 */
const styles = StyleSheet.create({
  chosen: { gap: spacing.sm, marginTop: spacing.md },
  price: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  warning: {
    marginTop: spacing.md,
    padding: spacing.md,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 21,
    backgroundColor: colors.warningSurface,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { minHeight: layout.touchTarget, justifyContent: 'center', paddingHorizontal: spacing.sm },
});
