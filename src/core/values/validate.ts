// The local server reads this file as well, and finds none without its ending.
import { onKoreanClock, toValidDate } from './dates.ts';

/** Two Hangul syllables or more. */
export const isValidName = (text: string): boolean => /^[가-힣]{2,}$/.test(text);

export const isValidBirth = (text: string): boolean =>
  /^(19|20)\d{2}-\d{2}-\d{2}$/.test(text) && toValidDate(text) !== null;

/** Whether somebody is younger than their parents' consent allows to go without. */
export const isUnder14 = (birthDate: string, now = new Date()): boolean =>
  isValidBirth(birthDate) &&
  `${Number(birthDate.slice(0, 4)) + 14}${birthDate.slice(4)}` > onKoreanClock(now).toISOString().slice(0, 10);

export const isValidPhone = (text: string): boolean => /^01[016789]-?\d{4}-?\d{4}$/.test(text);

export const isValidPhoneAuth = (text: string): boolean => /^\d{6}$/.test(text);

/** What a field for such a code takes of what is typed, pasted or filled in. */
export const typedCode = (text: string): string => text.replace(/\D/g, '').slice(0, 6);

/** For a new account, and for who gives theirs a first password at the login: 8 characters, a letter and a digit. */
export const isSignupPassword = (text: string): boolean =>
  text.length >= 8 && /[A-Za-z]/.test(text) && /[0-9]/.test(text);

/**
 * For a forgotten password and for one that payouts ask for, which is stricter:
 * "8~15자 영문 대 소문자, 숫자, 특수문자를 사용하세요."
 */
export const isValidPassword = (text: string): boolean =>
  text.length >= 8 &&
  text.length <= 15 &&
  [/[a-z]/i, /\d/, /[$`~!@%*#^?&\\()\-_=+]/].every((wanted) => wanted.test(text));

/** Whether a picked file's name or address ends in an image type that a logo may have. */
export function checkValidExtension(name: string): boolean {
  const extension = /\.([0-9a-z]+)(?:[?#]|$)/i.exec(name)?.[1]?.toLowerCase();
  return extension === 'jpg' || extension === 'jpeg' || extension === 'png';
}

/** Kakao writes a birthday as MMDD. */
export const formattedKakaoDate = (birthday: string): string => `${birthday.slice(0, 2)}-${birthday.slice(2)}`;

export function formattedKakaoGender(gender: string): '남성' | '여성' | '' {
  const known = gender.toLowerCase();
  if (known === 'male') return '남성';
  return known === 'female' ? '여성' : '';
}

/** Whether a text ends in a mail address. Where it should be nothing else, see `isMailAddress` of `core/text`. */
export const isValidEmail = (text: string): boolean =>
  /[\w.-]+@(\[\d{1,3}\.\d{1,3}\.\d{1,3}\.|([\w-]+\.)+)([a-zA-Z]{2,4}|\d{1,3})\]?$/.test(text);
