import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSameData } from '@/core/values/canonicalText';
import { Fold } from '@/ui/controls/Fold';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CatalogueRow, RowButton } from './CatalogueRow';
import type { Catalogue, CatalogueKind, KioskProduct } from './catalogue';
import { OwnerCheckSheet } from './OwnerCheckSheet';
import { OWNER_VIEW_COPY } from './orderViewCopy';

/** What an owner can do about a product, each by its place on the board. */
interface OwnerActions {
  /** Without a field the owner chooses what to change. */
  onEditMenuItem: (place: number, field?: 'name' | 'price') => void;
  onEditMenuPhoto: (place: number) => void;
  onAddMenuItem?: () => void;
  /** What a product lacks to be sold; empty for nothing. */
  missingOf?: (place: number) => string;
}

interface OwnerOrderViewProps {
  store: { name: string; address: string; phone: string };
  catalogue: Catalogue;
  /** Absent while the board is only to be looked at. */
  actions?: OwnerActions;
}

/** A shop's board before its customers see it. It stands within a page of its owner's, which scrolls it. */
export function OwnerOrderView({ store, catalogue, actions }: OwnerOrderViewProps) {
  const { kind, products } = catalogue;
  const [openPlace, setOpenPlace] = useState<number | null>(null);
  const copy = OWNER_VIEW_COPY[kind];
  const newest = useRef(actions);
  useEffect(() => {
    newest.current = actions;
  });
  const [does] = useState<RowActions>(() => ({
    open: setOpenPlace,
    edit: (place, field) => newest.current?.onEditMenuItem(place, field),
    changePhoto: (place) => newest.current?.onEditMenuPhoto(place),
  }));
  const onOpened = (act: (place: number) => void) => () => openPlace !== null && act(openPlace);
  return (
    <View style={styles.board}>
      {/* Who looks through the dishes knows the shop: it takes one line. */}
      <Fold
        isNoteBeside
        title={store.name}
        note={`${kind === 'menu' ? '전체 메뉴' : '인센티브 패키지'} ${products.length}개`}
      >
        <View style={styles.about}>
          <Text style={styles.text}>{actions ? copy.edited : copy.read}</Text>
          {store.address !== '' && <Text style={styles.text}>{`주소 · ${store.address}`}</Text>}
          {store.phone !== '' && <Text style={styles.text}>{`전화 · ${store.phone}`}</Text>}
          <Text style={styles.text}>
            {actions ? '각 메뉴 행에서 사진 바꾸기 또는 내용 수정을 바로 실행할 수 있습니다.' : copy.readHint}
          </Text>
        </View>
      </Fold>
      {actions?.onAddMenuItem && <LineButton isAccent text="+ 메뉴 수동 추가" onPress={actions.onAddMenuItem} />}
      {products.map((product, place) => (
        <OwnerRow
          // biome-ignore lint/suspicious/noArrayIndexKey: a shop may give two products the same number
          key={place}
          {...{ kind, product, place }}
          missing={actions?.missingOf?.(place) ?? ''}
          does={actions && does}
        />
      ))}
      {actions && (
        <OwnerCheckSheet
          kind={kind}
          product={(openPlace !== null && products[openPlace]) || null}
          onQuickEdit={(field) => onOpened((place) => actions.onEditMenuItem(place, field))()}
          onQuickPhotoEdit={onOpened(actions.onEditMenuPhoto)}
          onDismiss={() => setOpenPlace(null)}
        />
      )}
    </View>
  );
}

/** Stay the same however often the board is drawn. */
interface RowActions {
  open: (place: number) => void;
  edit: OwnerActions['onEditMenuItem'];
  changePhoto: OwnerActions['onEditMenuPhoto'];
}

interface OwnerRowProps {
  kind: CatalogueKind;
  product: KioskProduct;
  place: number;
  missing: string;
  does?: RowActions;
}

/** A long menu changes in one place at a time, and its products are read anew with each change. */
const OwnerRow = memo(
  ({ kind, product, place, missing, does }: OwnerRowProps) => (
    <CatalogueRow
      kind={kind}
      product={product}
      onOpen={does && (() => does.open(place))}
      actions={
        does && (
          <>
            <Missing
              text={missing}
              name={product.name}
              onPress={() => does.edit(place, product.price === null ? 'price' : 'name')}
            />
            <RowButton
              text="사진 바꾸기"
              label={`${product.name} 사진 바꾸기`}
              onPress={() => does.changePhoto(place)}
            />
            <RowButton text="내용 수정" label={`${product.name} 내용 수정`} onPress={() => does.edit(place)} />
          </>
        )
      }
    />
  ),
  (one, other) =>
    one.kind === other.kind &&
    one.place === other.place &&
    one.missing === other.missing &&
    one.does === other.does &&
    isSameData(one.product, other.product),
);

function Missing({ text, name, onPress }: { text: string; name: string; onPress: () => void }) {
  if (!text) return null;
  return (
    <HighlightPressable accessibilityLabel={`${name} ${text}`} opacity={0.7} style={styles.missing} onPress={onPress}>
      <Text style={styles.missingText}>{text}</Text>
    </HighlightPressable>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  board: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  about: { gap: spacing.xs, paddingBottom: spacing.md },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  missing: {
    width: '100%',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.md,
    borderRadius: 14,
    backgroundColor: colors.warningSurface,
  },
  missingText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
});
