/*
 * Chooses the screen that follows a reward and opens it. An event with a menu to show leads to the
 * kiosk board, one without to the shop's page. A live event can be found by its id, while a
 * preview carries its content in the params. The choice is kept apart from the navigation, so a
 * caller can hold a board, or null, before it moves.
 */
import type { EventId } from '@/core/records/event';
import type { EventPageModel } from '@/event/eventRecord';
import { givenAway, offeredName, promisedMenu } from '@/event/promisedMenu';
import { visitTargetOf } from '@/event/visitTargetOf';
import type { AppRoutes } from '@/ui/navigation/route';
import type { Navigation } from '@/ui/navigation/useNavigation';

/**
 * Each name is tied to its own params, so checking the name is enough for the compiler to know
 * which params go with it.
 */
type OrderBoard =
  | { name: 'MiniHomepage'; params: AppRoutes['MiniHomepage'] }
  | { name: 'CustomerKioskScreen'; params: AppRoutes['CustomerKioskScreen'] };

/** The product that a registration advertises, as long as the menu that it brings doesn't list it. */
const previewMenu = (event: EventPageModel) => [
  {
    id: 'event-preview-menu',
    name: offeredName(event) || event.title || '이벤트 메뉴',
    price: event.sale ?? event.origin ?? 0,
    originalPrice: event.origin ?? event.sale ?? 0,
    imageUri: event.pictures[0] ?? '',
    imageDisclosure: event.pictureNotes[event.pictures[0] ?? ''],
    ...givenAway(event),
  },
  ...event.menuItems,
];

/** Where a member goes who has the reward: the shop's menu, else its page. */
export function orderBoardOf(event: EventPageModel, rmId: EventId | null, isPreview: boolean): OrderBoard | null {
  // A preview may lack an id, as its params bring the event along; a live event without one leads
  // nowhere.
  if (rmId === null && !isPreview) return null;
  const advertisesProduct = isPreview && !event.isExceptProduct;
  // Without a product name, one menu item is enough to count as listed. An empty menu never does,
  // so a preview that sells something then gets the advertised product as its single item.
  const isListed = event.menuItems.some(({ name }) => !event.productName || name === event.productName);
  const menuItems = advertisesProduct && !isListed ? previewMenu(event) : promisedMenu(event);
  if (menuItems.length === 0) {
    const page = { ...event, address: event.adress };
    return { name: 'MiniHomepage', params: isPreview ? { previewData: page } : { rmId } };
  }
  const catalogType = event.isExceptProduct ? 'inquiry' : 'menu';
  // Becomes the representative name only if the final menu has an item of exactly this name;
  // otherwise the event's productName is passed.
  const offered = offeredName(event);
  const board = { name: 'CustomerKioskScreen' } as const;
  if (event.isExceptProduct && !isPreview)
    return { ...board, params: { rmId, catalogType, showRewardCompletion: true } };
  return {
    ...board,
    params: {
      rmId,
      mediaImages: event.pictures,
      mediaNotes: event.pictureNotes,
      showRewardCompletion: true,
      storeName: event.businessName,
      intro: event.introduce || event.copywrite,
      address: event.adress,
      phone: visitTargetOf(event).phone,
      menuItems,
      previewMode: isPreview,
      catalogType,
      fromOwnerReview: false,
      category: event.category,
      eventCategory: event.tag,
      eventDiscountPct: event.discount,
      eventPointReward: event.reward.reward_point,
      eventTitle: event.title,
      communityType: event.communityType,
      representativeMenuName: menuItems.some(({ name }) => name === offered) ? offered : event.productName,
    },
  };
}

/** Leads the member on, if there is somewhere to go. The shop's page keeps the event beneath it. */
export function openOrderBoard(navigation: Navigation, board: OrderBoard | null): void {
  // Replacing drops the current screen, so going back from the kiosk doesn't return to it.
  if (board?.name === 'MiniHomepage') navigation.navigate(board.name, board.params);
  else if (board) navigation.replace(board.name, board.params);
}
