import { type Family, ok, post, refuse, type SandboxRequest, textOf } from '../family.ts';
import { isGiftOpen, payGift, seedGifts } from '../gifts.ts';

interface About {
  mirvoInfo?: unknown;
  type?: unknown;
}

const giftOf = ({ mirvoInfo }: About) => textOf((mirvoInfo as { ad_mirvo?: unknown } | null | undefined)?.ad_mirvo);

/** No gift of the local server belongs to an event. */
const leftOf = ({ db, member, body }: SandboxRequest<About>) => ({
  isRewardableMirvo: isGiftOpen(db, Number(member?.mb_id), giftOf(body)),
  isRewardableEvent: false,
});

const pay = ({ db, member, body }: SandboxRequest<About>): boolean =>
  payGift(db, Number(member?.mb_id), giftOf(body), body.type === 'CPR' ? 'CPR' : 'CPS');

export const family: Family = {
  seed: seedGifts,
  endpoints: [
    post('isRewardableMirvo', (request) => ok({ isRewardableMirvo: leftOf(request).isRewardableMirvo })),
    post('isRewardableEvent', (request) => ok({ isRewardableEvent: leftOf(request).isRewardableEvent })),
    post('isRewardableMirvoWithEvent', (request) => ok(leftOf(request))),
    post('cpsr', (request) =>
      pay(request) ? ok({ message: 'ok' }) : refuse(404, { message: '받을 포인트가 없습니다.' }),
    ),
    post('cpsrWithGetIsRecvPoint', (request) => {
      const isPaid = pay(request);
      const left = leftOf(request);
      return isPaid ? ok({ message: 'ok', ...left }) : refuse(404, left);
    }),
  ],
};
