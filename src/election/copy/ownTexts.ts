import { atom, readAtom, writeAtom } from '@/core/atoms/store';

type OwnText = 'introduce' | 'profile';

/** With the pledges, a line each, that the candidate made when the texts were last compared with them. */
type KnownTexts = Partial<Record<OwnText | 'followedPledges', string>>;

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
