import { type BusinessCardDisplayFields, enrichBusinessCardDisplayFields } from '@/advertiser/card/cardProfile';
import { extractBusinessCardFromImage } from '@/advertiser/card/readCard';
import { cardDiagnosticReference, getOcrStatusMessage, OCR_STATUS } from '@/advertiser/card/readingStatus';
import { whileOpen } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import { wait, withTimeout } from '@/core/wait';
import { type ReviewValues, readReviewValues } from './review';

const FIELDS = ['businessName', 'ownerName', 'phone', 'email', 'address'] as const;
type SummaryField = (typeof FIELDS)[number];

/** How much of a business was found on a photo. */
export interface BusinessCardFieldSummary {
  filledFields: SummaryField[];
  missingFields: SummaryField[];
  coveragePct: number;
  /** Whose business it is, and how or where to find it: enough to go on with. */
  passable: boolean;
}

export function summarizeBusinessCardOcrFields(
  fields: Partial<Record<SummaryField, string>> = {},
): BusinessCardFieldSummary {
  const isFilled = (field: SummaryField) => Boolean(fields[field]?.trim());
  const filledFields = FIELDS.filter(isFilled);
  const has = (...wanted: SummaryField[]) => wanted.some(isFilled);
  return {
    filledFields,
    missingFields: FIELDS.filter((field) => !isFilled(field)),
    coveragePct: Math.round((filledFields.length / FIELDS.length) * 100),
    passable: has('businessName', 'ownerName') && has('phone', 'email', 'address'),
  };
}

/** Logs which fields were read, never what stands in them. */
function logSummary(source: string, summary: BusinessCardFieldSummary): void {
  const { filledFields, missingFields, coveragePct, passable } = summary;
  const noIdentity = !filledFields.includes('businessName') && !filledFields.includes('ownerName');
  console.log('[EVENTADD0_BUSINESS_CARD_OCR_FIELDS]', { source, coveragePct, filledFields, missingFields, passable });
  if (!passable) {
    const reason = noIdentity ? 'NO_IDENTITY' : 'NO_CONTACT_OR_ADDRESS';
    console.log('[EVENTADD0_BUSINESS_CARD_OCR_FAIL]', { missingFields, reason });
  }
}

export interface CardOutcome {
  /** What the member is told above the fields. */
  message: string;
  /** Null when nothing of the photo counts. */
  values: ReviewValues | null;
}

const LONGEST_READING_MS = 90_000;
/** A reading that only flashes by looks as if nothing had been read. */
const SHORTEST_READING_MS = 1600;

function messageFor({ phone, email, ownerName }: BusinessCardDisplayFields, isPassable: boolean): string {
  if (!isPassable) {
    return '사진에서 광고주 필수 정보를 찾지 못했습니다. 사진을 다시 찍거나 항목을 직접 입력해 주세요.';
  }
  const missing = Object.entries({ 대표자명: ownerName, 휴대전화: phone, 이메일: email }).flatMap(([name, text]) =>
    text ? [] : [name],
  );
  return missing.length === 0
    ? '사진에서 읽은 내용을 확인하고 승인해 주세요.'
    : `일부 정보를 읽었습니다. ${missing.join('·')}의 빈 항목을 사진과 대조해 확인해 주세요.`;
}

async function readPhoto(uri: string): Promise<CardOutcome> {
  const reading = await extractBusinessCardFromImage(uri);
  const { status, source, originalData, detailAddress } = reading;
  if (status !== OCR_STATUS.SUCCESS) {
    const reference = cardDiagnosticReference(originalData?.diagnostic);
    return { message: getOcrStatusMessage(status) + reference, values: null };
  }
  const card = enrichBusinessCardDisplayFields(reading);
  const summary = summarizeBusinessCardOcrFields(card);
  logSummary(source, summary);
  return { message: messageFor(card, summary.passable), values: readReviewValues({ ...card, detailAddress }) };
}

/** Reads the business from a photo. Never fails: the outcome says what the member can do. */
export async function runStorePhotoOcr(uri: string): Promise<CardOutcome> {
  const reading = whileOpen(withTimeout(readPhoto(uri), LONGEST_READING_MS, 'OCR_TIMEOUT')).catch(
    (error): CardOutcome => {
      const isLate = messageOf(error) === 'OCR_TIMEOUT';
      const status = isLate ? OCR_STATUS.NETWORK_FAILED : OCR_STATUS.PARSE_FAILED;
      console.log('[EVENTADD0_OCR_FAIL]', { status });
      const message = isLate
        ? getOcrStatusMessage(status)
        : '일부 항목을 찾지 못했습니다. 직접 수정하고 승인해 주세요.';
      return { message, values: null };
    },
  );
  const [outcome] = await Promise.all([reading, wait(SHORTEST_READING_MS)]);
  return outcome;
}
