/*
 * Draws the shop's kiosk board from a review, with buttons on each item for changing its photo or
 * its text. Nothing is edited here: each row reports to MenuPreview, which adds the item and
 * passes the request to its parent, and changes come back as a new review. The only state is
 * whether the board is unfolded. Merchant details are optional; they supply the head of the board
 * and the context for choosing a dish's category.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { KioskReview } from '@/kiosk/kioskReview';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import type { KioskMenuItem } from '@/menu/kioskMenuItem';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { resolveMenuCategory } from '@/menu/pictures/menuCategory';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { startStyles } from '../kioskStart/startStyles';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import { type ItemField, priceText } from './itemForm';
import { imageContextOf, type Merchant } from './merchant';
import { isPackageMenu, missingOf, representativeOf, shownName } from './reviewedMenu';

interface MenuPreviewProps {
  review: KioskReview;
  /**
   * When null, the store block is left out and the rows get no image context.
   */
  merchant: Merchant | null;
  /** Says that AI has made the board, where it has. */
  isMadeByAi: boolean;
  /** Without a field the owner chooses what to change. */
  onEdit: (item: KioskMenuItem, field?: ItemField) => void;
  onChangePhoto: (item: KioskMenuItem) => void;
}

/** The shop's board as its customers will meet it, with the ways to put each item right. */
export function MenuPreview({ review, merchant, isMadeByAi, onEdit, onChangePhoto }: MenuPreviewProps) {
  // Used for the folded board, whose height is 52% of the window's width but at least 340. A width
  // of 390 gives 203, so 340 applies; a width of 1000 gives 520.
  const { width } = useWindowDimensions();
  // Folding only clips the board: all rows stay mounted, and those beyond the height are cut off.
  const [isExpanded, setIsExpanded] = useState(true);
  const items = review.editableMenuItems;
  // Compared with the items by identity when the badge is set, so it has to be the very object in
  // the list; an equal copy would get no badge.
  const representative = representativeOf(review);
  // Goes into both the count and the badge, so that the two use the same word.
  const kind = isPackageMenu(review) ? '패키지' : '메뉴';
  const context = merchant && imageContextOf(merchant, review);
  // Reads "전체 메뉴 12개" for twelve items. It is the heading of a board not made by AI; otherwise it
  // moves into the store block and so needs a merchant to be seen.
  const count = `전체 ${kind} ${items.length}개`;
  return (
    <View>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={[pageStyles.cardTitle, styles.title]}>
          {isMadeByAi ? 'AI가 완성한 최종 키오스크' : count}
        </Text>
        <HighlightPressable style={styles.toggle} opacity={0.6} onPress={() => setIsExpanded(!isExpanded)}>
          <Text style={startStyles.outlinedText}>{isExpanded ? '메뉴 접기' : '메뉴 전체보기'}</Text>
        </HighlightPressable>
      </View>
      {isMadeByAi && (
        <Text style={styles.explanation}>
          {isExpanded
            ? 'AI가 메뉴별 사진·이름·가격을 완성했습니다. 틀린 내용만 고치고 마지막 승인 버튼을 눌러주세요.'
            : '완성된 상품 목록을 펼쳐 확인할 수 있습니다.'}
        </Text>
      )}
      <View
        style={[
          styles.board,
          !isExpanded && { maxHeight: Math.max(340, Math.round(width * 0.52)), overflow: 'hidden' },
        ]}
      >
        {merchant && (
          <View style={styles.store}>
            <Text numberOfLines={2} style={styles.storeName}>
              {merchant.storeName}
            </Text>
            {merchant.address !== '' && <Text style={styles.storeText}>{merchant.address}</Text>}
            {merchant.phone !== '' && <Text style={styles.storeText}>{merchant.phone}</Text>}
            {isMadeByAi && <Text style={styles.count}>{count}</Text>}
          </View>
        )}
        {items.map((item) => (
          <MenuRow
            key={item.id}
            item={item}
            context={context}
            badge={item === representative ? `대표 ${kind}` : ''}
            onEdit={(field) => onEdit(item, field)}
            onChangePhoto={() => onChangePhoto(item)}
          />
        ))}
      </View>
    </View>
  );
}

interface MenuRowProps {
  item: KioskMenuItem;
  context: MerchantImageContext | null;
  /**
   * An empty string means no badge.
   */
  badge: string;
  /**
   * The row leaves the item out, as its parent has already bound it.
   */
  onEdit: (field?: ItemField) => void;
  onChangePhoto: () => void;
}

/**
 * A row with something missing gets an extra button that leads straight to the field concerned: to
 * the name if the item has none, otherwise to the price. The general edit button calls onEdit with
 * no argument, so the press event can't be taken for a field.
 */
function MenuRow({ item, context, badge, onEdit, onChangePhoto }: MenuRowProps) {
  // For display and for the accessibility labels only. The picture and its category are looked up
  // by the item's own name.
  const name = shownName(item);
  const missing = missingOf(item);
  // An empty introLine also gives way to the description; if both are empty, the line is left out.
  const line = item.introLine || item.description;
  // An absent picture is passed as null, and the category is worked out from the name together
  // with the shop's context, which may be null.
  const dish = { name: item.name, category: resolveMenuCategory(item.name, context), picture: item.imageUri ?? null };
  return (
    <View style={styles.row}>
      <View style={styles.product}>
        <DishPicture dish={dish} size={72} />
        <View style={styles.texts}>
          {badge !== '' && <Text style={styles.badge}>{badge}</Text>}
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          {!!line && (
            <Text numberOfLines={2} style={styles.storeText}>
              {line}
            </Text>
          )}
          <Text style={styles.price}>{priceText(item.unitPrice)}</Text>
          {item.imageDisclosure && <Text style={styles.disclosure}>{item.imageDisclosure}</Text>}
        </View>
      </View>
      {missing !== '' && (
        <HighlightPressable
          accessibilityLabel={`${name} ${missing}`}
          style={styles.missing}
          opacity={0.7}
          onPress={() => onEdit(item.name ? 'price' : 'name')}
        >
          <Text style={styles.missingText}>{missing}</Text>
        </HighlightPressable>
      )}
      <View style={styles.actions}>
        <HighlightPressable
          accessibilityLabel={`${name} 사진 바꾸기`}
          style={styles.action}
          opacity={0.7}
          onPress={onChangePhoto}
        >
          <Text style={styles.actionText}>사진 바꾸기</Text>
        </HighlightPressable>
        <HighlightPressable
          accessibilityLabel={`${name} 내용 수정`}
          style={styles.action}
          opacity={0.7}
          onPress={() => onEdit()}
        >
          <Text style={styles.actionText}>내용 수정</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

/**
 * storeText serves the merchant's address and phone and also the line under an item's name, so a
 * change to it shows in both places. The texts column needs flex and a minWidth of 0 to shrink
 * beside the picture; otherwise a long name could push past the row on the web.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  toggle: { minHeight: 44, justifyContent: 'center' },
  explanation: { marginBottom: 12, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  count: { marginTop: 8, fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.text },
  board: {
    marginTop: 4,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 16,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  store: { padding: 16 },
  storeName: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: EVENT_ADD_UI.text },
  storeText: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  row: { gap: 12, padding: 16, borderTopWidth: 1, borderColor: EVENT_ADD_UI.border },
  product: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  badge: { fontSize: 12, lineHeight: 17, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: EVENT_ADD_UI.text },
  price: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.text },
  disclosure: { fontSize: 12, lineHeight: 17, color: EVENT_ADD_UI.muted },
  missing: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: '#FFF7ED',
  },
  missingText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: '#92400E' },
  actions: { flexDirection: 'row', gap: 8 },
  action: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
  },
  actionText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.text },
});
