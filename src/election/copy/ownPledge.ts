import type { Author } from '@/event/candidates/candidacy';
import { tellsPledge } from '@/event/candidates/pledgesInTexts';
import { replaceWrittenLines } from '@/event/candidates/writtenTexts';
import { clipToLimit, ELECTION_FIELD_LIMITS, pledgesIn } from '@/event/summaries';
import { readForm } from '@/eventForm/formFields';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { getExecutiveContent, type PledgeNote, syncPledgeFromInput } from './executiveContent';
import { markElectionAiFields } from './markElectionAiFields';
import { pledgeIn } from './pledgeInForm';

const noteNow = () => getExecutiveContent().pledgeNote;

/** Whether nobody has written a pledge yet, or taken one out. */
export const isPledgeOpen = (): boolean => noteNow().by === 'nobody';

/** Whether one of the app's texts stands as the pledge. */
export const isPledgeOfApp = (): boolean => noteNow().by === 'app';

/** Whether the official pledges stand there as they are. */
export const isPledgeOfRecord = (): boolean => noteNow().by === 'record';

const AUTHORS: Partial<Record<PledgeNote['by'], Author>> = { app: 'draft', record: 'commission' };

/** Whose words the pledge is, as voters will be told. */
export const authorOfPledge = ({ by }: PledgeNote): Author => AUTHORS[by] ?? 'candidate';

/**
 * Whether the candidate has left it to others what they promise. Until they write a pledge themselves, or take one out,
 * what is officially known as theirs holds; the app's own text only tells it.
 */
export const isPledgeOfficial = (): boolean =>
  isPledgeOpen() || isPledgeOfRecord() || (isPledgeOfApp() && noteNow().tells === null);

/** Puts the official pledges there as the list that they are, as many as go out, until the candidate writes their own. */
export function takeOfficialPledges(published: string): void {
  if (!published || !(isPledgeOpen() || isPledgeOfRecord())) return;
  const lines = published.split('\n');
  while (lines.length > 1 && lines.join('\n').length > ELECTION_FIELD_LIMITS.pledge.full) lines.pop();
  syncPledgeFromInput(lines.join('\n'), { by: 'record', written: '', tells: null });
}

/** The pledge in the candidate's own words. Without any, the promotion has none. */
export function typePledge(text: string): void {
  syncPledgeFromInput(text, { by: 'candidate', tells: null });
}

/** What the candidate promises in their own words. One of the app's texts promises what it tells of these. */
export const typedPledge = (): string =>
  isPledgeOfApp() ? (noteNow().tells ?? '') : getExecutiveContent().pledge.full_content;

function keepWritten(text: string, tells: string | null): void {
  const written = clipToLimit(text, ELECTION_FIELD_LIMITS.pledge.full);
  syncPledgeFromInput(written, { by: 'app', written, tells });
}

/** Makes one of the app's texts the candidate's pledge. */
export function writePledge(text: string): void {
  if (!text.trim()) return;
  const candidate = electionMetaOf(readElectionBundle());
  const told = pledgesIn(typedPledge()).filter((line) => tellsPledge(text, line, candidate));
  keepWritten(text, isPledgeOfficial() ? null : told.join('\n'));
  markElectionAiFields('auto_pledge_sourcing');
}

const pledgeLines = () => pledgeIn(readForm()).split('\n');

/** What still stands of the app's pledge, whatever the candidate has written beside it. */
export function writtenPledge(): string {
  const lines = noteNow().written.split('\n');
  return pledgeLines()
    .filter((line) => line && lines.includes(line))
    .join('\n');
}

/** Corrects that part of the pledge alone. */
export function changeWrittenPledge(change: (text: string) => string): void {
  const written = writtenPledge().split('\n');
  const changed = written.map(change);
  const pledge = replaceWrittenLines(pledgeLines(), written, changed).join('\n');
  const { tells } = noteNow();
  if (isPledgeOfApp()) keepWritten(pledge, tells && change(tells));
  else if (pledge !== pledgeIn(readForm())) syncPledgeFromInput(pledge, { written: changed.join('\n') });
}

/** Takes out what the app wrote, as if there had never been a pledge. */
export function forgetPledge(): void {
  syncPledgeFromInput('', { by: 'nobody', written: '', tells: null });
}
