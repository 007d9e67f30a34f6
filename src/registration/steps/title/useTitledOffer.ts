import { useState } from 'react';
import { tell } from '@/core/notice';
import { offerRefusal } from '@/eventForm/copy/offerRefusal';
import { readForm, writeForm } from '@/eventForm/formFields';
import { questionOf } from '@/eventForm/offer/offerChoices';
import { tellOffer } from '@/eventForm/offer/offerOf';
import { hearOffer } from '@/eventForm/offer/offerTurn';
import { hearTitle, type SaidOffer } from '@/eventForm/offer/saidOffer';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { useForm } from '@/eventForm/useForm';
import type { KioskMenu } from '@/menu/miniHome';
import { offerBeside } from './offerBeside';

const saysNothing = ({ reading: { offer } }: SaidOffer): boolean => offer.off === undefined && offer.words === '';

/**
 * What a title offers. It counts once its owner decides on the title: of plain words they read before what it comes to, and
 * all else they are asked.
 */
export function useTitledOffer(title: string, menus: readonly KioskMenu[], isDecided: boolean) {
  const form = useForm();
  /** The title to which the form's offer belongs, and what customers read of it. */
  const [former, setFormer] = useState({ title, line: '' });
  const [asked, setAsked] = useState<{ title: string; said: SaidOffer } | null>(null);
  const said = hearTitle(title, offerBeside(former.title, form, menus), menus);
  const open = asked?.title === title ? asked.said : null;
  const lineOf = (one: SaidOffer) => (one.offer && !saysNothing(one) ? tellOffer(one.offer) : '');
  return {
    /** What customers will read of it; empty while that isn't clear. */
    line: isDecided ? former.line : lineOf(said),
    question: open && questionOf(open),
    /** Answers whether all is settled. */
    settle(answer?: string): boolean {
      const now = open && answer !== undefined ? hearOffer(answer, { form: readForm(), menus, last: open }) : said;
      if (!now) return false;
      if (!now.offer) {
        setAsked({ title, said: now });
        return false;
      }
      setAsked(null);
      const { about, off, words } = now.offer;
      const refusal = saysNothing(now) && !('news' in about) ? '' : writeOffer(now.offer);
      // Who takes nothing off after all has a title that still says so.
      const untrue = off === null && words === '' ? offerRefusal('title', readForm()) : '';
      if (refusal || untrue) {
        void tell('', refusal || untrue);
        return false;
      }
      if (now.communityType) writeForm({ communityType: now.communityType });
      setFormer({ title, line: lineOf(now) });
      return true;
    },
  };
}
