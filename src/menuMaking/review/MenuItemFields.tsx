import { StyleSheet, View } from 'react-native';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { PriceField } from '@/ui/controls/PriceField';
import { Text } from '@/ui/controls/Text';
import { type ItemField, type ItemForm, type OrderMode, withDescription, withMode } from './itemForm';

interface TextField {
  field: Exclude<ItemField, 'price'>;
  label: string;
  placeholder: string;
  lines?: number;
  longest?: number;
}

const NAME: TextField = { field: 'name', label: '메뉴명', placeholder: '예: 김치찌개', longest: 40 };
const TEXTS: TextField[] = [
  { field: 'introLine', label: '한 줄 소개', placeholder: '예: 진한 국물과 든든한 한 끼' },
  { field: 'description', label: '짧은 설명', placeholder: '메뉴 목록에서 보일 짧은 설명', lines: 2 },
  {
    ...{ field: 'detailDescription', label: '상세 설명', lines: 5 },
    placeholder: '상세 소개, 추천 포인트, 구성, 맛의 특징 등을 적어주세요',
  },
  { field: 'features', label: '특징 (한 줄에 하나씩)', placeholder: '예: 진한 국물\n든든한 한 끼', lines: 2 },
  { field: 'tags', label: '태그 (띄어쓰기로 구분)', placeholder: '예: #한식 #점심 #인기메뉴' },
];

const MODES: [OrderMode, string][] = [
  ['storeEnabled', '매장 식사'],
  ['pickupEnabled', '포장 가능'],
  ['deliveryEnabled', '배달 가능'],
  ['reserveEnabled', '예약 가능'],
];
const EXTRAS: [OrderMode, string, needs: OrderMode][] = [
  ['deliveryRequestEnabled', '배송 요청 메모 사용', 'deliveryEnabled'],
  ['pickupLabelAsTakeout', '포장 문구를 테이크아웃으로 표시', 'pickupEnabled'],
];

interface MenuItemFieldsProps {
  form: ItemForm;
  /** Shops that sell no food aren't asked whether it is eaten there. */
  isFood: boolean;
  initialField?: ItemField;
  /** As it was before. */
  item: KioskMenuItem;
  onChange: (form: ItemForm) => void;
}

/** Everything that an owner can write of an item. */
export function MenuItemFields({ form, isFood, initialField, item, onChange }: MenuItemFieldsProps) {
  const textField = ({ field, label, placeholder, lines, longest }: TextField) => (
    <StepTextField
      key={field}
      label={label}
      placeholder={placeholder}
      multiline={lines !== undefined}
      numberOfLines={lines}
      maxLength={longest}
      autoFocus={field === initialField}
      value={form[field]}
      onChangeText={(text) =>
        onChange(field === 'description' ? withDescription(form, text, item) : { ...form, [field]: text })
      }
    />
  );
  const chip = ([mode, label]: [OrderMode, string], isUsable = true) => (
    <ModeChip
      key={mode}
      label={mode === 'storeEnabled' && !isFood ? '매장 이용' : label}
      isOn={form[mode]}
      isUsable={isUsable}
      onPress={() => onChange(withMode(form, mode, !form[mode]))}
    />
  );
  return (
    <>
      <View>
        {textField(NAME)}
        {!!item.rawOcrName && (!form.name || form.price === null) && (
          <Text style={pageStyles.hint}>{`읽은 글자: ${item.rawOcrName}`}</Text>
        )}
      </View>
      <View>
        <Text style={pageStyles.fieldLabel}>가격</Text>
        <PriceField
          label="가격"
          placeholder="예: 7000"
          autoFocus={initialField === 'price'}
          price={form.price}
          typed={form.unreadPrice}
          onChange={(price, typed) => onChange({ ...form, price, unreadPrice: price === null ? typed : '' })}
        />
      </View>
      {TEXTS.map(textField)}
      <View>
        <Text style={pageStyles.fieldLabel}>주문 방식 설정</Text>
        <View style={styles.chips}>{MODES.map((mode) => chip(mode))}</View>
      </View>
      <View>
        <Text style={pageStyles.fieldLabel}>추가 주문 안내</Text>
        <View style={styles.chips}>{EXTRAS.map(([mode, label, needs]) => chip([mode, label], form[needs]))}</View>
      </View>
    </>
  );
}

interface ModeChipProps {
  label: string;
  isOn: boolean;
  isUsable: boolean;
  onPress: () => void;
}

function ModeChip({ label, isOn, isUsable, onPress }: ModeChipProps) {
  const isShownOn = isOn && isUsable;
  return (
    <HighlightPressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isShownOn}
      disabled={!isUsable}
      opacity={0.7}
      style={[styles.chip, isShownOn && styles.on, !isUsable && styles.off]}
      onPress={onPress}
    >
      <Text style={[styles.chipText, isShownOn && styles.onText]}>{`${isShownOn ? '✓ ' : ''}${label}`}</Text>
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 22,
  },
  on: { borderColor: EVENT_ADD_UI.primary, backgroundColor: EVENT_ADD_UI.primarySurface },
  off: { opacity: 0.4 },
  chipText: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: EVENT_ADD_UI.text },
  onText: { color: EVENT_ADD_UI.primaryText },
});
