import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { Coordinate } from '@/core/records/place';
import { wonOf } from '@/core/values/money';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import type { CSRegistEvent, SentEventDetails, SentNews, SentShopEvent } from '@/core/wire/rest/sentEvent';
import { normalizeRewardPoint } from '@/event/rewardConfig';
import { offeredContacts, shopLineOf } from '@/eventForm/contact/offeredContacts';
import { ensureBenefitFive, formAs, type RegistrationForm } from '@/eventForm/formFields';
import { pictureDisclosure } from '@/eventForm/media/pictureDisclosure';
import { sellsNewProduct } from '@/eventForm/offer/offerSubject';
import { readPromotion } from '@/eventForm/offer/promotion';
import type { EventAddSubmissionContract } from '@/eventForm/offer/submissionContract';
import { rewardTypeOf } from '@/eventForm/rewardType';
import type { RegistrationKind } from '@/eventForm/routeParams';
import { readCoordinate } from '@/location/coordinate';
import { buildRegionCommunicationSubmitMeta, REGION_COMMUNICATION_SUBMIT_SOURCE } from './regionMeta';

/** How customers may ask about the event. */
function inquiryFields(form: RegistrationForm) {
  const { isInquireChat, isInquirePhone, hasChatbot: aiChatbotPaid } = form;
  const landline = shopLineOf(form);
  const { phoneNumber, email, landline: _second, ...offered } = offeredContacts(form);
  const channels = { ai_chatbot_paid: aiChatbotPaid, chat: isInquireChat, mobile: isInquirePhone, landline };
  return {
    inquiryChannels: Object.entries(channels).flatMap(([channel, isOpen]) => (isOpen ? channel : [])),
    aiChatbotPaid,
    landlineNumber: landline || null,
    ...offered,
    phoneNumber: phoneNumber || null,
    email: email || null,
  };
}

/** The form holds these for every registration, but only a shop's has them. */
const WITHOUT_REWARD = {
  event_kind: undefined,
  community_type: undefined,
  reward_enabled: undefined,
  reward_type: undefined,
  reward_point: undefined,
};

const detailsOf = (form: RegistrationForm): SentEventDetails => ({
  ...formAs('request', form),
  ...WITHOUT_REWARD,
  id: readAtom(idState),
  // `findRefusal` lets no registration out without a point on the map.
  coordinate: readCoordinate(form.coordinate) as Coordinate,
  ...inquiryFields(form),
  isSetLogo: form.logo !== '',
  requestedImageCount: form.images.length,
  imageDisclosures: form.images.map(pictureDisclosure),
  benefit: ensureBenefitFive(form.benefit),
});

/** What a promotion says beside its candidate. No step asks them for these two, but an assistant may have filled them in. */
export const promotionDetails = (form: RegistrationForm): SentEventDetails =>
  detailsOf({ ...form, isLandlineSelected: false, hasChatbot: false });

/** The server has a field for one number. A second one goes into `election_meta`, as the reward does. */
function secondNumberOf(form: RegistrationForm) {
  const { landline } = offeredContacts(form);
  return landline ? { quillora_contact: { landline } } : null;
}

function newsOf(form: RegistrationForm): SentNews {
  return {
    ...detailsOf(form),
    community_type: form.communityType || undefined,
    election_mode: 0,
    rm_submit_source: REGION_COMMUNICATION_SUBMIT_SOURCE,
    rmType: 'public',
    election_meta: { ...buildRegionCommunicationSubmitMeta(form), ...secondNumberOf(form) },
  };
}

function rewardOf(form: RegistrationForm) {
  const rewardType = rewardTypeOf(form);
  return {
    reward_enabled: rewardType !== '',
    reward_type: rewardType || 'visit',
    reward_point: normalizeRewardPoint(form.rewardPoint),
  };
}

function shopEventOf(
  form: RegistrationForm,
  contract: EventAddSubmissionContract,
  isGathering: boolean,
): SentShopEvent {
  const isNew = sellsNewProduct(form);
  const isSold = isNew || contract.subjectType === 'menu';
  const { purchaseVerificationPolicy: _policy, ...offer } = contract;
  // The contract knows the prices of the kiosk alone.
  const own = isNew && { originPrice: wonOf(form.originPrice), salePrice: wonOf(readPromotion(form).paid) };
  const reward = rewardOf(form);
  const meta = { ...(reward.reward_enabled && { quillora_reward: reward }), ...secondNumberOf(form) };
  return {
    ...detailsOf(form),
    ...offer,
    productName: isSold ? form.productName || null : null,
    name: isSold ? null : form.name || null,
    ...own,
    benefit: ensureBenefitFive(form.benefit),
    ...reward,
    event_kind: form.eventKind,
    election_mode: 0,
    rm_submit_source: 'reward_market',
    ...(isGathering && { community_type: form.communityType, originPrice: null, salePrice: null }),
    ...(Object.keys(meta).length > 0 && { election_meta: meta }),
  };
}

interface Registration {
  form: RegistrationForm;
  kind: RegistrationKind;
  /** None for news, which offer nothing. */
  contract: EventAddSubmissionContract | null;
  /** Of the products that a company introduces. */
  sourceDraftId?: SourceDraftId;
}

/** The registration of a shop's event or of news, as the server reads it. */
export const buildRegistration = ({ form, kind, contract, sourceDraftId }: Registration): CSRegistEvent =>
  contract
    ? { ...shopEventOf(form, contract, kind === 'community'), ...(sourceDraftId && { sourceDraftId }) }
    : newsOf(form);
