import { type GENDER_TYPE, mask, type NATIONALITY_TYPE } from '@/core/constants/inputs';
import { isUnder14, isValidBirth, isValidName } from '@/core/values/validate';

/** Who somebody says they are, beside their number. */
export interface IdentityForm {
  name: string;
  nationality: (typeof NATIONALITY_TYPE)[number] | '';
  /** YYYY-MM-DD, as far as it is typed. */
  birthDate: string;
  gender: (typeof GENDER_TYPE)[number] | '';
  /** May stay empty. */
  mobileCarrier: string;
}

/** Typed digits in the shape of a date. */
export function maskBirthDate(text: string): string {
  const digits = [...text.replace(/\D/g, '')];
  let shaped = '';
  for (const place of mask) {
    if (digits.length === 0) break;
    shaped += typeof place === 'string' ? place : digits.shift();
  }
  return shaped;
}

export const isIdentityReady = ({ name, nationality, birthDate, gender }: IdentityForm): boolean =>
  isValidName(name.trim()) && nationality !== '' && isValidBirth(birthDate) && !isUnder14(birthDate) && gender !== '';

/** Half a name is no mistake while it is being typed, so it counts only once the field has been left. */
export const nameProblem = (name: string, isLeft: boolean): string =>
  isLeft && name.trim() !== '' && !isValidName(name.trim()) ? '이름을 다시 확인해주세요.' : '';

export const NAME_IS_SHOWN = '다른 회원에게 보이는 이름이에요. 프로필에서 바꿀 수 있어요.';

export const TOO_YOUNG = '만 14세부터 가입할 수 있어요.';

export function birthProblem(birthDate: string, isLeft: boolean): string {
  if (isUnder14(birthDate)) return TOO_YOUNG;
  const isTyped = isLeft || birthDate.length === mask.length;
  return isTyped && birthDate !== '' && !isValidBirth(birthDate) ? '생년월일을 다시 확인해주세요.' : '';
}
