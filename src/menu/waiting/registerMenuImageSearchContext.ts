import { writeAtom } from '@/core/atoms/store';
import { type MenuImageSearchContext, searchContextState } from '../pictures/fallbackCandidates';

/** What a search isn't told, it takes from here. */
export const registerMenuImageSearchContext = (known: MenuImageSearchContext): void =>
  writeAtom(searchContextState, (now) => ({ ...now, ...known }));
