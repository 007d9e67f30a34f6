import { amountsIn } from '@/core/values/amountsIn';
import type { FormPart, RegistrationForm } from '@/eventForm/formFields';
import { ENDS_IN_DEED, readAnswer } from '@/eventForm/offer/answer';
import { isAside, limited } from '@/eventForm/offer/limitedOffer';
import type { Offer } from '@/eventForm/offer/offer';
import { AGREES, askOnceMore, IS_NOTE, questionOf } from '@/eventForm/offer/offerChoices';
import { nameOf, offerOf } from '@/eventForm/offer/offerOf';
import { hearOffer } from '@/eventForm/offer/offerTurn';
import { isSmallTalk, withoutThanks } from '@/eventForm/offer/plainWords';
import { refusesDiscount } from '@/eventForm/offer/refusesDiscount';
import {
  joinWords,
  limits,
  type SaidOffer,
  soldIn,
  standingOf,
  tellForAll,
  withLine,
} from '@/eventForm/offer/saidOffer';
import { announcedIn } from '@/eventForm/prefill/announcement';
import type { KioskMenu } from '@/menu/miniHome';
import { isForAgent, leavesOut, passesBy } from './answers';
import { extractEntities } from './capture';
import { replyOf } from './eventSentence';
import { shouldAdvanceOnConfirm } from './intent';
import { isGathering, type TakenBack, takeBack, takesLastBack, tellGuests } from './promises';

/** What a sentence has settled of the offer; empty where its owner is asked first. */
export interface HeardOffer {
  form: FormPart;
  offer?: Offer;
  /** What was said of something else behind a "네". */
  rest?: string;
}

/** What customers would read as well, without what was said to the agent alone. */
interface Line {
  text: string;
  words: string;
  beside?: Offer;
  /** How often its owner was asked. */
  asked: number;
}

interface Answer {
  text: string;
  /** What was sold is called so: no other name counts. */
  named?: string;
  /** It was said to customers, and not only to the agent. */
  isText?: boolean;
}

const SHOW = '고객에게 이대로 보여 드릴까요?';
const SHOWS_LINE = new RegExp(`^「(.+)」, ${SHOW.replace('?', '')}`);

/** What a gift comes with, where nobody has named it before. Its price may have been told meanwhile. */
function soldWith(about: Offer['about'] | undefined, offer: Offer): Offer['about'] {
  if (!about || nameOf(offer) !== '') return offer.about;
  return 'item' in about && 'item' in offer.about ? { ...offer.about, item: about.item } : about;
}

/** Keeps what was said of the offer until nobody could misread it. */
export function createOfferTalk(known: () => RegistrationForm, menus: () => readonly KioskMenu[]) {
  let last: SaidOffer | null = null;
  /** Whose regular price was asked for. Its step asks again. */
  let asked: SaidOffer | null = null;
  /** What customers would read as well: its owner may have said it to the agent alone. */
  let line: Line | null = null;
  /** Whether the last sentence has said something of the offer. */
  let isTold = false;

  function settle({ offer, words, communityType }: SaidOffer): HeardOffer {
    if (!offer) return { form: {} };
    if (!('news' in offer.about)) return { form: {}, offer };
    const title = announcedIn(words) || words;
    const news = { title, introduce: words, communityType };
    return {
      form: { ...news, ...tellGuests(words.replace(announcedIn(words), ''), { ...known(), eventKind: 'community' }) },
      offer,
    };
  }

  /** "비 오는 날만요" says when customers are given what they would read about: they read that as well. */
  function limitLine(condition: string): boolean {
    const { words: former = '' } = line ?? {};
    if (!former || !last?.isGift || !last.offer?.words.includes(former) || isAside(condition)) return false;
    const words = joinWords(condition, former);
    last = { ...last, words, offer: { ...last.offer, words: last.offer.words.replace(former, () => words) } };
    line = { text: words, words, beside: last.offer ?? undefined, asked: 0 };
    return true;
  }

  function answerLine(text: string): HeardOffer | null {
    if (!line) return null;
    const isNote = IS_NOTE.test(text);
    const reply = isNote ? 'yes' : replyOf(text);
    const { words, beside, asked: times } = line;
    const said = amountsIn(words).map(({ figure }) => figure);
    const isOther = amountsIn(text).some(({ figure }) => !said.includes(figure));
    const answer = readAnswer(text);
    // "아니 1500원 할인이요" changes the price, and "아니 5개에 만원이라고요" insists on it: neither is an answer.
    if (reply === 'no' && amountsIn(answer.told).length > 0) {
      line = null;
      return null;
    }
    const isOnlyYes = isNote || AGREES.test(text) || shouldAdvanceOnConfirm(text) || isForAgent(answer.told);
    const rest = reply === 'yes' && !isOnlyYes ? answer.told : '';
    const condition = rest || limits(answer.words) ? answer.words : '';
    if (condition && !isOther && limitLine(condition)) return { form: {} };
    // Who says something else first is asked once more.
    if (reply !== 'other' || times > 1) line = null;
    if (reply === 'other') return null;
    // What was only proposed beside a price leaves that as it is.
    if (reply === 'no' && beside) last = null;
    if (reply === 'no') return { form: {} };
    if (last && !beside) last = withLine(last, words);
    const offer = offerOf(known());
    return {
      form: {},
      ...(isOther && { rest }),
      offer: {
        ...offer,
        about: soldWith(beside?.about, offer),
        ...(offer.off === undefined && beside?.off !== undefined && { off: beside.off }),
        words: [offer.words, words].filter(Boolean).join('\n'),
      },
    };
  }

  const heardAgain = (former: SaidOffer | null, sentence: string): SaidOffer | null => {
    const text = former?.offer === null ? sentence : extractEntities(sentence, known()).rest;
    const heard = hearOffer(text, { form: known(), menus: menus(), last: former });
    return heard ?? (former && limited(former, text, menus())) ?? former;
  };

  return {
    isOpen: () => line !== null || last?.offer === null,
    forget(): void {
      last = null;
      line = null;
    },

    /** Whether this question follows from the last of these sentences: then it is open again. */
    resume(sentences: readonly string[], question: string): boolean {
      const text = SHOWS_LINE.exec(question)?.[1];
      if (text) this.proposeLine(text);
      // An answer says nothing without the sentence that it answers.
      for (let from = sentences.length - 1; from >= 0 && !line && last?.offer !== null; from -= 1) {
        const said = sentences.slice(from).reduce(heardAgain, null);
        const open = said?.offer === null ? [said, askOnceMore(said)] : [];
        last = open.find((one) => questionOf(one)?.text === question) ?? last;
      }
      return line !== null || last?.offer === null;
    },

    /** Asks whether customers shall read something that no field holds. */
    proposeLine(text: string): void {
      if (!offerOf(known()).words.includes(text)) line = { text, words: text, asked: 0 };
    },

    /** What is to be asked next; null where nothing is open. */
    question() {
      if (line) {
        line.asked += 1;
        return { text: `「${line.text}」, ${SHOW}`, answers: ['네', '아니요'] };
      }
      if (!last || (last.open === 'regular' && asked === last)) return null;
      asked = last;
      return questionOf(last);
    },

    /**
     * Goes on from an answer that says nothing of the offer, nor of anything else: no question comes twice for it. Thanks are
     * no answer. `isAsked`: it answers another question, and can't limit what is settled.
     */
    miss(text: string, isAsked: boolean): void {
      if (!last || isSmallTalk(text) || (last.offer && isAsked)) return;
      const mayLimit = (leavesOut(text) || !passesBy(text)) && !isForAgent(text);
      if (line && mayLimit && limitLine(readAnswer(text).words)) return;
      // Where nothing costs less, "포장은 안 해요" keeps nobody from a lower price.
      const { words } = readAnswer(text);
      const isNote = last.offer?.who === 'all' && !last.offer.off && ENDS_IN_DEED.test(words) && !isAside(words);
      if (mayLimit && isNote && !line) {
        this.proposeLine(words);
        return;
      }
      const limit = mayLimit ? limited(last, text, menus()) : null;
      // Who says it in no other words either meets its steps later.
      const isLeft = last.open === 'anew' && last.wasAsked;
      if (last.offer) last = limit ?? last;
      else last = isLeft ? null : (limit ?? askOnceMore(last));
    },

    /** The price is for these hours alone, as its owner has said when they were asked whose they are. */
    limitTo(hours: string): HeardOffer | null {
      const when = `${readAnswer(hours).words.replace(/만?(?:\s?(?:해요|합니다))?$/, '')}만`;
      const { productName, salePrice } = known();
      const heard = this.hear({ text: `${when}요` }) ?? this.hear({ text: `${when} ${productName} ${salePrice}원` });
      if (line || !last || last.offer) return heard;
      if (last.open === 'limit') return this.hear({ text: '네' });
      return last.open === 'price' ? this.hear({ text: '조건이 있어요' }) : heard;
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
      const text = withoutThanks(sentence);
      const answered = answerLine(text);
      if (answered) return answered;
      if (last?.offer === null && takesLastBack(text)) {
        last = null;
        return { form: {} };
      }
      // The steps of the registration may have changed it since. What is only proposed isn't there yet.
      if (!line && last?.offer && tellForAll(last.offer) !== tellForAll(offerOf(known()))) last = null;
      const said = text || named ? hearOffer(text, { form: known(), menus: menus(), named, last }) : null;
      if (!said) return null;
      // Its owner has agreed to these words: "원래는 4만원이에요" changes none of them.
      const isShown = !line && said.words === last?.words;
      // The same words at another price are asked about anew.
      if (said !== last && line?.words === last?.words) line = null;
      const { kept, agreed, noted } = (last && standingOf(last)) ?? {};
      const isAgreed =
        !said.isNoted &&
        ![kept, agreed, noted].includes(said) &&
        (last?.open === 'price' || last?.open === 'limit') &&
        said.offer?.who === 'all' &&
        said.offer.words !== said.former.words;
      const isGift = said.isGift && said !== last && !isShown;
      const [words = ''] = said.offer?.words.split('\n').slice(-1) ?? [];
      const isBeside = isGift && last?.offer && said.offer && nameOf(last.offer) === nameOf(said.offer);
      // What is said next still speaks of the price.
      last = isBeside && last && last.words !== said.words ? withLine(last, words) : said;
      isTold = true;
      if (!said.offer || isText || named || !(isGift || isAgreed)) return settle(said);
      line = { text: words, words, beside: said.offer, asked: 0 };
      // The price counts already, whatever customers read beside it.
      return isAgreed ? { form: {}, offer: { ...said.offer, words: said.former.words } } : { form: {} };
    },
  };
}
