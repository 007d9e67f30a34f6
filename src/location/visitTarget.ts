import { tell } from '@/core/notice';
import { textOf } from '@/core/values/read';
import { canOpenLink, openLink } from '@/platform/links';
import { readCoordinate } from './coordinate';
import { openMapDirections } from './mapApps';

/** Any row that tells of a place: an event, a shop, a card of a list. Each names its fields in its own way. */
export type VisitTarget = object;

/** The first field that was sent counts, also when it is empty: that is how an event takes its shop's number away. */
function firstSent(target: VisitTarget, ...names: string[]): string {
  const row = target as Record<string, unknown>;
  return textOf(names.map((name) => row[name]).find((value) => value != null));
}

/** The number to dial; empty when there is none that a phone could. */
export function resolveVisitPhone(target: VisitTarget): string {
  const phone = firstSent(target, 'rm_phonenumber', 'phone', 'phoneNumber', 'rm_phone').replace(/[^\d+]/g, '');
  return phone.length >= 7 ? phone : '';
}

export const resolveVisitAddress = (target: VisitTarget): string =>
  firstSent(target, 'address', 'ad_adress', 'ad_address', 'ad_adress_detail');

export const resolveVisitLabel = (target: VisitTarget): string =>
  firstSent(target, 'businessName', 'title', 'ad_business_name', 'rm_title');

export const canOpenVisitDirections = (target: VisitTarget): boolean =>
  Boolean(readCoordinate(target) || resolveVisitAddress(target) || resolveVisitLabel(target));

/** Shows the way in a map app; false when the member was told why not. */
export async function openVisitDirections(target: VisitTarget): Promise<boolean> {
  if (!canOpenVisitDirections(target)) {
    tell('길찾기', '위치 정보가 없습니다.');
    return false;
  }
  return openMapDirections({
    coordinate: readCoordinate(target),
    address: resolveVisitAddress(target),
    name: resolveVisitLabel(target),
  });
}

/** Calls the shop; false when the member was told why not. */
export async function openVisitPhone(target: VisitTarget): Promise<boolean> {
  const phone = resolveVisitPhone(target);
  const link = `tel:${phone}`;
  if (!phone) tell('전화', '등록된 전화번호가 없습니다.');
  else if (!(await canOpenLink(link))) tell('전화', '전화를 연결할 수 없습니다.');
  else if (!(await openLink(link, ['tel']))) tell('전화', '전화 연결 중 오류가 발생했습니다.');
  else return true;
  return false;
}
