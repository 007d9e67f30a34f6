import type { ChatMessage, LastChatEntry, MirvoInfo, Topic } from '@/core/records/chat';

/** A message can carry other things besides gifts, such as a business card. */
export const isEmoticon = (mirvoInfo: MirvoInfo | undefined): boolean => mirvoInfo?.ad_mirvo != null;

export const isLastChatEmoticon = (lastChats: Record<Topic, LastChatEntry> | undefined, topic: Topic): boolean =>
  isEmoticon(lastChats?.[topic]?.mirvoInfo);

export const isFavorEmoticon = (favourites: string[], adMirvo: string): boolean => favourites.includes(adMirvo);

/** Whether a message brings a gift that belongs to an event. */
export const isExistMirvoInfo = ({ mirvoInfo }: ChatMessage): boolean => mirvoInfo?.ad_event_gb === 'Y';
