/** What stands beside a dish's name: "(곱배기)", "[신메뉴]". An unclosed bracket stays. */
export const BRACKETS = /\([^)]*\)|\[[^\]]*\]/g;

/** Between the dishes of one name, as in "김치찌개 + 공기밥". */
export const SEPARATORS = /[/|+&,·•]/g;

/** In this order: 새우튀김우동 has to be 새우우동 before a later row could make another dish of it. */
const USUAL_SPELLINGS: readonly (readonly [written: string, usual: string])[] = [
  ['남비', '냄비'],
  ['냉메밀', '냉모밀'],
  ['메밀', '모밀'],
  ['돈까스', '돈가스'],
  ['돈카스', '돈가스'],
  ['돈카츠', '돈가스'],
  ['규우동', '규동'],
  ['새우동', '새우우동'],
  ['오뎅튀김우동', '우동'],
  ['튀김우동', '우동'],
];

export const normalizeCommonMenuTypos = (name: string): string =>
  USUAL_SPELLINGS.reduce((text, [written, usual]) => text.replaceAll(written, usual), name);
