import { type Atom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import type { MirvoInfo } from '@/core/records/chat';
import { giftIdOf, isEmoticon } from './gift';
import { favorEmoticonListState, recentEmoticonListState } from './ownEmoticons';

/** A word that gifts can be found by. */
export interface GiftKeyword {
  keyword: string;
  giftIds: string[];
}

export async function loadMirvoList(): Promise<MirvoInfo[] | null> {
  const reply = await callServer('loadMirvoList', {});
  return reply.is === 'done' ? reply.said.filter(isEmoticon) : null;
}

/** The gifts of these ids in their order. The server leaves out those that can't be sent any more. */
export async function loadEmoticonListFromData(emoticonIdList: string[]): Promise<MirvoInfo[] | null> {
  if (emoticonIdList.length === 0) return [];
  const reply = await callServer('loadEmoticonListFromData', { emoticonIdList });
  const place = (gift: MirvoInfo) => emoticonIdList.indexOf(giftIdOf(gift));
  return reply.is === 'done' ? reply.said.filter(isEmoticon).sort((one, other) => place(one) - place(other)) : null;
}

/** The gifts of a list that the member keeps, which loses those that are no longer there. */
async function loadKept(list: Atom<string[]>, ids: string[]): Promise<MirvoInfo[] | null> {
  const gifts = await loadEmoticonListFromData(ids);
  if (!gifts) return null;
  const known = new Set(gifts.map(giftIdOf));
  const isGone = (id: string) => ids.includes(id) && !known.has(id);
  if (ids.some(isGone)) writeAtom(list, (current) => current.filter((id) => !isGone(id)));
  return gifts;
}

export const setRecentEmoticonListFromData = (ids: string[]) => loadKept(recentEmoticonListState, ids);
export const setFavorEmoticonListFromData = (ids: string[]) => loadKept(favorEmoticonListState, ids);

/**
 * Those that lead to gifts. Without them the gifts can still be sent, so a failure is nothing to tell the member.
 */
export async function loadMirvoKeywordList(): Promise<GiftKeyword[]> {
  const reply = await callServer('loadMirvoKeywordList', {});
  const keywords = reply.is === 'done' ? reply.said : [];
  return keywords.filter(({ keyword, giftIds }) => keyword !== '' && giftIds.length > 0);
}

export const getSearchedKeyowrd = (keywords: GiftKeyword[], text: string): string[] =>
  text ? keywords.map(({ keyword }) => keyword).filter((keyword) => keyword.includes(text)) : [];
