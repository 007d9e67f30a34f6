import { useState } from 'react';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { type RegistrationForm, readForm } from '../form/formFields';
import { useFormField } from '../form/useForm';
import { getAutofillLog, markAutofill } from '../funnel/flowContext';

const VARIANTS = 3;

interface TextRules {
  /** The service's own text for this form, in one of three variants; empty where it has none. */
  write: (form: RegistrationForm, variant: number) => string;
  /** Off where the text comes from elsewhere, and is only written anew when the advertiser asks for it. */
  isPrepared?: boolean;
  /** Whether a text that another step or the kiosk has left isn't worth reading. */
  isUnfit?: (form: RegistrationForm) => boolean;
}

/** A text of the event that stands ready when its step opens, and to which the advertiser says yes. */
export function useReviewedText(
  field: 'copywrite' | 'introduce',
  { write, isPrepared = true, isUnfit = () => false }: TextRules,
) {
  const [text, setText] = useFormField(field);
  const [isApproved, setIsApproved] = useState(false);
  const [variant, setVariant] = useState(0);

  const edit = (next: string) => {
    setText(next);
    setIsApproved(false);
  };
  /** Remembered, so that the text follows the offer for as long as nobody has changed it. */
  const putOwn = (own: string) => {
    if (own !== text) edit(own);
    markAutofill(field, { text: own });
  };

  useWhileInFront(() => {
    if (!isPrepared) return;
    const form = readForm();
    const own = getAutofillLog()[field]?.text;
    const isReplaceable = text.trim() === '' || (own === undefined ? isUnfit(form) : own === text);
    const written = isReplaceable && write(form, variant);
    if (written) putOwn(written);
    else if (own === undefined) markAutofill(field, { text: '' });
  });

  return {
    text,
    isApproved,
    edit,
    approve: () => setIsApproved(true),
    /** False where only the advertiser can write another one. */
    rewrite: (): boolean => {
      const next = (variant + 1) % VARIANTS;
      const written = write(readForm(), next);
      if (!written) return false;
      setVariant(next);
      setIsApproved(false);
      putOwn(written);
      return true;
    },
  };
}

export type ReviewedText = ReturnType<typeof useReviewedText>;
