import { StyleSheet, View } from 'react-native';
import type { KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { editDraft } from './intakeState';
import { priceMenuCandidate, renameMenuCandidate } from './menuCandidates';

const change = (id: string, changed: (menu: KioskSourceMenu) => KioskSourceMenu): void =>
  editDraft((draft) => ({ ...draft, menus: draft.menus.map((menu) => (menu.id === id ? changed(menu) : menu)) }));

interface MenuFieldsProps {
  menu: KioskSourceMenu;
  /** Counted from 1. */
  position: number;
  isBusy: boolean;
}

/** What a merchant can put right about a menu. */
export function MenuFields({ menu: { id, name, price }, position, isBusy }: MenuFieldsProps) {
  return (
    <View style={styles.fields}>
      <TextInput
        autoFocus
        accessibilityLabel={`${position}번 메뉴명 수정`}
        placeholder="메뉴명"
        value={name}
        editable={!isBusy}
        onChangeText={(typed) => change(id, (menu) => renameMenuCandidate(menu, typed))}
        style={[styles.field, styles.name]}
      />
      <TextInput
        accessibilityLabel={`${position}번 메뉴 가격 수정`}
        placeholder="가격"
        keyboardType="number-pad"
        maxLength={9}
        value={price == null ? '' : String(price)}
        editable={!isBusy}
        onChangeText={(typed) => change(id, (menu) => priceMenuCandidate(menu, typed))}
        style={[styles.field, styles.price]}
      />
      <Text style={styles.unit}>원</Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  field: {
    minWidth: 0,
    minHeight: 48,
    paddingHorizontal: spacing.md,
    borderWidth: 1.5,
    borderColor: colors.accent,
    borderRadius: 12,
    fontSize: 16,
    color: colors.ink,
  },
  name: { flex: 3 },
  price: { flex: 2, textAlign: 'right' },
  unit: { fontSize: 15, color: colors.secondary },
});
