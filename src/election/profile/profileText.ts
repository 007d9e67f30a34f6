import { commitExecutiveField, getExecutiveContent } from '../copy/executiveContent';
import { isOwnText, noteOwnText } from '../copy/ownTexts';

/** How long the text may be by which a candidate introduces themselves, and how short. */
export const PROFILE_LENGTH = { most: 600, least: 20 };

export const profileText = (): string => getExecutiveContent().profile.full_content;

/** Why voters don't know yet who the candidate is; empty once they do. */
export const profileRefusal = (): string =>
  profileText().trim().length < PROFILE_LENGTH.least ? `소개글을 ${PROFILE_LENGTH.least}자 이상 작성해 주세요.` : '';

export const changeProfile = (text: string): string => commitExecutiveField('profile', text).full_content;

/** Puts a text of the app's own in the place of one that it wrote before. */
export const renewProfile = (text: string): void => noteOwnText('profile', changeProfile(text));

/** Introduces the candidate, who may have begun to do so meanwhile: that stays. */
export function proposeProfile(written: string): void {
  const known = profileText();
  if (written && (!known || isOwnText('profile', known))) renewProfile(written);
}
