import { useState } from 'react';
import { tell } from '@/core/notice';
import { lettersIn } from '@/core/text/letters';
import { isAgreed } from '@/eventForm/copy/agreedTexts';
import { isUnchanged } from '@/eventForm/copy/menuTexts';
import { settleText } from '@/eventForm/copy/offerRefusal';
import { keepDecidedTitle } from '@/eventForm/copy/ownTexts';
import { readForm, writeForm } from '@/eventForm/formFields';
import type { Offer } from '@/eventForm/offer/offer';
import { questionOf } from '@/eventForm/offer/offerChoices';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { hearAnswer } from '@/eventForm/offer/offerTurn';
import { type SaidOffer, saysNothing } from '@/eventForm/offer/saidOffer';
import { daysIn, tellDays, withLastingDays } from '@/eventForm/period/saidDays';
import { LONGEST_TITLE } from '@/eventForm/title/compactTitle';
import { hearTitle, readTitle } from '@/eventForm/title/hearTitle';
import { writeOwnTitle } from '@/eventForm/title/offerTitle';
import { followOwnTitle, underTitle } from '@/eventForm/title/proposedDiscount';
import { useForm } from '@/eventForm/useForm';
import type { KioskMenu } from '@/menu/miniHome';
import { offerAfter, offerBeside, periodFor, settlementOf, writeTitled } from './titledOffer';

const DISCOUNT_FOLLOWS = '할인은 다음에 정해요';
const QUESTION_FOLLOWS = '이 제목에 대해 한 가지 여쭤볼게요.';

/**
 * What a title offers. It counts once its owner decides on the title: what it comes to they read before, and where it may
 * mean something else they are asked.
 */
export function useTitledOffer(title: string, menus: readonly KioskMenu[], isSale = true) {
  const written = useForm();
  const form = underTitle(written);
  /** The title to which the form's offer belongs. */
  const [former, setFormer] = useState(title);
  const [asked, setAsked] = useState<{ title: string; said: SaidOffer } | null>(null);
  const beside = offerBeside(withLastingDays(former), form);
  // What was written for the dish means it.
  const said = isUnchanged('title', form) ? hearTitle(title, beside, menus) : readTitle(title, beside, menus);
  const open = asked?.title === title ? asked.said : null;
  // Who comes back to their title has answered already.
  const isDecided = isAgreed('title', form);
  const after = isDecided ? offerOf(form) : said.offer && offerAfter(said, said.offer, beside, form);

  function lineOf(offer: Offer | null): string {
    if (!offer) return QUESTION_FOLLOWS;
    if ('news' in offer.about) return '';
    const { days } = daysIn(title);
    const { endDate } = { ...form, ...periodFor(title, former, form, !saysNothing(said)) };
    const isUnpriced = 'dish' in offer.about && offer.off === undefined && offer.who === 'all';
    const parts = [tellOffer(offer), days.endDate === endDate && tellDays(days), isUnpriced && DISCOUNT_FOLLOWS];
    return parts.filter(Boolean).join(' · ');
  }

  /** Answers whether all is settled. */
  function settle(answer?: string): boolean {
    followOwnTitle();
    if (answer === undefined && isDecided) {
      setFormer(title);
      return true;
    }
    const now = open && answer !== undefined ? hearAnswer(answer, open, menus) : said;
    if (!now.offer) {
      setAsked({ title, said: now });
      return false;
    }
    setAsked(null);
    const refused = writeTitled(now, now.offer, beside);
    if (refused) {
      void tell('', refused);
      return false;
    }
    const titled = { title, former, said: now, offer: now.offer };
    const { refusal, isRetitled, fields } = settlementOf(titled, answer !== undefined, menus, readForm());
    if (isRetitled) writeOwnTitle(now.offer);
    if (fields) writeForm(fields);
    if (isRetitled || !refusal) setFormer(isRetitled ? readForm().title : title);
    if (refusal) void tell('', refusal);
    return !refusal;
  }

  return {
    /** What is sold once the title counts; empty of news. */
    line: isSale ? lineOf(after) : '',
    /** Whether the form still holds another offer. */
    isOther: isSale && (!after || tellOffer(after) !== tellOffer(offerOf(written))),
    question: open && questionOf(open),
    closeQuestion: () => setAsked(null),
    /** Whether the title counts now. An answer is one to the question. */
    async decide(answer?: string): Promise<boolean> {
      const lasting = isSale ? withLastingDays(title.trim()) : title.trim();
      if (lasting !== title.trim() && lettersIn(lasting) > LONGEST_TITLE) {
        void tell(
          '',
          `그날이 되어도 맞는 제목이 되도록 날짜를 넣고 ${LONGEST_TITLE}자 이내로 줄여 주세요.\n「${lasting}」`,
        );
        return false;
      }
      if (isSale && !settle(answer)) return false;
      writeForm({ title: lasting });
      if (!(await settleText('title'))) return false;
      keepDecidedTitle();
      return true;
    },
  };
}
