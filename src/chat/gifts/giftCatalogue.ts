import { type Atom, writeAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import type { MirvoInfo } from '@/core/records/chat';
import { readList, readRows, readText, textOf } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { giftIdOf, isEmoticon } from './gift';
import { favorEmoticonListState, recentEmoticonListState } from './ownEmoticons';

/** A word that gifts can be found by. */
export interface GiftKeyword {
  keyword: string;
  giftIds: string[];
}

interface Answer {
  status: number;
  data: object | null;
}

/** The gifts of an answer; null when it holds no such list, which isn't the same as an empty one. */
function readGifts({ status, data }: Answer, field: string): MirvoInfo[] | null {
  const isList = status === httpStatusCode.SUCCESS && Array.isArray((data as MirvoInfo | null)?.[field]);
  return isList ? readRows(data, field).filter(isEmoticon) : null;
}

export const loadMirvoList = (): Promise<MirvoInfo[] | null> =>
  askQuietly('loadMirvoList', {}).then(
    (answer) => readGifts(answer, 'mirvoList'),
    () => null,
  );

/** The gifts of these ids in their order. The server leaves out those that can't be sent any more. */
export async function loadEmoticonListFromData(emoticonIdList: string[]): Promise<MirvoInfo[] | null> {
  if (emoticonIdList.length === 0) return [];
  const gifts = await askQuietly('loadEmoticonListFromData', { emoticonIdList }).then(
    (answer) => readGifts(answer, 'emoticonObjList'),
    () => null,
  );
  const place = (gift: MirvoInfo) => emoticonIdList.indexOf(giftIdOf(gift));
  return gifts ? [...gifts].sort((one, other) => place(one) - place(other)) : null;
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
export const loadMirvoKeywordList = (): Promise<GiftKeyword[]> =>
  askQuietly('loadMirvoKeywordList', {}).then(
    ({ data }) =>
      readRows(data, 'mirvoKeywordList')
        .map((row) => ({ keyword: readText(row, 'keyword'), giftIds: readList(row, 'emoticonIdList').map(textOf) }))
        .filter(({ keyword, giftIds }) => keyword !== '' && giftIds.length > 0),
    () => [],
  );

export const getSearchedKeyowrd = (keywords: GiftKeyword[], text: string): string[] =>
  text ? keywords.map(({ keyword }) => keyword).filter((keyword) => keyword.includes(text)) : [];
