/*
 * Takes the first of a row's picture candidates, or null without one.
 */
import { resolveRewardMarketImageCandidates } from '../eventImages';

export const resolveHomeRewardMarketCardUri = (row: unknown): string | null =>
  resolveRewardMarketImageCandidates(row)[0] ?? null;
