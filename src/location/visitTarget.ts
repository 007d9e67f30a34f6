import { ask, tell } from '@/core/notice';
import type { Coordinate } from '@/core/records/place';
import { firstPhone, formatPhoneDisplay } from '@/core/text/phoneNumbers';
import { canOpenLink, openLink } from '@/platform/links';
import { readCoordinate } from './coordinate';
import { openMapDirections } from './mapApps';

/** A place to go to or to call. What isn't known is empty or left out. */
export interface VisitTarget extends Partial<Coordinate> {
  address?: string;
  businessName?: string;
  phone?: string;
  /** A second number, of the shop's own line. */
  landline?: string;
}

function dialled(phone = ''): string {
  const digits = firstPhone(phone).replace(/[^\d+]/g, '');
  return digits.length >= 7 ? digits : '';
}

/** The number to dial; empty when there is none that a phone could. */
export const resolveVisitPhone = ({ phone }: VisitTarget): string => dialled(phone);

/** The one that the member wants to call where there are two; null when they call neither. */
async function chooseNumber(target: VisitTarget): Promise<string | null> {
  const [phone, landline] = [resolveVisitPhone(target), dialled(target.landline)];
  if (!phone || !landline || phone === landline) return phone || landline;
  const buttons = [
    { text: `휴대전화 ${formatPhoneDisplay(phone)}` },
    { text: `매장 전화 ${formatPhoneDisplay(landline)}` },
    { text: '취소', style: 'cancel' as const },
  ];
  return [phone, landline][await ask('전화', '어느 번호로 전화할까요?', buttons)] ?? null;
}

export const canOpenVisitDirections = (target: VisitTarget): boolean =>
  Boolean(readCoordinate(target) || target.address || target.businessName);

/** Shows the way in a map app; false when the member was told why not. */
export async function openVisitDirections(target: VisitTarget): Promise<boolean> {
  if (!canOpenVisitDirections(target)) {
    void tell('길찾기', '위치 정보가 없습니다.');
    return false;
  }
  return openMapDirections({
    coordinate: readCoordinate(target),
    address: target.address ?? '',
    name: target.businessName ?? '',
  });
}

/** Calls the shop; false when the member was told why not, or thought better of it. */
export async function openVisitPhone(target: VisitTarget): Promise<boolean> {
  const phone = await chooseNumber(target);
  if (phone === null) return false;
  const link = `tel:${phone}`;
  if (!phone) void tell('전화', '등록된 전화번호가 없습니다.');
  else if (!(await canOpenLink(link))) void tell('전화', '전화를 연결할 수 없습니다.');
  else if (!(await openLink(link, ['tel']))) void tell('전화', '전화 연결 중 오류가 발생했습니다.');
  else return true;
  return false;
}
