import { normalizePhone } from '@/core/text/phoneNumbers';
import { type Row, readRecord, readText } from '@/core/values/read';
import { formattedKakaoDate } from '@/core/values/validate';

/** What a member shares with the app; the rest is empty. */
export interface KakaoProfile {
  id: string;
  email: string;
  name: string;
  /** As Kakao writes it: "male" or "female", in either case. */
  gender: string;
  birthyear: string;
  /** MMDD */
  birthday: string;
  phoneNumber: string;
}

/** Kakao's fields stand beside each other or in a record of the account, depending on how one asks. */
const accountOf = (me: Row): Row => readRecord(me, 'kakao_account', 'kakaoAccount') ?? me;

export function normalizeKakaoProfile(me: Row): KakaoProfile {
  const account = accountOf(me);
  const either = (...names: string[]) => readText(me, ...names) || readText(account, ...names);
  const nickname =
    readText(readRecord(me, 'properties'), 'nickname') || readText(readRecord(account, 'profile'), 'nickname');
  return {
    id: readText(me, 'id', 'kakaoId'),
    email: either('email'),
    name: either('name') || nickname,
    gender: either('gender'),
    birthyear: either('birthyear'),
    birthday: either('birthday'),
    phoneNumber: normalizePhone(either('phoneNumber', 'phone_number')),
  };
}

const SCOPES = ['name', 'gender', 'birthyear', 'birthday'];

/** What Kakao would tell if the member agreed. */
export function getKakaoAdditionalConsentScopes(me: Row): string[] {
  const account = accountOf(me);
  return SCOPES.filter(
    (scope) => account[`${scope}NeedsAgreement`] === true || account[`${scope}_needs_agreement`] === true,
  );
}

/** YYYY-MM-DD; empty unless both the year and the day are shared. */
export const buildKakaoBirthDate = ({ birthyear, birthday }: KakaoProfile): string =>
  /^\d{4}$/.test(birthyear) && /^\d{4}$/.test(birthday) ? `${birthyear}-${formattedKakaoDate(birthday)}` : '';
