import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { readCatalogue } from '@/kiosk/customer/catalogue';
import { OwnerOrderView } from '@/kiosk/customer/OwnerOrderView';
import type { KioskReview } from '@/kiosk/kioskReview';
import { resolveMenuImageAssignments } from '@/menu/pictures/assignImages';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { menuStyles } from '../menuStyles';
import type { ItemField } from './itemForm';
import { imageContextOf, type Merchant } from './merchant';
import { itemsToRepair } from './photoRepair';
import { missingOf, representativeOf } from './reviewedMenu';

interface MenuPreviewProps {
  review: KioskReview;
  merchant: Merchant;
  /** What it says of a board that AI has made; empty for all others. */
  made: string;
  /** Without a field the owner chooses what to change. */
  onEdit: (item: KioskMenuItem, field?: ItemField) => void;
  onChangePhoto: (item: KioskMenuItem) => void;
}

/** Here 0 won is the owner's own price: a price that isn't known yet is null. */
function catalogueOf(review: KioskReview, merchant: Merchant) {
  const representative = representativeOf(review);
  const pictures = resolveMenuImageAssignments(review.editableMenuItems);
  const rows = review.editableMenuItems.map((item) => ({
    ...item,
    imageUri: pictures[item.id]?.imageSourceType === 'original' ? item.imageUri : null,
    isRepresentative: item === representative,
    priceSource: item.unitPrice === null ? undefined : 'advertiser_confirmed',
  }));
  const context = imageContextOf(merchant, review);
  return readCatalogue(rows, { isForOwner: true, logo: merchant.logoUri, merchant: context });
}

/** The shop's board as its customers will meet it, with the ways to put each item right. */
export function MenuPreview({ review, merchant, made, onEdit, onChangePhoto }: MenuPreviewProps) {
  const { width } = useWindowDimensions();
  const [isExpanded, setIsExpanded] = useState(true);
  const items = review.editableMenuItems;
  const catalogue = useMemo(() => catalogueOf(review, merchant), [review, merchant]);
  // Those that are still looked for count as well, or the menu would move down as they come.
  const missing = itemsToRepair(items);
  const hasExamples = items.some((item) => item.imageReviewStatus === 'pending' || missing.includes(item));
  const withItem = (place: number, act: (item: KioskMenuItem) => void) => items[place] && act(items[place]);
  return (
    <View>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={[pageStyles.cardTitle, styles.title]}>
          {made ? 'AI가 완성한 최종 키오스크' : '손님이 보게 될 주문판'}
        </Text>
        <HighlightPressable style={styles.toggle} opacity={0.6} onPress={() => setIsExpanded(!isExpanded)}>
          <Text style={menuStyles.linkText}>{isExpanded ? '메뉴 접기' : '메뉴 전체 보기'}</Text>
        </HighlightPressable>
      </View>
      {made !== '' && !isExpanded && (
        <Text style={styles.explanation}>완성된 상품 목록을 펼쳐 확인할 수 있습니다.</Text>
      )}
      <View style={!isExpanded && { maxHeight: Math.max(340, Math.round(width * 0.52)), overflow: 'hidden' }}>
        <OwnerOrderView
          store={{ name: merchant.storeName, address: merchant.address, phone: merchant.phone }}
          catalogue={catalogue}
          actions={{
            onEditMenuItem: (place, field) => withItem(place, (item) => onEdit(item, field)),
            onEditMenuPhoto: (place) => withItem(place, onChangePhoto),
            missingOf: (place) => (items[place] ? missingOf(items[place]) : ''),
          }}
        />
      </View>
      {/* Beneath the dishes: whoever has read them knows what it speaks of. */}
      {made !== '' && isExpanded && <Text style={styles.afterwards}>{made}</Text>}
      {hasExamples && (
        <Text style={styles.afterwards}>
          예시 사진은 손님에게도 예시라고 표시돼요. 우리 가게 사진은 ‘사진 바꾸기’로 올려 주세요.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  toggle: { minHeight: 44, justifyContent: 'center' },
  afterwards: { marginTop: 12, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  explanation: { marginBottom: 12, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
});
