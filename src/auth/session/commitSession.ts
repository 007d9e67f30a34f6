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
import { logOutState } from '@/core/atoms/session';
import { isSetScreenLockState } from '@/core/atoms/settings';
import { type Atom, forgetMember, writeAtom } from '@/core/atoms/store';
import { S3_URL_BACKGROUND, S3_URL_PROFILE } from '@/core/config/services';
import { renewTokens, showTokens } from '@/core/http/session';
import { type MemberId, sameMember, type UserInfo } from '@/core/records/member';
import type { OpenedSession, SessionTokens } from '@/core/records/session';
import { KEYS, LOGIN_KEYS } from '@/core/storage/keys';
import { loadText, removeItem, saveText } from '@/core/storage/keyValueStore';
import { claimLogin } from '@/core/storage/lastLogin';
import {
  type LoginInfo,
  loadLoginInfo,
  normalizePhoneLoginId,
  saveLoginInfo,
  saveLoginPassword,
} from '@/core/storage/loginIdentity';
import { moveOlderRecords } from '@/core/storage/olderRecords';
import { loadIsSetScreenLock, loadLockPassword, saveChargeReminderDay } from '@/core/storage/settings';
import { type SignupProfile, saveSignupProfile } from '@/core/storage/signupProfile';
import { type KnownSession, type SaveSession, withStoredSession } from '@/core/storage/storedSession';
import { endOfAccount } from '@/core/text/accountNumbers';
import { readText } from '@/core/values/read';

export type LoginType = NonNullable<LoginInfo['type']>;

/** What the member typed to log in; a verified session comes without. */
export interface LoginCredentials {
  phoneLoginId?: string;
  password?: string;
}

/**
 * Makes the answer of a login the session of this phone. Fails with SESSION_SAVE_FAILED; the session from before is then
 * still there.
 */
export async function setUserInfo(
  opened: OpenedSession,
  type: LoginType = 'native',
  credentials: LoginCredentials = {},
): Promise<UserInfo> {
  const member = await withStoredSession((stored, save) => commit(opened, type, credentials, stored, save));
  await Promise.all([saveSignupProfile(profileOf(member)), endLostLock(), saveChargeReminderDay('')]);
  return member;
}

/** The same for the answer of a signup: the number that has just been proved is what the member logs in with. */
export function commitAuthSession(opened: OpenedSession, credentials: Required<LoginCredentials>): Promise<UserInfo> {
  const mb_phonenumber = normalizePhoneLoginId(opened.userInfo.mb_phonenumber) || credentials.phoneLoginId;
  return setUserInfo({ ...opened, userInfo: { ...opened.userInfo, mb_phonenumber } }, 'phone', credentials);
}

/**
 * The same for a stored session that the server has verified. Null when it has ended meanwhile, or somebody else has
 * logged in. Where another tab has renewed the tokens, those count.
 */
export const commitVerifiedSession = (
  verified: OpenedSession,
  type: LoginType,
  sentToken: string,
): Promise<UserInfo | null> =>
  withStoredSession(async (stored, save) => {
    const { mb_id } = verified.userInfo;
    if (!stored || (stored.memberId && !sameMember(stored.memberId, mb_id))) return null;
    // Who they are is known from their login, where the server doesn't repeat it.
    const { phoneLoginId, mb_name, mb_birth_date, mb_gender, mb_mobile_carrier } = (await loadLoginInfo()) ?? {};
    const known = { mb_phonenumber: phoneLoginId, mb_name, mb_birth_date, mb_gender, mb_mobile_carrier };
    const tokens = stored.accessToken === sentToken ? verified : stored;
    return commit({ ...tokens, userInfo: { ...known, ...verified.userInfo } }, type, {}, stored, save);
  });

/** The login screen asks nobody for a PIN that this phone has lost: who has logged in anew needs no lock. */
async function endLostLock(): Promise<void> {
  const [isSet, pin] = await Promise.all([loadIsSetScreenLock(), loadLockPassword()]);
  if (isSet && !pin?.length) writeAtom(isSetScreenLockState, false);
}

async function commit(
  { userInfo: member, accessToken, refreshToken }: OpenedSession,
  type: LoginType,
  credentials: LoginCredentials,
  stored: KnownSession,
  save: SaveSession,
): Promise<UserInfo> {
  // A server that keeps the member's refresh token doesn't send it again.
  const held = sameMember(stored?.memberId, member.mb_id) ? stored?.refreshToken : '';
  const tokens = { accessToken, refreshToken: refreshToken || held || '' };
  await save({ ...tokens, memberId: member.mb_id });
  await moveOlderRecords();
  const keys = Object.values(LOGIN_KEYS);
  const former = await Promise.all(keys.map(loadText));
  try {
    await saveLoginInfo(await loginInfoOf(member, type, credentials));
    // Deletes what can't be put back, so what may find the phone full comes before.
    await claimLogin(member.mb_id);
    await saveText(KEYS.userId, String(member.mb_id));
  } catch (error) {
    const putBack = keys.map((key, place) => {
      const text = former[place];
      return text == null ? removeItem(key) : saveText(key, text);
    });
    await Promise.allSettled([save(stored ?? null), ...putBack]);
    throw new Error('SESSION_SAVE_FAILED', { cause: error });
  }
  if (credentials.password && type !== 'kakao') await saveLoginPassword(credentials.password);
  showMember(member, tokens);
  return member;
}

async function loginInfoOf(member: UserInfo, type: LoginType, { phoneLoginId }: LoginCredentials) {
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
  // A Kakao member may log in by number, too.
  if (type !== 'kakao') return { ...identity, ...(member.mb_sns_id && { kakaoId: member.mb_sns_id }) };
  return { ...identity, kakaoId: member.mb_sns_id || (await loadLoginInfo())?.kakaoId || '' };
}

/** Whose values the atoms hold: some outlast the logout. */
let shown: MemberId | undefined;

function showMember(member: UserInfo, tokens: SessionTokens): void {
  const isKnown = shown !== undefined && sameMember(shown, member.mb_id);
  if (shown && !isKnown) forgetMember();
  shown = member.mb_id;
  // For the same member the session goes on: calls that are still out must reach them.
  if (isKnown) renewTokens(tokens);
  else showTokens(tokens);
  // What the former session still had under way must not log this member out.
  writeAtom(logOutState, false);
  writeAtom(idState, member.mb_id);
  /** What a server leaves out of a repeated answer stays as it was. */
  const show = <Value>(one: Atom<Value>, value: Value | null | undefined, none: Value): void => {
    if (value !== undefined || !isKnown) writeAtom(one, value ?? none);
  };
  const { mb_photo, mb_background_photo, mb_acct_bank, mb_acct_num } = member;
  const addressOf = (folder: string, photo?: string | null) =>
    photo === undefined ? undefined : `${folder}${photo ?? ''}`;
  show(nameState, member.mb_name, '');
  show(nicknameState, member.mb_nick, '');
  show(emailState, member.mb_email, '');
  show(pointState, member.mb_point, 0);
  show(isPhotoState, mb_photo, '');
  show(photoPathState, addressOf(S3_URL_PROFILE, mb_photo), S3_URL_PROFILE);
  show(isBackgroundPhotoState, mb_background_photo, '');
  show(backgroundPhotoPathState, addressOf(S3_URL_BACKGROUND, mb_background_photo), S3_URL_BACKGROUND);
  show(profileMessageState, member.mb_message, '');
  show(phoneNumberState, member.mb_phonenumber, '');
  const account = { bank: mb_acct_bank ?? null, number: endOfAccount(mb_acct_num ?? '') || null };
  show(bankInfoState, mb_acct_num === undefined ? undefined : account, account);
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
