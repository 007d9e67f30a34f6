import type { LoginInfo } from '@/core/storage/loginIdentity';
import type { SignupProfile } from '@/core/storage/signupProfile';
import { isPlaceholderMail } from '@/core/text/mailAndWeb';
import { isMissing, readRecord, readText, textOf } from '@/core/values/read';

/** Records of different age call the same thing by different names. */
const NAMES = {
  ownerName: ['ownerName', 'verifiedName', 'name', 'mb_name'],
  phone: ['phone', 'mb_phonenumber', 'phoneLoginId'],
  email: ['email', 'mb_email'],
  birthDate: [
    'birthDate',
    'birthdate',
    'mb_birth_date',
    'mb_birthDate',
    'birth_year',
    'birthYear',
    'birthyear',
    'birthday',
  ],
  gender: [
    'gender',
    'mb_gender',
    'mb_sex',
    'sex',
    'verifiedGender',
    'genderCode',
    'gender_code',
    'sexCode',
    'sex_code',
  ],
  carrier: ['carrier', 'mb_mobile_carrier', 'mb_carrier', 'mobileCarrier', 'telecom', 'telecomProvider', 'provider'],
};

type Field = keyof typeof NAMES;

export type Identity = Record<Field, string>;

/** What the server said at the login comes first, then what this phone has kept. */
export function identityOf(
  known: Partial<Identity>,
  profile: SignupProfile | null,
  login: LoginInfo | undefined,
): Identity {
  const sources = [known, profile, readRecord(profile, 'identityProfile'), login, readRecord(login, 'identityProfile')];
  const find = (field: Field) => sources.map((source) => readText(source, ...NAMES[field])).find(Boolean) ?? '';
  return {
    ownerName: find('ownerName'),
    phone: find('phone'),
    email: find('email'),
    birthDate: find('birthDate'),
    gender: find('gender'),
    carrier: find('carrier'),
  };
}

/** The fields that the stored profile lacks and the identity holds. */
export function missingInProfile(profile: SignupProfile | null, identity: Identity): Partial<Identity> {
  const isNews = ([field, value]: [string, string]) =>
    value !== '' && isMissing(profile?.[field]) && !(field === 'email' && isPlaceholderMail(value));
  return Object.fromEntries(Object.entries(identity).filter(isNews));
}

/** YYYY-MM-DD however the day was written; what is no day stays as it is. */
export function formatIdentityBirthDate(value: unknown): string {
  const text = value ? textOf(value) : '';
  const [, year, month, day] = /^(\d{4})[-./]?(\d{2})[-./]?(\d{2})/.exec(text) ?? [];
  return year ? `${year}-${month}-${day}` : (text.split('T')[0] ?? '');
}

const MALE = ['m', 'male', 'man', '남', '남자', '남성', '1', '3'];
const FEMALE = ['f', 'female', 'woman', '여', '여자', '여성', '2', '4'];

export function formatIdentityGender(value: unknown): string {
  const text = textOf(value);
  const key = text.toLowerCase();
  if (MALE.includes(key)) return '남자';
  return FEMALE.includes(key) ? '여자' : text;
}
