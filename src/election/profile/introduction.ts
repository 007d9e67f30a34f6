import { firstUnits } from '@/core/text/letters';
import { getAutofillLog, markAutofill } from '@/eventForm/flowContext';
import { readForm, writeForm } from '@/eventForm/formFields';
import { t } from '@/ui/copy/t';
import { commitExecutiveField, getExecutiveContent } from '../copy/executiveContent';
import { noteOwnText } from '../copy/ownTexts';

/** How long a candidate's introduction may be, and how short, on the page that confirms their profile. */
export const PROFILE_LENGTH = { most: 600, least: 20 };

/** The same on the page that confirms all that voters will read. */
export const INTRODUCTION_LENGTH = { most: 1000, least: 5 };

/** Why the introduction won't do yet; empty once it does. */
export const introductionRefusal = (introduce: string): string =>
  introduce.trim().length < INTRODUCTION_LENGTH.least ? t('RM_EVENTADD8_2D2FB0BF') : '';

/** The introduction that voters read. The page on which it was written says of what its summary is made. */
export function changeIntroduction(page: 'profile' | 'introduce', introduce: string): void {
  writeForm({ introduce });
  commitExecutiveField(page, introduce);
}

/** Whether nobody but the app has written the introduction. */
export function isIntroductionOpen(): boolean {
  const { introduce } = readForm();
  return introduce.trim() === '' || introduce === getAutofillLog().introduce?.text;
}

/** Writes the introduction for the candidate, who may have begun one meanwhile: that one stays. */
export function proposeIntroduction(page: 'profile' | 'introduce', written: string): void {
  const text = firstUnits(written, PROFILE_LENGTH.most);
  if (!text || !isIntroductionOpen()) return;
  changeIntroduction(page, text);
  markAutofill('introduce', { text });
  noteOwnText('introduce', text);
}

/** Puts another introduction in place of one that the app wrote, and that is no longer true. */
export function renewIntroduction(text: string): void {
  const isOpen = isIntroductionOpen();
  changeIntroduction('profile', text);
  if (getExecutiveContent().introduce.full_content) changeIntroduction('introduce', text);
  noteOwnText('introduce', text);
  if (isOpen) markAutofill('introduce', { text });
}
