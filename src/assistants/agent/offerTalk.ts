import type { FormPart, RegistrationForm } from '@/eventForm/formFields';
import { isAside, isLimit, readAnswer } from '@/eventForm/offer/answer';
import { askMeaning, askToShow, SHOW } from '@/eventForm/offer/besideOffer';
import type { Offer } from '@/eventForm/offer/offer';
import { askOnceMore, questionOf } from '@/eventForm/offer/offerChoices';
import { isPriced, onCondition } from '@/eventForm/offer/offerLines';
import { offerOf, soldIn, tellOffer } from '@/eventForm/offer/offerOf';
import { hearOffer } from '@/eventForm/offer/offerTurn';
import { isSmallTalk, withoutGreeting } from '@/eventForm/offer/plainWords';
import { refusesDiscount } from '@/eventForm/offer/refusesDiscount';
import type { SaidOffer } from '@/eventForm/offer/saidOffer';
import { announcedIn } from '@/eventForm/prefill/announcement';
import type { KioskMenu } from '@/menu/miniHome';
import { isForAgent, leavesOut, passesBy } from './answers';
import { extractEntities } from './capture';
import { isGathering, type TakenBack, takeBack, takesLastBack, tellGuests } from './promises';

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

const SHOWS_LINE = new RegExp(`^「(.+)」, ${SHOW.replace('?', '')}`);

/** Keeps what is open of the offer until nobody could misread it. What counts stands in the form alone. */
export function createOfferTalk(known: () => RegistrationForm, menus: () => readonly KioskMenu[]) {
  let last: SaidOffer | null = null;
  /** Whose regular price was asked for. Its step asks again. */
  let asked: SaidOffer | null = null;
  /** Whether the last sentence has said something of the offer. */
  let isTold = false;
  /** What was said beside an open question, each with what is to be asked of it once that is answered. */
  const waiting = new Map<string, typeof askMeaning | typeof askToShow>();

  const isOpen = () => last?.offer === null;

  /** The steps of the registration may have changed the offer since: what was asked is asked beside what counts now. */
  function catchUp(): void {
    const now = offerOf(known());
    const former = last?.beside ? last.former : last?.offer;
    if (former && tellOffer(former) !== tellOffer(now)) last = last?.beside?.again?.(now) ?? null;
  }

  /** Takes up what had to wait, unless it has become a part of the offer or there is none beside which it could stand. */
  function takeUp(): void {
    const now = offerOf(known());
    for (const [words, ask] of waiting) {
      waiting.delete(words);
      if (now.words.includes(words) || isGathering(known()) || (ask === askMeaning && !isPriced(now))) continue;
      last = ask([words], now);
      return;
    }
  }

  function settle(said: SaidOffer): HeardOffer {
    const { former, words, communityType } = said;
    // The price counts already while its owner is asked what the rest means.
    const offer = said.beside ? former : said.offer;
    if (!offer || (offer === former && tellOffer(offer) === tellOffer(offerOf(known())))) return { form: {} };
    if (!('news' in offer.about)) return { form: {}, offer };
    const title = announcedIn(words) || words;
    const news = { title, introduce: words, communityType };
    return {
      form: { ...news, ...tellGuests(words.replace(announcedIn(words), ''), { ...known(), eventKind: 'community' }) },
      offer,
    };
  }

  /** A price counts at once; what was said to the agent with it isn't for customers until its owner says so. */
  function withoutRemarks(said: SaidOffer): SaidOffer {
    const { offer, former, isGift, isNoted, words } = said;
    if (!offer || 'news' in offer.about) return said;
    if (isGift) return askToShow([words], offerOf(known()), { ...offer, words: former.words });
    if (last?.open !== 'price' || isNoted || offer.who === 'some' || offer.words === former.words) return said;
    const priced = { ...offer, words: former.words };
    // "포장 손님만" was said of what customers are shown.
    return askToShow([words, ...(last.conditions ?? [])], priced);
  }

  const heardAgain = (former: SaidOffer | null, sentence: string): SaidOffer | null => {
    const text = withoutGreeting(former?.offer === null ? sentence : extractEntities(sentence, known()).rest);
    const heard = hearOffer(text, { form: known(), menus: menus(), last: former });
    return (
      heard ?? (former?.offer === null ? askOnceMore(former) : askMeaning([readAnswer(text).words], offerOf(known())))
    );
  };

  return {
    isOpen,
    forget(): void {
      last = null;
      waiting.clear();
    },

    /** Whether this question follows from the last of these sentences: then it is open again. */
    resume(sentences: readonly string[], question: string): boolean {
      const text = SHOWS_LINE.exec(question)?.[1];
      if (text) this.proposeLine(text);
      // An answer says nothing without the sentence that it answers.
      for (let from = sentences.length - 1; from >= 0 && !isOpen(); from -= 1) {
        const said = sentences.slice(from).reduce(heardAgain, null);
        const open = said?.offer === null ? [said, askOnceMore(said)] : [];
        last = open.find((one) => questionOf(one)?.text === question) ?? last;
      }
      return isOpen();
    },

    /** Asks whether customers shall read something that no field holds. */
    proposeLine(text: string): void {
      const now = offerOf(known());
      if (isOpen()) waiting.set(text, askToShow);
      else if (!now.words.includes(text)) last = askToShow([text], now);
    },

    /** What is to be asked next; null where nothing is open. */
    question() {
      catchUp();
      if (!isOpen() && (last?.open !== 'regular' || asked === last)) takeUp();
      if (!last || (last.open === 'regular' && asked === last)) return null;
      asked = last;
      return questionOf(last);
    },

    /**
     * Goes on from an answer that says nothing of the offer, nor of anything else: no question comes twice for it. Thanks are
     * no answer. `isAsked`: it answers another question, and says nothing of what is settled.
     */
    miss(text: string, isAsked: boolean): void {
      if (isSmallTalk(text)) return;
      const now = offerOf(known());
      const { words } = readAnswer(text);
      const mayMean = words !== '' && (leavesOut(text) || !passesBy(text)) && !isForAgent(text) && !isAside(words);
      // "선착순 10명이요" is a part of what customers are to read.
      if (last?.beside?.again && mayMean) last = last.beside.again(last.former, words);
      else if (last?.offer === null) {
        // "알바가 6시에 와서 그때부터 가능해요" doesn't answer who pays a price, nor "학생만요" which one counts: they may limit it.
        const isBeside = mayMean && (last.open === 'price' || (last.open === 'beside' && isLimit(words)));
        // Who repeats it may have answered in words that nobody understood.
        const isNew = isBeside && !waiting.has(words);
        if (isBeside) waiting.set(words, askMeaning);
        // Who says it in no other words either meets its steps later.
        if (last.open === 'anew' && last.wasAsked) last = null;
        else last = isNew ? { ...last, wasAsked: true } : askOnceMore(last);
      } else if (!isAsked && mayMean && isPriced(now)) last = askMeaning([words], now);
    },

    /** The price is for these hours alone, as its owner has said when they were asked whose they are. */
    limitTo(hours: string): HeardOffer | null {
      const when = `${readAnswer(hours).words.replace(/만?(?:\s?(?:해요|합니다))?$/, '')}만`;
      return isOpen() ? this.hear({ text: `${when}요` }) : { form: {}, offer: onCondition(offerOf(known()), when) };
    },

    /** What a sentence takes back, whether or not a question is open; null where it takes nothing back. `rest` names no text. */
    takeBack(sentence: string, rest: string): TakenBack | null {
      const sold = soldIn(offerOf(known()));
      const refused = !isGathering(known()) && refusesDiscount(rest, sold ? [sold] : []);
      return (refused ? this.hear({ text: rest }) : null) ?? takeBack(sentence, rest, known(), isTold);
    },

    /** Null where the sentence says nothing of the offer. */
    hear({ text: sentence, named = '', isText = false }: Answer): HeardOffer | null {
      isTold = false;
      catchUp();
      const text = withoutGreeting(sentence);
      if (isOpen() && takesLastBack(text)) {
        last = null;
        return { form: {} };
      }
      const said = text || named ? hearOffer(text, { form: known(), menus: menus(), named, last }) : null;
      if (!said) return null;
      const told = isText || named ? said : withoutRemarks(said);
      last = told;
      isTold = true;
      return settle(told);
    },
  };
}
