import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { getExecutiveContent, syncPledgeFromInput } from './executiveContent';
import { markElectionAiFields } from './markElectionAiFields';

/** A stand-in is a pledge that only waits for a better one. */
type OwnText = 'introduce' | 'profile' | 'pledge' | 'standIn';

/** With the pledges, a line each, that the candidate made when the introduction was written, by whomever. */
type KnownTexts = Partial<Record<OwnText | 'introducedPledges', string>>;

/** What the app wrote for the candidate, to be recognised for as long as nobody edits it. */
export const electionOwnTextsState = atom<KnownTexts>({
  key: 'electionOwnTextsState',
  lasts: 'member',
  default: {},
});

export const noteOwnText = (field: keyof KnownTexts, text: string): void =>
  writeAtom(electionOwnTextsState, (known) => ({ ...known, [field]: text }));

export const isOwnText = (field: OwnText, text: string): boolean =>
  text !== '' && readAtom(electionOwnTextsState)[field] === text;

/** Undefined where nobody has written an introduction yet. */
export const introducedPledges = (): string | undefined => readAtom(electionOwnTextsState).introducedPledges;

/** Whether nobody has written a pledge yet, or taken one out. */
export const isPledgeOpen = (): boolean => {
  const { pledge, standIn } = readAtom(electionOwnTextsState);
  const written = getExecutiveContent().pledge.full_content;
  return written ? written === standIn : pledge === undefined;
};

/** The pledge in the candidate's own words. Without any, the promotion has none. */
export function typePledge(text: string): void {
  syncPledgeFromInput(text);
  noteOwnText('pledge', '');
}

/** What the candidate promises in their own words; nothing where the pledge is one of the app's texts. */
export const typedPledge = (): string => {
  const pledge = getExecutiveContent().pledge.full_content;
  return isOwnText('pledge', pledge) ? '' : pledge;
};

/** Makes one of the app's texts the candidate's pledge. */
export function writePledge(text: string, { isStandIn = false } = {}): void {
  if (!text.trim()) return;
  const pledge = syncPledgeFromInput(text).dual.full_content;
  noteOwnText('pledge', pledge);
  noteOwnText('standIn', isStandIn ? pledge : '');
  markElectionAiFields('auto_pledge_sourcing');
}
