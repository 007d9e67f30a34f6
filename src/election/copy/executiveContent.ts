import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import {
  createDualContent,
  ELECTION_FIELD_LIMITS,
  type ElectionDualContent,
  type PledgeContent,
  structurePledgeSummary,
} from '@/event/summaries';
import { writeForm } from '@/eventForm/formFields';

/** Every long text of a candidate's promotion, in full and as short as voters first see it. */
export interface ExecutiveContent {
  pledge: PledgeContent;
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
  field: Exclude<keyof ExecutiveContent, 'benefits'>,
  text: string,
): ElectionDualContent {
  const content = createDualContent(text, field);
  keep({ [field]: content });
  return content;
}

/** The form has no field for a pledge: its summary travels as the product, the whole text as the regular price. */
export function commitPledgeDualToAtoms(pledge: PledgeContent = structurePledgeSummary('')): PledgeContent {
  writeForm({ productName: pledge.summary_content, originPrice: pledge.full_content });
  keep({ pledge });
  return pledge;
}

export const syncPledgeFromInput = (text: string): { dual: PledgeContent; exceeded: boolean } => ({
  dual: commitPledgeDualToAtoms(structurePledgeSummary(text)),
  exceeded: text.trim().length > ELECTION_FIELD_LIMITS.pledge.full,
});
