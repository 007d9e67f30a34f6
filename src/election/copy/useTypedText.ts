import { useState } from 'react';
import { clipToLimit } from '@/event/summaries';

/**
 * The text as it is being typed. What is kept of it has no blanks at its end, and they would vanish under the
 * candidate's thumbs; a text that was put there meanwhile shows at once.
 */
export function useTypedText(kept: string, most: number, keep: (text: string) => unknown) {
  const [typed, setTyped] = useState(kept);
  return {
    value: clipToLimit(typed, most) === kept ? typed : kept,
    onChangeText: (text: string) => {
      setTyped(text);
      keep(text);
    },
  };
}
