import type { DatabaseSync } from 'node:sqlite';
import { TEXT_LIMITS } from '../../src/core/constants/eventTexts.ts';
import { leadsHome } from '../../src/core/text/koreanAddress.ts';
import { lettersIn } from '../../src/core/text/letters.ts';
import type { Row } from '../../src/core/values/read.ts';
import { isNeighbours } from '../../src/event/neighbours.ts';
import { hasShopToVisit } from '../../src/event/shopToVisit.ts';
import { sentText } from '../server/family.ts';
import { addressAt, findPlace } from '../town/gazetteer.ts';
import { OFFERS } from '../town/offers.ts';
import { advertiserOf, rewardsLeft } from './advertisers.ts';
import { dayFromNow, isOver, isPeriod, isRewarded, type StoredEvent, type StoredQuiz } from './events.ts';
import { pointOf } from './places.ts';
import { isPriceOrNone, priceIn } from './prices.ts';
import { hasWaitingVisit } from './waitingVisits.ts';

/** Why nobody could take part on these days any more; empty where they can. */
export function faultInPeriod({ startDate, endDate }: Row): string {
  if (!isPeriod(sentText(startDate), sentText(endDate))) return '이벤트 기간을 확인해 주세요.';
  return sentText(endDate) < dayFromNow(0) ? '이미 끝난 기간이에요. 이벤트 기간을 다시 정해 주세요.' : '';
}

/** What keeps a revision of an event from its reviewers; empty when nothing does. */
export function faultInRevision(changes: Row): string {
  const { title, introduce } = TEXT_LIMITS;
  const letters = lettersIn(sentText(changes.title).trim());
  if (letters < title.least) return `제목은 ${title.least}글자 이상 입력해주세요.`;
  if (letters > title.editor) return `제목은 ${title.editor}글자 이내로 입력해주세요.`;
  if (lettersIn(sentText(changes.introduce).trim()) < introduce.least) {
    return `이벤트 소개글은 ${introduce.least}글자 이상 입력해주세요.`;
  }
  return faultInPeriod(changes);
}

/** Nothing is sold for more than it costs without the event. */
function isOffer({ originPrice, salePrice }: Row): boolean {
  const [regular, sale] = [priceIn(originPrice), priceIn(salePrice)];
  const isPriced = isPriceOrNone(originPrice) && isPriceOrNone(salePrice);
  return isPriced && (regular === null || sale === null || sale <= regular);
}

/** What keeps an event from being stored, be it new or changed; empty when nothing does. */
export function faultIn(event: Row, isCandidates: boolean): string {
  if (!sentText(event.title).trim()) return '이벤트 제목을 입력해주세요.';
  if (!pointOf(event.coordinate)) return '매장 위치를 확인해 주세요.';
  if (!isPeriod(sentText(event.startDate), sentText(event.endDate))) return '이벤트 기간을 확인해 주세요.';
  // A candidate's form has their pledge in the place of the price.
  return isCandidates || isOffer(event) ? '' : '가격을 확인해 주세요.';
}

/** What only a shop has, and a neighbour's news don't tell, also where their author runs one. */
const NO_SHOP = {
  ...{ logo: '', homepageUrl: null, youtubeUrl1: null, youtubeUrl2: null, youtubeUrl3: null },
  ...{ landline: undefined, products: undefined, boardId: undefined },
};

type NewEvent = Omit<StoredEvent, 'rmId' | 'images'>;

/** Neighbours live where they are: nothing finer than their town stays, whatever was sent. */
function asTold<Event extends NewEvent>(db: DatabaseSync, event: Event): Event {
  if (!event.communityType || event.candidate) return event;
  const isNamed = isNeighbours(event);
  if (!isNamed && advertiserOf(db, event.ownerId)) return event;
  const isTown = isNamed && !leadsHome(event.adress) && findPlace(event.adress) !== undefined;
  const adress = isTown ? event.adress : addressAt(event);
  const detailAdress = leadsHome(event.detailAdress ?? '') ? '' : event.detailAdress;
  return { ...event, ...NO_SHOP, adress, ...findPlace(adress), detailAdress };
}

/** A question about what the event sells, among what others do. */
export function quizAbout(productName: string | null): StoredQuiz | null {
  if (!productName) return null;
  const others = OFFERS.flatMap(({ sale }) => (sale && sale[0] !== productName ? sale[0] : [])).slice(0, 3);
  return { subject: 'rm_product_name', right: productName, wrong: others };
}

/** The event as it may be kept at its place: where there is no shop, members are paid for a quiz. */
export function atItsPlace<Event extends NewEvent>(db: DatabaseSync, event: Event): Event {
  const placed = asTold(db, event);
  if (placed.rewardType === 'quiz' || placed.rewardPoint === 0 || hasShopToVisit(placed.adress)) return placed;
  return { ...placed, rewardType: 'quiz', quiz: quizAbout(placed.productName) };
}

interface Unpaid {
  message: string;
  /** A review or a payment of the shop may still let the event pay for the same participation. */
  mayPayLater: boolean;
}

/** Whether its shop has no points left for the members who take part. */
export const isUsedUp = (db: DatabaseSync, { rewardPoint, ownerId }: StoredEvent): boolean =>
  rewardPoint > 0 && rewardsLeft(db, ownerId) === 0;

const isCovered = (db: DatabaseSync, memberId: number, event: StoredEvent): boolean =>
  !isUsedUp(db, event) || isRewarded(db, memberId, event.rmId);

/** The event with what it can still pay this member, has paid them, or owes them for a visit. */
export const asPayable = (db: DatabaseSync, memberId: number, event: StoredEvent): StoredEvent =>
  isCovered(db, memberId, event) || hasWaitingVisit(db, memberId, event.rmId) ? event : { ...event, rewardPoint: 0 };

/** Why the event pays this member nothing, whatever they have done for it; null when it does, or has done so. */
export function whyUnpaid(db: DatabaseSync, memberId: number, event: StoredEvent): Unpaid | null {
  const { ownerId, state, startDate } = event;
  if (ownerId === memberId) {
    return { message: '내가 등록한 이벤트에서는 포인트를 받을 수 없습니다.', mayPayLater: false };
  }
  if (state === 'end' || state === 'stop' || isOver(event)) {
    return { message: '이미 끝난 이벤트라 포인트를 드릴 수 없습니다.', mayPayLater: false };
  }
  if (state !== 'run') return { message: '이벤트를 검토하고 있어 아직 포인트를 드릴 수 없습니다.', mayPayLater: true };
  if (startDate > dayFromNow(0)) {
    return { message: '아직 시작하지 않은 이벤트예요. 시작일부터 참여해 주세요.', mayPayLater: true };
  }
  return isCovered(db, memberId, event)
    ? null
    : { message: '가게에서 준비한 포인트가 모두 나갔습니다.', mayPayLater: true };
}
