import { useEffect, useState } from 'react';
import { useFormField } from '../useForm';
import { fittingTitle } from './compactTitle';

/** The event's title. One that came from elsewhere is made to fit on a card in sight of its advertiser, as far as `shorten` can. */
export function useTitle(shorten = fittingTitle) {
  const [title, setTitle] = useFormField('title');
  const fitting = shorten(title);
  /** Who types sees how long it is, and loses no word of it. */
  const [typed, setTyped] = useState<string | null>(null);
  const isTooLong = title !== typed && fitting !== title.trim();
  useEffect(() => {
    if (isTooLong) setTitle(fitting);
  }, [isTooLong, fitting, setTitle]);
  return {
    title,
    setTitle,
    typeTitle(text: string) {
      setTyped(text);
      setTitle(text);
    },
    /** Leaves out the blanks around it, once the advertiser goes on. */
    tidy: () => setTitle(title.trim()),
  };
}
