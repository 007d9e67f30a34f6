import { wonOf } from '@/core/values/money';
import type { KioskMenu } from '@/menu/miniHome';
import { type RegistrationForm, readForm, writeForm } from '../formFields';
import type { Terms } from './offer';
import { besidePrice, termsOf } from './offerOf';
import { chosenMenuOf } from './offerSubject';
import { EVENT_CLIENT_KIOSK_DISPLAYED_PRICE_SOURCE as DISPLAYED_PRICE } from './submissionContract';
import { writeOffer } from './writeOffer';

/** Remembers that the price in the form came from the kiosk, with a menu that nobody has chosen yet. */
export function notePriceOfKiosk(): void {
  writeForm({ submissionMeta: { ...readForm().submissionMeta, pricingSource: DISPLAYED_PRICE } });
}

/**
 * What was taken off before the menu was chosen, as far as it is still true. An amount was said of one product alone, and
 * a rate of the regular price beside it: of another one the advertiser is asked again.
 */
function offFor({ name, unitPrice }: KioskMenu, form: RegistrationForm): Terms['off'] {
  const { off } = termsOf(form);
  const price = unitPrice ?? 0;
  const typed = form.submissionMeta.pricingSource === DISPLAYED_PRICE ? null : wonOf(form.originPrice);
  const isSame = ['', name.trim()].includes(form.productName.trim());
  if (off && 'paid' in off) return isSame && off.paid <= price ? off : undefined;
  if (off && 'won' in off) return isSame && off.won < price ? off : undefined;
  if (off) return typed === null || typed === price || 'promotion' in off ? off : undefined;
  // "목살 만오천원에 팔아요": below the kiosk's price it can only be what customers pay.
  return isSame && typed !== null && typed <= price ? { paid: typed } : off;
}

/**
 * Makes a menu item of the kiosk what the event is about: its name, its price, and where both come from.
 * Answers why it can't be, as a sentence to the advertiser; the form then stays as it was.
 */
export function chooseKioskMenu(dish: KioskMenu): string {
  const form = readForm();
  const former = termsOf(form);
  const off = offFor(dish, form);
  // What was said of another dish goes with it, and so does the regular price beside that.
  const isOther =
    !['', dish.name.trim()].includes(form.productName.trim()) && chosenMenuOf(form)?.subjectId !== dish.id;
  if (isOther && former.words !== '')
    return writeOffer({ about: { dish }, off: off ?? undefined, who: 'all', words: '', by: 'chosen' });
  const words = off === undefined && former.off !== undefined ? besidePrice(former) : former.words;
  return writeOffer({ about: { dish }, off, who: former.who, words, by: 'chosen' });
}
