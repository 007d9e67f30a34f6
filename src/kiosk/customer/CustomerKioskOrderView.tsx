/*
 * Puts a shop's board together from guides, product rows, a cart bar, a detail modal and a cart
 * sheet, all sharing one cart from useCustomerKioskCart. A product is known by its place, its
 * index in catalogue.products, which indexes the cart and names the open detail. Additions from
 * the banner and the rows go through add, which also calls noteAdded; the modal uses
 * changeFromDetail instead. Each dismissal of the modal or the sheet raises sheetsClosed, which
 * the Steady wrappers around the board and the bar receive.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { EventAdvertisementPlayer } from '@/event/story/EventAdvertisementPlayer';
import { BarRoom } from '@/ui/controls/BarRoom';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { Money } from './Amount';
import { CartBar } from './CartBar';
import { CatalogueRow, RowButton } from './CatalogueRow';
import { CustomerHeroBanner } from './CustomerHeroBanner';
import { CustomerKioskCartSheet } from './CustomerKioskCartSheet';
import { CustomerKioskProductDetailModal } from './CustomerKioskProductDetailModal';
import { type Catalogue, featuredOf } from './catalogue';
import { formatKioskMoney } from './formatKioskMoney';
import { getKioskStrings } from './kioskStrings';
import { OrderGuide, PackageGuide } from './OrderGuide';
import { addressOf, buildOrderboardEventMedia } from './orderboardMedia';
import { ORDER_VIEW_COPY } from './orderViewCopy';
import { QuantityStepper } from './QuantityStepper';
import { HeroBenefits, type Store, StoreHeader, StoreLine } from './StoreHeader';
import { Steady } from './steadyHands';
import { useCartSheet } from './useCartSheet';
import { useCustomerKioskCart } from './useCustomerKioskCart';
import type { OrderMode } from './virtualCheckout';

interface CustomerKioskOrderViewProps {
  store: Store;
  catalogue: Catalogue;
  /** The product that the event advertises, by its name. */
  advertised?: string;
  /** Pictures of the event that led here. */
  mediaImages?: unknown[];
  /** What lies over some of them, by their address. */
  mediaNotes?: Readonly<Record<string, string>>;
  /** The shop's own pictures, the first of which stands behind its name. */
  heroImages?: readonly string[];
  /** Takes the banner's place, for an owner who changes those pictures. */
  heroEditor?: ReactNode;
  /** Shows the finished board to its owner: what sells it to customers is left out. */
  isForApproval?: boolean;
  /** The shop is known to take the town's own money, which saves a part of the price. */
  takesLocalCurrency?: boolean;
  locale?: string;
  currency?: string;
  onCheckoutReviewComplete?: () => void;
}

/**
 * One array for all renders. A default written as a new [] would differ each time, and the useMemo
 * for story, which depends on mediaImages, would run again on every render.
 */
const NONE: never[] = [];

/** A shop's board: look around, fill a cart, rehearse the payment. Nothing is ordered, paid or credited here. */
export function CustomerKioskOrderView(props: CustomerKioskOrderViewProps) {
  const { store, catalogue, advertised = '', mediaImages = NONE, heroImages = NONE, heroEditor } = props;
  const { isForApproval = false, locale, currency, onCheckoutReviewComplete } = props;
  const { kind, products } = catalogue;
  const isPackage = kind === 'incentive_package';
  const copy = ORDER_VIEW_COPY[kind];
  const strings = getKioskStrings(locale);
  // Only an explicit true counts, and a package turns even that into false for the bar and the
  // sheet.
  const takesLocalCurrency = props.takesLocalCurrency === true && !isPackage;
  // null stands for an unknown price and becomes a text; 0 is an amount and is formatted like any
  // other.
  const money: Money = (amount) => (amount === null ? '가격 확인' : formatKioskMoney(amount, currency));

  const kioskCart = useCustomerKioskCart(catalogue);
  const { cart, totals, change, selectPackage } = kioskCart;
  const [orderType, setOrderType] = useState<OrderMode>('store');
  // null means that no detail is open. It is compared with null below and not tested for truth,
  // because place 0 is the first product.
  const [openPlace, setOpenPlace] = useState<number | null>(null);
  // A counter and not a flag, so that every closing gives a new value: the third turns 2 into 3,
  // where a flag already set would not change.
  const [sheetsClosed, setSheetsClosed] = useState(0);
  const { cartSheet, noteAdded, isFilled } = useCartSheet(totals.count, isPackage);
  const story = useMemo(() => buildOrderboardEventMedia(mediaImages), [mediaImages]);
  const featured = featuredOf(products, advertised);
  // indexOf compares by identity, so this finds a place only if featuredOf returns one of these
  // very objects. Without a featured product it is -1, for which the cart has no entry, and the
  // banner's qty falls back to 0.
  const featuredPlace = featured ? products.indexOf(featured) : -1;
  const isWide = useWindowDimensions().width >= QUILLORA_TOKENS.layout.tablet;
  const isEmpty = products.length === 0;
  // Without a story this is falsy too, and the banner falls through to its other pictures. The
  // player gets the notes only beside an editor, where it has a wide frame.
  const media = story && (
    <View role="group" accessibilityLabel="이벤트 등록 미디어" style={styles.media}>
      {/* The card says itself what has to be said of them: its picture is too small for that. */}
      <EventAdvertisementPlayer
        isActive
        minimalUi
        fills
        story={story}
        notes={heroEditor ? props.mediaNotes : undefined}
      />
    </View>
  );
  // Joins the notes without repeats: images noted A, A, nothing and B give "A · B". A missing note
  // becomes an empty string, which the filter removes.
  const mediaNote = [...new Set(mediaImages.map((image) => props.mediaNotes?.[addressOf(image)] ?? ''))]
    .filter(Boolean)
    .join(' · ');

  // Choosing a package is noted every time. A menu product is noted only if change reports
  // success, so a refused addition ends here without noteAdded.
  const add = (place: number) => {
    if (isPackage) selectPackage(place);
    else if (!change(place, 1)) return;
    noteAdded();
  };
  const closed = () => setSheetsClosed((times) => times + 1);

  // An editor takes the banner's place, so the event media move into a wide frame above it. The
  // approval view drops banner and benefits; it shows the full StoreHeader, as an empty catalogue
  // does. A sold-out product gets no control, but its detail can still be opened. The cart bar
  // lies outside the ScrollView and therefore needs a Steady of its own.
  return (
    <View style={styles.board}>
      <ScrollView>
        {/* Inside the ScrollView: the board can be scrolled while its buttons still take no press. */}
        <Steady since={sheetsClosed} style={styles.content}>
          {heroEditor && media && (
            <>
              <Text style={styles.text}>이벤트 등록 미디어</Text>
              <View style={styles.wideMedia}>{media}</View>
            </>
          )}
          {!isForApproval &&
            (heroEditor ??
              (!isEmpty && (
                <CustomerHeroBanner
                  {...{ store, catalogue, media, mediaNote, featured }}
                  heroImage={heroImages[0]}
                  qty={cart[featuredPlace] ?? 0}
                  onChange={(delta) => (delta > 0 ? add(featuredPlace) : change(featuredPlace, -1))}
                />
              )))}
          {!isForApproval && <HeroBenefits benefits={copy.heroBenefits} />}
          {isForApproval || isEmpty ? (
            <StoreHeader store={store} isFinished={isForApproval} />
          ) : (
            <StoreLine store={store} />
          )}
          {isPackage ? (
            <PackageGuide />
          ) : (
            !isEmpty && <OrderGuide {...{ strings, orderType }} onChoose={setOrderType} />
          )}
          <View>
            <Text accessibilityRole="header" style={styles.title}>
              {`${isPackage ? '인센티브 패키지' : strings.allMenu} ${products.length}개`}
            </Text>
            <Text style={styles.text}>{isEmpty ? emptyText(store) : copy.tapHint}</Text>
          </View>
          <View style={isWide && styles.columns}>
            {products.map((product, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a shop may give two products the same number
              <View key={place} style={isWide && styles.half}>
                <CatalogueRow
                  kind={kind}
                  product={product}
                  modeBadge={orderType === 'delivery' && product.claims.delivery ? strings.deliveryOk : undefined}
                  onOpen={() => setOpenPlace(place)}
                  control={
                    product.qtyAvailable === 0 ? null : (
                      <ProductControl
                        name={product.name}
                        isPackage={isPackage}
                        qty={cart[place] ?? 0}
                        onAdd={() => add(place)}
                        onRemove={() => change(place, -1)}
                      />
                    )
                  }
                />
              </View>
            ))}
          </View>
        </Steady>
        <BarRoom />
      </ScrollView>
      {isFilled && (
        <Steady since={sheetsClosed}>
          <CartBar {...{ kind, kioskCart, money, takesLocalCurrency }} onOpen={() => cartSheet.current?.present()} />
        </Steady>
      )}

      <CustomerKioskProductDetailModal
        {...{ orderType, money }}
        paysLocally={kioskCart.paysLocally}
        isForOwner={isForApproval || heroEditor !== undefined}
        product={(openPlace !== null && products[openPlace]) || null}
        qty={cart[openPlace ?? -1] ?? 0}
        onChange={(delta) => openPlace !== null && kioskCart.changeFromDetail(openPlace, delta)}
        onDismiss={() => {
          // Clearing the place turns the modal's product into null, so it has to wait for the
          // dismissal: earlier, the modal would lose what it shows.
          setOpenPlace(null);
          closed();
        }}
      />
      <CustomerKioskCartSheet
        ref={cartSheet}
        {...{ catalogue, kioskCart, strings, money, takesLocalCurrency, onCheckoutReviewComplete }}
        onClose={() => cartSheet.current?.dismiss()}
        onDismiss={closed}
      />
    </View>
  );
}

/**
 * An empty phone string adds nothing, as && then yields that string itself; otherwise the advice
 * to call follows.
 */
const emptyText = ({ phone }: Store) => `아직 메뉴가 없어요.${phone && ' 가게에 전화로 물어보세요.'}`;

interface ProductControlProps {
  name: string;
  isPackage: boolean;
  qty: number;
  onAdd: () => void;
  onRemove: () => void;
}

/** How a product gets into the cart: in any number, or as the one package. */
function ProductControl({ name, isPackage, qty, onAdd, onRemove }: ProductControlProps) {
  const label = `${name} 장바구니 담기`;
  if (!isPackage) {
    return (
      <QuantityStepper
        collapses
        name={name}
        qty={qty}
        addLabel={label}
        onChange={(delta) => (delta > 0 ? onAdd() : onRemove())}
      />
    );
  }
  // The button stays after the choice and only its text changes. A press on a chosen package runs
  // onAdd again, and with it selectPackage and noteAdded.
  return (
    <>
      {qty > 0 && <Text style={styles.chosen}>✓ 선택됨</Text>}
      <RowButton text={qty > 0 ? '보기' : '선택'} label={label} onPress={onAdd} />
    </>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * Each half is padded by spacing.md at both sides, and the equal negative margin of the columns
 * takes back the outer padding, so the rows keep to the page's edges with a double gap between
 * them.
 */
const styles = StyleSheet.create({
  board: { flex: 1 },
  content: { ...listColumn, gap: spacing.md, padding: spacing.lg, paddingTop: spacing.md, paddingBottom: spacing.xl },
  media: { flex: 1 },
  wideMedia: { aspectRatio: 16 / 9, borderRadius: radius.input, overflow: 'hidden' },
  columns: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -spacing.md },
  half: { width: '50%', paddingHorizontal: spacing.md },
  chosen: { fontSize: 14, fontWeight: '800', color: colors.accent },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
});
