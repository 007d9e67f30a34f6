import type { Row } from '../src/core/values/read.ts';
import { isPeriod } from './events.ts';
import { textOf } from './family.ts';
import { pointOf } from './places.ts';
import { isPriceOrNone } from './prices.ts';

/** What keeps an event from being stored, be it new or changed; empty when nothing does. */
export function faultIn(event: Row): string {
  if (!textOf(event.title).trim()) return '이벤트 제목을 입력해주세요.';
  if (!pointOf(event.coordinate)) return '매장 위치를 확인해 주세요.';
  if (!isPeriod(textOf(event.startDate), textOf(event.endDate))) return '이벤트 기간을 확인해 주세요.';
  // A candidate's form has their pledge in the place of the price.
  const isSale = !event.election_mode;
  const isPriced = isPriceOrNone(event.originPrice) && isPriceOrNone(event.salePrice);
  return isSale && !isPriced ? '가격을 확인해 주세요.' : '';
}
