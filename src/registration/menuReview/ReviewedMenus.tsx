/*
 * Lists the menu for its owner and passes each press back to the caller, keeping no state of its
 * own. An empty menu changes the wording and drops the list, while adding by hand and choosing
 * photos stay on offer. Each row asks `missingOf`, the same check that holds back approval, so the
 * rows with a warning are exactly the ones that block it.
 */
import { StyleSheet, View } from 'react-native';
import { wonText } from '@/core/values/money';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { startStyles } from '../kioskStart/startStyles';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import { missingOf } from './approveMenu';

interface ReviewedMenusProps {
  /**
   * The order matters: the first item gets the badge, and `withMenu` hands that same item on as
   * the selected one when the menu is approved.
   */
  menus: MiniHomeMenuItem[];
  /**
   * Receives the whole item, not its id, because the form is filled from it.
   */
  onEdit: (item: MiniHomeMenuItem) => void;
  onAdd: () => void;
  onOtherPhotos: () => void;
}

/** The kiosk's menu as it will be sold; the first item stands for the shop. */
export function ReviewedMenus({ menus, onEdit, onAdd, onOtherPhotos }: ReviewedMenusProps) {
  // Rows are keyed by item id rather than place, so removing one doesn't pass its row on to the
  // next item.
  return (
    <>
      <View>
        <Text role="heading" style={pageStyles.pageTitle}>
          {menus.length > 0 ? 'AI가 키오스크를 만들었어요' : '메뉴를 추가해 주세요'}
        </Text>
        <Text style={pageStyles.cardSubtitle}>
          {menus.length > 0
            ? '아래 판매판이 맞으면 맨 아래 승인 버튼만 눌러주세요. 나머지는 AI가 준비했습니다.'
            : '메뉴명과 가격을 입력하면 키오스크를 만들 수 있습니다.'}
        </Text>
      </View>
      {menus.length > 0 && (
        <View style={[pageStyles.card, styles.list]}>
          {menus.map((menu, place) => (
            <MenuRow key={menu.id} menu={menu} isFirst={place === 0} onPress={() => onEdit(menu)} />
          ))}
        </View>
      )}
      <HighlightPressable style={startStyles.outlined} opacity={0.7} onPress={onAdd}>
        <Text style={startStyles.outlinedText}>+ 메뉴 수동 추가</Text>
      </HighlightPressable>
      <HighlightPressable style={startStyles.outlined} opacity={0.7} onPress={onOtherPhotos}>
        <Text style={startStyles.outlinedText}>
          {menus.length > 0 ? '메뉴판 사진 다시 올리기' : '메뉴판 사진 올리기'}
        </Text>
      </HighlightPressable>
    </>
  );
}

interface MenuRowProps {
  menu: MiniHomeMenuItem;
  /**
   * Also leaves out the dividing line, which each row draws above itself.
   */
  isFirst: boolean;
  onPress: () => void;
}

/**
 * The whole row is the button, and the word at its end is plain text.
 */
function MenuRow({ menu, isFirst, onPress }: MenuRowProps) {
  // One message at most, with the name checked first: an item lacking both asks for its name, and
  // for its price once that is filled in. At a price of 0 the row shows the warning in place of
  // the amount, at 5000 the amount.
  const missing = missingOf(menu);
  return (
    <HighlightPressable
      accessibilityLabel={`${menu.name} 내용 수정`}
      style={[styles.row, !isFirst && styles.line]}
      opacity={0.7}
      onPress={onPress}
    >
      {menu.imageUri && <Picture source={{ uri: menu.imageUri }} style={styles.photo} />}
      <View style={styles.texts}>
        {isFirst && <Text style={styles.badge}>대표 메뉴</Text>}
        <Text style={styles.name}>{menu.name}</Text>
        {missing ? (
          <Text style={styles.missing}>{missing}</Text>
        ) : (
          <Text style={styles.price}>{wonText(menu.unitPrice)}</Text>
        )}
      </View>
      <Text style={startStyles.outlinedText}>수정</Text>
    </HighlightPressable>
  );
}

/**
 * `flex: 1` on the texts gives them the width that the picture and the edit label leave over.
 */
const styles = StyleSheet.create({
  list: { paddingVertical: 4 },
  row: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  line: { borderTopWidth: 1, borderColor: EVENT_ADD_UI.border },
  photo: { width: 56, height: 56, borderRadius: 12 },
  texts: { flex: 1, gap: 2 },
  badge: { fontSize: 12, lineHeight: 17, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: EVENT_ADD_UI.text },
  price: { fontSize: 15, lineHeight: 22, color: EVENT_ADD_UI.text },
  missing: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: EVENT_ADD_UI.counterWarn },
});
