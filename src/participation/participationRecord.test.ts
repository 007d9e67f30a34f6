/*
 * Checks the participation record against an in-memory key-value store: how stored texts are read,
 * how a new status merges with the old record, and what is returned when a write fails.
 */
import { ownKey } from '@/core/storage/entryKey';
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import {
  createEmptyParticipationRecord,
  loadRewardParticipationRecord,
  saveRewardParticipationPhase,
  saveRewardParticipationRecord,
} from './participationRecord';

const KEY = ownKey('@quillora/reward_participation/5002', 1001);
const none = createEmptyParticipationRecord();

// The store is shared by all tests here, and one of them compares its whole content, so it must
// start empty. The log is silenced because failed saves write to it.
beforeEach(() => {
  entries.clear();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

// Broken JSON is taken for a bare status, and as no status has that text it ends as 'idle'.
// Methods match by exact case, so "GPS" becomes null, while the text "40" is read as the number
// 40.
test.each([
  ['', none],
  ['{half a rec', none],
  ['verified', { ...none, reward_status: 'verified' }],
  ['{"distance_m":12}', none],
  ['{"reward_status":"done","distance_m":12.6}', { ...none, distance_m: 13 }],
  [
    '{"reward_status":"verified","verified_at":"2026-05-01T03:00:00.000Z","verify_method":"GPS","distance_m":"40"}',
    { reward_status: 'verified', verified_at: '2026-05-01T03:00:00.000Z', verify_method: null, distance_m: 40 },
  ],
])('the stored text %j reads as %j', async (stored, record) => {
  entries.set(KEY, stored);
  expect(await loadRewardParticipationRecord(1001, '5002')).toEqual(record);
});

test('a new status keeps the rest, and a guest has records too', async () => {
  await saveRewardParticipationRecord('', '', { ...none, reward_status: 'in_progress', distance_m: 7 });
  await saveRewardParticipationPhase('', '', 'verified');
  expect([...entries]).toEqual([
    [
      ownKey('@quillora/reward_participation/unknown', ''),
      '{"reward_status":"verified","verified_at":null,"verify_method":null,"distance_m":7}',
    ],
  ]);
});

test('what a full phone could not store is not shown as stored', async () => {
  await saveRewardParticipationPhase(1001, '5002', 'in_progress');
  // Makes the second save fail, so the reread gives the first status.
  failNextWrites();
  expect((await saveRewardParticipationPhase(1001, '5002', 'verified')).reward_status).toBe('in_progress');
});
