/** The fewest points that are paid out at once. */
export const LEAST_PAYOUT = 101;

/** Won that every payout costs. */
export const PAYOUT_FEE = 100;
