import { chooseInDialog } from './choiceDialog.web';
import type { Kakao } from './kakao';
import { kakaoFailure } from './kakaoFailure';
import { isThisMachine } from './thisMachine.web';

/** Somebody whom the local server knows as a Kakao user. */
interface DemoPerson {
  accessToken: string;
  name: string;
  about: string;
  profile: { kakao_account: Record<string, unknown> };
  /** What the person shares only when asked once more. */
  onConsent: Record<string, unknown>;
}

async function loadPeople(): Promise<DemoPerson[]> {
  const answer = isThisMachine ? await fetch('/kakao/people').catch(() => null) : null;
  return answer?.ok ? answer.json().catch(() => []) : [];
}

let person: DemoPerson | undefined;

/** No app key for web pages is configured: on this machine one logs in as a demonstration person, elsewhere not. */
export const kakao: Kakao = {
  initialise: async () => {},
  async signIn() {
    const people = await loadPeople();
    if (people.length === 0) throw kakaoFailure('KAKAO_JS_KEY_MISSING');
    const choices = people.map(({ name, about }) => ({ text: name, detail: about }));
    person = people[await chooseInDialog('카카오 로그인', '시연용 계정이에요. 누구로 로그인할까요?', choices)];
    if (!person) throw kakaoFailure('CANCELED');
    return person.accessToken;
  },
  readProfile: async () => ({ ...person?.profile }),
  async requestConsent() {
    const yes = { text: '동의하고 계속하기', detail: '' };
    const question = '성별과 생일도 퀼로라에 알려 줄까요?';
    const choice = await chooseInDialog('카카오 로그인', question, [yes], '동의 없이 계속하기');
    if (!person || choice !== 0) throw kakaoFailure('CANCELED');
    const { kakao_account: account } = person.profile;
    person = { ...person, profile: { ...person.profile, kakao_account: { ...account, ...person.onConsent } } };
    return person.accessToken;
  },
  async logOut() {
    person = undefined;
  },
  async unlink() {
    person = undefined;
  },
};
