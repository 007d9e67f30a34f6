/*
 * Holds a registration while it is being filled in, each value in an atom of its own, so that a
 * write to one leaves the rest alone. All of them last with the member: a logout leaves them
 * standing, and `forgetMember` puts the defaults back. None has an effect, so a write changes
 * memory and saves nothing by itself. The store hands out a default by reference, so lists and
 * objects have to be replaced; a push into one would change the default too.
 */
import { atom } from './store';

/**
 * Prices, percentages, dates and hours are text as well and begin empty. `Number('')` is 0, so an
 * unfilled price becomes zero unless it is checked before it is converted.
 */
const text = (key: string) => atom({ key, lasts: 'member', default: '' });
const flag = (key: string, value = false) => atom<boolean>({ key, lasts: 'member', default: value });

/** The fields of a registration, one atom each; the draft and the request carry them under the names on the left. */
export const eventDraftFields = {
  category: text('eventCategoryState'),
  locationShowRange: text('eventLocationShowRangeState'),
  title: text('eventTitleState'),
  copywrite: text('eventCopywriteState'),
  images: atom<string[]>({ key: 'eventImagesState', lasts: 'member', default: [] }),
  isExceptProduct: atom<boolean | ''>({ key: 'eventIsExceptProductState', lasts: 'member', default: '' }),
  productName: text('eventProductNameState'),
  originPrice: text('eventOriginPriceState'),
  salePercent: text('eventSalePercentState'),
  salePrice: text('eventSalePriceState'),
  name: text('eventNameState'),
  target: text('eventTargetState'),
  method: text('eventMethodState'),
  host: text('eventHostState'),
  organizer: text('eventOrganizerState'),
  benefit: atom<string[]>({ key: 'eventBenefitState', lasts: 'member', default: ['', '', '', '', ''] }),
  startDate: text('eventStartDateState'),
  endDate: text('eventEndDateState'),
  introduce: text('eventIntroduceState'),
  isAllday: flag('eventIsAlldayState'),
  openHour: text('eventOpenHourState'),
  closeHour: text('eventCloseHourState'),
  isHolidayWeekend: flag('eventIsHolidayWeekendState'),
  weekendOpenHour: text('eventWeekendOpenHourState'),
  weekendCloseHour: text('eventWeekendCloseHourState'),
  phoneNumber: text('eventPhoneNumberState'),
  isInquirePhone: flag('eventIsInquirePhoneState'),
  isInquireChat: flag('eventIsInquireChatState'),
  email: text('eventEmailState'),
  isInquireEmail: flag('eventIsInquireEmailState'),
};

/**
 * The same atom objects under a second name, not copies: a write to `eventTitleState` shows in
 * `eventDraftFields.title`. A new field has to be entered in both lists to be reachable both ways.
 */
export const {
  category: eventCategoryState,
  locationShowRange: eventLocationShowRangeState,
  title: eventTitleState,
  copywrite: eventCopywriteState,
  images: eventImagesState,
  isExceptProduct: eventIsExceptProductState,
  productName: eventProductNameState,
  originPrice: eventOriginPriceState,
  salePercent: eventSalePercentState,
  salePrice: eventSalePriceState,
  name: eventNameState,
  target: eventTargetState,
  method: eventMethodState,
  host: eventHostState,
  organizer: eventOrganizerState,
  benefit: eventBenefitState,
  startDate: eventStartDateState,
  endDate: eventEndDateState,
  introduce: eventIntroduceState,
  isAllday: eventIsAlldayState,
  openHour: eventOpenHourState,
  closeHour: eventCloseHourState,
  isHolidayWeekend: eventIsHolidayWeekendState,
  weekendOpenHour: eventWeekendOpenHourState,
  weekendCloseHour: eventWeekendCloseHourState,
  phoneNumber: eventPhoneNumberState,
  isInquirePhone: eventIsInquirePhoneState,
  isInquireChat: eventIsInquireChatState,
  email: eventEmailState,
  isInquireEmail: eventIsInquireEmailState,
} = eventDraftFields;

/**
 * Stands outside `eventDraftFields`, as do the atoms below, so a loop over those fields doesn't
 * meet it. Without the type argument the default would widen it to any string.
 */
export const eventKindState = atom<'commerce' | 'community'>({
  key: 'eventKindState',
  lasts: 'member',
  default: 'commerce',
});
export const communityTypeState = text('communityTypeState');
/**
 * The one flag here that starts as true; `forgetMember` brings back true, not false.
 */
export const eventRewardEnabledState = flag('eventRewardEnabledState', true);
export const eventRewardTypeState = atom({ key: 'eventRewardTypeState', lasts: 'member', default: 'visit' });
export const eventRewardPointState = atom({ key: 'eventRewardPointState', lasts: 'member', default: 40 });
/** The menu item that the event is about. */
export const eventCanonicalSubjectState = atom<Record<string, unknown> | null>({
  key: 'eventCanonicalSubjectState',
  lasts: 'member',
  default: null,
});
/**
 * A number or null, while `eventOriginPriceState` holds text: '12000' and 12000 are never strictly
 * equal, so one must be converted before the two are compared.
 */
export const eventKioskConfirmedRegularPriceState = atom<number | null>({
  key: 'eventKioskConfirmedRegularPriceState',
  lasts: 'member',
  default: null,
});
export const kioskIdState = text('kioskIdState');
export const kioskAdvertiserInfoState = atom<Record<string, unknown> | null>({
  key: 'kioskAdvertiserInfoState',
  lasts: 'member',
  default: null,
});
/**
 * `eventEditing.ts` defines an atom under this same key, and the store goes by the key: both share
 * one value, and a write to either shows in both.
 */
export const eventNewImagesState = atom<string[]>({ key: 'eventNewImagesState', lasts: 'member', default: [] });
export const eventFeatureState = text('eventFeatureState');

/**
 * One atom holds all of this, and a write replaces it whole without merging. To change one field,
 * spread the current value in an updater, or the others are lost.
 */
export interface SubmissionMeta {
  pricingSource: string | null;
  originPriceConflict: boolean;
  fieldSources: Record<string, string>;
  /**
   * A field that was never entered reads as undefined, not false.
   */
  ownerConfirmedFields: Record<string, boolean>;
  /**
   * Nested one level deeper: setting `product` needs a spread of `subjectDrafts` too, or `general`
   * is dropped.
   */
  subjectDrafts: { product: Record<string, unknown> | null; general: Record<string, unknown> | null };
}

/** Where the draft's values came from. */
export const eventSubmissionMetaState = atom<SubmissionMeta>({
  key: 'eventSubmissionMetaState',
  lasts: 'member',
  default: {
    pricingSource: null,
    originPriceConflict: false,
    fieldSources: {},
    ownerConfirmedFields: {},
    subjectDrafts: { product: null, general: null },
  },
});
