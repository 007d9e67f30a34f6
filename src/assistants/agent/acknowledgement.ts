import { withWholeCity } from '@/core/regions/districts';
import { isInOneTown, namesHouse } from '@/core/text/koreanAddress';
import { formatPhoneDisplay } from '@/core/text/phoneNumbers';
import type { FormPart, RegistrationForm } from '@/eventForm/formFields';
import { eventHoursReview } from '@/eventForm/hours/eventHours';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { t } from '@/ui/copy/t';
import { houseIn } from '../said/places';
import { FACT_NAMES, type Fact } from './factNames';
import { readFacts } from './facts';

const WANTS_HOUSE = '가게 주소는 번지까지 있어야 적을 수 있습니다. 「정자일로 95」처럼 말씀해 주세요.';

const WANTS_TOWN = '어느 시·군·구에 있는지도 말씀해 주세요.';

export const knownPlace = (adress: string) =>
  `제가 아는 가게 주소는 「${adress}」입니다. 옮기셨다면 새 주소를 시·군·구부터 번지까지 말씀해 주세요.`;

/** "Near the station" replaces no address that customers find on the map, nor does a street without its town. */
function isPlaceLeftOut(text: string, adress: string, asked?: Fact): boolean {
  const { facts, rest } = readFacts(text, asked);
  const said = houseIn(facts.adress ?? rest)?.adress ?? facts.adress ?? '';
  return said !== '' && namesHouse(adress) && !adress.includes(withWholeCity(said));
}

const FACTS = Object.keys(FACT_NAMES) as Fact[];

/** What was written down, as the form has it now. */
function readBack(written: FormPart, form: RegistrationForm, hasOffer: boolean): string {
  const has = (...names: (keyof RegistrationForm)[]) => names.some((name) => written[name] !== undefined);
  const named = FACTS.flatMap((fact) => {
    const value = fact === 'benefit' ? written.benefit?.filter(Boolean).join(', ') : written[fact];
    const isShown = typeof value === 'string' && value !== '' && fact !== 'eventKind';
    return isShown ? `${FACT_NAMES[fact]} 「${value}」` : [];
  });
  const { weekdayLabel, weekendLabel } = eventHoursReview(form);
  const [start, end] = [form.startDate, form.endDate].map((day) => day.replaceAll('-', '.'));
  const parts = [
    has('eventKind') && (form.eventKind === 'community' ? '공지·모임 이벤트' : '상품·할인 이벤트'),
    has('category') && form.category && `업종 「${form.category.name}」`,
    ...named,
    written.phoneNumber && `연락처 ${formatPhoneDisplay(written.phoneNumber)}`,
    written.landlinePhoneNumber && `매장 전화 ${formatPhoneDisplay(written.landlinePhoneNumber)}`,
    hasOffer && form.eventKind !== 'community' && tellOffer(offerOf(form)),
    has('startDate', 'endDate') && `기간 ${[start && `${start}부터`, end && `${end}까지`].filter(Boolean).join(' ')}`,
    has('openHour') && `영업시간 ${weekdayLabel}`,
    has('isHolidayWeekend') && `주말 ${weekendLabel}`,
  ];
  return parts.filter(Boolean).join(', ');
}

interface Understood {
  text: string;
  /** What the question before it was about. */
  asked?: Fact;
  written: FormPart;
  /** Whether it says what is sold, or for how much: customers read the same words. */
  hasOffer: boolean;
  /** What customers were promised and is taken back. */
  withdrawn?: string;
}

/** What the agent says of a sentence that it has written down into this form, and what it still needs. */
export function acknowledgement(understood: Understood, form: RegistrationForm): string {
  const { text, asked, written, hasOffer, withdrawn } = understood;
  if (withdrawn) return `「${withdrawn}」, 이 말씀은 지웠습니다.`;
  if (isPlaceLeftOut(text, form.adress, asked)) {
    return `주소 외에 말씀하신 정보를 입력에 반영했습니다. ${knownPlace(form.adress)}`;
  }
  const { adress, ...others } = written;
  const isHalfPlace = adress !== undefined && !namesHouse(adress);
  const isOnlyPlace =
    isHalfPlace && !hasOffer && Object.keys(others).every((name) => /^(?:detailAdress|coordinate)$/.test(name));
  const said = isOnlyPlace ? '' : readBack(isHalfPlace ? others : written, form, hasOffer);
  const parts = [
    !isOnlyPlace && t('RM_ADVERTISERAGENT_1E7BC4F1'),
    said && `${said}.`,
    isHalfPlace && WANTS_HOUSE,
    adress && !isHalfPlace && !isInOneTown(adress) && WANTS_TOWN,
  ];
  return parts.filter(Boolean).join(' ');
}
