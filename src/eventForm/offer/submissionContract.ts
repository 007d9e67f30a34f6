import { deepCopyObj } from '@/core/values/deepCopyObj';
import { type Row, textOf } from '@/core/values/read';
import type { SentOffer } from '@/core/wire/rest/sentEvent';
import { EventAddContractError } from '../contractError';
import { type CanonicalSubject, generalSubject, validateSingleEventSubject } from '../eventSubject';
import type { RegistrationForm } from '../formFields';
import type { PurchaseVerificationPolicy } from '../purchasePolicy';
import type { OwnerConfirmedFields } from '../submissionMeta';
import { buildEventPricing } from './eventPricing';
import { chosenMenuOf, fieldsOfKind, offerKindOf, sellsNewProduct } from './offerSubject';

export const EVENT_SUBMISSION_PENDING_REVIEW = 'pending_review';
export const EVENT_CLIENT_KIOSK_DISPLAYED_PRICE_SOURCE = 'client_kiosk_displayed_price_proposed';

/**
 * What a registration says about its one subject and its price, as it goes to the server.
 * The client only proposes prices: the server decides, and every registration waits for its review.
 * An event without a product has no menu and no price; those fields are null.
 */
export interface EventAddSubmissionContract extends SentOffer {
  canonicalSubject: CanonicalSubject;
  ownerConfirmedFields: OwnerConfirmedFields;
  owner_confirmed: OwnerConfirmedFields;
  originPrice: number | null;
  salePrice: number | null;
  benefit: string[];
  purchaseVerificationPolicy: PurchaseVerificationPolicy | null;
}

type Given = string | number | null;

/** What a step knows of the offer. Whatever is absent counts as missing. */
export interface ContractInput {
  eventKind?: string | null;
  isExceptProduct?: boolean | '' | null;
  canonicalSubject?: Partial<CanonicalSubject> | null;
  /** Each of these replaces what the canonical subject says. */
  menuId?: Given;
  productId?: Given;
  serviceId?: Given;
  menuIds?: Given[] | null;
  selectedMenuIds?: Given[] | null;
  noticeTopic?: string | null;
  generalSubject?: string | null;
  /** The topic of a general event that has no other. */
  eventName?: string | null;
  kioskId?: Given;
  /** What the kiosk shows for the menu item. */
  clientKioskDisplayedPrice?: Given;
  kioskConfirmedRegularPrice?: Given;
  originPrice?: Given;
  discountRate?: Given;
  benefit?: unknown;
  fieldSources?: Record<string, string> | null;
  ownerConfirmedFields?: OwnerConfirmedFields | null;
  owner_confirmed?: OwnerConfirmedFields | null;
  ownerConfirmed?: OwnerConfirmedFields | null;
  purchaseVerificationPolicy?: PurchaseVerificationPolicy | null;
}

const REPLACING = [
  'menuId',
  'productId',
  'serviceId',
  'menuIds',
  'selectedMenuIds',
  'noticeTopic',
  'generalSubject',
] as const;

function requestOf(subject: Partial<CanonicalSubject> | null | undefined): Row {
  switch (subject?.subjectType) {
    case 'general':
      return { noticeTopic: subject.noticeTopic };
    case 'menu':
      return { menuId: subject.subjectId, menuIds: subject.normalizedMenuIds ?? [subject.subjectId] };
    case 'product':
      return { productId: subject.subjectId };
    case 'service':
      return { serviceId: subject.subjectId };
    default:
      return {};
  }
}

function subjectOf(input: ContractInput, isGeneral: boolean) {
  const request = requestOf(input.canonicalSubject);
  for (const field of REPLACING) if (input[field] != null) request[field] = input[field];
  const hasTopic = textOf(request.noticeTopic) !== '' || textOf(request.generalSubject) !== '';
  if (isGeneral && !hasTopic) request.canonicalGeneralSubject = input.eventName;
  const subject = validateSingleEventSubject(request);
  if (subject.subjectType !== (isGeneral ? 'general' : 'menu')) {
    const rule = isGeneral
      ? 'A general event requires exactly one general subject.'
      : 'A product event requires exactly one canonical kiosk menu.';
    throw new EventAddContractError('M2_EVENT_SINGLE_SUBJECT_REQUIRED', rule);
  }
  return subject;
}

const priceOf = (input: ContractInput) =>
  buildEventPricing({
    kioskConfirmedPrice: input.clientKioskDisplayedPrice ?? input.kioskConfirmedRegularPrice,
    originPrice: input.originPrice,
    discountRate: input.discountRate,
  });

/** Fails with an `EventAddContractError` where the registration can't be sent as it stands. */
export function buildEventAddSubmissionContract(input: ContractInput = {}): EventAddSubmissionContract {
  const isGeneral =
    input.eventKind === 'community' ||
    input.isExceptProduct === true ||
    input.canonicalSubject?.subjectType === 'general';
  const { normalizedMenuIds, ...subject } = subjectOf(input, isGeneral);
  const pricing = isGeneral ? null : priceOf(input);
  const kioskId = textOf(input.kioskId) || null;

  const given = input.ownerConfirmedFields ?? input.owner_confirmed ?? input.ownerConfirmed ?? {};
  const confirmed: OwnerConfirmedFields & Row = { ...given, canonicalSubject: subject.canonicalSubject, kioskId };
  if (pricing) {
    // Only the server confirms a regular price.
    delete confirmed.regularPrice;
    delete confirmed.priceConfirmedByAdvertiser;
    confirmed.clientKioskDisplayedPrice = pricing.regularPrice;
    confirmed.discountRate = pricing.discountRate;
    // Said beside a price that the kiosk may have changed since.
    if (confirmed.salePrice !== undefined) {
      Object.assign(confirmed, { originPrice: pricing.regularPrice, salePrice: pricing.discountPrice });
    }
  }
  const sources = input.fieldSources ?? {};

  return deepCopyObj({
    ...subject,
    menuId: subject.subjectId,
    menuIds: normalizedMenuIds,
    selectedMenuIds: normalizedMenuIds,
    kioskId,
    regularPrice: pricing?.regularPrice ?? null,
    clientKioskDisplayedPrice: pricing?.regularPrice ?? null,
    discountRate: pricing?.discountRate ?? null,
    discountPrice: pricing?.discountPrice ?? null,
    pricingSource: pricing && EVENT_CLIENT_KIOSK_DISPLAYED_PRICE_SOURCE,
    pricingValidationStatus: pricing && 'proposed_pending_server_validation',
    authoritativePriceConfirmed: false,
    originPriceConflict: pricing?.originPriceConflict ?? false,
    fieldSources: {
      ...sources,
      canonicalSubject: sources.canonicalSubject || 'owner_confirmed',
      ...(pricing && {
        regularPrice: EVENT_CLIENT_KIOSK_DISPLAYED_PRICE_SOURCE,
        discountRate: sources.discountRate || 'owner_confirmed',
        discountPrice: 'calculated',
      }),
    },
    ownerConfirmedFields: confirmed,
    owner_confirmed: confirmed,
    submissionStatus: EVENT_SUBMISSION_PENDING_REVIEW,
    requestedStatus: EVENT_SUBMISSION_PENDING_REVIEW,
    originPrice: pricing?.regularPrice ?? null,
    salePrice: pricing?.discountPrice ?? null,
    benefit: Array.isArray(input.benefit) ? input.benefit.slice(0, 5).map(textOf) : [],
    purchaseVerificationPolicy: input.purchaseVerificationPolicy ?? null,
  });
}

/** What its advertiser said of a menu isn't true of a gathering, nor the other way round. */
function confirmedOf(
  { submissionMeta, name, productName }: RegistrationForm,
  isGeneral: boolean,
): OwnerConfirmedFields {
  if (isGeneral) return { noticeTopic: name.trim() };
  return { ...submissionMeta.ownerConfirmedFields, noticeTopic: undefined, productName: productName.trim() };
}

function canonicalSubjectOf(form: RegistrationForm): CanonicalSubject | null {
  if (offerKindOf(form) === 'general') return null;
  // No menu has its ID.
  return sellsNewProduct(form) ? generalSubject(form.productName.trim()) : chosenMenuOf(form);
}

/** What the form says of the offer. A general event is about its topic, whatever menu was chosen before. */
export function contractInputOf(form: RegistrationForm): ContractInput {
  const kind = offerKindOf(form);
  const isGeneral = kind === 'general';
  return {
    ...form,
    ...fieldsOfKind(kind),
    canonicalSubject: canonicalSubjectOf(form),
    noticeTopic: isGeneral ? form.name : null,
    clientKioskDisplayedPrice: form.kioskConfirmedRegularPrice,
    discountRate: form.salePercent,
    fieldSources: form.submissionMeta.fieldSources,
    ownerConfirmedFields: confirmedOf(form, isGeneral),
    purchaseVerificationPolicy: form.submissionMeta.purchaseVerificationPolicy,
  };
}
