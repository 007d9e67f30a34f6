import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { thousandsSeparator } from '@/core/values/money';
import { MENU_REVIEW_LABEL } from '@/menu/menuName';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { StepTextField } from '../components/StepTextField';
import { startStyles } from '../kioskStart/startStyles';
import { pageStyles } from '../styles/pageStyles';
import { missingOf } from './approveMenu';

interface MenuItemFormProps {
  item: MiniHomeMenuItem;
  onKeep: (item: MiniHomeMenuItem) => void;
  /** Absent for an item that isn't on the menu yet. */
  onRemove?: (item: MiniHomeMenuItem) => void;
}

/** Where an item of the menu is put right, or written. */
export function MenuItemForm({ item, onKeep, onRemove }: MenuItemFormProps) {
  const [name, setName] = useState(item.name === MENU_REVIEW_LABEL ? '' : item.name);
  const [unitPrice, setUnitPrice] = useState(item.unitPrice);
  const missing = missingOf({ name, unitPrice });
  return (
    <View style={styles.form}>
      <Text role="heading" style={pageStyles.cardTitle}>
        {onRemove ? '메뉴 수정' : '메뉴 추가'}
      </Text>
      <StepTextField label="메뉴명" placeholder="아메리카노" maxLength={40} value={name} onChangeText={setName} />
      <StepTextField
        label="가격"
        placeholder="4,500"
        unit="원"
        keyboardType="number-pad"
        value={unitPrice > 0 ? thousandsSeparator(unitPrice) : ''}
        onChangeText={(text) => setUnitPrice(Number(text.replace(/\D/g, '').slice(0, 8)))}
      />
      <HighlightPressable
        style={[startStyles.filled, missing !== '' && startStyles.disabled]}
        opacity={0.9}
        disabled={missing !== ''}
        onPress={() => onKeep({ ...item, name: name.trim(), unitPrice })}
      >
        <Text style={startStyles.filledText}>{missing || '저장'}</Text>
      </HighlightPressable>
      {onRemove && (
        <HighlightPressable style={startStyles.outlined} opacity={0.7} onPress={() => onRemove(item)}>
          <Text style={startStyles.outlinedText}>이 메뉴 숨기기</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 16, padding: 20, paddingTop: 0 } });
