/*
 * Lists the dishes of a menu, open for choosing or folded down to the chosen one. DishRows works
 * out which rows are visible and passes each to DishRow, which draws it as plain text, a radio
 * option or a folded row that can be expanded. Whether the list is open and which dish is chosen
 * belong to the parent; the one thing remembered here is that the whole list was asked for.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { wonText } from '@/core/values/money';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';

/**
 * How many dishes an open list shows before the rest is asked for.
 */
const SHOWN = 8;

interface DishRowsProps {
  dishes: readonly MiniHomeMenuItem[];
  /** The dish that the event is about. */
  chosen?: MiniHomeMenuItem;
  /** Closed, the chosen dish stands alone. */
  isOpen: boolean;
  /** Without it the dishes are only shown. */
  onPress?: (dish: MiniHomeMenuItem) => void;
}

/** The dishes of a kiosk, one of which becomes the event's. */
export function DishRows({ dishes, chosen, isOpen, onPress }: DishRowsProps) {
  // Nothing sets it back, so a list that is folded and opened again still shows every dish.
  const [isWhole, setIsWhole] = useState(false);
  // The chosen dish is kept in any case, also beyond the first rows. With 12 dishes and the chosen
  // one at place 10, an open list shows places 0 to 7 and 10, which leaves 3 for the button. The
  // comparison is by identity, so chosen must be an object out of dishes; folded without one, the
  // list is empty.
  const shown = dishes.filter((dish, place) => (isOpen ? isWhole || place < SHOWN : false) || dish === chosen);
  const more = dishes.length - shown.length;
  return (
    <View accessibilityRole={onPress && isOpen ? 'radiogroup' : undefined} style={styles.rows}>
      {/* The pressed row stays while the others go, or a keyboard would lose its place. */}
      {shown.map((dish) => (
        <DishRow
          key={dish.id}
          dish={dish}
          isChosen={dish === chosen}
          isOpen={isOpen}
          onPress={onPress && (() => onPress(dish))}
        />
      ))}
      {isOpen && more > 0 && (
        <HighlightPressable style={styles.more} opacity={0.6} onPress={() => setIsWhole(true)}>
          <Text style={styles.moreText}>{`메뉴 ${more}개 더 보기`}</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

interface DishRowProps {
  dish: MiniHomeMenuItem;
  isChosen: boolean;
  isOpen: boolean;
  onPress?: () => void;
}

function DishRow({ dish: { name, unitPrice }, isChosen, isOpen, onPress }: DishRowProps) {
  // A missing price and a price of 0 both give an empty text, which is then left out of the row
  // and of its label.
  const price = unitPrice ? wonText(unitPrice) : '';
  const texts = (
    <View style={styles.texts}>
      <Text style={styles.name}>{name}</Text>
      {price !== '' && <Text style={styles.price}>{price}</Text>}
    </View>
  );
  // Without a press handler there is nothing to choose, so the row gets neither an icon nor a
  // role.
  if (!onPress) return <View style={styles.row}>{texts}</View>;
  const icon = isChosen ? 'check-circle' : 'radio-button-unchecked';
  return (
    <HighlightPressable
      {...(isOpen ? { accessibilityRole: 'radio', 'aria-checked': isChosen } : { 'aria-expanded': false })}
      accessibilityLabel={[name, price].filter(Boolean).join(' · ')}
      style={[styles.row, isChosen && styles.chosen]}
      opacity={0.7}
      onPress={onPress}
    >
      <Icon name={icon} color={isChosen ? EVENT_ADD_UI.primary : EVENT_ADD_UI.placeholder} />
      {texts}
      {!isOpen && <Icon name="expand-more" color={EVENT_ADD_UI.muted} />}
    </HighlightPressable>
  );
}

/**
 * Each row has a border, transparent until it is chosen, so that choosing one doesn't change its
 * height.
 */
const styles = StyleSheet.create({
  rows: { marginTop: 8 },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: 'transparent',
  },
  chosen: { paddingHorizontal: 12, borderColor: EVENT_ADD_UI.primary, backgroundColor: EVENT_ADD_UI.primarySurface },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  name: { flexShrink: 1, minWidth: 0, fontSize: 17, lineHeight: 25, fontWeight: '700', color: EVENT_ADD_UI.text },
  // At the end of its line, also where a long name has left none for it.
  price: { marginLeft: 'auto', fontSize: 17, lineHeight: 25, fontWeight: '700', color: EVENT_ADD_UI.text },
  more: { minHeight: 48, justifyContent: 'center' },
  moreText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.muted },
});
