import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { tellsPledge } from '@/event/candidates/pledgesInTexts';
import { clipToLimit, ELECTION_FIELD_LIMITS, pledgesIn } from '@/event/summaries';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { getExecutiveContent, syncPledgeFromInput } from './executiveContent';
import { markElectionAiFields } from './markElectionAiFields';

type OwnText = 'introduce' | 'profile' | 'pledge';

/**
 * With the pledges, a line each, that the candidate made when the texts were last compared with them, and those of their
 * own words that the app's pledge tells.
 */
type KnownTexts = Partial<Record<OwnText | 'followedPledges' | 'toldPledges', string>>;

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

export const followedPledges = (): string | undefined => readAtom(electionOwnTextsState).followedPledges;

/** Whether nobody has written a pledge yet, or taken one out. */
export const isPledgeOpen = (): boolean =>
  getExecutiveContent().pledge.full_content === '' && readAtom(electionOwnTextsState).pledge === undefined;

/**
 * Whether the candidate has left it to others what they promise. Until they write a pledge themselves, or take one out,
 * what is officially known as theirs holds; the app's own text only tells it.
 */
export function isPledgeOfficial(): boolean {
  const { pledge, toldPledges } = readAtom(electionOwnTextsState);
  return isPledgeOpen() || (!!pledge && toldPledges === undefined);
}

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
  const typed = isPledgeOfficial() ? null : pledgesIn(typedPledge());
  const pledge = syncPledgeFromInput(clipToLimit(text, ELECTION_FIELD_LIMITS.pledge.full)).dual.full_content;
  noteOwnText('pledge', pledge);
  const candidate = electionMetaOf(readElectionBundle());
  if (typed) noteOwnText('toldPledges', typed.filter((line) => tellsPledge(pledge, line, candidate)).join('\n'));
  markElectionAiFields('auto_pledge_sourcing');
}

/** Takes out what the app wrote, as if there had never been a pledge. */
export function forgetPledge(): void {
  syncPledgeFromInput('');
  writeAtom(electionOwnTextsState, ({ pledge, toldPledges, ...known }) => known);
}
