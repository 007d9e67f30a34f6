export const PIN_LENGTH = 4;

const KEY_NUMBERS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 0];

/** The keys of the screen lock in the order of the pad. */
export const passwordKeyPad = KEY_NUMBERS.map((number, index) => ({ index, number }));

export const isWholePin = (pin: readonly number[]) => pin.length === PIN_LENGTH;

export const isSamePin = (entry: readonly number[], held: readonly number[]) =>
  isWholePin(held) && entry.length === held.length && entry.every((digit, place) => digit === held[place]);
