import { StyleSheet, View } from 'react-native';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import type { KioskReview } from '@/kiosk/kioskReview';
import { priceText } from '@/menu/menuPrice';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { menuStyles } from '../menuStyles';
import { hiddenOf } from './reviewedMenu';

interface HiddenItemsProps {
  review: KioskReview;
  onShow: (item: KioskMenuItem) => void;
}

/** What customers don't see, each with the way back onto the menu. */
export function HiddenItems({ review, onShow }: HiddenItemsProps) {
  const items = hiddenOf(review);
  if (items.length === 0) return null;
  return (
    <View style={pageStyles.card}>
      <Text role="heading" style={pageStyles.cardTitle}>{`숨긴 메뉴 ${items.length}개`}</Text>
      <Text style={pageStyles.cardSubtitle}>
        {`손님 주문판에는 나오지 않아요.${review.kioskJson ? ' 이 메뉴로 연 이벤트에서는 품절로 보여요.' : ''}`}
      </Text>
      {items.map((item) => (
        <View key={item.id} style={styles.row}>
          <View style={styles.texts}>
            <Text style={pageStyles.optionTitle}>{item.name}</Text>
            <Text style={pageStyles.optionText}>
              {item.unitPrice === null ? '가격이 없어 메뉴가 아닌 글로 보았어요' : priceText(item.unitPrice)}
            </Text>
          </View>
          <HighlightPressable
            accessibilityLabel={`${item.name} 다시 팔기`}
            opacity={0.6}
            style={styles.action}
            onPress={() => onShow(item)}
          >
            <Text style={menuStyles.linkText}>다시 팔기</Text>
          </HighlightPressable>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  texts: { flex: 1, minWidth: 0 },
  action: { minHeight: 44, justifyContent: 'center' },
});
