import { S3_URL_MIRVO } from '@/core/config/services';
import type { ChatMessage, MirvoInfo } from '@/core/records/chat';
import type { EventId } from '@/core/records/event';
import { textOf } from '@/core/values/read';
import { eventIdOf } from '@/event/eventKind';

export const giftIdOf = (gift: MirvoInfo): string => textOf(gift.ad_mirvo);

export const movingPictureOf = (giftId: string): string => S3_URL_MIRVO + giftId;
export const stillPictureOf = (giftId: string): string => `${S3_URL_MIRVO}${giftId}_thumb`;

/** A message can carry other things besides gifts, such as a business card. */
export const isEmoticon = (mirvoInfo: MirvoInfo | undefined): boolean => mirvoInfo?.ad_mirvo != null;

export const isFavorEmoticon = (favourites: string[], adMirvo: string): boolean => favourites.includes(adMirvo);

/** Whether a message brings a gift that belongs to an event. */
export const isExistMirvoInfo = ({ mirvoInfo }: ChatMessage): boolean => mirvoInfo?.ad_event_gb === 'Y';

/** Where gifts lead whose server says only that they belong to an event. */
const GIFT_EVENT_ID = 207;

export const eventOfGift = (gift: MirvoInfo): EventId => eventIdOf(gift) || GIFT_EVENT_ID;
