import {
  backgroundPhotoPathState,
  bankInfoState,
  emailState,
  idState,
  isBackgroundPhotoState,
  isPhotoState,
  nameState,
  nicknameState,
  phoneNumberState,
  photoPathState,
  pointState,
  profileMessageState,
} from '@/core/atoms/member';
import { logOutState, refreshTokenState, tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { S3_URL_BACKGROUND, S3_URL_PROFILE } from '@/core/config/services';
import { lockStoredSession, persistTokenPair, type SessionTokenPair } from '@/core/http/tokenPair';
import type { UserInfo } from '@/core/records/member';
import type { AuthSessionResponse } from '@/core/records/session';
import { claimRecords } from '@/core/storage/claimRecords';
import { KEYS } from '@/core/storage/keys';
import { saveText } from '@/core/storage/keyValueStore';
import { type LoginInfo, loadLoginInfo, normalizePhoneLoginId, saveLoginInfo } from '@/core/storage/loginIdentity';
import { type SignupProfile, saveSignupProfile } from '@/core/storage/signupProfile';
import { loadRefreshToken, loadToken, saveRefreshToken, saveToken } from '@/core/storage/tokens';
import { readText } from '@/core/values/read';

export type LoginType = NonNullable<LoginInfo['type']>;

/** What the member typed to log in; a verified session comes without. */
export interface LoginCredentials {
  phoneLoginId?: string;
  password?: string;
}

type Answer = AuthSessionResponse | null;

/**
 * Makes the answer of a login the session of this phone. Fails with SESSION_RESPONSE_INVALID or
 * SESSION_SAVE_FAILED; the session from before is then still there.
 */
export async function setUserInfo(
  answer: Answer,
  type: LoginType = 'native',
  credentials: LoginCredentials = {},
): Promise<UserInfo> {
  const member = await inTurn(() => commit(answer, type, credentials));
  await saveSignupProfile(profileOf(member));
  return member;
}

/** The same for the answer of a signup, whose screens keep the member's profile themselves. */
export const commitAuthSession = (answer: Answer, credentials: LoginCredentials): Promise<UserInfo> =>
  inTurn(() => commit(answer, 'phone', credentials));

/** The same for a session that was stored and verified. Null when a login or logout came before the answer. */
export const commitVerifiedSession = (answer: Answer, type: LoginType, sentToken: string): Promise<UserInfo | null> =>
  inTurn(async () => ((await loadToken()) === sentToken ? commit(answer, type, {}) : null));

let lastCommit: Promise<unknown> = Promise.resolve();

/** At start a stored session may be verified while the member already logs in by hand. */
function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const turn = lastCommit.then(() => lockStoredSession(work));
  lastCommit = turn.catch(() => {});
  return turn;
}

async function commit(answer: Answer, type: LoginType, credentials: LoginCredentials): Promise<UserInfo> {
  const member = answer?.userInfo;
  if (!member?.mb_id) throw new Error('SESSION_RESPONSE_INVALID');
  const [accessToken, refreshToken] = await Promise.all([loadToken(), loadRefreshToken()]);
  const kept = await persistTokenPair(answer);
  try {
    await claimRecords(member.mb_id);
    await saveText(KEYS.userId, String(member.mb_id));
    await saveLoginInfo(await loginInfoOf(member, type, credentials));
  } catch (error) {
    await Promise.allSettled([saveToken(accessToken), saveRefreshToken(refreshToken)]);
    throw new Error('SESSION_SAVE_FAILED', { cause: error });
  }
  showMember(member, kept);
  return member;
}

async function loginInfoOf(member: UserInfo, type: LoginType, { phoneLoginId, password }: LoginCredentials) {
  const phone = normalizePhoneLoginId(member.mb_phonenumber || phoneLoginId);
  const { mb_name, mb_birth_date, mb_gender, mb_mobile_carrier } = member;
  const identity = {
    phoneLoginId: phone,
    phoneNumber: phone,
    type,
    mb_name,
    mb_birth_date,
    mb_gender,
    mb_mobile_carrier,
  };
  if (type !== 'kakao') return { ...identity, password };
  return { ...identity, kakaoId: member.mb_sns_id || (await loadLoginInfo())?.kakaoId || '' };
}

function showMember(member: UserInfo, { accessToken, refreshToken }: SessionTokenPair): void {
  writeAtom(tokenState, accessToken);
  writeAtom(refreshTokenState, refreshToken);
  // What the former session still had under way must not log this member out.
  writeAtom(logOutState, false);
  writeAtom(idState, member.mb_id);
  writeAtom(nameState, member.mb_name ?? '');
  writeAtom(nicknameState, member.mb_nick ?? '');
  writeAtom(emailState, member.mb_email ?? '');
  writeAtom(pointState, member.mb_point ?? 0);
  writeAtom(isPhotoState, member.mb_photo ?? '');
  writeAtom(photoPathState, `${S3_URL_PROFILE}${member.mb_photo ?? ''}`);
  writeAtom(isBackgroundPhotoState, member.mb_background_photo ?? '');
  writeAtom(backgroundPhotoPathState, `${S3_URL_BACKGROUND}${member.mb_background_photo ?? ''}`);
  writeAtom(profileMessageState, member.mb_message ?? '');
  writeAtom(phoneNumberState, member.mb_phonenumber ?? '');
  writeAtom(bankInfoState, { bank: member.mb_acct_bank ?? null, number: member.mb_acct_num ?? null });
}

/** What the server doesn't say is left out: the business may have been entered on this phone alone. */
function profileOf(member: UserInfo): SignupProfile {
  const cardRead = member.business_card_ocr_completed === true || member.businessCardOcrCompleted === true;
  const known: SignupProfile = {
    ownerName: readText(member, 'mb_name'),
    phone: normalizePhoneLoginId(member.mb_phonenumber),
    birthDate: readText(member, 'mb_birth_date'),
    gender: readText(member, 'mb_gender'),
    carrier: readText(member, 'mb_mobile_carrier'),
    businessName: readText(member, 'businessName', 'companyName'),
    representativeName: readText(member, 'representativeName', 'mb_name'),
    address: readText(member, 'address', 'businessAddress'),
    advertiserProfileStatus: readText(member, 'advertiser_profile_status', 'advertiserProfileStatus') || 'unregistered',
    source: cardRead ? 'business_card_ocr' : 'identity_verification_login_recovery',
  };
  const present = Object.entries(known).filter(([, value]) => value !== '');
  return { ...Object.fromEntries(present), businessCardOcrCompleted: cardRead };
}
