import { dayFromNow } from '../sandbox/records/events.ts';
import { DEMO_PASSWORD, JEONGJA } from './world.ts';

export function formOf(name: string, record: unknown): FormData {
  const form = new FormData();
  form.append(name, typeof record === 'string' ? record : JSON.stringify(record));
  return form;
}

/** An event as its form sends it. */
export const EVENT = {
  ...{ title: '소금빵 하나 더', coordinate: JEONGJA, productName: '소금빵', originPrice: 3000, salePrice: 1500 },
  ...{ startDate: dayFromNow(0), endDate: dayFromNow(9), reward_enabled: true, reward_type: 'quiz', reward_point: 40 },
};

interface Tokens {
  accessToken: string;
  refreshToken: string;
  userInfo?: { mb_id: number };
}

/** Asks a server as anybody could, without the app. */
export function askingAt(url: () => string) {
  async function ask(path: string, body: object, token = '') {
    const isForm = body instanceof FormData;
    const headers = { authorization: `Bearer ${token}`, ...(!isForm && { 'content-type': 'application/json' }) };
    const sent = { method: 'POST', headers, body: isForm ? body : JSON.stringify(body) };
    const answer = await fetch(`${url()}/${path}`, sent);
    return { status: answer.status, ...(await answer.json()) };
  }

  const asMember = ({ accessToken, refreshToken, userInfo }: Tokens) => ({
    ...{ accessToken, refreshToken, id: Number(userInfo?.mb_id) },
    ask: (path: string, body: object) => ask(path, body, accessToken),
    points: async (): Promise<number> => (await ask('loadMyPoint', {}, accessToken)).myPoint,
  });

  return {
    ask,
    logIn: async (phone: string) => asMember(await ask('login', { phone, password: DEMO_PASSWORD })),
    async signUp(phoneNumber: string) {
      const { verificationProof } = await ask('verifyPhoneAuth', { phoneNumber, code: '123456' });
      const consents = { termsService: true, termsPrivacy: true, termsLocation: true };
      const account = { phoneNumber, name: '손님', password: DEMO_PASSWORD, passwordCheck: DEMO_PASSWORD };
      return asMember(await ask('signupQuick', { ...account, ...consents, verificationProof }));
    },
    register: (owner: ReturnType<typeof asMember>, change: object = {}) =>
      owner.ask('registEvent', formOf('CSRegistEvent', { ...EVENT, ...change })),
  };
}
