/*
 * Checks the funnel's rates as displayed text, together with whether each is pointed out as low.
 */
import type { Row } from '@/core/values/read';
import { fmtPct, funnelRates, readFunnelSummary } from './funnelRates';

const ratesOf = (answer: Row) =>
  funnelRates(readFunnelSummary(answer)).map(({ rate, issue }) => [fmtPct(rate), issue !== '']);

test('a rate is told where there was something to take a share of, and a low one is pointed out', () => {
  const none = ['—', false];
  // Here 3 of 20 is 15.0%, below the 30 wanted, while 0 of 6 isn't pointed out because that step
  // has no threshold.
  expect(ratesOf({ starterClicks: 20, payments: 3, goToRegister: 6 })).toEqual([
    none,
    ['15.0%', true],
    ['200.0%', false],
    ['0.0%', false],
    none,
  ]);
  // What is rounded up to the threshold still lies below it.
  expect(ratesOf({ freeTrialViews: 2500, starterClicks: 499 })[0]).toEqual(['20.0%', true]);
  expect(ratesOf({ freeTrialViews: null, starterClicks: 5 })[0]).toEqual(none);
});
