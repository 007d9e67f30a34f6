import { tell } from '@/core/notice';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { pointOfAddress } from '@/location/geocoding';
import { faultOfText } from '../shopRules';
import { checkBusiness } from './businessCheck';
import { getAdvertiserDeviceLocationCandidate } from './deviceAddress';
import type { FieldAnswer } from './registrationState';
import { movedTo, type ReviewValues, readReviewValues } from './review';

/** An address that was found by searching, with its point. Without one the shop stays where it was. */
export async function placeAddress(address: string): Promise<FieldAnswer> {
  const fault = faultOfText('address', address);
  if (fault) return { text: fault, isProblem: true };
  const point = await pointOfAddress(address);
  if (point) return { changes: movedTo(address, point) };
  void tell('주소 검색 실패', '주소의 위치를 찾지 못했습니다. 다시 검색해 주세요.');
  return {};
}

export async function takeDeviceLocation(): Promise<FieldAnswer> {
  const found = await getAdvertiserDeviceLocationCandidate();
  if (found.ok) {
    const text = '현재 위치로 주소 후보를 입력했습니다. 제출 전 주소를 확인해 주세요.';
    return { changes: movedTo(found.address, found.coordinate), text };
  }
  const text =
    found.reason === 'address_unavailable'
      ? '현재 위치에서 주소를 찾지 못했습니다. 주소 검색 또는 직접 입력으로 계속해 주세요.'
      : '위치 권한 또는 기기 위치를 확인할 수 없습니다. 주소 검색으로 계속해 주세요.';
  return { text, isProblem: true };
}

export async function takeSignupPhone(): Promise<FieldAnswer> {
  const { phone } = readReviewValues(await loadSignupProfile());
  if (phone) return { changes: { phone }, text: '가입할 때 인증한 연락처를 불러왔습니다.' };
  const text = '가입할 때 인증한 연락처가 없습니다. 추가 정보에서 직접 입력해 주세요.';
  return { text, isProblem: true };
}

export async function askTaxOffice(values: ReviewValues): Promise<FieldAnswer> {
  const { verifyStatus, message } = await checkBusiness(values);
  const isPassed = verifyStatus === 'PASS';
  return { text: message || (isPassed ? '사업자 정보를 확인했습니다.' : '확인이 필요합니다.'), isProblem: !isPassed };
}
