import { StyleSheet, View } from 'react-native';
import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import type { KioskReview } from '@/kiosk/kioskReview';
import { Text } from '@/ui/controls/Text';
import { arePricesConfirmed, isPackageMenu, representativeOf, shownName } from './reviewedMenu';

interface Check {
  label: string;
  isDone: boolean;
  hint: string;
}

function checksOf(review: KioskReview): Check[] {
  const industry = getIndustryCategoryDef(review.confirmedIndustryKey)?.label ?? '';
  const representative = representativeOf(review);
  const arePriced = arePricesConfirmed(review);
  const { editableMenuItems: items } = review;
  const lacksName = items.some(({ name }) => !name.trim()) && items.every(({ unitPrice }) => unitPrice !== null);
  const gap = lacksName ? '이름이 비어 있는' : '금액이 비어 있거나 숫자가 아닌';
  const [kind, price] = isPackageMenu(review) ? ['패키지', '패키지 금액'] : ['메뉴', '메뉴 가격'];
  return [
    {
      label: '판매 유형',
      isDone: industry !== '',
      hint: industry ? `${industry} 선택 완료` : 'AI가 알맞은 판매 유형을 선택하고 있습니다.',
    },
    {
      label: `대표 ${kind}`,
      isDone: representative !== undefined,
      hint: representative ? `${shownName(representative)} 자동 선택` : `대표 ${kind}를 AI가 선택하고 있습니다.`,
    },
    {
      label: `${price} 확인`,
      isDone: arePriced,
      hint: arePriced ? `모든 ${price}이 확인되었습니다.` : `${gap} ${kind}가 있습니다.`,
    },
  ];
}

/** What the approval needs, and whether it is there. */
export function ReadyChecklist({ review }: { review: KioskReview }) {
  return (
    <View style={[pageStyles.card, styles.card]}>
      <Text style={pageStyles.cardTitle}>AI 준비 완료</Text>
      {checksOf(review).map(({ label, isDone, hint }) => (
        <View key={label} style={[styles.row, isDone ? styles.done : styles.pending]}>
          <View style={[styles.mark, isDone ? styles.doneMark : styles.pendingMark]}>
            <Text allowFontScaling={false} style={styles.sign}>
              {isDone ? '✓' : '!'}
            </Text>
          </View>
          <View style={styles.texts}>
            <Text style={pageStyles.optionTitle}>{label}</Text>
            <Text style={styles.hint}>{hint}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderWidth: 1, borderRadius: 12 },
  done: { borderColor: '#BBF7D0', backgroundColor: '#F0FDF4' },
  pending: { borderColor: '#FED7AA', backgroundColor: '#FFF7ED' },
  mark: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  doneMark: { backgroundColor: '#16A34A' },
  pendingMark: { backgroundColor: '#F59E0B' },
  sign: { fontSize: 15, lineHeight: 20, fontWeight: '800', color: '#FFFFFF' },
  texts: { flex: 1, minWidth: 0 },
  hint: { fontSize: 13, lineHeight: 19, color: '#4B5563' },
});
