import { isSamePin, isWholePin } from '@/ui/controls/pinEntry';

/** A new PIN, which the member types twice. */
export interface NewPin {
  first: readonly number[];
  second: readonly number[];
  /** The second time it was another one; stays until both agree. */
  hasDiffered: boolean;
}

export const NO_PIN: NewPin = { first: [], second: [], hasDiffered: false };

export const isAgreed = ({ first, second }: NewPin) => isSamePin(second, first);

export function typeDigit(pin: NewPin, digit: number): NewPin {
  if (!isWholePin(pin.first)) return { ...pin, first: [...pin.first, digit] };
  if (isWholePin(pin.second)) return pin;
  const typed = { ...pin, second: [...pin.second, digit] };
  return isWholePin(typed.second) && !isAgreed(typed) ? { ...pin, second: [], hasDiffered: true } : typed;
}

/** Once the first entry is whole, only the second one can be mended. */
export function deleteDigit(pin: NewPin): NewPin {
  return isWholePin(pin.first)
    ? { ...pin, second: pin.second.slice(0, -1) }
    : { ...pin, first: pin.first.slice(0, -1) };
}
