import { atom, readAtom, writeAtom } from '@/core/atoms/store';

export type OwnText = 'title' | 'introduce' | 'profile';

/** Under which name the text stands that the candidate has read and agreed to. */
const READ = { title: 'readTitle', introduce: 'readIntroduce', profile: 'readProfile' } as const;

/**
 * With the pledges, a line each, that the candidate made when the texts were last compared with them, and the strategy to
 * which they have agreed.
 */
type KnownTexts = Partial<Record<OwnText | (typeof READ)[OwnText] | 'followedPledges' | 'agreedStrategy', string>>;

/** What the app wrote for the candidate, to be recognised for as long as nobody edits it. */
export const electionOwnTextsState = atom<KnownTexts>({
  key: 'electionOwnTextsState',
  lasts: 'member',
  default: {},
});

export const noteOwnText = (field: OwnText | 'followedPledges', text: string): void =>
  writeAtom(electionOwnTextsState, (known) => ({ ...known, [field]: text }));

export const isOwnText = (field: OwnText, text: string, known = readAtom(electionOwnTextsState)): boolean =>
  text !== '' && known[field] === text;

/** Whether the candidate has yet to read what the app wrote in their name. */
export const isUnread = (field: OwnText, text: string, known = readAtom(electionOwnTextsState)): boolean =>
  isOwnText(field, text, known) && known[READ[field]] !== text;

export const noteRead = (field: OwnText, text: string): void =>
  writeAtom(electionOwnTextsState, (known) => ({ ...known, [READ[field]]: text }));

export const followedPledges = (): string | undefined => readAtom(electionOwnTextsState).followedPledges;
