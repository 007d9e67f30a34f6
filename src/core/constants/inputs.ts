/** What no price is higher than. */
export const HIGHEST_PRICE = 99_999_999;

export const GENDER_TYPE = ['남성', '여성'] as const;
export const NATIONALITY_TYPE = ['내국인', '외국인'] as const;

/** A birth date, YYYY-MM-DD, position by position. */
export const mask = [/\d/, /\d/, /\d/, /\d/, '-', /\d/, /\d/, '-', /\d/, /\d/];

const twoDigits = (count: number) => Array.from({ length: count }, (_, index) => String(index).padStart(2, '0'));

export const hourArray = twoDigits(24);
export const minuteArray = twoDigits(60);
