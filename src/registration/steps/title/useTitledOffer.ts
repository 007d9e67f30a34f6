import { useEffect, useState } from 'react';
import { tell } from '@/core/notice';
import { lettersIn } from '@/core/text/letters';
import { isAgreed } from '@/eventForm/copy/agreedTexts';
import { isUnchanged } from '@/eventForm/copy/menuTexts';
import { offerRefusal, settleText } from '@/eventForm/copy/offerRefusal';
import { followOwnTitle, keepDecidedTitle } from '@/eventForm/copy/ownTexts';
import { readForm, writeForm } from '@/eventForm/formFields';
import { questionOf } from '@/eventForm/offer/offerChoices';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { hearAnswer } from '@/eventForm/offer/offerTurn';
import { type SaidOffer, saysNothing } from '@/eventForm/offer/saidOffer';
import { daysIn, tellDays, withLastingDays } from '@/eventForm/period/saidDays';
import { LONGEST_TITLE } from '@/eventForm/title/compactTitle';
import { hearTitle, readTitle } from '@/eventForm/title/hearTitle';
import { useForm } from '@/eventForm/useForm';
import type { KioskMenu } from '@/menu/miniHome';
import { offerBeside, periodFor, titleAbout, writeTitled } from './titledOffer';

/**
 * What a title offers. It counts once its owner decides on the title: of plain words they read before what it comes to, and
 * all else they are asked.
 */
export function useTitledOffer(title: string, menus: readonly KioskMenu[], { isSale = true, isDecided = false }) {
  const form = useForm();
  // What was proposed goes in sight of who types.
  useEffect(() => {
    if (title) followOwnTitle();
  }, [title]);
  /** The title to which the form's offer belongs, and what customers read of it. */
  const [former, setFormer] = useState({ title, line: '' });
  const [asked, setAsked] = useState<{ title: string; said: SaidOffer } | null>(null);
  const beside = offerBeside(withLastingDays(former.title), form, menus);
  // What was written for the dish means it.
  const said = isUnchanged('title', form)
    ? hearTitle(title, beside, menus)
    : readTitle(title, offerOf(form), beside, menus);
  const open = asked?.title === title ? asked.said : null;
  const lineOf = (one: SaidOffer) =>
    one.offer && !saysNothing(one)
      ? [tellOffer(one.offer), tellDays(one.communityType ? {} : daysIn(title).days)].filter(Boolean).join(' · ')
      : '';

  /** Answers whether all is settled. */
  function settle(answer?: string): boolean {
    // Who comes back to their title has answered already.
    if (answer === undefined && isAgreed('title', form)) {
      setFormer({ title, line: saysNothing(said) ? '' : tellOffer(offerOf(form)) });
      return true;
    }
    const now = open && answer !== undefined ? hearAnswer(answer, { form: readForm(), menus, last: open }) : said;
    if (!now.offer) {
      setAsked({ title, said: now });
      return false;
    }
    setAsked(null);
    const { off, words } = now.offer;
    const refusal = writeTitled(now, now.offer, beside);
    // Who takes nothing off after all has a title that still says so.
    const untrue = off === null && words === '' && !saysNothing(now) ? offerRefusal('title', readForm()) : '';
    if (refusal || untrue) {
      void tell('', refusal || untrue);
      return false;
    }
    const retold = titleAbout(title, now.offer, menus);
    if (retold !== title) {
      writeForm({ title: retold });
      setFormer({ title: retold, line: lineOf(now) });
      void tell('', '고르신 메뉴에 맞춰 제목을 바꿨어요. 확인해 주세요.');
      return false;
    }
    if (now.communityType) writeForm({ communityType: now.communityType });
    else writeForm(periodFor(title, former.title, readForm(), !saysNothing(now)));
    setFormer({ title, line: lineOf(now) });
    return true;
  }

  return {
    /** What customers will read of it; empty while that isn't clear. */
    line: !isSale ? '' : isDecided ? former.line : lineOf(said),
    /** Whether only its owner can say what the title offers. */
    isOpen: isSale && !said.offer && !isAgreed('title', form),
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
