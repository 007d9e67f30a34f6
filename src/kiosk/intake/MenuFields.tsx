/*
 * Lets a merchant correct a menu's name and price in place. Nothing typed is held here: each
 * change goes straight into the shared draft, and the new value returns through the `menu` prop.
 */
import { StyleSheet, View } from 'react-native';
import type { KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import { PriceField } from '@/ui/controls/PriceField';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { editDraft } from './intakeState';
import { priceMenuCandidate, renameMenuCandidate } from './menuCandidates';

/**
 * Replaces the menu with this id and keeps the other entries as the same objects. It works on the
 * draft that `editDraft` passes in, not on the rendered menu, so other changes to the board aren't
 * overwritten. An id that is no longer there changes no menu.
 */
const change = (id: string, changed: (menu: KioskSourceMenu) => KioskSourceMenu): void =>
  editDraft((draft) => ({ ...draft, menus: draft.menus.map((menu) => (menu.id === id ? changed(menu) : menu)) }));

interface MenuFieldsProps {
  menu: KioskSourceMenu;
  /** Counted from 1. */
  position: number;
  /**
   * Locks both fields, so that nothing is typed while the board is being saved.
   */
  isBusy: boolean;
}

/** What a merchant can put right about a menu. */
export function MenuFields({ menu: { id, name, price }, position, isBusy }: MenuFieldsProps) {
  // The name takes the focus as soon as the fields appear. A missing price is passed on as null,
  // which is how the price field is told that it is empty.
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
      <View style={styles.price}>
        <PriceField
          label={`${position}번 메뉴 가격 수정`}
          placeholder="가격"
          price={price ?? null}
          editable={!isBusy}
          onChange={(typed) => change(id, (menu) => priceMenuCandidate(menu, typed))}
        />
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * Name and price share the free width 4 to 3: of 350 points, 200 go to the name and 150 to the
 * price.
 */
const styles = StyleSheet.create({
  fields: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  field: {
    minWidth: 0,
    minHeight: 52,
    paddingHorizontal: spacing.md,
    borderWidth: 1.5,
    borderColor: colors.accent,
    borderRadius: 12,
    fontSize: 16,
    color: colors.ink,
  },
  name: { flex: 4 },
  price: { flex: 3 },
});
