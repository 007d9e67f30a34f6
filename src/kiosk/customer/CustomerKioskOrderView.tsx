import { useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EventAdvertisementPlayer } from '@/event/story/EventAdvertisementPlayer';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PillTabs } from '@/ui/workspaceKit/PillTabs';
import { CartBar } from './CartBar';
import { CartContent, CheckoutContent, SheetAction } from './CartSheet';
import { CatalogueRow } from './CatalogueRow';
import { type Cart, cartRows, cartTotals, changeCartQty } from './cart';
import { featuredOf, type KioskProduct } from './catalogue';
import { formatKioskMoney } from './formatKioskMoney';
import { getKioskStrings } from './kioskStrings';
import { buildOrderboardEventMedia } from './orderboardMedia';
import { type CustomerNotes, NO_NOTES, ProductDetail, ProductDetailFooter } from './ProductDetail';
import { CustomerHeroBanner, type Store, StoreHeader } from './StoreIntroduction';
import type { OrderMode } from './virtualCheckout';

const ORDER_MODE_GUIDE: Record<OrderMode, { icon: string; title: string }> = {
  store: { icon: '●', title: '매장에서 이용' },
  pickup: { icon: '▣', title: '포장 주문' },
  delivery: { icon: '◆', title: '배달 주문' },
  reserve: { icon: '◷', title: '예약 주문' },
};

interface CustomerKioskOrderViewProps {
  store: Store;
  catalogue: KioskProduct[];
  /** The product that the event advertises, by its name. */
  advertised: string;
  /** Pictures of the event that led here. */
  mediaImages: unknown[];
  locale?: string;
  currency?: string;
}

/** A shop's board: look around, fill a cart, rehearse the payment. Nothing is ordered, paid or credited here. */
export function CustomerKioskOrderView(props: CustomerKioskOrderViewProps) {
  const { store, catalogue, advertised, mediaImages, locale, currency } = props;
  const [cart, setCart] = useState<Cart>({});
  const [orderType, setOrderType] = useState<OrderMode>('store');
  const [openPlace, setOpenPlace] = useState<number | null>(null);
  const [isCheckingOut, setIsCheckingOut] = useState(false);
  const [notes, setNotes] = useState<CustomerNotes>(NO_NOTES);
  const detailSheet = useRef<BottomSheetHandle>(null);
  const cartSheet = useRef<BottomSheetHandle>(null);

  const strings = getKioskStrings(locale);
  // Without a known price there is no total: "0원" would read as free.
  const money = (amount: number) => (amount > 0 ? formatKioskMoney(amount, currency) : '가격 확인');
  const rows = cartRows(catalogue, cart);
  const { count, price } = cartTotals(rows);
  const total = money(price);
  const story = useMemo(() => buildOrderboardEventMedia(mediaImages), [mediaImages]);
  const featured = featuredOf(catalogue, advertised);
  const openProduct = openPlace === null ? undefined : catalogue[openPlace];

  useEffect(() => {
    if (count === 0) cartSheet.current?.dismiss();
  }, [count]);

  const change = (place: number, delta: 1 | -1) => setCart((now) => changeCartQty(now, place, delta));
  const openCart = () => {
    setIsCheckingOut(false);
    cartSheet.current?.present();
  };
  const closeCart = () => cartSheet.current?.dismiss();
  const closeDetail = () => detailSheet.current?.dismiss();
  const changeFromList = (place: number, delta: 1 | -1) => {
    change(place, delta);
    if (delta > 0) openCart();
  };

  return (
    <View style={styles.board}>
      <ScrollView contentContainerStyle={styles.content}>
        {story && (
          <View accessibilityLabel="이벤트 등록 미디어" style={styles.media}>
            <Text style={styles.mediaTitle}>이벤트 등록 미디어</Text>
            <View style={styles.story}>
              <EventAdvertisementPlayer isActive minimalUi story={story} />
            </View>
          </View>
        )}
        <CustomerHeroBanner
          store={store}
          shown={catalogue.find(({ picture }) => picture)}
          featured={featured}
          onAdd={() => featured && changeFromList(catalogue.indexOf(featured), 1)}
        />
        <StoreHeader store={store} />
        <View style={styles.modes}>
          <PillTabs
            labels={{
              store: strings.store,
              pickup: strings.pickup,
              delivery: strings.delivery,
              reserve: strings.reserve,
            }}
            shown={orderType}
            onShow={setOrderType}
          />
        </View>
        <View style={styles.guide}>
          <Text style={styles.guideTitle}>
            {`${ORDER_MODE_GUIDE[orderType].icon} ${ORDER_MODE_GUIDE[orderType].title}`}
          </Text>
          <Text style={styles.text}>실제 이용·배송 가능 여부와 조건은 업체 확인이 필요합니다.</Text>
          <Text style={styles.guideState}>조건 확인 필요</Text>
        </View>
        <View>
          <Text accessibilityRole="header" style={styles.title}>{`${strings.allMenu} ${catalogue.length}개`}</Text>
          <Text style={styles.text}>
            메뉴를 계속 담아도 전체 목록은 그대로 보이고, 아래 장바구니 버튼에서 모아 확인할 수 있습니다.
          </Text>
        </View>
        {catalogue.map((product, place) => (
          <CatalogueRow
            // biome-ignore lint/suspicious/noArrayIndexKey: a shop may give two products the same number
            key={place}
            product={product}
            qty={cart[place] ?? 0}
            modeBadge={orderType === 'delivery' ? strings.deliveryOk : undefined}
            onOpen={() => {
              setOpenPlace(place);
              detailSheet.current?.present();
            }}
            onChange={(delta) => changeFromList(place, delta)}
          />
        ))}
      </ScrollView>
      {count > 0 && <CartBar count={count} total={total} onOpen={openCart} />}

      <BottomSheet
        ref={detailSheet}
        footer={
          openProduct &&
          openPlace !== null && (
            <ProductDetailFooter
              product={openProduct}
              orderType={orderType}
              qty={cart[openPlace] ?? 0}
              amount={money(openProduct.price * Math.max(1, cart[openPlace] ?? 0))}
              onChange={(delta) => change(openPlace, delta)}
              onClose={closeDetail}
            />
          )
        }
      >
        {openProduct && (
          <ProductDetail
            product={openProduct}
            orderType={orderType}
            notes={notes}
            onNotes={setNotes}
            onClose={closeDetail}
          />
        )}
      </BottomSheet>
      <BottomSheet
        ref={cartSheet}
        footer={
          isCheckingOut ? (
            <SheetAction label="결제 조건 확인 완료 · 결제되지 않아요" onPress={closeCart} />
          ) : (
            <SheetAction label="금액·조건 확인" text={strings.preview} onPress={() => setIsCheckingOut(true)} />
          )
        }
      >
        {isCheckingOut ? (
          <CheckoutContent price={price} count={count} total={total} onClose={closeCart} />
        ) : (
          <CartContent
            rows={rows}
            total={total}
            strings={strings}
            money={money}
            onChange={change}
            onClose={closeCart}
          />
        )}
      </BottomSheet>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  board: { flex: 1 },
  content: { ...listColumn, gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.xl },
  media: { gap: spacing.sm },
  story: { borderRadius: radius.input, overflow: 'hidden' },
  mediaTitle: { fontSize: 14, fontWeight: '700', color: colors.secondary },
  // The tabs bring along the margins of a page of their own.
  modes: { marginHorizontal: -20, marginTop: -spacing.md },
  guide: { gap: spacing.xs, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.background },
  guideTitle: { fontSize: 16, fontWeight: '800', color: colors.ink },
  guideState: { fontSize: 13, fontWeight: '700', color: colors.accent },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
});
