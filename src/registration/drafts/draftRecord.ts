import { sameMember } from '@/core/records/member';
import { isRow, type Row, readList, readNumber, readRecord, readText, textOf } from '@/core/values/read';
import { formOf, type RegistrationForm } from '@/eventForm/formFields';
import { saysTerms } from '@/eventForm/submissionMeta';
import { readKioskItem } from '@/kiosk/readKioskItem';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { menuIn } from './sameDraft';

/** A registration that was put aside, to be finished later by the member who began it. */
export interface TempRewardMarketInfo extends RegistrationForm {
  /** Whose it is (`myId`), and where it goes on. */
  flowParams: EventAddRouteParams & {
    /** The step at which it was left, 1 to 11. */
    resumeStep?: number;
  };
  savedAt: string;
}

const SECRETS = /^(token|accessToken|refreshToken|session|sessionHandle|authorization|password|otp|apiKey)$/i;

/** The parameters as they may be stored: without secrets, however deep they lie, and without an old proof. */
export function safeOwnedDraftParams<Params>(value: Params): Params;
export function safeOwnedDraftParams(value: unknown): unknown {
  if (Array.isArray(value)) return value.map((part) => safeOwnedDraftParams(part));
  if (!isRow(value)) return value;
  const kept = Object.entries(value).filter(([name]) => !SECRETS.test(name) && name !== 'ownedDraftRestoreProof');
  return Object.fromEntries(kept.map(([name, part]) => [name, safeOwnedDraftParams(part)])) as Row;
}

/** The parameters of a stored draft, with its menu and its banner under the one name that the steps know. */
export function readDraftParams(draft: unknown): EventAddRouteParams {
  const stored = safeOwnedDraftParams(readRecord(draft, 'flowParams')) ?? {};
  const { menus, menuItems, editableMenuItems, heroImages, promoImages, ...params } = stored;
  const menu = menuIn(stored).filter(isRow);
  const banner = readList(stored, 'heroImages', 'promoImages').map(textOf).filter(Boolean);
  return {
    ...params,
    ...(menu.length > 0 && { menus: menu.map((row, place) => readKioskItem(row, place, true)) }),
    ...(banner.length > 0 && { heroImages: banner }),
  };
}

export const buildDraft = (
  form: RegistrationForm,
  flowParams: TempRewardMarketInfo['flowParams'],
): TempRewardMarketInfo => ({
  ...form,
  flowParams: safeOwnedDraftParams(flowParams),
  savedAt: new Date().toISOString(),
});

/** Whether there is anything to go on with: a draft without it is never offered, and may not replace one that is. */
export const isWorthKeeping = ({ title, productName, copywrite, images, submissionMeta }: RegistrationForm): boolean =>
  Boolean(title.trim() || productName.trim() || copywrite.trim() || images.length > 0) || saysTerms(submissionMeta);

/** How the member knows it again. */
export const nameOfDraft = (draft: Row): string =>
  readText(draft, 'title', 'productName', 'copywrite').split('\n')[0] || '작성 중 이벤트';

const isStep = (step: number | null): step is number =>
  Number.isInteger(step) && Number(step) >= 1 && Number(step) <= 11;

/** The step at which the member's draft goes on, 1 to 11; null when it isn't theirs or holds nothing worth it. */
export function ownedEventDraftResumeStep(draft: unknown, memberId: unknown): number | null {
  const flowParams = readRecord(draft, 'flowParams');
  if (!sameMember(flowParams?.myId as string, memberId as string)) return null;
  const form = formOf(draft);
  if (!isWorthKeeping(form)) return null;
  const { title, productName, images, startDate, endDate, introduce } = form;
  const saved = readNumber(flowParams, 'resumeStep');
  if (isStep(saved)) return saved;
  if (startDate && endDate && introduce) return 9;
  if (images.length > 0) return 4;
  return title && productName ? 3 : 1;
}
