import { PREVIEW_DEBUG_PACKAGE } from '@/core/config/kakao';
import { ownedEventEnvironment } from '@/core/config/services';
import type { KakaoToken } from '@/platform/kakao';

/** By this token, and nothing that a client could make up, the server knows who logged in at Kakao. */
export function kakaoAccessTokenOf(answer: KakaoToken | undefined): string {
  const token = typeof answer === 'object' ? answer.accessToken : answer;
  if (typeof token !== 'string' || !/^\S{1,4096}$/.test(token)) throw new Error('KAKAO_TOKEN_REQUIRED');
  return token;
}

export const isPreviewDebug = (applicationId: string | null): boolean => applicationId === PREVIEW_DEBUG_PACKAGE;

/** Keeps the build in which new features are tried out from showing a Kakao token to any server but the test server. */
export function previewKakaoProof(
  applicationId: string | null,
  apiUrl: string,
  answer: KakaoToken | undefined,
): { kakaoAccessToken?: string } {
  if (!isPreviewDebug(applicationId)) return {};
  if (ownedEventEnvironment(apiUrl) !== 'test') throw new Error('PREVIEW_KAKAO_TARGET_BLOCKED');
  return { kakaoAccessToken: kakaoAccessTokenOf(answer) };
}
