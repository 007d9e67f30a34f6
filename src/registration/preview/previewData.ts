import { API_URL } from '@/core/config/services';
import type { Coordinate } from '@/core/records/place';
import { isRow, type Row, readList, readText, textOf } from '@/core/values/read';
import { normalizeRewardPoint } from '@/event/rewardConfig';
import { offeredContacts } from '@/eventForm/contact/offeredContacts';
import { formAs, type RegistrationForm, readForm } from '@/eventForm/formFields';
import { introducesCompany } from '@/eventForm/introducesCompany';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { offerKindOf } from '@/eventForm/offer/offerSubject';
import { readPromotion } from '@/eventForm/offer/promotion';
import { rewardTypeOf } from '@/eventForm/rewardType';
import { readEventAddParams, registrationKindOf } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { electionPart } from '../parts/electionPart';

/** A registration in the words of an event, so that the event page and the list card can show it before it is one. */
export type EventAddPreviewData = {
  title: string;
  copywrite: string;
  introduce: string;
  startDate: string;
  endDate: string;
  businessName: string;
  adress: string;
  detailAdress: string;
  coordinate: Coordinate | '';
  logo: string;
  homepageUrl: string;
  youtubeUrl1: string;
  youtubeUrl2: string;
  youtubeUrl3: string;
  isExceptProduct: boolean;
  productName: string;
  name: string;
  originPrice: string | null;
  /** What the customer pays: for all items of a 1+1. */
  salePrice: string | null;
  promotionType: string;
  rm_promotion_label: string;
  benefitAudienceMode: string;
  benefitAudienceLimit: string;
  target: string;
  method: string;
  host: string;
  organizer: string;
  benefit: string[];
  /** "nationwide" or "town"; empty until it is chosen. */
  locationShowRange: string;
  isAllday: boolean;
  openHour: string;
  closeHour: string;
  isHolidayWeekend: boolean;
  weekendOpenHour: string;
  weekendCloseHour: string;
  phoneNumber: string;
  isInquirePhone: boolean;
  isInquireChat: boolean;
  email: string;
  isInquireEmail: boolean;
  aiChatbotPaid: boolean;
  reward_enabled: boolean;
  reward_type: string;
  reward_point: number;
  kioskDraft: Row | null;
  menuItems: unknown[];
  images: string;
  rm_images: string;
  imageNum: number;
  rm_image_num: number;
  imageUrls: string[];
  event_kind: string;
  community_type: string;
  contentIntent?: string;
  /** What a candidate's promotion adds. */
  election_mode?: boolean;
  rm_submit_source?: string;
  election_meta?: Row;
  electionFixedQuiz?: Row;
  electionQuizCtaLabel?: string;
};

const SHOWN_AS_IT_IS = /^(https?:|file:|content:|blob:|data:image\/)/i;

/** Pictures of a registration lie on the phone, come with the app, or were uploaded before. */
export function pictureAddress({ uri, asset }: EventImageEntry): string {
  const address = uri || readText(asset, 'uri', 'url', 'path') || textOf(asset);
  return !address || SHOWN_AS_IT_IS.test(address) ? address : `${API_URL}/${address.replace(/^\//, '')}`;
}

export function buildEventAddPreviewData(
  form: RegistrationForm,
  { hybridDraft, kioskDraft, menus }: EventAddRouteParams = {},
): EventAddPreviewData {
  const { benefitAudienceMode, benefitAudienceLimit } = form.submissionMeta.ownerConfirmedFields;
  const promotion = readPromotion(form);
  const isGeneral = offerKindOf(form) === 'general';
  const [youtubeUrl1 = '', youtubeUrl2 = '', youtubeUrl3 = ''] = form.youtubeUrl;
  const imageUrls = form.images.map(pictureAddress).filter(Boolean);
  // The pictures of a preview have no key yet.
  const images = imageUrls.length > 0 ? 'preview_local' : '';
  return {
    ...formAs('preview', form),
    ...offeredContacts(form, form.isLandlineSelected ? form.landlinePhoneNumber : ''),
    isExceptProduct: isGeneral,
    productName: isGeneral ? '' : form.productName,
    salePrice: promotion.paid,
    promotionType: promotion.promotionType,
    rm_promotion_label: promotion.label,
    benefitAudienceMode: benefitAudienceMode || 'unlimited',
    benefitAudienceLimit: textOf(benefitAudienceLimit),
    youtubeUrl1,
    youtubeUrl2,
    youtubeUrl3,
    reward_type: rewardTypeOf(form),
    reward_point: normalizeRewardPoint(form.rewardPoint),
    kioskDraft: isRow(hybridDraft) ? hybridDraft : null,
    menuItems: menus ?? readList(kioskDraft, 'menuItems'),
    images,
    rm_images: images,
    imageNum: imageUrls.length,
    rm_image_num: imageUrls.length,
    imageUrls,
  };
}

/** A company that introduces itself sells nothing, whatever prices its form still holds from before. */
export function withoutPromotionPrice<Preview extends Row>(
  preview: Preview,
  params: EventAddRouteParams = {},
): Preview {
  const isCompany = introducesCompany(params) || introducesCompany(preview);
  if (!isCompany && preview.isExceptProduct !== true) return preview;
  const noPrice = { originPrice: null, salePrice: null, rm_origin_price: null, rm_sale_price: null };
  return { ...preview, ...noPrice, isExceptProduct: true, promotionType: 'company_promotion', rm_promotion_label: '' };
}

/** The registration as members will see it. */
export function previewOf(form: RegistrationForm): EventAddPreviewData {
  const params = readEventAddParams();
  const preview = withoutPromotionPrice(buildEventAddPreviewData(form, params), params);
  const kind = registrationKindOf(params);
  if (kind !== 'region' && kind !== 'election') return preview;
  // The form still holds the usual reward, which neither news for the neighbourhood nor promotions pay for a visit.
  const unpaid = { ...preview, reward_enabled: false, reward_point: 0 };
  return (kind === 'election' && electionPart()?.completePreview(unpaid)) || unpaid;
}

export const collectEventAddPreviewPayloadFromAtoms = (): EventAddPreviewData => previewOf(readForm());
