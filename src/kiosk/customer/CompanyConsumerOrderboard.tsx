/*
 * Shows the products of the company or shop behind an event. The board is either handed in or
 * loaded by the event's id, and both come down to the same `Board` shape. Its menu items are read
 * into a catalogue, whose prices decide the view: with at least one known price the order view
 * opens, with none a list where products can be marked. Those marks live in the list's own state
 * and are lost when it closes. Without items a message takes the place of both.
 */
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnswer } from '@/core/loading';
import type { EventId } from '@/core/records/event';
import type { EventPageModel } from '@/event/eventRecord';
import { hasEvent, loadEventPage } from '@/event/loadEventPage';
import { visitTargetOf } from '@/event/visitTargetOf';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { PictureNote } from '@/ui/pictures/PictureNote';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CustomerKioskParams } from '../routeParams';
import { CompanyProductPhoto } from './CompanyProductPhoto';
import { CustomerKioskOrderView } from './CustomerKioskOrderView';
import { type KioskProduct, readCatalogue } from './catalogue';
import { addressOf } from './orderboardMedia';
import { storeOf } from './orderViewCopy';
import { VirtualCheckoutReview } from './VirtualCheckoutReview';

/**
 * Uses the names of the route's parameters, so a board from there fits as it is, without going
 * through `boardOf`.
 */
type Board = Pick<
  CustomerKioskParams,
  | ('storeName' | 'intro' | 'address' | 'phone' | 'menuItems')
  | ('eventTitle' | 'eventCategory' | 'communityType' | 'mediaImages' | 'mediaNotes')
>;

/**
 * Translates a loaded event into those parameters. The copywrite text steps in when there is no
 * introduction, and the phone comes from the visit target.
 */
const boardOf = (event: EventPageModel): Board => ({
  storeName: event.businessName,
  intro: event.introduce || event.copywrite,
  address: event.adress,
  phone: visitTargetOf(event).phone,
  menuItems: event.menuItems,
  eventTitle: event.title,
  eventCategory: event.tag,
  communityType: event.communityType,
  mediaImages: event.pictures,
  mediaNotes: event.pictureNotes,
});

interface CompanyConsumerOrderboardProps {
  rmId: EventId | null;
  /** The board of an event that is still being registered. */
  brought?: Board;
}

/** What the company or shop behind some news sells. Companies often name their prices only when asked. */
export function CompanyConsumerOrderboard({ rmId, brought }: CompanyConsumerOrderboardProps) {
  // A board that is handed in wins over the id, so no event is asked for then.
  const isAsked = rmId !== null && !brought;
  // The id as text is the key of the question, null when there is nothing to ask. `askAgain` is
  // what the retry button calls.
  const [loaded, askAgain] = useAnswer(isAsked ? String(rmId) : null, () => loadEventPage(rmId ?? ''), hasEvent);
  const board = brought ?? (loaded?.event && boardOf(loaded.event));
  // An empty list counts like a missing one, so a board without items ends in the message too.
  if (board?.menuItems?.length) return <Products board={board} />;
  // Tells loading from failure: true while an id has no answer yet. Once an answer came without
  // products, the text changes and the retry appears. A board handed in without items gets the
  // same text but no retry, as there is nothing to load again.
  const isWaiting = isAsked && !loaded;
  return (
    <View aria-live="polite" style={styles.state}>
      <Text style={[styles.text, styles.centred]}>
        {isWaiting ? '제품을 불러오는 중이에요…' : '제품을 불러오지 못했어요. 홈에서 다시 열어 주세요.'}
      </Text>
      {!isWaiting && isAsked && <RetryButton onPress={askAgain} />}
    </View>
  );
}

function Products({ board }: { board: Board }) {
  const { storeName, menuItems, eventCategory, mediaImages, mediaNotes } = board;
  // Depends on the single fields, not on `board`, because `boardOf` builds a new object on each
  // render and would have the catalogue read anew every time.
  const catalogue = useMemo(
    () => readCatalogue(menuItems, { storeName, eventCategory }),
    [menuItems, storeName, eventCategory],
  );
  const { kind, products } = catalogue;
  // One known price is enough for the order view: null, null and 5000 go there, null throughout
  // comes to the list. A price of 0 is known. A catalogue without products also lands in the list,
  // since `every` holds for an empty array.
  if (products.every(({ price }) => price === null)) return <Unpriced board={board} products={products} />;
  // Beside a product, the news would read as a word about that.
  const store = storeOf({ ...board, intro: '' }, kind);
  return <CustomerKioskOrderView {...{ store, catalogue, mediaImages, mediaNotes }} />;
}

/** A member notes what they are interested in. */
function Unpriced({ board, products }: { board: Board; products: KioskProduct[] }) {
  const { storeName, eventTitle, intro, communityType, mediaImages = [], mediaNotes } = board;
  // Positions in `products`, since names and numbers may repeat. They stay valid only as long as
  // the list keeps its order.
  const [chosen, setChosen] = useState<readonly number[]>([]);
  const { bottom } = useSafeAreaInsets();
  // From 700 upwards two products share a line, each taking 49 percent; what is left forms the gap
  // between them.
  const isWide = useWindowDimensions().width >= 700;
  // The first entry that yields an address; others before it are skipped. The address is also the
  // key under which the picture's note is found.
  const picture = mediaImages.map(addressOf).find(Boolean);
  // Built in the order of the catalogue, not of the presses: with 2 and then 0 chosen, the product
  // at 0 is still listed first.
  const cart = products.flatMap(({ name }, place) => (chosen.includes(place) ? [{ place, name }] : []));
  // Works from the latest state, so quick presses don't overwrite one another. Toggling 2 turns
  // [0, 2] into [0], and toggling it again brings back [0, 2].
  const toggle = (place: number) =>
    setChosen((now) => (now.includes(place) ? now.filter((other) => other !== place) : [...now, place]));

  // The payment button is disabled for good and the review gets a null amount, because no product
  // here has a price to add up.
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}>
      <View style={styles.card}>
        <Text style={styles.eyebrow}>
          {communityType === 'company' ? '회사 소개 · 직거래 주문판' : '직거래 주문판'}
        </Text>
        <Text accessibilityRole="header" aria-level={1} style={styles.store}>
          {storeName}
        </Text>
        <Text style={styles.name}>{eventTitle}</Text>
        <Text style={styles.text}>
          원하는 용도와 예산을 확인한 뒤 구성·견적을 결정하세요. 가격 미정 상품을 무료 상품으로 표시하지 않습니다.
        </Text>
      </View>
      {picture && (
        <View>
          <Picture
            accessibilityLabel="등록한 이벤트 대표 미디어"
            source={picture}
            contentFit="contain"
            style={styles.media}
          />
          <PictureNote text={mediaNotes?.[picture]} />
        </View>
      )}
      {intro && <Text style={styles.text}>{intro}</Text>}
      <Text accessibilityRole="header" style={styles.title}>{`전체 제품 ${products.length}개`}</Text>
      <View style={styles.products}>
        {products.map((product, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a shop may give two products the same number
          <View key={place} style={[styles.product, isWide && styles.half]}>
            <Product product={product} isChosen={chosen.includes(place)} onToggle={() => toggle(place)} />
          </View>
        ))}
      </View>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>{`내 장바구니 · ${cart.length}개`}</Text>
        {cart.map(({ place, name }) => (
          <Text key={place} style={styles.text}>{`${name} · 가격 확인 필요`}</Text>
        ))}
        <Text style={styles.text}>
          선택한 제품의 구성과 판매가격이 확정되면 결제를 진행할 수 있어요. 아직 주문이나 결제가 접수되지 않았어요.
        </Text>
        <HighlightPressable disabled style={[styles.button, styles.disabled]} onPress={() => {}}>
          <Text style={styles.disabledText}>판매가격 확정 후 결제 가능</Text>
        </HighlightPressable>
        <VirtualCheckoutReview amount={null} itemCount={cart.length} />
      </View>
    </ScrollView>
  );
}

interface ProductProps {
  product: KioskProduct;
  isChosen: boolean;
  onToggle: () => void;
}

/**
 * Returns a fragment: the frame, the row direction and the width belong to the view that
 * `Unpriced` puts around it.
 */
function Product({ product, isChosen, onToggle }: ProductProps) {
  const { name } = product;
  return (
    <>
      <View>
        <CompanyProductPhoto address={product.photo} label={`${name} 제품 사진`} style={styles.photo} />
        {product.photo !== '' && <PictureNote isSmall text={product.disclosure} />}
      </View>
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.text}>구성 확인 후 견적 상담</Text>
        <HighlightPressable
          accessibilityLabel={`${name} ${isChosen ? '장바구니에서 빼기' : '장바구니 담기'}`}
          opacity={0.8}
          style={[styles.button, isChosen && styles.chosen]}
          onPress={onToggle}
        >
          <Text style={[styles.buttonText, isChosen && styles.chosenText]}>
            {isChosen ? '담았어요 · 빼기' : '장바구니 담기'}
          </Text>
        </HighlightPressable>
      </View>
    </>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  state: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg, padding: spacing.xl },
  centred: { textAlign: 'center' },
  content: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.lg },
  card: { gap: spacing.sm, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.background },
  eyebrow: { fontSize: 13, fontWeight: '800', color: colors.accent },
  store: { fontSize: 24, lineHeight: 32, fontWeight: '800', color: colors.ink },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '700', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  media: { width: '100%', aspectRatio: 16 / 9, borderRadius: radius.input, backgroundColor: colors.background },
  products: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.md },
  product: {
    flexDirection: 'row',
    gap: spacing.md,
    width: '100%',
    padding: spacing.md,
    borderRadius: radius.input,
    borderWidth: 1,
    borderColor: colors.border,
  },
  half: { width: '49%' },
  photo: { width: 96, height: 96, borderRadius: 16 },
  texts: { flex: 1, minWidth: 0, gap: spacing.xs },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    marginTop: spacing.xs,
    paddingHorizontal: spacing.md,
    borderRadius: radius.input,
    borderWidth: 1,
    borderColor: colors.accent,
  },
  buttonText: { fontSize: 15, fontWeight: '800', color: colors.accent },
  chosen: { backgroundColor: colors.accent },
  chosenText: { color: '#fff' },
  disabled: { borderColor: colors.border, backgroundColor: colors.disabledSurface },
  disabledText: { fontSize: 15, fontWeight: '700', color: colors.secondary },
});
