import { BUSINESS_CARD_OCR_URL } from '@/core/config/services';
import { fetchWithTimeout } from '@/core/http/request';
import { formatPhoneDisplay } from '@/core/text/phoneNumbers';
import { isRow, readRecord, readText } from '@/core/values/read';
import { files } from '@/platform/files';
import { readProfileText } from '../profile/profileFields';

/** A person's card, as they confirm it while signing up. */
export interface BusinessCardReviewFields {
  representativeName: string;
  phone: string;
  email: string;
  companyName: string;
  jobTitle: string;
}

export const NO_FIELDS: BusinessCardReviewFields = {
  representativeName: '',
  phone: '',
  email: '',
  companyName: '',
  jobTitle: '',
};

const REASONS: Record<string, string> = {
  OCR_ENGINE_UNAVAILABLE: '로컬 OCR 엔진을 사용할 수 없습니다.',
  OCR_NO_TEXT: '읽을 수 있는 글자를 찾지 못했습니다.',
  OCR_BUSY: '다른 인식 요청 처리 중입니다.',
  IMAGE_TOO_LARGE: '사진 크기가 너무 큽니다.',
};

/** Why a card wasn't read, by the server's code. */
export const reasonText = (code: string): string =>
  `${REASONS[code] ?? 'OCR 서버 연결 또는 처리에 실패했습니다.'} 사진과 기존 입력은 보존했습니다. 직접 입력할 수 있습니다.`;

/** Reads a card for somebody who has no login yet. Fails with the server's code as its message. */
export async function readOwnCard(uri: string): Promise<BusinessCardReviewFields> {
  const request = {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ imageBase64: await files.readBase64(uri) }),
  };
  const { ok, data } = await fetchWithTimeout(`${BUSINESS_CARD_OCR_URL}/auth/business-card-ocr`, request, 50_000);
  if (!ok || !isRow(data) || data.ok !== true) throw new Error(readText(data, 'code') || 'OCR_FAILED');
  const card = readRecord(data, 'profile', 'fields', 'mappedData') ?? {};
  return {
    representativeName: readProfileText(card, 'ownerName') || readText(data, 'name'),
    phone: formatPhoneDisplay(readProfileText(card, 'phone') || readText(data, 'phone')),
    email: readProfileText(card, 'email') || readText(data, 'email'),
    companyName: readProfileText(card, 'businessName') || readText(data, 'company'),
    jobTitle: readText(card, 'jobTitle', 'position') || readText(data, 'jobTitle', 'position'),
  };
}

/** What was typed stays; only blank fields take what was read. */
export const fillBlank = (
  typed: BusinessCardReviewFields,
  read: BusinessCardReviewFields,
): BusinessCardReviewFields => ({
  representativeName: typed.representativeName || read.representativeName,
  phone: typed.phone || read.phone,
  email: typed.email || read.email,
  companyName: typed.companyName || read.companyName,
  jobTitle: typed.jobTitle || read.jobTitle,
});
