import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import {
  clipToLimit,
  createDualContent,
  ELECTION_FIELD_LIMITS,
  type ElectionDualContent,
  type PledgeContent,
  structurePledgeSummary,
} from '@/event/summaries';
import type { RegistrationForm } from '@/eventForm/formFields';
import { pledgeIn, putPledgeInForm } from './pledgeInForm';

/** Whose words the candidate's pledge is. */
export interface PledgeNote {
  /** Who wrote it as it stands, or took it out. "record" is what is officially known as theirs, word for word. */
  by: 'nobody' | 'record' | 'app' | 'candidate';
  /** The app's words for it. Lines of them may still stand among the candidate's own. */
  written: string;
  /** What one of the app's texts tells of the candidate's own pledges; null where they had written none. */
  tells: string | null;
}

/** Every long text of a candidate's promotion, in full and as short as voters first see it. */
export interface ExecutiveContent {
  pledge: PledgeContent;
  pledgeNote: PledgeNote;
  copywrite: ElectionDualContent;
  introduce: ElectionDualContent;
  profile: ElectionDualContent;
  benefits: string[];
}

const nothing = (): ElectionDualContent => ({ full_content: '', summary_content: '' });

export const electionExecutiveContentState = atom<ExecutiveContent>({
  key: 'electionExecutiveContentState',
  lasts: 'member',
  default: {
    pledge: { ...nothing(), keywords: [], impactLine: '', displayTitle: '', displayBody: '' },
    pledgeNote: { by: 'nobody', written: '', tells: null },
    copywrite: nothing(),
    introduce: nothing(),
    profile: nothing(),
    benefits: [],
  },
});

export const getExecutiveContent = (): ExecutiveContent => readAtom(electionExecutiveContentState);

function keep(change: Partial<ExecutiveContent>): void {
  writeAtom(electionExecutiveContentState, (known) => ({ ...known, ...change }));
}

export function commitExecutiveField(
  field: Exclude<keyof ExecutiveContent, 'pledge' | 'pledgeNote' | 'benefits'>,
  text: string,
): ElectionDualContent {
  const content = createDualContent(text, field);
  keep({ [field]: content });
  return content;
}

export function commitPledgeDualToAtoms(pledge: PledgeContent, note: Partial<PledgeNote>): PledgeContent {
  putPledgeInForm(pledge.summary_content, pledge.full_content);
  keep({ pledge, pledgeNote: { ...getExecutiveContent().pledgeNote, ...note } });
  return pledge;
}

/** While it is written, a pledge may be longer than what goes out: of what was cut off nobody would know. */
export const LONGEST_PLEDGE_DRAFT = 2000;

const isTooLong = (pledge: string) => pledge.length > ELECTION_FIELD_LIMITS.pledge.full;

/** Why voters can't be shown the whole pledge; empty once they can. */
export function pledgeRefusal(form: Pick<RegistrationForm, 'originPrice'>): string {
  const pledge = pledgeIn(form);
  return isTooLong(pledge)
    ? `공약은 ${ELECTION_FIELD_LIMITS.pledge.full}자까지 올릴 수 있습니다. 지금 ${pledge.length}자이니 줄여 주세요.`
    : '';
}

export function syncPledgeFromInput(
  text: string,
  note: Partial<PledgeNote>,
): { dual: PledgeContent; exceeded: boolean } {
  const full_content = clipToLimit(text, LONGEST_PLEDGE_DRAFT);
  const dual = commitPledgeDualToAtoms({ ...structurePledgeSummary(text), full_content }, note);
  return { dual, exceeded: isTooLong(full_content) };
}
