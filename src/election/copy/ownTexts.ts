import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { tellsPledge } from '@/event/candidates/pledgesInTexts';
import { pledgesIn } from '@/event/summaries';
import { getExecutiveContent, syncPledgeFromInput } from './executiveContent';
import { markElectionAiFields } from './markElectionAiFields';

type OwnText = 'introduce' | 'profile' | 'pledge';

/**
 * With the pledges, a line each, that the candidate made when the introduction was written, by whomever, and those of
 * their own words that the app's pledge tells.
 */
type KnownTexts = Partial<Record<OwnText | 'introducedPledges' | 'toldPledges', string>>;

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
export const isPledgeOpen = (): boolean =>
  getExecutiveContent().pledge.full_content === '' && readAtom(electionOwnTextsState).pledge === undefined;

/** The pledge in the candidate's own words. Without any, the promotion has none. */
export function typePledge(text: string): void {
  syncPledgeFromInput(text);
  noteOwnText('pledge', '');
}

/** What the candidate promises in their own words. One of the app's texts promises what it tells of these. */
export const typedPledge = (): string => {
  const pledge = getExecutiveContent().pledge.full_content;
  return isOwnText('pledge', pledge) ? (readAtom(electionOwnTextsState).toldPledges ?? '') : pledge;
};

/** Makes one of the app's texts the candidate's pledge. */
export function writePledge(text: string): void {
  if (!text.trim()) return;
  const typed = pledgesIn(typedPledge());
  const pledge = syncPledgeFromInput(text).dual.full_content;
  noteOwnText('pledge', pledge);
  noteOwnText('toldPledges', typed.filter((line) => tellsPledge(pledge, line)).join('\n'));
  markElectionAiFields('auto_pledge_sourcing');
}

/** Takes out what the app wrote, as if there had never been a pledge. */
export function forgetPledge(): void {
  syncPledgeFromInput('');
  writeAtom(electionOwnTextsState, ({ pledge, toldPledges, ...known }) => known);
}
