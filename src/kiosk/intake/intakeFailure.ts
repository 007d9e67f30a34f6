/*
 * Turns whatever was thrown into a text for the merchant. `codeOf` reduces the error to a code,
 * `reasonOf` finds advice for it, and `tellFailure` joins what happened, the advice and what stays
 * as it was. Advice in `REASONS` goes before that of `photoAnalysisStatusMessage`.
 */
import { CHECK_CONNECTION } from '@/core/http/failureReason';
import { messageOf } from '@/core/values/messageOf';
import type { Outcome } from './intakeState';
import { photoAnalysisStatusMessage } from './photoAnalysisFailure';

/**
 * 2 to 80 characters, capitals first. `PDF_REQUIRED` passes; a message such as "Failed to fetch"
 * doesn't and becomes `NETWORK_FAILED`, so raw error texts are neither logged nor shown.
 */
const CODE = /^[A-Z][A-Z0-9_]{1,79}$/;

const NO_ANSWER = 'NETWORK_FAILED';

export const codeOf = (error: unknown): string => {
  const message = messageOf(error);
  return CODE.test(message) ? message : NO_ANSWER;
};

const PDF = 'PDF 파일은 10MB까지 읽을 수 있어요.';
const NOTHING_FOUND = '상품 이름과 가격이 보이는 자료를 골라 주세요.';
/**
 * `needsShop` is decided by comparing with this very text, so each code that leads to it must
 * yield it unaltered.
 */
const NO_SHOP = photoAnalysisStatusMessage('ADVERTISER_REGISTRATION_REQUIRED');
/**
 * The answer for no code at all; `reasonOf` recognises codes without a text of their own by it.
 */
const UNKNOWN = photoAnalysisStatusMessage();

/** What a merchant can do about a failure, or has to know of it. */
const REASONS: Partial<Record<string, string>> = {
  NETWORK_FAILED: `${CHECK_CONNECTION}.`,
  LOGIN_REQUIRED: photoAnalysisStatusMessage('AUTH_REQUIRED'),
  PUBLIC_HTTPS_DOMAIN_REQUIRED: 'https로 열리는 홈페이지 주소인지 확인해 주세요.',
  MENU_SELECTION_REQUIRED: '메뉴가 30개를 넘어요. 메뉴가 더 적은 자료를 골라 주세요.',
  SOURCE_CANDIDATES_REQUIRED: NOTHING_FOUND,
  SOURCE_EVIDENCE_REQUIRED: NOTHING_FOUND,
  SOURCE_ANALYSIS_OR_OWNER_CHECK_FAILED: '다른 자료로 다시 시도해 주세요.',
  PDF_SIZE_OR_TYPE_INVALID: PDF,
  PDF_REQUIRED: PDF,
  PRODUCTION_PDF_ANALYSIS_NOT_SUPPORTED: 'PDF는 아직 읽을 수 없어요. 메뉴판 사진이나 홈페이지 주소로 만들어 주세요.',
  PHOTO_PERMISSION_REQUIRED: '휴대폰 설정에서 카메라와 사진 권한을 허용해 주세요.',
  PHOTO_PRICE_REVIEW_REQUIRED:
    '이 단위로 읽을 수 없는 가격이 있어요. 다른 단위를 고르거나 그 메뉴의 ‘내용 수정’에서 가격을 적어 주세요.',
  MENU_PRICE_REVIEW_REQUIRED:
    '가격이 정해지지 않은 메뉴가 있어요. 메뉴 검수 단계로 돌아가 ‘내용 수정’에서 가격을 적어 주세요.',
  MIXED_PRICE_UNITS_REVIEW_REQUIRED: '천원 단위로 보기에는 큰 가격이 있어요.',
  DRAFT_VERSION_CONFLICT: '다른 기기에서 주문판이 바뀌었어요. 화면을 다시 열어 확인해 주세요.',
  COMPANY_PROFILE_REVIEW_REQUIRED:
    '이 홈페이지로는 회사 소개 이벤트를 만들 수 없어요. 지역소통의 ‘소식 등록’에서 회사·제품을 직접 소개해 보세요.',
  COMPANY_OWNER_UNCONFIRMED:
    '다른 회사의 홈페이지예요. 내 회사가 맞다면 ‘광고주 관리’에 이 홈페이지 주소를 먼저 저장해 주세요.',
  OWNED_REGISTRATION_RECORD_MISSING: NO_SHOP,
  LOCAL_REGISTRATION_NOT_CONFIRMED: NO_SHOP,
  OWNED_REGISTRATION_LOCATION_MISSING: NO_SHOP,
};

function reasonOf(code: string): string {
  const known = photoAnalysisStatusMessage(code);
  return REASONS[code] ?? (known === UNKNOWN ? '잠시 후 다시 시도해 주세요.' : known);
}

/**
 * What happened, what a merchant can do about it, and what stays as it was. `whatOf` gets the code by which whoever helps
 * them knows it.
 */
export function tellFailure(error: unknown, whatOf: (code: string) => string, stays: string): Outcome {
  const code = codeOf(error);
  console.warn('[KIOSK_INTAKE]', code);
  // `whatOf` may already contain the reason, as `failureOf` in `boardSources` builds on the same
  // messages; it is then left out below.
  const [what, reason] = [whatOf(code), reasonOf(code)];
  return {
    // Some reasons say themselves that nothing was lost.
    text: [what, !what.includes(reason) && reason, !what.includes('유지') && stays].filter(Boolean).join(' '),
    needsShop: reason === NO_SHOP,
  };
}

export const saveFailure = (code: string): string =>
  `서버 저장·재조회 실패 (${code === NO_ANSWER ? 'NETWORK' : code}).`;
