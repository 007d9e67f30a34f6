import { ApiError } from '@/core/http/answer';
import { readStanding } from '@/core/wire/rest/advertiserStanding';
import {
  photoAnalysisFailureCode,
  photoAnalysisStatusMessage,
  requireOwnedPhotoAdvertiser,
} from './photoAnalysisFailure';

const abort = Object.assign(new Error('late'), { name: 'AbortError' });

test.each([
  [new Error('PHOTO_SOURCE_TOO_LARGE'), 'source', 'PHOTO_SOURCE_TOO_LARGE'],
  [new ApiError('x', { status: 429, data: { code: 'AI_RATE_LIMITED' } }), 'analysis', 'AI_RATE_LIMITED'],
  [new ApiError('x', { status: 500, data: { code: 'E42' } }), 'owner', 'PHOTO_OWNER_READ_HTTP_500'],
  [new ApiError('x', { status: 401 }), 'analysis', 'AUTH_REQUIRED'],
  [new ApiError('x', { cause: abort }), 'analysis', 'PHOTO_ANALYSIS_TIMEOUT'],
  [new ApiError('x'), 'analysis', 'PHOTO_ANALYSIS_FAILED'],
  [undefined, 'source', 'PHOTO_SOURCE_READ_FAILED'],
] as const)('%s on the way to the %s is %s', (error, phase, code) =>
  expect(photoAnalysisFailureCode(error, phase)).toBe(code),
);

test('a member reads what to do, whatever the server’s code came in', () => {
  const busy = '사진 분석 요청이 몰렸어요. 잠시 뒤 다시 시도해 주세요.';
  expect(photoAnalysisStatusMessage('PHOTO_API_429_AI_RATE_LIMITED')).toBe(busy);
  const other = '사진·자료 처리를 완료하지 못했어요.';
  for (const code of ['PHOTO_API_0_AI_RATE_LIMITED', 'PHOTO_API_400_NEW', undefined]) {
    expect(photoAnalysisStatusMessage(code)).toBe(other);
  }
});

test.each([
  [200, { advertiserRegistered: true, ownerId: 7 }, true],
  [200, { advertiserRegistered: true, advertiserInfo: { ownerId: '7' } }, true],
  [200, { advertiserRegistered: true, ownerId: 8, advertiserInfo: { ownerId: 7 } }, 'PHOTO_OWNER_RESPONSE_MISMATCH'],
  [200, { isAdvertiser: 1, advertiserId: 5 }, true],
  [401, {}, 'AUTH_REQUIRED'],
  [200, { ownerId: 7 }, 'ADVERTISER_REGISTRATION_REQUIRED'],
  [403, {}, 'PHOTO_OWNER_ACCESS_REQUIRED'],
  [500, {}, 'PHOTO_OWNER_READ_FAILED'],
])('an answer of %i with %j about the shop means %s', (status, data, verdict) => {
  const check = () => requireOwnedPhotoAdvertiser(readStanding({ status, data }), 7);
  if (verdict === true) expect(check()).toBe(true);
  else expect(check).toThrow(String(verdict));
});
