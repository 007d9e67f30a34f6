/*
 * Checks when a Kakao token is handed on: a preview build gives it to the test server only, other
 * builds add nothing, and unusable tokens throw.
 */
import { kakaoAccessTokenOf, previewKakaoProof } from './previewProof';

jest.mock('@/core/config/services', () => ({
  ownedEventEnvironment: (base: string) => (base === 'https://test.example' ? 'test' : 'production'),
}));

const PREVIEW = 'kr.quillora.app.preview.debug';

test('a build for trying things out shows the token to the test server alone', () => {
  expect(previewKakaoProof(PREVIEW, 'https://test.example', { accessToken: 'a' })).toEqual({ kakaoAccessToken: 'a' });
  expect(() => previewKakaoProof(PREVIEW, 'https://real.example', 'a')).toThrow('PREVIEW_KAKAO_TARGET_BLOCKED');
  // Other builds return before the token is looked at, so even undefined passes.
  expect(previewKakaoProof('kr.quillora.app', 'https://real.example', undefined)).toEqual({});
  expect(previewKakaoProof(null, 'https://real.example', undefined)).toEqual({});
});

// 4097 characters are one more than the pattern takes.
test.each([undefined, '', 'a b', 'a'.repeat(4097), {}])('%j is no token', (answer) =>
  expect(() => kakaoAccessTokenOf(answer)).toThrow('KAKAO_TOKEN_REQUIRED'),
);
