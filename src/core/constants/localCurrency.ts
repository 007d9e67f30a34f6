/** What paying with a town's own money takes off the price, where the shop takes part. */
export const LOCAL_CURRENCY_PERCENT = 10;
