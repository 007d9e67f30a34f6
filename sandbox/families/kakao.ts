/*
 * Plays the Kakao login for a few fixed people and ties them to members through kakao_id. Asking
 * about membership, logging in and signing up start with verify, which wants token and id to fit
 * the same person. The two endpoints for somebody already logged in compare the sent kakaoId with
 * the member's own instead.
 */
import type { DatabaseSync } from 'node:sqlite';
import { openAccount } from '../records/accounts.ts';
import { bearerOf, logIn, memberByPhone, userInfoOf } from '../records/members.ts';
import { type Family, ok, openFile, openPost, post, refuse, sentText } from '../server/family.ts';

/**
 * The number is passed without its leading 0, as the country code takes its place: '10-1000-0004'
 * becomes '+82 10-1000-0004'.
 */
const shares = (nickname: string, email: string, phone: string) => ({
  profile: { nickname },
  email,
  phone_number: `+82 ${phone}`,
});

/** Who can log in at the Kakao of this desk. */
const PEOPLE = [
  {
    accessToken: 'demo-kakao-noeul',
    name: '최노을',
    about: '카카오로 가입한 회원',
    profile: { id: 'kakao-4', kakao_account: shares('최노을', 'noeul@example.com', '10-1000-0004') },
    onConsent: {},
  },
  {
    accessToken: 'demo-kakao-saerom',
    name: '한새롬',
    about: '퀼로라가 처음인 사람',
    profile: {
      id: 'kakao-7',
      kakao_account: {
        ...shares('한새롬', 'saerom@example.com', '10-2000-0007'),
        gender_needs_agreement: true,
        birthyear_needs_agreement: true,
        birthday_needs_agreement: true,
      },
    },
    onConsent: { gender: 'female', birthyear: '1994', birthday: '0512' },
  },
  {
    accessToken: 'demo-kakao-haneul',
    name: '김하늘',
    about: '휴대폰 번호로 가입한 회원',
    profile: { id: 'kakao-1', kakao_account: shares('김하늘', 'haneul@example.com', '10-1000-0001') },
    onConsent: {},
  },
];

/** Only the token says who it is: an id alone could be anybody's. */
const verify = (body: Record<string, unknown>) =>
  PEOPLE.find(({ accessToken, profile }) => accessToken === body.kakaoAccessToken && profile.id === body.kakaoId);

/**
 * Undefined when nobody has signed up with this id. Some callers test the result for truth, so a
 * member id must not be 0.
 */
const memberOf = (db: DatabaseSync, kakaoId: string) =>
  db.prepare('SELECT mb_id FROM member WHERE kakao_id = ?').get(kakaoId)?.mb_id as number | undefined;

export const family: Family = {
  endpoints: [
    openFile('kakao/people', () => ok(PEOPLE)),
    openPost('isKaKaoMember', ({ body, db }) => {
      const person = verify(body);
      if (!person) return refuse(401, { ok: false });
      // The Kakao id is asked before the phone: a member who has already joined this way has a
      // known number too and would otherwise run into the 409 below.
      if (memberOf(db, person.profile.id)) return ok({ isMember: true });
      // A number that belongs to an account without this Kakao id stops the sign-up here, before a
      // second account is opened for it.
      const isKnownPhone = memberByPhone(db, sentText(body.phoneNumber)) !== undefined;
      return isKnownPhone ? refuse(409, { ok: false }) : ok({ isMember: false, needSignup: true });
    }),
    openPost('loginKakao', ({ body, db }) => {
      const person = verify(body);
      // An unverified person and a verified one without an account both end up without an id and
      // get the same 401.
      const memberId = person && memberOf(db, person.profile.id);
      return memberId ? ok(logIn(db, memberId)) : refuse(401, { ok: false, message: '카카오 회원이 아닙니다.' });
    }),
    openPost('signupKakao', ({ body, db }) => {
      const person = verify(body);
      if (!person) return refuse(401, { ok: false, message: '카카오 로그인을 다시 진행해주세요.' });
      const kakaoId = person.profile.id;
      if (memberOf(db, kakaoId)) return refuse(409, { ok: false, message: '이미 가입된 카카오 계정입니다.' });
      // The id comes from the verified person, not from the body, and goes beside the body as an
      // argument of its own.
      return openAccount(db, body, { kakaoId });
    }),
    openPost('verifyLoginKakao', ({ body, headers, member, db }) => {
      if (!member) return refuse(401, { ok: false });
      // An id that no member has gives undefined, which differs from mb_id and is refused like
      // somebody else's.
      if (memberOf(db, sentText(body.kakaoId)) !== member.mb_id) return refuse(403, { ok: false });
      // No new login takes place: the answer hands back the tokens that came with the request.
      const accessToken = bearerOf(headers);
      return ok({ ok: true, accessToken, refreshToken: headers.refresh, userInfo: userInfoOf(db, member.mb_id) });
    }),
    post('syncKakaoAccountProfile', ({ body, member, db }) => {
      const memberId = member?.mb_id ?? 0;
      // The 0 for a missing member can't slip through, because an unknown kakaoId gives undefined,
      // not 0.
      if (memberOf(db, sentText(body.kakaoId)) !== memberId) return refuse(403, { ok: false });
      // These two are laid over userInfo in the answer and replace what userInfoOf has under the
      // same names.
      const shared = { mb_gender: sentText(body.gender), mb_birth_date: sentText(body.birthDate) };
      return ok({ ok: true, userInfo: { ...userInfoOf(db, memberId), ...shared } });
    }),
  ],
};
