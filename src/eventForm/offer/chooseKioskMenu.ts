import { wonOf } from '@/core/values/money';
import { isMissing, textOf } from '@/core/values/read';
import type { KioskMenu } from '@/menu/miniHome';
import { EventAddContractError, getEventAddSubmissionErrorMessage } from '../contractError';
import { textsForOtherMenu } from '../copy/menuTexts';
import { menuSubject, normalizeMenuId } from '../eventSubject';
import { type RegistrationForm, readForm, writeForm } from '../formFields';
import { titleForOtherMenu } from '../title/titleRules';
import { salePriceAt } from './discount';
import { normalizeWonPrice, rateOfSale } from './eventPricing';
import type { Offer } from './offer';
import { promiseIn } from './offerConditions';
import { fieldsOfKind } from './offerSubject';
import { EVENT_CLIENT_KIOSK_DISPLAYED_PRICE_SOURCE as DISPLAYED_PRICE } from './submissionContract';

function priceOnKiosk({ unitPrice }: KioskMenu): number {
  const price = normalizeWonPrice(unitPrice ?? 0);
  if (price > 0) return price;
  throw new EventAddContractError('M2_KIOSK_CONFIRMED_PRICE_REQUIRED', 'The kiosk shows no price for this menu.');
}

function menuIdOf({ id }: KioskMenu): string {
  const menuId = normalizeMenuId(id);
  if (menuId !== null) return menuId;
  throw new EventAddContractError('M2_EVENT_SINGLE_SUBJECT_REQUIRED', 'The menu has no ID.');
}

/** Whether the market can list an event about it. */
export function isSoldOnKiosk(item: KioskMenu): boolean {
  try {
    return menuIdOf(item) !== '' && priceOnKiosk(item) > 0;
  } catch {
    return false;
  }
}

/** Remembers that the price in the form came from the kiosk, with a menu that nobody has chosen yet. */
export function notePriceOfKiosk(): void {
  writeForm({ submissionMeta: { ...readForm().submissionMeta, pricingSource: DISPLAYED_PRICE } });
}

function isOtherThanTyped(price: number, { originPrice, submissionMeta }: RegistrationForm): boolean {
  if (submissionMeta.originPriceConflict) return true;
  // A price that the kiosk gave before was never typed, so it contradicts nothing.
  if (submissionMeta.pricingSource === DISPLAYED_PRICE || isMissing(originPrice)) return false;
  try {
    return normalizeWonPrice(originPrice) !== price;
  } catch {
    return true;
  }
}

/**
 * Where the advertiser named only what customers pay, the rate follows from that and the kiosk's regular price. A rate
 * that was said of another regular price is worth nothing here: the advertiser is asked for it again. What they named as
 * the price of this very menu stays.
 */
function rateFor(price: number, form: RegistrationForm, name: string): string {
  const { originPrice, salePrice, salePercent, productName, copywrite, submissionMeta } = form;
  const base = submissionMeta.pricingSource === DISPLAYED_PRICE ? null : wonOf(originPrice);
  const isDiscounted = Number(salePercent) > 0;
  if (base !== null && base !== price && isDiscounted) {
    const paid = wonOf(salePrice);
    const isNamed =
      wonOf(submissionMeta.ownerConfirmedFields.salePrice) === paid || !Number.isInteger(Number(salePercent));
    const isMeant = isNamed && productName.trim() === name && paid !== null && paid < price;
    return isMeant ? String(rateOfSale(price, paid)) : '';
  }
  // "목살 만오천원에 팔아요": below the kiosk's price it can only be what customers pay.
  const isOfMenu = isMissing(originPrice) || (base !== null && productName.trim() === name);
  const named = isOfMenu && !isDiscounted ? wonOf(salePrice) : null;
  if (named !== null && named <= price) return String(rateOfSale(price, named));
  // Who offers something to some customers has said what the event is about: all others pay the regular price.
  return isMissing(salePercent) && promiseIn(copywrite) !== '' ? '0' : salePercent;
}

function aboutMenu(
  { dish: item }: Extract<Offer['about'], { dish: KioskMenu }>,
  form: RegistrationForm,
): Partial<RegistrationForm> {
  const menuId = menuIdOf(item);
  const price = priceOnKiosk(item);
  const productName = item.name.trim() || form.productName;
  const canonicalSubject = menuSubject(menuId);
  const { submissionMeta: meta } = form;
  const salePercent = rateFor(price, form, productName);
  return {
    // Whatever kind of event the advertiser had in mind, they sell something now.
    ...fieldsOfKind('menu'),
    title: titleForOtherMenu(form.title, form.productName, productName),
    ...textsForOtherMenu(form, productName),
    canonicalSubject,
    kioskConfirmedRegularPrice: price,
    productName,
    originPrice: String(price),
    salePercent,
    salePrice: salePriceAt(price, salePercent),
    submissionMeta: {
      ...meta,
      pricingSource: DISPLAYED_PRICE,
      originPriceConflict: isOtherThanTyped(price, form),
      fieldSources: {
        ...meta.fieldSources,
        canonicalSubject: 'owner_confirmed',
        regularPrice: DISPLAYED_PRICE,
        productName: 'owner_confirmed',
      },
      ownerConfirmedFields: {
        ...meta.ownerConfirmedFields,
        canonicalSubject,
        menuId,
        kioskId: textOf(form.kioskId) || null,
        productName,
        clientKioskDisplayedPrice: price,
      },
      subjectDrafts: { ...meta.subjectDrafts, product: canonicalSubject },
    },
  };
}

/**
 * Makes a menu item of the kiosk what the event is about: its name, its price, and where both come from.
 * Answers why it can't be, as a sentence to the advertiser; the form then stays as it was.
 */
export function chooseKioskMenu(item: KioskMenu): string {
  try {
    writeForm(aboutMenu({ dish: item }, readForm()));
    return '';
  } catch (error) {
    return getEventAddSubmissionErrorMessage(error);
  }
}
