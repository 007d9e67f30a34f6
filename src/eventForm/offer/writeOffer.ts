import { isSameData } from '@/core/values/canonicalText';
import { isMissing, textOf } from '@/core/values/read';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import type { KioskMenu } from '@/menu/miniHome';
import { EventAddContractError, getEventAddSubmissionErrorMessage } from '../contractError';
import { isOwnText, textsForOtherMenu, withdrawMenuTexts } from '../copy/menuTexts';
import { promiseTexts } from '../copy/promiseTexts';
import { generalSubject, menuSubject, normalizeMenuId } from '../eventSubject';
import { type RegistrationForm, readForm, writeFields } from '../formFields';
import { changeMenuPictures } from '../media/menuPicture';
import { type EventSubmissionMeta, NO_SUBMISSION_META } from '../submissionMeta';
import { writeOwnTitle } from '../title/offerTitle';
import { titleForOtherMenu } from '../title/titleRules';
import { normalizeWonPrice } from './eventPricing';
import type { Offer, Terms } from './offer';
import { besidePrice, offerOf, priceFields, priceRefusal, termsOf } from './offerOf';
import { chosenMenuOf, fieldsOfKind, offerKindOf, regularPriceOf } from './offerSubject';
import { readPromotion } from './promotion';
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

/** What is kept of how it is sold. A way of selling that has a name is a decision of its own. */
function metaOf({ off, who, words }: Terms, meta: EventSubmissionMeta): EventSubmissionMeta {
  const { promotionType: former, ...confirmed } = meta.ownerConfirmedFields;
  const promotionType = off && 'promotion' in off ? off.promotion : former && 'percent';
  return {
    ...meta,
    terms: { off, who, words },
    ownerConfirmedFields: { ...confirmed, ...(promotionType && { promotionType }) },
  };
}

/** Whatever is taken off by now is its owner's own decision. */
const agreed = ({ submissionMeta: { proposed: _former, ...meta } }: RegistrationForm): EventSubmissionMeta => meta;

function aboutDish(dish: KioskMenu, terms: Terms, form: RegistrationForm): Partial<RegistrationForm> {
  const menuId = menuIdOf(dish);
  const price = priceOnKiosk(dish);
  const productName = dish.name.trim() || form.productName;
  const canonicalSubject = menuSubject(menuId);
  const { isNewProduct: _former, ...meta } = metaOf(terms, form.submissionMeta);
  return {
    // Whatever kind of event the advertiser had in mind, they sell something now.
    ...fieldsOfKind('menu'),
    title: titleForOtherMenu(form.title, form.productName, productName),
    ...textsForOtherMenu(form, productName),
    canonicalSubject,
    kioskConfirmedRegularPrice: price,
    productName,
    originPrice: String(price),
    ...priceFields(terms.off, price),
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

/** What the kiosk doesn't sell yet: a menu that was chosen before is no longer what the event is about. */
function aboutItem(
  item: string,
  regular: number | null,
  terms: Terms,
  form: RegistrationForm,
): Partial<RegistrationForm> {
  const { purchaseVerificationPolicy: policy, agreed, isNewProduct } = form.submissionMeta;
  const kept = {
    ...(policy && { purchaseVerificationPolicy: policy }),
    ...(agreed && { agreed }),
    ...(isNewProduct && item.trim() === form.productName.trim() && { isNewProduct }),
  };
  return {
    ...(offerKindOf(form) === 'general' && fieldsOfKind('menu')),
    canonicalSubject: null,
    kioskConfirmedRegularPrice: null,
    ...(item.trim() && textsForOtherMenu(form, item.trim())),
    productName: item.trim(),
    originPrice: textOf(regular),
    ...priceFields(terms.off, regular),
    submissionMeta: metaOf(terms, { ...NO_SUBMISSION_META, ...kept }),
  };
}

/** The menu that was chosen before stays at hand for who goes back to it. */
const aboutNews = (news: string): Partial<RegistrationForm> => ({
  ...fieldsOfKind('general'),
  name: news,
  canonicalSubject: generalSubject(news.trim()),
  kioskConfirmedRegularPrice: null,
  productName: '',
  originPrice: '',
  salePrice: '',
});

/** What an owner has said of the price stands in the title, until they give the event another one. */
function retitle({ by, off, words }: Offer): void {
  const form = readForm();
  const { title, productName } = form;
  // A title that names the former price or dish has to follow.
  const isSaid = by === 'said' && productName !== '' && (off !== undefined || words !== '' || title !== '');
  if (isSaid && (title === '' || isOwnText('title', form))) writeOwnTitle(offerOf(form));
}

function fieldsOf({ about, ...offer }: Offer, known: RegistrationForm): Partial<RegistrationForm> {
  if ('news' in about) return aboutNews(about.news);
  const isDecided = offer.by === 'said' || (offer.off !== undefined && !isSameData(offer.off, termsOf(known).off));
  const form = isDecided ? { ...known, submissionMeta: agreed(known) } : known;
  const { who, words, off = who === 'some' ? null : undefined } = offer;
  // Who has said what they take off, but not of what, has said it of the proposed dish as well.
  const terms = offer.by === 'proposed' && off === undefined ? termsOf(form) : { off, who, words: words.trim() };
  const sold = 'dish' in about ? aboutDish(about.dish, terms, form) : aboutItem(about.item, about.regular, terms, form);
  return {
    ...sold,
    ...promiseTexts(terms.words, form.submissionMeta.terms?.words ?? '', { ...form, ...sold }),
  };
}

/** Whether somebody has said already what is sold: what is proposed then is too late. */
function isTaken(
  { about }: Offer,
  { canonicalSubject, productName, originPrice, salePrice, eventKind }: RegistrationForm,
) {
  const name = 'dish' in about ? about.dish.name : 'item' in about ? about.item : '';
  const isNamed = productName !== '' && productName !== name;
  return canonicalSubject !== null || isNamed || eventKind === 'community' || Boolean(originPrice || salePrice);
}

/** The kiosk may list the same one under a new id, and its owner may have named it anew. */
function isOtherDish({ id, name }: KioskMenu, form: RegistrationForm): boolean {
  return chosenMenuOf(form)?.subjectId !== id && form.productName !== name;
}

/**
 * Puts an offer into the form; nothing else writes what is sold, and for how much. Answers why it can't be, as a sentence
 * to the advertiser: the form then stays as it was.
 */
export function writeOffer(offer: Offer): string {
  const form = readForm();
  if (offer.by === 'proposed' && isTaken(offer, form)) return '';
  const refusal = priceRefusal(offer);
  if (refusal) return refusal;
  try {
    const fields = fieldsOf(offer, form);
    if (fields.isExceptProduct && offerKindOf(form) === 'menu')
      withdrawMenuTexts(['copywrite', 'introduce', 'benefit']);
    writeFields(fields);
    retitle(offer);
    const former = chosenMenuOf(form)?.subjectId;
    if (former && 'dish' in offer.about && isOtherDish(offer.about.dish, form))
      changeMenuPictures(offer.about.dish, former);
    return '';
  } catch (error) {
    return getEventAddSubmissionErrorMessage(error);
  }
}

/** Its owner may give it another name for the event. */
export const nameProduct = (productName: string): void => writeFields({ productName });

/** Until there is anything, it is what the event is about; its price comes with a menu of the kiosk. */
export const proposeProduct = (item: string): string =>
  writeOffer({ about: { item, regular: null }, who: 'all', words: '', by: 'proposed' });

/** The kiosk sells it no more: its name stays, until another menu is chosen. */
export const withdrawPrice = (): void =>
  writeFields({ kioskConfirmedRegularPrice: null, originPrice: '', salePrice: '' });

/** What was prepared last is new: its owner sells it without a menu of the kiosk. */
export const noteNewProduct = (): void =>
  writeFields({ submissionMeta: { ...readForm().submissionMeta, isNewProduct: true } });

/**
 * The same for an offer in its owner's words: its step would ask for a dish of the kiosk, which doesn't have what they name,
 * or which isn't there.
 */
export function writeSaidOffer(offer: Offer): string {
  const refusal = writeOffer(offer);
  if (!refusal && 'item' in offer.about && (offer.about.item || !knownKioskMenu())) noteNewProduct();
  return refusal;
}

/** The regular price of what is new; null while there is none. */
export function priceNewProduct(regular: number | null): void {
  const { off } = termsOf(readForm());
  writeFields({ originPrice: textOf(regular), ...priceFields(off, regular) });
}

/** The fields once this is taken off; nothing else changes but the words that named the former price. */
export function discountFields(off: Terms['off'], form: RegistrationForm) {
  const former = termsOf(form);
  const words = isSameData(off, former.off) ? former.words : besidePrice(former);
  // Of a menu the server accepts the kiosk's price alone. Reckoned from any other, the sale price would be a false promise.
  return {
    ...priceFields(off, regularPriceOf(form)),
    submissionMeta: metaOf({ ...former, off, words }, form.submissionMeta),
  };
}

export function writeDiscount(off: Terms['off']): void {
  const form = readForm();
  writeFields(discountFields(off, { ...form, submissionMeta: agreed(form) }));
}

/** Its owner has said yes to the price as it stands. */
export function confirmPrice(): void {
  const form = readForm();
  const { originPrice, salePrice, salePercent } = form;
  const meta = agreed(form);
  writeFields({
    submissionMeta: {
      ...meta,
      fieldSources: { ...meta.fieldSources, discountRate: 'owner_confirmed', discountPrice: 'calculated' },
      ownerConfirmedFields: {
        ...meta.ownerConfirmedFields,
        promotionType: readPromotion(form).promotionType,
        discountRate: Number(salePercent),
        originPrice,
        salePrice,
      },
    },
  });
}
