import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { dueText, type MerchantOperationRecord, type OperationAction, referenceOf, statusLabel } from './operations';

interface OperationListProps {
  style: StyleProp<ViewStyle>;
  records: MerchantOperationRecord[];
  /** Whether the server answered: until then an empty list says nothing. */
  isRead: boolean;
  selected?: MerchantOperationRecord;
  onSelect: (id: string) => void;
}

const itemsText = ({ itemCount }: MerchantOperationRecord) =>
  itemCount == null ? '상품 수 확인 필요' : `${itemCount}개`;

export function OperationList({ style, records, isRead, selected, onSelect }: OperationListProps) {
  return (
    <SurfaceCard style={style}>
      <Text accessibilityRole="header" style={styles.title}>
        처리할 기록 · 예정 시각 순
      </Text>
      {isRead && records.length === 0 && <Text style={styles.text}>선택한 조건의 기록이 없습니다.</Text>}
      {records.map((record) => (
        <HighlightPressable
          key={record.id}
          aria-selected={record.id === selected?.id}
          opacity={0.7}
          style={[styles.row, record.id === selected?.id && styles.selectedRow]}
          onPress={() => onSelect(record.id)}
        >
          <Text style={styles.reference}>{referenceOf(record)}</Text>
          <Text style={styles.status}>{statusLabel(record)}</Text>
          <Text style={styles.text}>{`${dueText(record)} · ${itemsText(record)}`}</Text>
        </HighlightPressable>
      ))}
    </SurfaceCard>
  );
}

interface OperationDetailProps {
  style: StyleProp<ViewStyle>;
  selected?: MerchantOperationRecord;
  action: OperationAction | null;
  canAdvance: boolean;
  isBusy: boolean;
  advance: () => void;
}

export function OperationDetail({ style, selected, action, canAdvance, isBusy, advance }: OperationDetailProps) {
  return (
    <SurfaceCard style={style}>
      <Text accessibilityRole="header" style={styles.title}>
        {selected ? '접수 상세' : '기록을 선택하세요'}
      </Text>
      <Text style={styles.text}>
        {selected
          ? `${referenceOf(selected)}\n${statusLabel(selected)}\n예정: ${dueText(selected)}`
          : '번호·예정 시각·진행 상태를 확인한 뒤 필요한 작업을 선택하세요. 고객 개인정보는 목록에 표시하지 않습니다.'}
      </Text>
      {action && (
        <PrimaryCTA label={isBusy ? '변경 확인 중…' : action.label} disabled={!canAdvance} onPress={advance} />
      )}
      <Text style={styles.note}>
        주문 상태와 결제·정산 상태는 별도입니다. 취소·환불·배달업체 전달은 자동 실행하지 않습니다.
      </Text>
    </SurfaceCard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  title: { fontSize: 18, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  row: { gap: 2, padding: spacing.lg, borderWidth: 1, borderColor: colors.border, borderRadius: 16 },
  selectedRow: { borderColor: colors.brandPrimary, backgroundColor: colors.brandSurface },
  reference: { fontSize: 16, fontWeight: '800', color: colors.ink },
  status: { fontSize: 14, fontWeight: '700', color: colors.accentText },
  note: { fontSize: 13, lineHeight: 20, color: colors.secondary },
});
