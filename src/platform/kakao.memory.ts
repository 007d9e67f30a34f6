/*
 * Plays Kakao's login from a shared record that is set beforehand and read afterwards. Calls add
 * to its asked list in order, and nothing here empties it.
 */
import type { Kakao } from './kakao';

/** Who logs in next, what they then agree to share, and what was asked of Kakao. */
export const kakaoUser = {
  token: 'kakao-token' as string | { accessToken?: string },
  profile: {} as Record<string, unknown>,
  onConsent: null as Record<string, unknown> | null,
  failure: null as Error | null,
  asked: [] as string[],
};

export const kakao: Kakao = {
  initialise: async () => {},
  async signIn(isTyped) {
    if (isTyped) kakaoUser.asked.push('typed login');
    // Thrown after the typed login is noted, so a failed attempt still shows in asked.
    if (kakaoUser.failure) throw kakaoUser.failure;
    return kakaoUser.token;
  },
  readProfile: async () => kakaoUser.profile,
  async requestConsent(scopes) {
    kakaoUser.asked.push(scopes.join());
    if (!kakaoUser.onConsent) throw new Error('refused');
    // Replaces the whole profile, so onConsent must also hold what was shared before.
    kakaoUser.profile = kakaoUser.onConsent;
    return kakaoUser.token;
  },
  async logOut() {
    kakaoUser.asked.push('logOut');
  },
  async unlink() {
    kakaoUser.asked.push('unlink');
  },
};
