import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { Coordinate } from '@/core/records/place';
import { wonOf } from '@/core/values/money';
import { type Row, readRecord } from '@/core/values/read';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import type { CSRegistEvent } from '@/core/wire/rest/registration';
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

function rewardFields(form: RegistrationForm): Row {
  const rewardType = rewardTypeOf(form);
  const reward = {
    reward_enabled: rewardType !== '',
    reward_type: rewardType || 'visit',
    reward_point: normalizeRewardPoint(form.rewardPoint),
  };
  return {
    election_mode: 0,
    rm_submit_source: 'reward_market',
    ...reward,
    ...(rewardType && { election_meta: { quillora_reward: reward } }),
  };
}

/** The form holds these for every registration, but only a shop's has them. Of news their type goes out. */
const WITHOUT_REWARD = {
  event_kind: undefined,
  community_type: undefined,
  reward_enabled: undefined,
  reward_type: undefined,
  reward_point: undefined,
};
const NO_PRICE = { originPrice: null, salePrice: null };

const regionFields = (form: RegistrationForm): Row => ({
  ...WITHOUT_REWARD,
  community_type: form.communityType || undefined,
  election_mode: 0,
  rm_submit_source: REGION_COMMUNICATION_SUBMIT_SOURCE,
  rmType: 'public',
  election_meta: buildRegionCommunicationSubmitMeta(form),
});

/** What is true of one kind of registration only. A candidate's promotion adds its own. */
function kindFields(kind: RegistrationKind, form: RegistrationForm): Row {
  if (kind === 'region') return regionFields(form);
  if (kind === 'election') return WITHOUT_REWARD;
  return { ...rewardFields(form), ...(kind === 'community' ? NO_PRICE : { community_type: undefined }) };
}

/** The server has a field for one number. A second one goes into `election_meta`, as the reward does. */
function withSecondNumber(fields: Row, form: RegistrationForm): Row {
  const { landline } = offeredContacts(form);
  if (!landline) return fields;
  return { ...fields, election_meta: { ...readRecord(fields, 'election_meta'), quillora_contact: { landline } } };
}

interface Registration {
  form: RegistrationForm;
  kind: RegistrationKind;
  /** None for news and candidates, which offer nothing. */
  contract: EventAddSubmissionContract | null;
  /** Of the products that a company introduces. */
  sourceDraftId?: SourceDraftId;
}

/** The registration as the server reads it. */
export function buildRegistration(registration: Registration): CSRegistEvent {
  const { form, kind, contract, sourceDraftId } = registration;
  // No step asks a candidate for these two, but an assistant may have filled them in.
  const asked = kind === 'election' ? { ...form, isLandlineSelected: false, hasChatbot: false } : form;
  const isNew = contract !== null && sellsNewProduct(form);
  const isSold = isNew || contract?.subjectType === 'menu';
  const { purchaseVerificationPolicy: _policy, ...offer } = contract ?? {};
  return {
    ...formAs('request', form),
    id: readAtom(idState),
    // `findRefusal` lets no registration out without a point on the map.
    coordinate: readCoordinate(form.coordinate) as Coordinate,
    ...inquiryFields(asked),
    isSetLogo: form.logo !== '',
    requestedImageCount: form.images.length,
    imageDisclosures: form.images.map(pictureDisclosure),
    ...offer,
    ...(contract && {
      productName: isSold ? form.productName || null : null,
      name: isSold ? null : form.name || null,
    }),
    // The contract knows the prices of the kiosk alone.
    ...(isNew && { originPrice: wonOf(form.originPrice), salePrice: wonOf(readPromotion(form).paid) }),
    benefit: ensureBenefitFive(form.benefit),
    ...withSecondNumber(kindFields(kind, form), asked),
    ...(sourceDraftId && { sourceDraftId }),
  };
}
