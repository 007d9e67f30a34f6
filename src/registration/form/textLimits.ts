/**
 * How many letters an event's texts may have: while it is registered, and later in the editor of a live one.
 * They are meant to differ. The registration reviews texts that were written from the shop's own material, which run long,
 * and its title has to fit on a card; the editor asks for short ones, typed by hand. It leaves longer ones whole, and lets
 * nobody add to them.
 */
export const TEXT_LIMITS = {
  title: { registration: 20, editor: 30 },
  copywrite: { registration: 220, editor: 40 },
  introduce: { registration: 1000, editor: 500 },
};
