import { useState } from 'react';
import { textOf } from '@/core/values/read';
import { asDecimal } from './discount';
import { shownRate } from './discountRate';

/** A field for the rate. It shows what is typed, such as the "7." on the way to 7.5, while that means the rate. */
export function useRateEntry(rate: string, onType: (typed: string) => void) {
  const [typed, setTyped] = useState('');
  return {
    value: typed !== '' && rate !== '' && Number(typed) === Number(rate) ? typed : textOf(shownRate(rate)),
    onChangeText: (text: string) => {
      const decimal = asDecimal(text);
      setTyped(decimal);
      onType(decimal);
    },
  };
}
