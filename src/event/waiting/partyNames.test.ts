/*
 * Checks that missing and blank names become `무소속` and others are trimmed.
 */
import { normalizePartyName } from './partyNames';

test('a candidate without a party is an independent', () => {
  expect([undefined, '  ', ' 진보당 '].map(normalizePartyName)).toEqual(['무소속', '무소속', '진보당']);
});
