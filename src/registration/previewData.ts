/*
 * Turns a registration that is still being filled in into the row that the event page and the list
 * card can draw. The form is first gathered from the atoms under its `event…` and `advertiser…`
 * names, then translated into the field names of an event, and last stripped of its prices where
 * nothing is sold. The translation accepts unknown input and falls back to empty texts, lists and
 * defaults, so a half-filled form still gives a complete row. Nothing here writes to an atom.
 */
import {
  advertiserAdressState,
  advertiserBusinessNameState,
  advertiserCoordinateState,
  advertiserDetailAdressState,
  advertiserHomepageUrlState,
  advertiserLogoState,
  advertiserYoutubeUrlState,
} from '@/core/atoms/advertiser';
import { eventDraftFields, eventKindState } from '@/core/atoms/eventDraft';
import { type Atom, readAtom } from '@/core/atoms/store';
import { API_URL } from '@/core/config/services';
import { firstPresent, isRow, type Row, readNumber, readRecord, readText, textOf } from '@/core/values/read';
import { readEventAddParams } from './routeParams';

/** A registration in the words of an event, so that the event page and the list card can show it before it is one. */
export type EventAddPreviewData = Row;

/**
 * Each of these is read under its form name and shown as text, so `salePrice` comes from
 * `eventSalePrice`. A field that is missing here doesn't reach the preview by this way.
 */
const DRAFT_TEXTS = [
  'title',
  'copywrite',
  'introduce',
  'startDate',
  'endDate',
  'productName',
  'name',
  'originPrice',
  'salePrice',
  'target',
  'method',
  'host',
  'organizer',
  'openHour',
  'closeHour',
  'weekendOpenHour',
  'weekendCloseHour',
  'phoneNumber',
  'email',
];
/**
 * Only a real `true` switches one of these on; a text such as 'true' or a 1 counts as off.
 */
const DRAFT_FLAGS = [
  'isExceptProduct',
  'isAllday',
  'isHolidayWeekend',
  'isInquirePhone',
  'isInquireChat',
  'isInquireEmail',
];

/** The name under which the form hands a field over: `title` is its `eventTitle`. */
const formName = (field: string) => `event${field[0]?.toUpperCase()}${field.slice(1)}`;

/**
 * Addresses that a picture can be loaded from without the server's address in front of them.
 */
const SHOWN_AS_IT_IS = /^(https?:|file:|content:|blob:|data:image\/)/i;

/** Pictures of a registration lie on the phone, come with the app, or were uploaded before. */
function pictureAddress(picture: unknown): string {
  const asset = firstPresent(picture, 'asset');
  // A picture's own `uri` goes first, then an address inside its `asset`, then the asset itself. A
  // picture that is no object is taken as the address.
  const named = isRow(picture) ? (picture.uri ?? (readText(asset, 'uri', 'url', 'path') || asset)) : picture;
  const address = textOf(named);
  // One leading slash is dropped before joining: both `/a/b.jpg` and `a/b.jpg` become
  // `${API_URL}/a/b.jpg`. An empty address stays empty, so that the caller can filter it out
  // instead of showing the bare server address.
  return !address || SHOWN_AS_IT_IS.test(address) ? address : `${API_URL}/${address.replace(/^\//, '')}`;
}

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

export function buildEventAddPreviewData(form: unknown): EventAddPreviewData {
  const input = isRow(form) ? form : {};
  const owner = readRecord(input.eventSubmissionMeta, 'ownerConfirmedFields');
  // What the owner has confirmed goes before what the form holds under the same name.
  const offer = (name: string) => readText(owner, name) || readText(input, name);
  const range = input.eventLocationShowRange;
  // Empty links keep their place: with only the second one filled in, `youtubeUrl1` stays empty
  // and `youtubeUrl2` has it.
  const links = listOf(input.advertiserYoutubeUrl).map(textOf);
  // Pictures without an address are dropped before counting, so `imageNum` agrees with the length
  // of `imageUrls`.
  const imageUrls = listOf(input.eventImages).map(pictureAddress).filter(Boolean);
  // The pictures of a preview have no key yet.
  const images = imageUrls.length > 0 ? 'preview_local' : '';
  return {
    ...Object.fromEntries(DRAFT_TEXTS.map((field) => [field, textOf(input[formName(field)])])),
    ...Object.fromEntries(DRAFT_FLAGS.map((field) => [field, input[formName(field)] === true])),
    benefit: listOf(input.eventBenefit).slice(0, 5).map(textOf),
    locationShowRange: textOf(isRow(range) ? range.tag : range),
    promotionType: offer('promotionType') || 'percent',
    benefitAudienceMode: offer('benefitAudienceMode') || 'unlimited',
    benefitAudienceLimit: offer('benefitAudienceLimit'),
    event_kind: textOf(input.event_kind ?? input.eventKind ?? 'commerce'),
    community_type: readText(input, 'community_type', 'communityType'),

    businessName: textOf(input.advertiserBusinessName),
    adress: textOf(input.advertiserAdress),
    detailAdress: textOf(input.advertiserDetailAdress),
    coordinate: input.advertiserCoordinate ?? null,
    logo: input.advertiserLogo ?? null,
    homepageUrl: textOf(input.advertiserHomepageUrl),
    youtubeUrl1: links[0] ?? '',
    youtubeUrl2: links[1] ?? '',
    youtubeUrl3: links[2] ?? '',

    reward_enabled: input.eventRewardEnabled === true || input.reward_enabled === true,
    reward_type: 'quiz',
    reward_point: readNumber(input, 'eventRewardPoint', 'reward_point') || 40,
    kioskDraft: readRecord(input, 'kioskDraft'),
    menuItems: listOf(input.menuItems),
    quizPreview: readRecord(input, 'quizPreview'),

    images,
    rm_images: images,
    imageNum: imageUrls.length,
    rm_image_num: imageUrls.length,
    imageUrls,
  };
}

/** A company that introduces itself sells nothing, whatever prices its form still holds from before. */
export function withoutPromotionPrice(preview: EventAddPreviewData, params: Row = {}): EventAddPreviewData {
  const isCompany = [params.contentIntent, preview.contentIntent].includes('company_promotion');
  // A preview that keeps its prices is handed back as the same object; otherwise a changed copy is
  // returned and the given one stays untouched.
  if (!isCompany && preview.isExceptProduct !== true) return preview;
  const noPrice = { originPrice: null, salePrice: null, rm_origin_price: null, rm_sale_price: null };
  return { ...preview, ...noPrice, isExceptProduct: true, promotionType: 'company_promotion' };
}

/** The registration as it stands in its form at this moment. */
export function collectEventAddPreviewPayloadFromAtoms(): EventAddPreviewData {
  // The keys get their form names here because the translation looks fields up by those: the atom
  // under `title` arrives as `eventTitle`.
  const draft = Object.entries(eventDraftFields).map(([field, atom]) => [
    formName(field),
    readAtom(atom as Atom<unknown>),
  ]);
  const preview = buildEventAddPreviewData({
    ...Object.fromEntries(draft),
    eventKind: readAtom(eventKindState),
    advertiserBusinessName: readAtom(advertiserBusinessNameState),
    advertiserAdress: readAtom(advertiserAdressState),
    advertiserDetailAdress: readAtom(advertiserDetailAdressState),
    advertiserCoordinate: readAtom(advertiserCoordinateState),
    advertiserLogo: readAtom(advertiserLogoState),
    advertiserHomepageUrl: readAtom(advertiserHomepageUrlState),
    advertiserYoutubeUrl: readAtom(advertiserYoutubeUrlState),
  });
  // The intent of a company comes with the route parameters, since the translated preview doesn't
  // carry `contentIntent`.
  return withoutPromotionPrice(preview, readEventAddParams());
}
