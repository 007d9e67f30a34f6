import { FlashList } from '@shopify/flash-list';

export type { FlashListRef as ChatListRef } from '@shopify/flash-list';

/** A list of any length that grows upwards: its first item stands at the bottom. */
export const ChatList = FlashList;
