/*
 * Serves the animated stickers of GIFTS, their keywords and pictures, and pays points for them. A
 * gift may belong to an event, and then two rewards are told apart: the one for the gift, asked of
 * isGiftOpen, and the one for the event, asked of isRewarded. The reward endpoints read the gift's
 * id from the body through giftOf; pay books it and leftOf tells what can still be had.
 */
import type { MirvoRow } from '../../src/core/wire/rest/emoticons.ts';
import { drawSticker } from '../pictures/stickers.ts';
import { isRewarded } from '../records/events.ts';
import { isGiftOpen, payGift, seedGifts } from '../records/gifts.ts';
import { type Family, ok, openFile, post, refuse, type SandboxRequest, sentText } from '../server/family.ts';
import { GIFTS, type Gift } from '../town/gifts.ts';

interface About {
  mirvoInfo?: unknown;
  type?: unknown;
}

const giftOf = ({ mirvoInfo }: About) => sentText((mirvoInfo as { ad_mirvo?: unknown } | null | undefined)?.ad_mirvo);

/**
 * a_idx is the gift's place in the whole of GIFTS, counted from 1. It is looked up by id, because
 * the index of a filtered list would give the same gift another number.
 */
const rowOf = ({ id, word, event }: Gift): MirvoRow => ({
  ad_mirvo: id,
  a_idx: GIFTS.findIndex((gift) => gift.id === id) + 1,
  c_idx: 1,
  ad_word: word,
  ...(event ? { ad_event_gb: 'Y', rm_id: event } : { ad_event_gb: 'N' }),
});

function leftOf({ db, member, body }: SandboxRequest<About>) {
  const [memberId, id] = [Number(member?.mb_id), giftOf(body)];
  // An unknown id and a gift without an event both give undefined, which leaves isRewardableEvent
  // false.
  const event = GIFTS.find((gift) => gift.id === id)?.event;
  return {
    isRewardableMirvo: isGiftOpen(db, memberId, id),
    isRewardableEvent: event !== undefined && !isRewarded(db, memberId, event),
  };
}

/**
 * Any type other than 'CPR', a missing one included, is paid as 'CPS'.
 */
const pay = ({ db, member, body }: SandboxRequest<About>): boolean =>
  payGift(db, Number(member?.mb_id), giftOf(body), body.type === 'CPR' ? 'CPR' : 'CPS');

export const family: Family = {
  seed: seedGifts,
  endpoints: [
    post('loadMirvoList', () => ok({ mirvoList: GIFTS.map(rowOf) })),
    post('loadMirvoKeywordList', () => {
      const keywords = [...new Set(GIFTS.flatMap((gift) => gift.keywords))];
      const idsOf = (keyword: string) => GIFTS.filter((gift) => gift.keywords.includes(keyword)).map(({ id }) => id);
      return ok({ mirvoKeywordList: keywords.map((keyword) => ({ keyword, emoticonIdList: idsOf(keyword) })) });
    }),
    post('loadEmoticonListFromData', ({ body }) => {
      const wanted = Array.isArray(body.emoticonIdList) ? body.emoticonIdList.map(sentText) : [];
      return ok({ emoticonObjList: GIFTS.filter(({ id }) => wanted.includes(id)).map(rowOf) });
    }),
    openFile('uploads/mirvo/:name', ({ params }) => {
      // The lazy first group leaves a closing "_thumb" to the second: "abc_thumb" gives id "abc"
      // and a still picture, "abc" the same id with still undefined. A greedy group would swallow
      // the suffix.
      const [, id, still] = /^(.*?)(_thumb)?$/.exec(params.name ?? '') ?? [];
      const gift = GIFTS.find((one) => one.id === id);
      if (!gift) return refuse(404, 'no such picture');
      return { status: 200, type: 'image/svg+xml', body: drawSticker(gift, still !== undefined) };
    }),
    post('isRewardableMirvo', (request) => ok({ isRewardableMirvo: leftOf(request).isRewardableMirvo })),
    post('isRewardableEvent', (request) => ok({ isRewardableEvent: leftOf(request).isRewardableEvent })),
    post('isRewardableMirvoWithEvent', (request) => ok(leftOf(request))),
    post('cpsr', (request) =>
      pay(request) ? ok({ message: 'ok' }) : refuse(404, { message: '받을 포인트가 없습니다.' }),
    ),
    post('cpsrWithGetIsRecvPoint', (request) => {
      const isPaid = pay(request);
      // Read after the payment, so that the answer shows what is left once this gift is paid.
      const left = leftOf(request);
      return isPaid ? ok({ message: 'ok', ...left }) : refuse(404, left);
    }),
  ],
};
