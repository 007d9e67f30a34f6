import { isOwnRecord } from '@/advertiser/access/isOwnRecord';
import type { MemberId } from '@/core/records/member';
import { readNumber, readRecord, readText } from '@/core/values/read';
import type { ReplyOf } from '@/core/wire/rules';

const MESSAGES: Partial<Record<string, string>> = {
  ADVERTISER_REGISTRATION_REQUIRED: '현재 로그인한 계정의 가게 등록을 먼저 확인해 주세요.',
  PHOTO_OWNER_READ_FAILED: '가게 등록 정보를 불러오지 못했어요. 연결을 확인해 주세요.',
  AUTH_REQUIRED: '로그인 상태를 확인해 주세요.',
  PHOTO_OWNER_ACCESS_REQUIRED: '이 계정의 가게인지 확인이 필요해요.',
  PHOTO_OWNER_RESPONSE_MISMATCH: '가게 소유 연결이 맞지 않아요. 기존 기록은 유지했습니다.',
  PHOTO_ANALYSIS_TIMEOUT: '사진을 읽는 시간이 오래 걸렸어요. 처리 상태 확인이 필요합니다.',
  AI_RATE_LIMITED: '사진 분석 요청이 몰렸어요. 잠시 뒤 다시 시도해 주세요.',
  AI_CREDIT_BALANCE_EXHAUSTED: '분석 서비스의 사용 한도가 소진됐어요. 운영자 확인이 필요합니다.',
  OCR_EVIDENCE_REVIEW_REQUIRED: '일부 글씨와 가격의 연결이 불명확해요. 반사광 없이 정면에서 다시 찍어 주세요.',
  OCR_OUTPUT_INCOMPLETE: '분석 응답이 끝까지 도착하지 않았어요. 완료로 처리하지 않았습니다.',
  PHOTO_SIZE_OR_TYPE_INVALID: '사진 용량이나 형식을 확인해 주세요.',
  MENU_DOCUMENT_REQUIRED: '상품 이름과 가격이 보이는 메뉴판 사진을 골라 주세요.',
};

/** What a member is told of a failure with a photo. The photo request puts its status before the server's code. */
export const photoAnalysisStatusMessage = (code?: string): string =>
  MESSAGES[code?.replace(/^PHOTO_API_\d{3}_/, '') ?? ''] ?? '사진·자료 처리를 완료하지 못했어요.';

/** Of an answer about the member's shop: fails with a code unless they have registered one as an advertiser. */
export function requireOwnedPhotoAdvertiser(reply: ReplyOf<'isSignAdvertiser'>, ownerId: MemberId | null): true {
  if (reply.is === 'done') {
    const { session, record } = reply.said;
    if (!session.isAdvertiser) throw new Error('ADVERTISER_REGISTRATION_REQUIRED');
    if (!isOwnRecord(record, ownerId)) throw new Error('PHOTO_OWNER_RESPONSE_MISMATCH');
    return true;
  }
  const why = reply.is === 'refused' ? reply.why : 'other';
  throw new Error(
    { loggedOut: 'AUTH_REQUIRED', foreign: 'PHOTO_OWNER_ACCESS_REQUIRED', other: 'PHOTO_OWNER_READ_FAILED' }[why],
  );
}

const KEPT = [
  'ADVERTISER_REGISTRATION_REQUIRED',
  'AUTH_REQUIRED',
  'PHOTO_OWNER_ACCESS_REQUIRED',
  'PHOTO_OWNER_RESPONSE_MISMATCH',
  'PHOTO_OWNER_READ_FAILED',
  'PHOTO_SOURCE_EMPTY',
  'PHOTO_SOURCE_TOO_LARGE',
  'PHOTO_SOURCE_DATA_FORMAT_INVALID',
  'PHOTO_SOURCE_SIGNATURE_INVALID',
];

const PREFIXES = { owner: 'PHOTO_OWNER_READ', source: 'PHOTO_SOURCE_READ', analysis: 'PHOTO_ANALYSIS' };

const isAbort = (error: unknown) => readText(error, 'name') === 'AbortError';

/** The code of whatever went wrong on the way from a photo to its menus. */
export function photoAnalysisFailureCode(error: unknown, phase: keyof typeof PREFIXES): string {
  const message = readText(error, 'message');
  if (KEPT.includes(message)) return message;
  const told = readText(readRecord(error, 'data'), 'code');
  if (/^[A-Z][A-Z_]{1,79}$/.test(told)) return told;
  const status = readNumber(error, 'status') ?? 0;
  if (status === 401) return 'AUTH_REQUIRED';
  if (status === 403) return 'PHOTO_OWNER_ACCESS_REQUIRED';
  if (isAbort(error) || isAbort(readRecord(error, 'cause'))) return 'PHOTO_ANALYSIS_TIMEOUT';
  const isRefusal = Number.isInteger(status) && status >= 400 && status <= 599;
  return `${PREFIXES[phase]}_${isRefusal ? `HTTP_${status}` : 'FAILED'}`;
}
