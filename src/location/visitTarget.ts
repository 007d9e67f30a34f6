import { tell } from '@/core/notice';
import type { Coordinate } from '@/core/records/place';
import { firstPhone } from '@/core/text/phoneNumbers';
import { canOpenLink, openLink } from '@/platform/links';
import { readCoordinate } from './coordinate';
import { openMapDirections } from './mapApps';

/** A place to go to or to call. What isn't known is empty or left out. */
export interface VisitTarget extends Partial<Coordinate> {
  address?: string;
  businessName?: string;
  phone?: string;
}

/** The number to dial; empty when there is none that a phone could. */
export function resolveVisitPhone({ phone = '' }: VisitTarget): string {
  const digits = firstPhone(phone).replace(/[^\d+]/g, '');
  return digits.length >= 7 ? digits : '';
}

export const canOpenVisitDirections = (target: VisitTarget): boolean =>
  Boolean(readCoordinate(target) || target.address || target.businessName);

/** Shows the way in a map app; false when the member was told why not. */
export async function openVisitDirections(target: VisitTarget): Promise<boolean> {
  if (!canOpenVisitDirections(target)) {
    tell('길찾기', '위치 정보가 없습니다.');
    return false;
  }
  return openMapDirections({
    coordinate: readCoordinate(target),
    address: target.address ?? '',
    name: target.businessName ?? '',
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
