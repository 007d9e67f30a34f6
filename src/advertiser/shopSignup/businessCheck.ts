import { callServer } from '@/core/http/callServer';
import { normalizeBusinessNumberDigits } from '@/core/text/businessNumber';
import type { ReviewValues } from './review';

/** What the tax office says of a business. Only "FAIL" keeps it from being registered. */
export interface BusinessCheck {
  verifyStatus: 'PASS' | 'FAIL' | 'REVIEW';
  /** For the member. */
  message: string;
}

const unknown = (message: string): BusinessCheck => ({ verifyStatus: 'REVIEW', message });

/** Compares the registration number, the owner and the opening date. Never fails: what isn't known needs a review. */
export async function checkBusiness(values: ReviewValues): Promise<BusinessCheck> {
  const { businessName, ownerName } = values;
  const businessNumber = normalizeBusinessNumberDigits(values.businessNumber);
  const businessOpenDate = values.businessOpenDate.replace(/\D/g, '');
  if (!businessNumber || !ownerName || businessOpenDate.length !== 8) {
    return unknown('사업자번호 10자리·대표자명·개업일 8자리를 확인해 주세요.');
  }
  const reply = await callServer(
    'advertiser/verify-business-registration',
    { businessNumber, businessName, ownerName, businessOpenDate },
    { timeoutMs: 12_000 },
  );
  if (reply.is === 'done') return { verifyStatus: reply.said, message: reply.told };
  if (reply.is === 'unknown' && reply.lost) return unknown('사업자 검증 중 오류가 발생했습니다.');
  return unknown(reply.told || '검증 응답을 읽지 못했습니다.');
}
