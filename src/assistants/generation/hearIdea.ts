import type { CommunityTypeId } from '@/eventForm/communityTypes';
import { formOf } from '@/eventForm/formFields';
import type { EventHours } from '@/eventForm/hours/eventHours';
import type { Offer } from '@/eventForm/offer/offer';
import { nameOf, offerOf, priceOf } from '@/eventForm/offer/offerOf';
import { hearAnswer } from '@/eventForm/offer/offerTurn';
import { type SaidOffer, saysNothing } from '@/eventForm/offer/saidOffer';
import { daysOfNews } from '@/eventForm/period/saidDays';
import { readTitle } from '@/eventForm/title/hearTitle';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import { timeIn } from './saidTime';

/** What an idea says of the event, with the answers of its advertiser. */
export interface HeardIdea {
  idea: string;
  menus: readonly KioskMenu[];
  said: SaidOffer;
  isAnswered: boolean;
}

/** An idea is about an event of its own, whatever is being registered. */
const NO_FORM = formOf(null);

export function hearIdea(idea: string, menus: readonly KioskMenu[]): HeardIdea {
  const said = readTitle(timeIn(idea).rest, offerOf(NO_FORM), menus);
  // "내일은 2시에 닫아요" names nothing to buy, and no reason to pay whoever drops in.
  const isEmpty = said.offer !== null && nameOf(said.offer) === '' && !said.offer.off && !said.offer.words;
  return { idea, menus, isAnswered: false, said: isEmpty ? { ...said, open: 'about', offer: null } : said };
}

export function answerIdea(heard: HeardIdea, answer: string): HeardIdea {
  const said = hearAnswer(answer, heard.said, heard.menus);
  return { ...heard, said, isAnswered: true };
}

/** The settled offer as its advertiser would say it. */
function promptOf(said: SaidOffer, offer: Offer): string {
  const name = nameOf(offer);
  const isNamed = (words: string) => name !== '' && dishesIn(words, [{ name }]).length > 0;
  // Nothing of "커트 만오천언 어르신 만언" is understood but the dish: all of it stays for its owner to read.
  if (saysNothing(said) && isNamed(said.words)) return said.words;
  const { words } = offer;
  // What all others pay is no part of an offer for some.
  const price = offer.who === 'all' ? priceOf(offer) : '';
  return isNamed(words) ? words : [name, price, words].filter(Boolean).join(' ');
}

interface SettledIdea {
  offer: Offer;
  /** Which kind of news it is, where nothing is sold. */
  communityType?: CommunityTypeId;
  /** What the server writes the event from. */
  prompt: string;
  days: ReturnType<typeof timeIn>['days'];
  hours: Partial<EventHours>;
}

/** What the event is made of; null while its advertiser has to be asked. */
export function settledIdea({ idea, said, isAnswered }: HeardIdea): SettledIdea | null {
  const { offer, communityType } = said;
  if (!offer) return null;
  const { days, hours } = timeIn(idea);
  if (!('news' in offer.about)) return { offer, prompt: isAnswered ? promptOf(said, offer) : idea, days, hours };
  // Who works from ten to six says nothing of when neighbours may come.
  const open = communityType === 'meeting' ? hours : {};
  const news = { ...offer, about: { news: idea } };
  const isUnread = days.startDate === '' && days.endDate === '';
  return { offer: news, communityType, prompt: idea, days: isUnread ? days : daysOfNews(days), hours: open };
}
