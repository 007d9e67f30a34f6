import type { FormPart, RegistrationForm } from '@/eventForm/formFields';
import type { Offer } from '@/eventForm/offer/offer';
import { hearOffer, questionOf, type SaidOffer } from '@/eventForm/offer/offerTurn';
import { announcedIn } from '@/eventForm/prefill/announcement';
import { fittingTitle } from '@/eventForm/title/compactTitle';
import type { KioskMenu } from '@/menu/miniHome';
import { replyOf } from './eventSentence';
import { tellGuests } from './promises';

/** What a sentence has settled of the offer; empty where its owner is asked first. */
export interface HeardOffer {
  form: FormPart;
  offer?: Offer;
}

interface Answer {
  text: string;
  /** What was sold is called so: no other name counts. */
  named?: string;
  /** It was said to customers, and not only to the agent. */
  isText?: boolean;
}

/** Keeps what was said of the offer until nobody could misread it. */
export function createOfferTalk(known: () => RegistrationForm, menus: () => readonly KioskMenu[]) {
  let last: SaidOffer | null = null;
  /** Whose regular price was asked for. Its step asks again. */
  let asked: SaidOffer | null = null;
  /** What customers would read: its owner may have said it to the agent alone. */
  let gift: SaidOffer | null = null;

  function settle({ offer, words, communityType }: SaidOffer): HeardOffer {
    if (!offer) return { form: {} };
    if (!('news' in offer.about)) return { form: {}, offer };
    const title = fittingTitle(announcedIn(words) || words);
    const news = { title, introduce: words, communityType };
    return { form: { ...news, ...tellGuests(words, { ...known(), eventKind: 'community' }) }, offer };
  }

  function answerGift(text: string): HeardOffer | null {
    const reply = gift ? replyOf(text) : 'other';
    const agreed = reply === 'yes' ? gift : null;
    gift = null;
    if (agreed) return settle(agreed);
    return reply === 'no' ? { form: {} } : null;
  }

  return {
    isOpen: () => gift !== null || last?.offer === null,
    forget(): void {
      last = null;
      gift = null;
    },

    /** What is to be asked next; null where nothing is open. */
    question() {
      if (gift) return { text: `「${gift.words}」, 고객에게 이대로 보여 드릴까요?`, answers: ['네', '아니요'] };
      if (!last || (last.open === 'regular' && asked === last)) return null;
      asked = last;
      return questionOf(last);
    },

    /** Null where the sentence says nothing of the offer. */
    hear({ text, named = '', isText = false }: Answer): HeardOffer | null {
      const answered = answerGift(text);
      if (answered) return answered;
      const said = text || named ? hearOffer(text, { form: known(), menus: menus(), named, last }) : null;
      if (!said) return null;
      if (said.isGift && !isText && !named) {
        gift = said;
        return { form: {} };
      }
      last = said;
      return settle(said);
    },
  };
}
