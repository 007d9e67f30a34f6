import { type Family, ok, openPost, post } from '../family.ts';

/** What arrives can be read through the list of calls; nothing here depends on it. */
export const family: Family = {
  endpoints: [
    openPost('api/log/event', () => ok({ ok: true })),
    post('rewardMarket/rm-analytics', () => ok({ ok: true })),
  ],
};
