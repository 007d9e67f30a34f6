import { writeForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { t } from '@/ui/copy/t';
import { contextOfForm } from '../copy/aiContext';
import { commitExecutiveField } from '../copy/executiveContent';
import { isUnread, noteOwnText } from '../copy/ownTexts';

/** How long the text of a candidate's promotion may be, and how short. */
export const INTRODUCTION_LENGTH = { most: 1000, least: 5 };

/** Why the introduction won't do yet; empty once it does. */
export function introductionRefusal(introduce: string): string {
  if (introduce.trim().length < INTRODUCTION_LENGTH.least) return t('RM_EVENTADD8_2D2FB0BF');
  return isUnread('introduce', introduce) ? 'AI가 쓴 홍보 문구를 읽고 확인해 주세요.' : '';
}

/** What the candidate promises by now, a line each. */
export const promisedNow = (): string => contextOfForm(readEventAddParams()).pledges;

/** What voters read of the promotion. Who the candidate is has a text of its own. */
export function changeIntroduction(introduce: string): void {
  writeForm({ introduce });
  commitExecutiveField('introduce', introduce);
  noteOwnText('followedPledges', promisedNow());
}

/** Puts a text of the app's own in the place of one that it wrote before. */
export function renewIntroduction(text: string): void {
  changeIntroduction(text);
  noteOwnText('introduce', text);
}
