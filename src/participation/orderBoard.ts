import type { EventId } from '@/core/records/event';
import { carouselImages } from '@/event/carouselImages';
import type { EventPageModel } from '@/event/eventRecord';
import type { RouteName } from '@/ui/navigation/routeNames';
import type { Navigation, RouteParams } from '@/ui/navigation/useNavigation';

interface OrderBoard {
  name: RouteName;
  params: RouteParams;
  /** Whether the event page waits beneath it. */
  isOnTop: boolean;
}

/** A registration without a menu shows at least what it advertises. */
const previewMenu = (event: EventPageModel) => [
  {
    id: 'event-preview-menu',
    name: event.productName || event.title || '이벤트 메뉴',
    price: event.sale ?? event.origin ?? 0,
    originalPrice: event.origin ?? event.sale ?? 0,
    imageUri: carouselImages(event)[0] ?? '',
  },
];

/** Where a member goes who has the reward: the shop's menu, else its page. */
export function orderBoardOf(event: EventPageModel, rmId: EventId | null, isPreview: boolean): OrderBoard | null {
  if (rmId === null && !isPreview) return null;
  const menuItems = event.menuItems.length > 0 || !isPreview ? event.menuItems : previewMenu(event);
  if (menuItems.length === 0) return { name: 'MiniHomepage', params: { rmId }, isOnTop: true };
  const catalogType = event.isExceptProduct ? 'inquiry' : 'menu';
  const board = { name: 'CustomerKioskScreen', isOnTop: false } as const;
  if (event.isExceptProduct && !isPreview)
    return { ...board, params: { rmId, catalogType, showRewardCompletion: true } };
  const pictures = event.menuItems.flatMap(({ id, imageUri }) => (imageUri ? [[id, imageUri]] : []));
  return {
    ...board,
    params: {
      mediaImages: event.imageUrls,
      showRewardCompletion: true,
      storeName: event.businessName,
      intro: event.introduce || event.copywrite,
      address: event.adress,
      phone: event.phoneNumber,
      menuItems,
      itemImages: Object.fromEntries(pictures),
      previewMode: isPreview,
      catalogType,
      fromOwnerReview: false,
      category: event.category,
      eventDiscountPct: event.discount,
      eventPointReward: event.reward.reward_point,
      eventTitle: event.title,
      representativeMenuName: event.productName,
    },
  };
}

/** Leads the member on, if there is somewhere to go. */
export function openOrderBoard(navigation: Navigation, board: OrderBoard | null): void {
  if (board?.isOnTop) navigation.navigate(board.name, board.params);
  else if (board) navigation.replace(board.name, board.params);
}
