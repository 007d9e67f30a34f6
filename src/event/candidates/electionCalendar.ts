import { DAY_MS } from '../../core/values/dates.ts';

/** The races of the voters' board, with the election commission's numbers. */
export const SG_TYPECODE_MAP = { governor: 3, district_head: 4 } as const;

export type BoardRace = keyof typeof SG_TYPECODE_MAP;

/** The election that the app accompanies. For the next one only these lines change. */
export const ELECTION_NAME = '2026년 6월 3일 지방선거';
export const ELECTION_DAY = '2026-06-03';
/** From now on the commission tells of registered candidates, before of preliminary ones. */
export const SOURCE_SWITCH_DATE = new Date('2026-05-13T00:00:00+09:00');

/** The moment at which the day that voters vote on begins. */
export const ELECTION_DATE = new Date(`${ELECTION_DAY}T00:00:00+09:00`);
/** The commission's number of that election. */
export const NEC_REGISTRATION_SG_ID = ELECTION_DAY.replaceAll('-', '');
/** The race in which candidates pick themselves out: heads of provinces. */
export const NEC_REGISTRATION_SG_TYPECODE = SG_TYPECODE_MAP.governor;

export type CandidateSource = 'preliminary' | 'registered';

export const resolveApiSource = (at: Date): CandidateSource => (at < SOURCE_SWITCH_DATE ? 'preliminary' : 'registered');

/** "D-12", "D-DAY" on the day itself, and "선거 종료" afterwards. */
export function countdownLabel(now: number): string {
  const remaining = ELECTION_DATE.getTime() - now;
  if (remaining <= -DAY_MS) return '선거 종료';
  const days = Math.ceil(remaining / DAY_MS);
  return days <= 0 ? 'D-DAY' : `D-${days}`;
}

export const isElectionOver = (now: number): boolean => now >= ELECTION_DATE.getTime() + DAY_MS;
