import { readText } from '@/core/values/read';

const LABELS: Record<number, string> = {
  401: '로그인 세션 확인 필요',
  403: '현재 계정의 소유 권한 확인 필요',
  404: '조회 API 또는 소유 기록 확인 필요',
};

/**
 * What a member has to look into when their own records can't be read. The status and the code are for engineers, who
 * find them in the log.
 */
export function ownedReadFailure(tag: string, status: number, data: unknown): string {
  console.warn(tag, { status, code: readText(data, 'code') });
  return LABELS[status] ?? '조회 응답 확인 필요';
}
