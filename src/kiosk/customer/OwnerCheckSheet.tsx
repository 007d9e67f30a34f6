/*
 * Lets an owner confirm a product or go on to edit it, in a sheet that closes with a reason.
 * Approval and the close button go straight to `closeWithReason`; the edit buttons first leave
 * their editor in `whenGone` through `handOver`. The sheet's dismissal then brings both paths
 * together in `dismissed`, which logs, tells the parent and opens what was left. `OwnerPhoto` and
 * `SpokenEdit` draw parts of the body and do not take part in that.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { priceText } from '@/menu/menuPrice';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { BottomSheet } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CatalogueKind, KioskProduct } from './catalogue';
import { logDetailClosing } from './detailClosing';
import { getOwnerCardTone } from './packageTone';
import { SheetAction } from './SheetAction';
import { SheetHeader } from './SheetHeader';
import { Steady } from './steadyHands';
import { useDetailSheet } from './useDetailSheet';

interface OwnerCheckSheetProps {
  /**
   * Matters for the photo alone: a package picture is shown whole, a dish gets the shaded layout.
   */
  kind: CatalogueKind;
  /** Null while none is open. */
  product: KioskProduct | null;
  /** Without a field the owner chooses what to change. */
  onQuickEdit: (field?: 'name' | 'price') => void;
  onQuickPhotoEdit: () => void;
  /**
   * Called on each dismissal, also when an editor is about to open.
   */
  onDismiss: () => void;
}

/** Shows an owner one product large, to be found right or to be put right. */
export function OwnerCheckSheet(props: OwnerCheckSheetProps) {
  const { kind, product, onQuickEdit, onQuickPhotoEdit, onDismiss } = props;
  const { sheet, closeWithReason, takeReason } = useDetailSheet(product !== null);
  // A ref, because the action has to survive until the dismissal without causing a render. An
  // empty function stands for nothing to open, so it can be called without a check.
  const whenGone = useRef<() => void>(() => {});

  /** The editors are sheets of their own: they open when this one has left. */
  const handOver = (open: () => void) => () => {
    // Stored before closing starts, so it is there when the dismissal arrives. A press on the
    // price leaves `onQuickEdit('price')` here, closes with `edit`, and that call runs last in
    // `dismissed`.
    whenGone.current = open;
    closeWithReason('edit');
  };
  const dismissed = () => {
    // The action is copied out before the ref is cleared; reading it afterwards would give the
    // empty function and no editor would open.
    const [reason, open] = [takeReason(), whenGone.current];
    // Without this, a later plain close would open the editor of an earlier press again.
    whenGone.current = () => {};
    // Going to an editor is a step onward and not the end of the check, so it is left out of the
    // closing log.
    if (reason !== 'edit') logDetailClosing(product?.name ?? '', reason);
    // The parent hears of the dismissal before the editor opens. In the other order, its handling
    // of the dismissal would come after the request to open.
    onDismiss();
    open();
  };

  // Worked out even without a product, from an empty name, because the footer button is drawn in
  // that case too and needs a colour.
  const tone = getOwnerCardTone(product?.name ?? '');
  return (
    <BottomSheet
      ref={sheet}
      onDismiss={dismissed}
      footer={
        <Steady>
          <SheetAction label="이 내용 맞아요" color={tone.accent} onPress={() => closeWithReason('approved')} />
        </Steady>
      }
    >
      {product && (
        <Steady style={styles.page}>
          <SheetHeader
            title={`${product.name} 확인`}
            closeLabel={`${product.name} 확인 닫기`}
            onClose={() => closeWithReason('button')}
          />
          <OwnerPhoto kind={kind} product={product} />
          <Text style={styles.text}>사진이 상품을 잘 보여주는지 확인해 주세요.</Text>
          <HighlightPressable
            opacity={0.7}
            style={[styles.outlined, { borderColor: tone.border }]}
            onPress={handOver(onQuickPhotoEdit)}
          >
            <Text style={[styles.action, { color: tone.accent }]}>마음에 안 들면 직접 사진 찍기</Text>
          </HighlightPressable>
          <View style={[styles.card, { borderColor: tone.border, backgroundColor: tone.soft }]}>
            <Text accessibilityRole="header" style={[styles.cardTitle, { color: tone.accent }]}>
              상품 정보
            </Text>
            <HighlightPressable
              accessibilityLabel={`이름 ${product.name} 고치기`}
              opacity={0.6}
              style={styles.field}
              onPress={handOver(() => onQuickEdit('name'))}
            >
              <Text style={styles.name}>{product.name}</Text>
            </HighlightPressable>
            <HighlightPressable
              accessibilityLabel={`가격 ${priceText(product.price)} 고치기`}
              opacity={0.6}
              style={styles.field}
              onPress={handOver(() => onQuickEdit('price'))}
            >
              <Text style={[styles.price, { color: tone.accent }]}>{priceText(product.price)}</Text>
            </HighlightPressable>
            <Text style={styles.text}>{product.texts.intro}</Text>
            {product.description !== '' && <Text style={styles.text}>{product.description}</Text>}
            <HighlightPressable
              opacity={0.8}
              style={[styles.filled, { backgroundColor: tone.accent }]}
              onPress={handOver(() => onQuickEdit())}
            >
              <Text style={[styles.action, styles.onColor]}>제목·가격 고치기</Text>
            </HighlightPressable>
          </View>
          <SpokenEdit border={tone.border} accent={tone.accent} />
        </Steady>
      )}
    </BottomSheet>
  );
}

/**
 * Both forms share the same frame of fixed height, so the rest of the sheet sits equally high for
 * each.
 */
function OwnerPhoto({ kind, product }: { kind: CatalogueKind; product: KioskProduct }) {
  // `contain` shows the entire picture without cropping, and name and price are not laid over it.
  // A package without a picture falls through to the dish layout.
  if (kind === 'incentive_package' && product.picture) {
    return <Picture source={product.picture} contentFit="contain" style={styles.photo} />;
  }
  // The order of the children is the order of the layers: picture, shade, then text. The shade
  // darkens the picture so that white text stays readable, and it would cover the text if it came
  // last.
  return (
    <View style={styles.photo}>
      <DishPicture dish={product} size={220} style={styles.whole} />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <View style={styles.over}>
        <Text style={styles.label}>AI가 준비한 상품 사진</Text>
        <Text numberOfLines={2} style={[styles.name, styles.onColor]}>
          {product.name}
        </Text>
        <Text style={[styles.price, styles.onColor]}>{priceText(product.price)}</Text>
      </View>
    </View>
  );
}

/** Nothing listens here: the press says what to do instead. */
function SpokenEdit({ border, accent }: { border: string; accent: string }) {
  // Set by the first press and not cleared again, so the answer stays until the component
  // unmounts. Further presses change nothing.
  const [isAsked, setIsAsked] = useState(false);
  // The answer has the `status` role, so that assistive technology can announce it when it
  // appears.
  return (
    <View style={[styles.card, { borderColor: border }]}>
      <Text accessibilityRole="header" style={[styles.cardTitle, { color: accent }]}>
        말로 고치기
      </Text>
      <Text style={styles.text}>버튼을 누르고 “이름을 ○○로, 가격을 ○○원으로 바꿔줘”처럼 말씀하세요.</Text>
      <HighlightPressable
        opacity={0.7}
        style={[styles.outlined, { borderColor: border }]}
        onPress={() => setIsAsked(true)}
      >
        <Text style={[styles.action, { color: accent }]}>눌러서 말하기</Text>
      </HighlightPressable>
      {isAsked && (
        <Text role="status" style={styles.text}>
          현재 환경에서는 브라우저 음성 인식 대신 텍스트 수정으로 이어집니다.
        </Text>
      )}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * Has to stand above the styles, which spread it while the module loads. `as const` keeps values
 * such as `'center'` as literal types, as the style types require.
 */
const button = { alignItems: 'center', justifyContent: 'center', minHeight: 48, borderRadius: radius.input } as const;

/**
 * `name` and `action` are followed by `onColor` where they lie on a picture or a filled button;
 * the later entry wins, so the text turns white there.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.lg, paddingHorizontal: 20, paddingBottom: spacing.lg },
  photo: { height: 220, borderRadius: radius.input, overflow: 'hidden', backgroundColor: colors.background },
  whole: { width: '100%', height: '100%', borderRadius: 0 },
  shade: { backgroundColor: 'rgba(15,18,32,0.42)' },
  over: { position: 'absolute', left: spacing.lg, right: spacing.lg, bottom: spacing.lg },
  label: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: '#fff' },
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.input },
  cardTitle: { fontSize: 16, lineHeight: 23, fontWeight: '800' },
  field: { justifyContent: 'center', minHeight: 44 },
  name: { fontSize: 22, lineHeight: 30, fontWeight: '800', color: colors.ink },
  price: { fontSize: 20, lineHeight: 28, fontWeight: '800' },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  outlined: { ...button, borderWidth: 1, backgroundColor: colors.surface },
  filled: button,
  action: { fontSize: 15, lineHeight: 22, fontWeight: '800' },
  onColor: { color: '#fff' },
});
