/**
 * How many letters an event's texts need, and how many they may have: while it is registered, and later in the editor of
 * a live one. The last two are meant to differ. The registration reviews texts that were written from the shop's own
 * material, which run long, and its title has to fit on a card; the editor asks for short ones, typed by hand. Both leave
 * longer ones whole, but for the title, and let nobody add to them.
 */
export const TEXT_LIMITS = {
  title: { least: 3, registration: 20, editor: 30 },
  copywrite: { least: 1, registration: 220, editor: 40 },
  introduce: { least: 10, registration: 1000, editor: 500 },
};
