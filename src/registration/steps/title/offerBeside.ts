import type { RegistrationForm } from '@/eventForm/formFields';
import type { Offer } from '@/eventForm/offer/offer';
import { offerOf } from '@/eventForm/offer/offerOf';
import { readOffer } from '@/eventForm/offer/readOffer';
import type { KioskMenu } from '@/menu/miniHome';

const isConditional = (line: string): boolean => readOffer(line, []).offer.who === 'some';

/** What the event offers without what its former title has said of it. */
export function offerBeside(title: string, form: RegistrationForm, menus: readonly KioskMenu[]): Offer {
  const { off, ...offer } = offerOf(form);
  const lines = offer.words.split('\n').filter(Boolean);
  // A polite ending isn't among the words for customers.
  const others = lines.filter((line) => !title.startsWith(line));
  const { off: titled } = readOffer(title, menus).offer;
  const isOfTitle = titled !== undefined && JSON.stringify(titled) === JSON.stringify(off);
  const isForSome = others.length === lines.length ? offer.who === 'some' : others.some(isConditional);
  return {
    ...offer,
    ...(!isOfTitle && off !== undefined && { off }),
    who: isForSome ? 'some' : 'all',
    words: others.join('\n'),
  };
}
