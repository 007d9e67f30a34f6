import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { tellsPledge } from '@/event/candidates/pledgesInTexts';
import { replaceWrittenLines } from '@/event/candidates/writtenTexts';
import { clipToLimit, ELECTION_FIELD_LIMITS, pledgesIn } from '@/event/summaries';
import { readForm } from '@/eventForm/formFields';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { getExecutiveContent, syncPledgeFromInput } from './executiveContent';
import { markElectionAiFields } from './markElectionAiFields';

type OwnText = 'introduce' | 'profile' | 'pledge';

/**
 * With the pledges, a line each, that the candidate made when the texts were last compared with them, those of their own
 * words that the app's pledge tells, and that pledge, which they may have written others beside.
 */
type KnownTexts = Partial<Record<OwnText | 'followedPledges' | 'toldPledges' | 'writtenPledge', string>>;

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
  noteOwnText('writtenPledge', pledge);
  const candidate = electionMetaOf(readElectionBundle());
  if (typed) noteOwnText('toldPledges', typed.filter((line) => tellsPledge(pledge, line, candidate)).join('\n'));
  markElectionAiFields('auto_pledge_sourcing');
}

const pledgeLines = () => readForm().originPrice.split('\n');

/** What still stands of the app's pledge, whatever the candidate has written beside it. */
export function writtenPledge(): string {
  const { pledge = '', writtenPledge = pledge } = readAtom(electionOwnTextsState);
  const lines = writtenPledge.split('\n');
  return pledgeLines()
    .filter((line) => line && lines.includes(line))
    .join('\n');
}

/** Corrects that part of the pledge alone. */
export function changeWrittenPledge(change: (line: string) => string): void {
  const written = writtenPledge().split('\n');
  const changed = written.map(change);
  const pledge = replaceWrittenLines(pledgeLines(), written, changed).join('\n');
  if (isOwnText('pledge', readForm().originPrice)) {
    writePledge(pledge);
  } else if (pledge !== readForm().originPrice) {
    syncPledgeFromInput(pledge);
    noteOwnText('writtenPledge', changed.join('\n'));
  }
}

/** Takes out what the app wrote, as if there had never been a pledge. */
export function forgetPledge(): void {
  syncPledgeFromInput('');
  writeAtom(electionOwnTextsState, ({ pledge, toldPledges, writtenPledge: _gone, ...known }) => known);
}
