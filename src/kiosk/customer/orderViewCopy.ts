import { ADVERTISER_COST_PER_PARTICIPANT, POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import type { CustomerKioskParams } from '../routeParams';
import type { CatalogueKind } from './catalogue';
import type { Store } from './StoreHeader';
import type { OrderMode } from './virtualCheckout';

/** What a board says of itself, by what it sells. */
interface OrderViewCopy {
  heroEyebrow: string;
  heroChip: string;
  heroAction: string;
  heroBenefits: readonly string[];
  intro: string;
  tapHint: string;
  /** Of the bar beneath the list and of the last look at the amount. */
  openCart: string;
  reviewEyebrow: string;
  reviewTitle: string;
  amountLabel: string;
  confirm: string;
}

const MENU_HERO_BENEFITS = [
  '등록된 상품과 가격 확인',
  '할인·이용 조건은 행사 안내 확인',
  '가상 결제는 실제 주문·적립이 없어요',
];

const PACKAGE_HERO_BENEFITS = [
  '상품별 이용 한도를 한눈에 확인',
  '결제 전 조건과 최종 금액 확인',
  '중개 수수료 없는 매장 직거래 주문',
];

export const ORDER_VIEW_COPY: Record<CatalogueKind, OrderViewCopy> = {
  menu: {
    heroEyebrow: '상품 확인 · 주문판',
    heroChip: '대표 메뉴',
    heroAction: '상품 담기',
    heroBenefits: MENU_HERO_BENEFITS,
    intro: '상품과 가격을 확인하고 장바구니에 담아보세요. 실제 주문·결제는 접수되지 않습니다.',
    tapHint: '메뉴를 계속 담아도 전체 목록은 그대로 보이고, 아래 장바구니 버튼에서 모아 확인할 수 있습니다.',
    openCart: '장바구니 보기',
    reviewEyebrow: '결제 혜택 확인',
    reviewTitle: '최종 결제 금액을 확인해 주세요',
    amountLabel: '결제 예상 금액',
    confirm: '결제 조건 확인 완료 · 결제되지 않아요',
  },
  incentive_package: {
    heroEyebrow: '손님이 보게 될 직거래 판매판',
    heroChip: '추천 상품',
    heroAction: '상품 선택',
    heroBenefits: PACKAGE_HERO_BENEFITS,
    intro: '예산에 맞는 패키지 한 개를 선택하면 지원 가능한 고객 수를 바로 계산합니다.',
    tapHint: `고객 1명당 이벤트마다 1회 참여하며, 정답자 1명당 광고비 ${ADVERTISER_COST_PER_PARTICIPANT}원과 +${POINT_PER_PARTICIPANT}P가 적용됩니다.`,
    openCart: '패키지 확인',
    reviewEyebrow: '패키지 최종 확인',
    reviewTitle: '참여 지원 규모를 확인해 주세요',
    amountLabel: '패키지 결제금액',
    confirm: '패키지 조건 확인 완료 · 결제되지 않아요',
  },
};

type StatedStore = Pick<CustomerKioskParams, 'storeName' | 'intro' | 'address' | 'phone'>;

/** The shop as its board names it, whatever it left out. */
export const storeOf = ({ storeName, intro, address, phone }: StatedStore, kind: CatalogueKind): Store => ({
  name: storeName?.trim() || '매장',
  intro: intro?.trim() || ORDER_VIEW_COPY[kind].intro,
  address: address?.trim() ?? '',
  phone: phone?.trim() ?? '',
});

export const ORDER_MODE_GUIDE: Record<OrderMode, { icon: string; title: string }> = {
  store: { icon: '●', title: '매장에서 이용' },
  pickup: { icon: '▣', title: '포장 주문' },
  delivery: { icon: '◆', title: '배달 주문' },
  reserve: { icon: '◷', title: '예약 주문' },
};

/** How an owner's own look at the board speaks. */
export const OWNER_VIEW_COPY: Record<CatalogueKind, { edited: string; read: string; readHint: string }> = {
  menu: {
    edited: '메뉴 사진·메뉴명·가격을 최종 확인해 주세요.',
    read: 'AI가 읽은 메뉴명과 가격을 확인해 주세요.',
    readHint: ORDER_VIEW_COPY.menu.tapHint,
  },
  incentive_package: {
    edited: '패키지명·금액·참여 한도를 최종 확인해 주세요.',
    read: 'AI가 읽은 패키지명·금액·참여 한도를 확인해 주세요.',
    readHint: '틀린 내용은 마지막 검수 단계에서 수정할 수 있습니다.',
  },
};
