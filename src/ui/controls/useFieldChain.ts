import { useRef } from 'react';
import type { TextInputInstance } from 'react-native';

export interface ChainedField {
  ref: (field: TextInputInstance | null) => void;
  returnKeyType: 'next' | 'done';
  submitBehavior: 'submit' | 'blurAndSubmit';
  onSubmitEditing: () => void;
}

/** The keyboard's own "next" key leads through so many fields. Each takes what it answers for its place. */
export function useFieldChain(length: number): (place: number) => ChainedField {
  const fields = useRef<(TextInputInstance | null)[]>([]);
  return (place) => {
    const isLast = place === length - 1;
    return {
      ref: (field) => {
        fields.current[place] = field;
      },
      returnKeyType: isLast ? 'done' : 'next',
      submitBehavior: isLast ? 'blurAndSubmit' : 'submit',
      onSubmitEditing: () => fields.current[place + 1]?.focus(),
    };
  };
}
