import { commitExecutiveField, getExecutiveContent } from '../copy/executiveContent';
import { isOwnText, isUnread, noteOwnText } from '../copy/ownTexts';

/** How long the text may be by which a candidate introduces themselves, and how short. */
export const PROFILE_LENGTH = { most: 600, least: 20 };

export const profileText = (): string => getExecutiveContent().profile.full_content;

/** Why voters don't know yet who the candidate is, or would read what they haven't said; empty once all is well. */
export function profileRefusal(): string {
  const text = profileText();
  if (text.trim().length < PROFILE_LENGTH.least) return `소개글을 ${PROFILE_LENGTH.least}자 이상 작성해 주세요.`;
  return isUnread('profile', text) ? 'AI가 쓴 소개글을 읽고 확인해 주세요.' : '';
}

export const changeProfile = (text: string): string => commitExecutiveField('profile', text).full_content;

/** Puts a text of the app's own in the place of one that it wrote before. */
export const renewProfile = (text: string): void => noteOwnText('profile', changeProfile(text));

/** Introduces the candidate, who may have begun to do so meanwhile: that stays. */
export function proposeProfile(written: string): void {
  const known = profileText();
  if (written && (!known || isOwnText('profile', known))) renewProfile(written);
}
