import { contactRefusal } from '@/eventForm/contact/inquiryChannels';
import { truthRefusal } from '@/eventForm/copy/offerRefusal';
import { readForm } from '@/eventForm/formFields';
import { closedDaysRefusal, hoursRefusal } from '@/eventForm/hours/eventHours';
import { picturesRefusal } from '@/eventForm/media/mediaReview';
import { findMissing } from '@/eventForm/offer/offerChecks';
import { announcesClosedDay, type OfferKind, offerKindOf } from '@/eventForm/offer/offerSubject';
import { soldInNews, tellSold } from '@/eventForm/offer/soldInNews';
import { periodRefusal } from '@/eventForm/period/eventDays';
import { reachRefusal } from '@/eventForm/reach/exposureRange';
import { readEventAddParams, registrationKindOf } from '@/eventForm/routeParams';
import { detailsRefusal } from '@/eventForm/shop/detailsRefusal';
import { tellerRefusal } from '@/eventForm/shop/newsTeller';
import { type EventText, textRefusal } from '@/eventForm/textLimits';
import { t } from '@/ui/copy/t';
import { electionPart } from './electionPart';
import { RegistrationRefusal } from './refusal';
import type { PartRule, RegistrationPart } from './registrationPart';
import type { StepRoute } from './stepOrder';

const offerRule =
  (kind: OfferKind): PartRule =>
  (form) =>
    offerKindOf(form) === kind ? (findMissing(form)?.message ?? '') : '';

const isFromNeighbours = (): boolean => registrationKindOf(readEventAddParams()) === 'region';

/** Whatever filled them in: of news nobody could buy anything, and a price in their words has no shop to keep it. */
const newsRule: PartRule = (form) => {
  if (offerKindOf(form) === 'menu') {
    return isFromNeighbours() ? '동네 소식으로는 상품을 팔 수 없어요. ‘일반 이벤트’를 눌러 주세요.' : '';
  }
  const sold = soldInNews(form);
  if (!sold?.isCertain) return '';
  const way = isFromNeighbours()
    ? '보상마켓의 ‘새 이벤트 등록’에서 등록해 주세요.'
    : `‘${t('EVENT_ADD3_TYPE_PRODUCT_REWARD')}’를 눌러 주세요.`;
  return tellSold(sold.text, way);
};

/** Where the words don't tell, the step asks before it leads on. */
const openSaleRule: PartRule = (form) => {
  const sold = soldInNews(form);
  return sold ? `‘${sold.text}’에서 파는 상품이 있는지 확인해 주세요.` : '';
};

const lengthRule =
  (field: EventText): PartRule =>
  (form) =>
    textRefusal(field, form[field], 'registration');

/** Its step leads on: there the advertiser is asked, and whatever sends the registration leads them back to it. */
const truthRule =
  (field: EventText): PartRule =>
  (form) =>
    truthRefusal(field, form);

/** The parts of every registration but a candidate's, in the order in which the preview lists them. */
const PARTS: readonly RegistrationPart[] = [
  { id: 'logo', label: '매장 로고', screen: 'EventAdvertiserUpdate2' },
  {
    id: 'advertiser',
    label: '매장·주소',
    screen: 'EventAdvertiserUpdate1',
    refusal: (form) => (isFromNeighbours() ? tellerRefusal(form) : detailsRefusal(form)),
  },
  { id: 'category', label: '카테고리·공개 범위', screen: 'EventAdd1', refusal: reachRefusal },
  {
    id: 'title',
    label: '이벤트 제목',
    screen: 'EventAdd2',
    refusal: lengthRule('title'),
    leftOpen: truthRule('title'),
  },
  {
    id: 'eventType',
    label: '이벤트 유형',
    screen: 'EventAdd3',
    refusal: (form) => newsRule(form) || offerRule('general')(form),
    leftOpen: openSaleRule,
  },
  { id: 'images', label: '이미지', screen: 'EventAdd4', refusal: picturesRefusal },
  { id: 'product', label: '상품·가격', screen: 'EventAdd3', refusal: offerRule('menu') },
  { id: 'schedule', label: '일정', screen: 'EventAdd5', refusal: periodRefusal },
  {
    id: 'hours',
    label: '운영 시간',
    screen: 'EventAdd6',
    refusal: (form) => (announcesClosedDay(form) ? '' : hoursRefusal(form) || closedDaysRefusal(form)),
  },
  {
    id: 'copywrite',
    label: '홍보 문구',
    screen: 'EventAdd7',
    refusal: lengthRule('copywrite'),
    leftOpen: truthRule('copywrite'),
  },
  {
    id: 'introduce',
    label: '상세 소개',
    screen: 'EventAdd8',
    refusal: lengthRule('introduce'),
    leftOpen: truthRule('introduce'),
  },
  { id: 'links', label: '홈페이지·SNS', screen: 'EventAdvertiserUpdate1' },
  { id: 'contact', label: '문의 설정', screen: 'EventAdd9', refusal: contactRefusal },
];

/** A neighbour has neither a shop nor its pages. */
const NEIGHBOUR_PARTS = PARTS.filter(({ id }) => id !== 'logo' && id !== 'links').map((part) =>
  part.id === 'advertiser' ? { ...part, label: '동네·만나는 곳' } : part,
);

/** What can be changed from the preview, and the step that changes it. */
export function getPreviewEditFields(isElectionMode: boolean): readonly RegistrationPart[] {
  if (isElectionMode) return electionPart()?.parts ?? [];
  return isFromNeighbours() && readForm().newsTeller === 'neighbour' ? NEIGHBOUR_PARTS : PARTS;
}

/** Why the step may not lead on yet; empty once it may. */
export function stepRefusal(screen: StepRoute, isElectionMode: boolean): string {
  const form = readForm();
  const own = getPreviewEditFields(isElectionMode).filter((part) => part.screen === screen);
  return own.map(({ refusal }) => refusal?.(form) ?? '').find(Boolean) ?? '';
}

/** Why the registration can't be sent yet, whatever steps its advertiser has seen; null once it can. */
export function findRefusal(isElectionMode: boolean): RegistrationRefusal | null {
  const form = readForm();
  for (const { id, refusal, leftOpen } of getPreviewEditFields(isElectionMode)) {
    const message = refusal?.(form) || leftOpen?.(form);
    if (message) return new RegistrationRefusal(message, { field: id });
  }
  return null;
}
