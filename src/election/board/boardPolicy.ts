import type { NecCandidate } from './necCandidate';

/** What decides whom the board shows. Nothing in the app changes it. */
export interface BoardPolicy {
  exposureEnabled: boolean;
  monetizationState: string;
}

export const OPEN_POLICY: BoardPolicy = { exposureEnabled: true, monetizationState: 'disabled' };

/** All candidates of a race are shown or none: nobody can pay for a place. */
export const isExposable = (_candidate: NecCandidate, { exposureEnabled }: BoardPolicy): boolean => exposureEnabled;
