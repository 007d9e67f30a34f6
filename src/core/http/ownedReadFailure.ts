import { readText } from '@/core/values/read';

const LABELS: Record<number, string> = {
  401: '로그인 세션 확인 필요',
  403: '현재 계정의 소유 권한 확인 필요',
  404: '조회 API 또는 소유 기록 확인 필요',
  503: '서버 조회 서비스 연결 필요',
};

/** Whatever else a server says of a failure isn't shown. */
const CODES = [
  'NOT_FOUND',
  'SESSION_INVALID',
  'AUTH_REQUIRED',
  'OWNER_MISMATCH',
  'ADVERTISER_PROFILE_REQUIRED',
  'KIOSK_MENU_OWNERSHIP_REQUIRED',
  'INVALID_LIST',
  'LOGIN_REQUIRED',
];

/** What a member has to look into when their own records can't be read, with what whoever helps them needs to know. */
export function ownedReadFailure(status: number, data: unknown): string {
  const code = readText(data, 'code');
  return `${LABELS[status] ?? '조회 응답 확인 필요'} · HTTP ${status} · ${CODES.includes(code) ? code : 'READ_FAILED'}`;
}
