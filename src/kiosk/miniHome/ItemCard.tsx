/*
 * Draws one menu item that customers can count and that the merchant, when `editing` is given, can
 * also change. Item, quantity and drawing state come in as props and changes go out through
 * callbacks, so the card shows a change once its parent passes the new item down. Its only own
 * state is which sheet is open: pressing the name, price or facts sets it, `ItemSheet` turns it
 * into a form, and closing sets it back to null.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { readText } from '@/core/values/read';
import { FROM_HERE } from '@/menu/menuLines';
import { isUnnamed } from '@/menu/menuName';
import { OWNERS_PRICE, priceText } from '@/menu/menuPrice';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { type ShownDish, showDish } from '@/menu/pictures/shownDish';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { QuantityStepper } from '../customer/QuantityStepper';
import { FieldsSheet } from './FieldsSheet';
import { PriceSheet } from './PriceSheet';
import type { ShopPage } from './shopPage';
import { getMiniHomeTemplate, type MiniHomeTemplate } from './templates';

/**
 * One value holds the open sheet, so two of them can't be open at the same time.
 */
type Sheet = 'name' | 'price' | 'facts';

interface ItemCardProps {
  item: MiniHomeMenuItem;
  page: ShopPage;
  qty: number;
  /**
   * Receives a step and not the new quantity; the parent does the counting and passes `qty` back.
   */
  onCount: (step: 1 | -1) => void;
  /** A picture of it is being made. */
  isDrawn: boolean;
  /** What the merchant can do with it. */
  editing?: {
    /**
     * Gets just the fields that were changed, to be merged into the item by the parent.
     */
    onChange: (changes: Partial<MiniHomeMenuItem>) => void;
    onPicture: () => void;
    onDraw: () => void;
    onStartEvent: () => void;
  };
}

/**
 * `as const` keeps the key as the literal 'name', which `FieldsSheet` takes as its `Key`; that is
 * why the saved record has a typed `name`.
 */
const NAME = [{ key: 'name', label: '메뉴명', maxLength: 40 }] as const;

export function ItemCard({ item, page, qty, onCount, isDrawn, editing }: ItemCardProps) {
  // Null means no sheet. It is set by the pressable lines below and cleared by the `onClose` of
  // `ItemSheet`.
  const [sheet, setSheet] = useState<Sheet | null>(null);
  const { unitLabel, label, extraFields } = getMiniHomeTemplate(page.categoryKey);
  const { name, unitPrice, extra } = item;
  // Asks for a dish by name alone, with null for the picture, and gives the shop's name and
  // category as context. The result also supplies everything about `dish` except a picture of the
  // item's own.
  const standIn = showDish(name, null, { storeName: page.businessName, category: label });
  // The merchant's own picture counts, though only this phone may be able to open it.
  const dish = { ...standIn, picture: item.imageUri ?? standIn.picture };
  const disclosure = item.imageUri ? item.imageDisclosure : standIn.disclosure;
  // Only the merchant sees an unknown price as "미입력", since there the line is also the button for
  // filling it in. Customers get whatever `priceText` makes of null. A price of 0 is a known price
  // and goes through `priceText` in both cases.
  const price = `${unitLabel} ${editing && unitPrice === null ? '미입력' : priceText(unitPrice)}`;
  // `unitPrice &&` lets null through as null, where a plain product would turn it into 0 and make
  // an unknown price look free. With a price of 4500 and a quantity of 2, `priceText` gets 9000.
  // At quantity 0 the text is empty, which the lines below use as the sign that there is no total.
  const total = qty > 0 ? `합계 ${priceText(unitPrice && unitPrice * qty)}` : '';
  // Customers see the total in place of the price as soon as they count one. The merchant's price
  // stays put, because it is the button that opens the price sheet, and the total goes below the
  // stepper. Only a `qtyAvailable` of exactly 0 replaces the stepper with "품절"; an unset one
  // doesn't. The event button needs a name and a price that is neither null nor 0.
  return (
    <View style={styles.card}>
      <ItemPicture {...{ item, dish, isDrawn, editing }} />
      <View style={styles.body}>
        {editing && isUnnamed(name) ? (
          <HighlightPressable
            accessibilityLabel={`${name}, 메뉴명 입력`}
            opacity={0.6}
            style={styles.line}
            onPress={() => setSheet('name')}
          >
            <Text style={[styles.name, styles.asked]}>메뉴명 입력</Text>
          </HighlightPressable>
        ) : (
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        )}
        {/* Its room is kept: a picture that comes late would move the price away from under a finger. */}
        <Text numberOfLines={1} style={styles.disclosure}>
          {disclosure || '\u00A0'}
        </Text>
        {editing ? (
          <HighlightPressable
            accessibilityLabel={`${name} ${price}, 고치기`}
            opacity={0.6}
            style={styles.line}
            onPress={() => setSheet('price')}
          >
            <Text style={[styles.price, styles.link]}>{price}</Text>
          </HighlightPressable>
        ) : (
          <Text style={[styles.price, total !== '' && styles.total]}>{total || price}</Text>
        )}
        {item.description?.includes(FROM_HERE) && <Text style={styles.fact}>{FROM_HERE}</Text>}
        {extraFields.map(({ key, label }) => {
          // An empty fact gives false, which React doesn't render, so customers see no label
          // without a value. The merchant can still reach such a fact through the button that
          // follows the list.
          const fact = readText(extra, key);
          return fact !== '' && <Text key={key} style={styles.fact}>{`${label}: ${fact}`}</Text>;
        })}
        {editing && (
          <HighlightPressable
            accessibilityLabel={`${name} ${t('RM_MINIHOMEPAGE_DAB24BD8')}`}
            opacity={0.6}
            style={styles.line}
            onPress={() => setSheet('facts')}
          >
            <Text style={styles.link}>{t('RM_MINIHOMEPAGE_DAB24BD8')}</Text>
          </HighlightPressable>
        )}
        <View style={styles.count}>
          {item.qtyAvailable === 0 ? (
            <Text style={styles.soldOut}>품절</Text>
          ) : (
            <QuantityStepper name={name} qty={qty} onChange={onCount} />
          )}
        </View>
        {editing && total !== '' && <Text style={[styles.price, styles.total, styles.below]}>{total}</Text>}
        {editing && !!unitPrice && !isUnnamed(name) && (
          <HighlightPressable
            accessibilityLabel={`${name} ${t('KIOSK_EVENT_REGISTER_ITEM')}`}
            opacity={0.7}
            style={styles.event}
            onPress={editing.onStartEvent}
          >
            <Text style={styles.eventText}>{t('KIOSK_EVENT_REGISTER_ITEM')}</Text>
          </HighlightPressable>
        )}
      </View>
      {editing && (
        <ItemSheet
          item={item}
          open={sheet}
          onChange={editing.onChange}
          onClose={() => setSheet(null)}
          extraFields={extraFields}
        />
      )}
    </View>
  );
}

/**
 * Takes the types from the card's own props, so the two can't drift apart.
 */
type ItemPictureProps = Pick<ItemCardProps, 'item' | 'isDrawn' | 'editing'> & { dish: ShownDish };

/**
 * Stacks layers over the picture, and later siblings lie on top. The shade with the spinner comes
 * first, then a pressable that covers the whole picture, then the small draw button. Moved before
 * the covering one, the draw button would lose its touches to it. While a picture is being made
 * only drawing is disabled; choosing a picture still works.
 */
function ItemPicture({ item, dish, isDrawn, editing }: ItemPictureProps) {
  return (
    <View>
      <DishPicture dish={dish} size={PICTURE} style={styles.picture} />
      {isDrawn && (
        <View style={styles.drawn} aria-label={`${item.name} 사진을 만드는 중`}>
          <ActivityIndicator color="#fff" />
        </View>
      )}
      {editing && (
        <>
          <HighlightPressable
            accessibilityLabel={`${item.name} ${t('RM_MINIHOMEPAGE_37B5F281')}`}
            opacity={0.7}
            style={styles.overPicture}
            onPress={editing.onPicture}
          >
            <Text style={styles.badge}>{t('RM_MINIHOMEPAGE_37B5F281')}</Text>
          </HighlightPressable>
          <HighlightPressable
            accessibilityLabel={`${item.name} ${t('RM_ADVERTISERGUIDE_90080AD5')}`}
            disabled={isDrawn}
            opacity={0.7}
            hitSlop={8}
            style={styles.draw}
            onPress={editing.onDraw}
          >
            <Text style={styles.drawText}>{t('RM_ADVERTISERGUIDE_90080AD5')}</Text>
          </HighlightPressable>
        </>
      )}
    </View>
  );
}

/**
 * `ItemSheet` keeps no state of its own: `open` comes from the card, and `onClose` is how the card
 * learns that it must be cleared.
 */
interface ItemSheetProps {
  item: MiniHomeMenuItem;
  /** Null while nothing is being changed. */
  open: Sheet | null;
  extraFields: MiniHomeTemplate['extraFields'];
  onChange: (changes: Partial<MiniHomeMenuItem>) => void;
  onClose: () => void;
}

/** Where the merchant changes one thing about the item. */
function ItemSheet({ item: { unitPrice, extra }, open, extraFields, onChange, onClose }: ItemSheetProps) {
  // The cases cover the whole of `Sheet` and null. A new kind of sheet needs a case here, or
  // nothing would show for it.
  switch (open) {
    // Rendering nothing unmounts the form and drops what was typed, so the next opening starts
    // from the item as it is then.
    case null:
      return null;
    // The card offers this only while the item counts as unnamed. The field therefore starts empty
    // instead of showing the placeholder name, and a text of nothing but spaces is dropped: "
    // Latte " is saved as "Latte", while "   " leaves the item alone.
    case 'name':
      return (
        <FieldsSheet
          title="메뉴명 입력"
          fields={NAME}
          values={{ name: '' }}
          onSave={(typed) => typed.name.trim() && onChange({ name: typed.name.trim() })}
          onClose={onClose}
        />
      );
    // Price and source go out in one change, so a price typed here is marked as the owner's at the
    // same moment. An emptied price is saved as null, after which the card shows "미입력" again and
    // hides the event button.
    case 'price':
      return (
        <PriceSheet
          price={unitPrice}
          onSave={(price) => onChange({ unitPrice: price, priceSource: OWNERS_PRICE })}
          onClose={onClose}
        />
      );
    // The typed facts are spread over the present `extra`, so entries that the template has no
    // field for survive. With { a: '1', b: '2' } and a form for b alone, typing 3 saves { a: '1',
    // b: '3' }. A cleared field is stored as '', which the card then leaves out.
    case 'facts':
      return (
        <FieldsSheet
          title={t('RM_MINIHOMEPAGE_DAB24BD8')}
          fields={extraFields}
          values={Object.fromEntries(extraFields.map(({ key }) => [key, readText(extra, key)]))}
          onSave={(facts) => onChange({ extra: { ...extra, ...facts } })}
          onClose={onClose}
        />
      );
  }
}

/**
 * Declared below its user, which works because `ItemPicture` reads it only when it renders, after
 * the module has run to its end. Code that runs at load time above this line couldn't use it.
 */
const PICTURE = 132;
const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 20, overflow: 'hidden', backgroundColor: colors.surface },
  picture: { width: '100%', borderRadius: 0 },
  drawn: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(23,26,43,0.35)',
  },
  overPicture: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', justifyContent: 'flex-end', padding: spacing.sm },
  badge: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 17,
    fontWeight: '700',
    color: '#fff',
    backgroundColor: 'rgba(23,26,43,0.78)',
  },
  draw: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    justifyContent: 'center',
    minHeight: 30,
    paddingHorizontal: 10,
    borderRadius: 15,
    backgroundColor: '#1D5FD1',
  },
  drawText: { fontSize: 12, lineHeight: 17, fontWeight: '800', color: '#fff' },
  body: { gap: 2, padding: spacing.md },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  disclosure: { fontSize: 12, lineHeight: 17, color: colors.muted },
  asked: { color: colors.accent, textDecorationLine: 'underline' },
  line: { minHeight: 36, justifyContent: 'center', alignItems: 'flex-start' },
  price: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  link: { fontSize: 14, lineHeight: 20, color: colors.secondary, textDecorationLine: 'underline' },
  fact: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  count: { marginTop: spacing.sm, alignItems: 'center' },
  soldOut: { fontSize: 15, lineHeight: 40, fontWeight: '800', color: colors.secondary },
  total: { color: colors.accent },
  below: { textAlign: 'center' },
  event: {
    marginTop: spacing.sm,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: 12,
  },
  eventText: { fontSize: 14, lineHeight: 20, fontWeight: '800', color: colors.accent },
});
