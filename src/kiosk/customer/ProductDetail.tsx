import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LOCAL_CURRENCY_PERCENT } from '@/core/constants/localCurrency';
import { priceText } from '@/menu/menuPrice';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { PictureNote } from '@/ui/pictures/PictureNote';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { KioskProduct } from './catalogue';
import { SheetHeader } from './SheetHeader';
import type { OrderMode } from './virtualCheckout';

/** What a customer notes while looking around. It stays with them. */
export interface CustomerNotes {
  like: boolean;
  comment: boolean;
  memo: string;
}

export const NO_NOTES: CustomerNotes = { like: false, comment: false, memo: '' };

interface ProductDetailProps {
  product: KioskProduct;
  orderType: OrderMode;
  paysLocally: boolean;
  /** Tells the shop's owner what customers see here, and what else it could offer them. */
  isForOwner: boolean;
  notes: CustomerNotes;
  onNotes: (notes: CustomerNotes) => void;
  /** While the customer writes, the keyboard leaves little room. */
  onTyping: (isTyping: boolean) => void;
  onClose: () => void;
}

export function ProductDetail(props: ProductDetailProps) {
  const { product, orderType, paysLocally, isForOwner, notes, onNotes, onTyping, onClose } = props;
  const { name, picture, claims, texts } = product;
  const atShop = product.category.isServiceProduct ? '매장 이용' : '매장 식사';
  const words = { store: atShop, pickup: texts.pickupWord, delivery: '배달', reserve: '예약' };
  const modes = (Object.keys(words) as OrderMode[]).filter((mode) => claims[mode]);
  const reactions = (['like', 'comment'] as const).filter((reaction) => claims[reaction]);
  const badge = product.isRepresentative ? '대표 메뉴' : product.isRecommended && '사장 추천';
  return (
    <View style={styles.page}>
      <SheetHeader title="메뉴 소개" closeLabel="메뉴 소개 닫기" onClose={onClose} />
      <View style={styles.photo}>
        <DishPicture dish={product} size={120} style={picture !== null && styles.picture} />
        {badge && <Text style={styles.badge}>{badge}</Text>}
        {isForOwner && <Text style={styles.caption}>손님이 보게 될 메뉴 소개창</Text>}
        <PictureNote text={product.disclosure} />
      </View>
      <View style={styles.about}>
        <Text accessibilityRole="header" style={styles.name}>
          {name}
        </Text>
        <Text style={styles.price}>{priceText(product.price)}</Text>
        <Text style={styles.intro}>{texts.intro}</Text>
        <Text style={styles.text}>{texts.body}</Text>
      </View>
      <View style={styles.chips}>
        <Text style={styles.chip}>
          {paysLocally ? `지역화폐 할인 ${LOCAL_CURRENCY_PERCENT}% 적용 확인` : '추가 할인 조건 확인 필요'}
        </Text>
        <Text style={styles.chip}>{words[orderType]}</Text>
      </View>

      <Card title="주문 가능 방식">
        {modes.length > 0 && (
          <View style={styles.chips}>
            {modes.map((mode) => (
              <Text key={mode} style={styles.chip}>{`${words[mode]} 가능`}</Text>
            ))}
          </View>
        )}
        {!claims[orderType] && (
          <>
            <Text style={styles.notice}>현재 선택한 주문 방식으로는 이 메뉴를 바로 진행하기 어렵습니다.</Text>
            <Text style={styles.text}>
              상단 주문 방식 탭을 바꾸거나, 광고주가 이 메뉴의 주문 가능 방식을 수정할 수 있습니다.
            </Text>
          </>
        )}
      </Card>
      {orderType === 'delivery' && claims.delivery && (
        <Card title="배달 요청사항">
          <Text style={styles.text}>
            {texts.takesDeliveryNotes
              ? '문 앞에 두기, 덜 맵게, 수저 제외 같은 요청을 함께 적을 수 있습니다.'
              : '이 메뉴는 배달 주문이 가능하지만 별도 배송 요청 메모는 사용하지 않습니다.'}
          </Text>
          {texts.takesDeliveryNotes && (
            <TextInput
              multiline
              accessibilityLabel="배달 요청사항"
              placeholder="예: 문 앞에 놓아주세요 / 덜 맵게 부탁드립니다"
              value={notes.memo}
              onChangeText={(memo) => onNotes({ ...notes, memo })}
              onFocus={() => onTyping(true)}
              onBlur={() => onTyping(false)}
              style={styles.memo}
            />
          )}
        </Card>
      )}
      {orderType === 'pickup' && claims.pickup && (
        <Card title={`${texts.pickupWord} 안내`}>
          <Text style={styles.text}>
            {texts.pickupWord === '테이크아웃'
              ? '이 메뉴는 테이크아웃 주문으로 바로 이어질 수 있게 안내됩니다.'
              : '이 메뉴는 포장 주문이 가능하며 매장에서 빠르게 수령할 수 있습니다.'}
          </Text>
        </Card>
      )}
      <Card title="메뉴 포인트">
        {texts.features.map((feature) => (
          <Text key={feature} style={styles.text}>{`• ${feature}`}</Text>
        ))}
      </Card>
      <Card title="결제 혜택">
        <Text style={styles.text}>
          {paysLocally
            ? `지역화폐 결제 선택 시 ${LOCAL_CURRENCY_PERCENT}% 혜택이 반영됩니다.`
            : '확인된 추가 할인은 없습니다. 할인 조건은 업체에 확인해 주세요.'}
        </Text>
      </Card>
      {(isForOwner || reactions.length > 0) && (
        <Card title="좋아요 · 댓글 참여 혜택">
          {isForOwner && (
            <>
              <Text style={styles.small}>광고주 설정 가능</Text>
              <Text style={styles.text}>
                최근 주문 화면 흐름에 맞춰 메뉴 반응 참여를 추가 혜택과 연결할 수 있습니다.
              </Text>
            </>
          )}
          {reactions.map((reaction) => (
            <HighlightPressable
              key={reaction}
              accessibilityRole="checkbox"
              aria-checked={notes[reaction]}
              opacity={0.7}
              style={[styles.reaction, notes[reaction] && styles.reacted]}
              onPress={() => onNotes({ ...notes, [reaction]: !notes[reaction] })}
            >
              <Text style={[styles.reactionText, notes[reaction] && styles.reactedText]}>
                {texts[`${reaction}Label`]}
              </Text>
            </HighlightPressable>
          ))}
        </Card>
      )}
      {texts.origin !== '' && (
        <Card title="원산지">
          <Text style={styles.text}>{texts.origin}</Text>
        </Card>
      )}
      {texts.allergens !== '' && (
        <Card title="알레르기 정보">
          <Text style={styles.text}>{texts.allergens}</Text>
        </Card>
      )}
    </View>
  );
}

function Card({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.cardTitle}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%', borderRadius: 0 },
  page: { gap: spacing.lg, paddingHorizontal: 20, paddingBottom: spacing.lg },
  photo: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 200,
    borderRadius: radius.input,
    overflow: 'hidden',
    backgroundColor: colors.background,
  },
  badge: {
    position: 'absolute',
    top: spacing.md,
    left: spacing.md,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 13,
    fontWeight: '800',
    color: '#fff',
    backgroundColor: colors.darkSurface,
  },
  about: { gap: spacing.xs },
  name: { fontSize: 24, lineHeight: 32, fontWeight: '800', color: colors.ink },
  price: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.accent },
  intro: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  caption: {
    position: 'absolute',
    top: spacing.md,
    right: spacing.md,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 12,
    fontWeight: '700',
    color: '#fff',
    backgroundColor: 'rgba(23,26,43,0.62)',
  },
  small: { fontSize: 13, lineHeight: 19, color: colors.muted },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    paddingVertical: 5,
    paddingHorizontal: spacing.md,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    fontWeight: '600',
    color: colors.secondary,
    backgroundColor: colors.infoSurface,
  },
  card: { gap: spacing.sm, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.background },
  cardTitle: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
  notice: { fontSize: 15, lineHeight: 23, fontWeight: '700', color: colors.ink },
  memo: {
    minHeight: 88,
    padding: spacing.md,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
    fontSize: 15,
    lineHeight: 22,
    color: colors.ink,
    backgroundColor: colors.surface,
  },
  reaction: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.lg,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.accent,
    backgroundColor: colors.surface,
  },
  reacted: { backgroundColor: colors.accent },
  reactionText: { fontSize: 14, fontWeight: '700', color: colors.accent },
  reactedText: { color: '#fff' },
});
