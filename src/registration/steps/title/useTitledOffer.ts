import { useState } from 'react';
import { tell } from '@/core/notice';
import { type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import type { Offer } from '@/eventForm/offer/offer';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { hearOffer, hearTitle, questionOf, type SaidOffer } from '@/eventForm/offer/offerTurn';
import { readOffer } from '@/eventForm/offer/readOffer';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { useForm } from '@/eventForm/useForm';
import type { KioskMenu } from '@/menu/miniHome';

/** What the event offers without what its former title has said of it. */
export function offerBeside(title: string, form: RegistrationForm, menus: readonly KioskMenu[]): Offer {
  const { off, ...offer } = offerOf(form);
  const { off: titled } = readOffer(title, menus).offer;
  const words = offer.words
    .split('\n')
    .filter((line) => line !== title)
    .join('\n');
  const isOfTitle = titled !== undefined && JSON.stringify(titled) === JSON.stringify(off);
  return { ...offer, ...(!isOfTitle && off !== undefined && { off }), words, who: words ? offer.who : 'all' };
}

const saysNothing = ({ reading: { offer } }: SaidOffer): boolean => offer.off === undefined && offer.words === '';

/**
 * What a title offers. It counts once its owner decides on the title: of plain words they read before what it comes to, and
 * all else they are asked.
 */
export function useTitledOffer(title: string, menus: readonly KioskMenu[]) {
  const form = useForm();
  /** The title to which the form's offer belongs. */
  const [former, setFormer] = useState(title);
  const [asked, setAsked] = useState<{ title: string; said: SaidOffer } | null>(null);
  const said = hearTitle(title, offerBeside(former, form, menus), menus);
  const open = asked?.title === title ? asked.said : null;
  return {
    /** What customers will read of it; empty while that isn't clear. */
    line: said.offer && !saysNothing(said) ? tellOffer(said.offer) : '',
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
      const refusal = saysNothing(now) && !('news' in now.offer.about) ? '' : writeOffer(now.offer);
      if (refusal) {
        tell('', refusal);
        return false;
      }
      if (now.communityType) writeForm({ communityType: now.communityType });
      setFormer(title);
      return true;
    },
  };
}
