/*
 * Checks how a screen's own parameters are laid over the stored ones, whose registration may be
 * continued, and which marks make it a candidate's.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import {
  clearAllEventAddParams,
  getIsElectionModeFromParams,
  readEventAddParams,
  writeEventAddParams,
} from './routeParams';

// The merge is shallow: the screen's kioskDraft replaces the stored one whole, so a is gone.
// quizData is null even when nothing is stored.
test('a screen sees the registration under way beneath its own parameters, but neither quiz nor token', () => {
  writeEventAddParams({ source: 'reward_market', kioskDraft: { a: 1 }, quiz_json: {}, token: 'secret' });
  expect(readEventAddParams({ kioskDraft: { b: 2 }, quizApplied: true })).toEqual({
    source: 'reward_market',
    kioskDraft: { b: 2 },
    quizData: null,
  });
  clearAllEventAddParams();
  expect(readEventAddParams()).toEqual({ quizData: null });
});

// The owner is compared as text, so '7' matches the number 7.
test("another member's registration is not continued", () => {
  writeAtom(idState, 7);
  writeEventAddParams({ myId: '7', draftId: 3 });
  expect(readEventAddParams().draftId).toBe(3);
  writeAtom(idState, 8);
  expect(readEventAddParams().draftId).toBeUndefined();
});

// Matching is strict: ' Election_Tab_Home ' passes a pattern that ignores case and leading spaces,
// but 'ELECTION_PROMO' fails an exact list.
test.each([
  [{ electionMode: true }, true],
  [{ electionMode: 'true' }, false],
  [{ region_communication_mode: '1' }, true],
  [{ region_communication_mode: 2 }, false],
  [{ regionCommunicationMode: 1 }, false],
  [{ submitSource: ' Election_Tab_Home ' }, true],
  [{ submitSource: 'ELECTION_PROMO' }, false],
  [{ rm_submit_source: 'nec_api' }, true],
  [{ returnTab: 'election' }, true],
  [undefined, false],
])('%j promotes a candidate: %s', (params, election) => expect(getIsElectionModeFromParams(params)).toBe(election));
