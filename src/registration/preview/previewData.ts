import { API_URL } from '@/core/config/services';
import { isRow, type Row, readList, readText, textOf } from '@/core/values/read';
import { normalizeRewardPoint } from '@/event/rewardConfig';
import { offeredContacts } from '@/eventForm/contact/offeredContacts';
import { formAs, type RegistrationForm, readForm } from '@/eventForm/formFields';
import { introducesCompany } from '@/eventForm/introducesCompany';
import { pictureDisclosure } from '@/eventForm/media/pictureDisclosure';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { chosenMenuOf, offerKindOf } from '@/eventForm/offer/offerSubject';
import { readPromotion } from '@/eventForm/offer/promotion';
import { rewardTypeOf } from '@/eventForm/rewardType';
import { readEventAddParams, registrationKindOf } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { electionPart } from '../parts/electionPart';
import type { EventAddPreviewData } from './previewRecord';

const SHOWN_AS_IT_IS = /^(https?:|file:|content:|blob:|data:image\/)/i;

/** Pictures of a registration lie on the phone, come with the app, or were uploaded before. */
export function pictureAddress({ uri, asset }: EventImageEntry): string {
  const address = uri || readText(asset, 'uri', 'url', 'path') || textOf(asset);
  return !address || SHOWN_AS_IT_IS.test(address) ? address : `${API_URL}/${address.replace(/^\//, '')}`;
}

/** The kiosk may have changed since the registration got its menu along: what the event sells has the price of now. */
function menuAtPresent(items: readonly unknown[], form: RegistrationForm): unknown[] {
  const { kioskConfirmedRegularPrice: unitPrice } = form;
  const sold = unitPrice === null ? undefined : chosenMenuOf(form)?.subjectId;
  const isSold = (item: unknown): item is Row => sold !== undefined && readText(item, 'menuId', 'id') === sold;
  return items.map((item) => (isSold(item) ? { ...item, unitPrice } : item));
}

export function buildEventAddPreviewData(
  form: RegistrationForm,
  { hybridDraft, kioskDraft, menus }: EventAddRouteParams = {},
): EventAddPreviewData {
  const promotion = readPromotion(form);
  const rewardType = rewardTypeOf(form);
  const isGeneral = offerKindOf(form) === 'general';
  // Whoever comes first is said of a sale.
  const { benefitAudienceMode, benefitAudienceLimit } = isGeneral ? {} : form.submissionMeta.ownerConfirmedFields;
  const [youtubeUrl1 = '', youtubeUrl2 = '', youtubeUrl3 = ''] = form.youtubeUrl;
  const shown = form.images.filter(pictureAddress);
  const imageUrls = shown.map(pictureAddress);
  // The pictures of a preview have no key yet.
  const images = imageUrls.length > 0 ? 'preview_local' : '';
  return {
    ...formAs('preview', form),
    ...offeredContacts(form),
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
    reward_enabled: rewardType !== '',
    reward_type: rewardType || 'visit',
    reward_point: rewardType ? normalizeRewardPoint(form.rewardPoint) : 0,
    kioskDraft: isRow(hybridDraft) ? hybridDraft : null,
    menuItems: menuAtPresent(menus ?? readList(kioskDraft, 'menuItems'), form),
    images,
    rm_images: images,
    imageNum: imageUrls.length,
    rm_image_num: imageUrls.length,
    imageUrls,
    imageDisclosures: shown.map(pictureDisclosure),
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
