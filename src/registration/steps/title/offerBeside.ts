import type { RegistrationForm } from '@/eventForm/formFields';
import type { Offer } from '@/eventForm/offer/offer';
import { offerOf } from '@/eventForm/offer/offerOf';
import { readOffer } from '@/eventForm/offer/readOffer';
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
