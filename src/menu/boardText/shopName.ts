/** Without its blanks and its branch: "할매손칼국수 정자점" is the shop that its sign calls "할매 손칼국수". */
const keyOf = (name: string) => name.replace(/\s\S+점$/, '').replace(/\s/g, '');

/** Whether a line of a board only says whose it is. */
export const isShopName = (line: string, shopNames: readonly string[]): boolean =>
  shopNames.some((name) => name !== '' && keyOf(name) === keyOf(line));
