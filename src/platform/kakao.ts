import { CryptoDigestAlgorithm, CryptoEncoding, digestStringAsync, randomUUID } from 'expo-crypto';
import { openAuthSessionAsync } from 'expo-web-browser';
import { kakaoFailure } from './kakaoFailure';

/** The app as Kakao has registered it. */
export interface KakaoApp {
  nativeAppKey: string;
  /** Links of this scheme lead back to the app. */
  scheme: string;
  /** Of the key that the installed app is signed with. */
  keyHash: string;
}

/** The access token, alone or in a record. */
export type KakaoToken = string | { accessToken?: string };

/** Logs in at Kakao. Failures carry Kakao's own code; "CANCELED" is a member who thought better of it. */
export interface Kakao {
  initialise(app: KakaoApp): Promise<void>;
  /** Kakao may know the phone's browser from before: `isTyped` has the member prove anew who they are. */
  signIn(isTyped?: boolean): Promise<KakaoToken>;
  /** What the member who signed in shares with the app. */
  readProfile(): Promise<Record<string, unknown>>;
  requestConsent(scopes: string[]): Promise<KakaoToken>;
  logOut(): Promise<void>;
  /** Takes back what the member has allowed the app; this logs out as well. */
  unlink(): Promise<void>;
}

const ACCOUNTS = 'https://kauth.kakao.com/oauth';
const SERVICE = 'https://kapi.kakao.com';
const ANSWER_LIMIT_MS = 10_000;

let app: KakaoApp = { nativeAppKey: '', scheme: '', keyHash: '' };
let accessToken = '';

async function ask(address: string, { method = 'POST', ...request }: RequestInit): Promise<Record<string, unknown>> {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), ANSWER_LIMIT_MS);
  try {
    const response = await fetch(address, { ...request, method, signal: stop.signal });
    const answer = await response.json();
    if (response.ok) return answer;
    throw kakaoFailure(String(answer.error ?? answer.code), answer.error_description ?? answer.msg);
  } finally {
    clearTimeout(timer);
  }
}

const askAsMember = (path: string, method?: string) =>
  ask(`${SERVICE}${path}`, { method, headers: { Authorization: `Bearer ${accessToken}` } });

/** Another app may catch the way back: without the secret that this one keeps, its code is worth nothing. */
async function makeSecret() {
  const secret = randomUUID() + randomUUID();
  const hash = await digestStringAsync(CryptoDigestAlgorithm.SHA256, secret, { encoding: CryptoEncoding.BASE64 });
  return { secret, challenge: hash.replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '') };
}

/** Kakao's own page, in the phone's browser, asks the member and leads back to the app. */
async function signInByBrowser(scopes: string[], isTyped = false): Promise<string> {
  const client = { client_id: app.nativeAppKey, redirect_uri: `${app.scheme}://oauth` };
  const state = randomUUID();
  const { secret, challenge } = await makeSecret();
  const question = new URLSearchParams({
    ...client,
    response_type: 'code',
    state,
    code_challenge: challenge,
    code_challenge_method: 'S256',
    ...(scopes.length > 0 && { scope: scopes.join(',') }),
    ...(isTyped && { prompt: 'login' }),
  });
  const visit = await openAuthSessionAsync(`${ACCOUNTS}/authorize?${question}`, client.redirect_uri);
  if (visit.type !== 'success') throw kakaoFailure('CANCELED');

  const reply = new URL(visit.url).searchParams;
  if (reply.get('state') !== state) throw kakaoFailure('STATE_MISMATCH');
  const error = reply.get('error');
  if (error) throw kakaoFailure(error === 'access_denied' ? 'CANCELED' : error, reply.get('error_description'));

  const proof = {
    grant_type: 'authorization_code',
    code: reply.get('code') ?? '',
    code_verifier: secret,
    android_key_hash: app.keyHash,
  };
  const answer = await ask(`${ACCOUNTS}/token`, {
    headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=utf-8' },
    body: new URLSearchParams({ ...client, ...proof }).toString(),
  });
  accessToken = String(answer.access_token ?? '');
  return accessToken;
}

export const kakao: Kakao = {
  async initialise(registered) {
    if (!registered.nativeAppKey) throw kakaoFailure('KAKAO_KEY_MISSING', 'KAKAO_NATIVE_APP_KEY missing');
    app = registered;
  },
  signIn: (isTyped) => signInByBrowser([], isTyped),
  readProfile: () => askAsMember('/v2/user/me', 'GET'),
  requestConsent: (scopes) => signInByBrowser(scopes),
  async logOut() {
    if (accessToken) await askAsMember('/v1/user/logout');
    accessToken = '';
  },
  async unlink() {
    if (accessToken) await askAsMember('/v1/user/unlink');
    accessToken = '';
  },
};
