import { useState } from 'react';
import { isUnchanged } from '@/eventForm/copy/menuTexts';
import { VARIANTS } from '@/eventForm/copy/ownTexts';
import { getAutofillLog, markAutofill } from '@/eventForm/flowContext';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { useFormField } from '@/eventForm/useForm';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';

export interface TextRules {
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
  /** Any other text has to be agreed to anew, whoever changed it, and so has the same one for another dish. */
  const [approved, setApproved] = useState<string | null>(null);
  const [productName] = useFormField('productName');
  const shown = `${productName}\n${text}`;

  const edit = (next: string) => {
    setText(next);
    setApproved(null);
  };
  /** Remembered, so that the text follows the offer for as long as nobody has changed it. */
  const putOwn = (own: string, variant: number) => {
    if (own !== text) edit(own);
    markAutofill(field, { text: own, variant });
  };

  useWhileInFront(() => {
    if (!isPrepared) return;
    const form = readForm();
    const { text: own, variant = 0, isBrought } = getAutofillLog()[field] ?? {};
    const isUnread = own === undefined || (own === text && isBrought);
    const isReplaceable = text.trim() === '' || (isUnread ? isUnfit(form) : own === text);
    const written = isReplaceable && write(form, variant);
    if (written) putOwn(written, variant);
    else if (own === undefined) markAutofill(field, { text: '' });
  });

  return {
    text,
    isApproved: approved === shown,
    edit,
    /** Of the text as it stands by now: days that it counted from today may have become dates. */
    approve: () => setApproved(`${productName}\n${readForm()[field]}`),
    /** False where only the advertiser can write another one, or has written this one. */
    rewrite: (): boolean => {
      const isOwners = text.trim() !== '' && text !== getAutofillLog()[field]?.text && !isUnchanged(field, readForm());
      if (isOwners) return false;
      const next = ((getAutofillLog()[field]?.variant ?? 0) + 1) % VARIANTS;
      const written = write(readForm(), next);
      // Most products have one text of the service's own.
      if (!written || written === text) return false;
      setApproved(null);
      putOwn(written, next);
      return true;
    },
  };
}

export type ReviewedText = ReturnType<typeof useReviewedText>;
