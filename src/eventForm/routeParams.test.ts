/*
 * Exercises the merging, ownership and classification of registration parameters. Writing, reading
 * and clearing share one session atom, and reading also compares the stored owner with the
 * member's id, so what a test leaves in either atom is still there for the next. The kind table
 * needs no stored parameters, because it hands its rows straight to the classifier.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { clearAllEventAddParams, readEventAddParams, registrationKindOf, writeEventAddParams } from './routeParams';

test('a screen sees the registration under way beneath its own parameters, but neither quiz nor token', () => {
  writeEventAddParams({ source: 'reward_market', kioskDraft: { a: 1 }, quiz_json: {}, token: 'secret' });
  // The merge is shallow: kioskDraft comes out as { b: 2 }, not { a: 1, b: 2 }. The kind 'shop'
  // was added on writing, as no mark spoke for another.
  expect(readEventAddParams({ kioskDraft: { b: 2 }, quizApplied: true })).toEqual({
    registrationKind: 'shop',
    source: 'reward_market',
    kioskDraft: { b: 2 },
    quizData: null,
  });
  clearAllEventAddParams();
  expect(readEventAddParams()).toEqual({ quizData: null });
});

test("another member's registration is not continued", () => {
  writeAtom(idState, 7);
  // The id is text here and a number in the atom; both are compared as text.
  writeEventAddParams({ myId: '7', draftId: 3 });
  expect(readEventAddParams().draftId).toBe(3);
  writeAtom(idState, 8);
  expect(readEventAddParams().draftId).toBeUndefined();
});

// Region marks are tried before election marks, so a row with both is 'region'. The flag must be
// the boolean true, and listed sources match by exact case, while the prefixes ignore it.
test.each([
  [{ electionMode: true }, 'election'],
  [{ electionMode: 'true' }, 'reward'],
  [{ submitSource: ' Election_Tab_Home ' }, 'election'],
  [{ submitSource: 'ELECTION_PROMO' }, 'reward'],
  [{ rm_submit_source: 'nec_api' }, 'election'],
  [{ returnTab: 'election' }, 'election'],
  [{ region_communication_mode: '1', returnTab: 'election' }, 'region'],
  [{ region_communication_mode: 2 }, 'reward'],
  [{ submitSource: 'REGION_COMMUNICATION_FAB ' }, 'region'],
  [{ submitSource: 'reward_market', rm_submit_source: 'region_communication_fab' }, 'reward'],
  [undefined, 'reward'],
])('%j is a registration of the kind %s', (params, kind) => {
  expect(registrationKindOf(params)).toBe(kind);
  // The form's kind decides only where the parameters name neither region nor election.
  expect(registrationKindOf(params, 'community')).toBe(kind === 'reward' ? 'community' : kind);
});

test('what kind of registration it is, is settled once: whatever a later page says of its way, it stays', () => {
  writeEventAddParams({ mode: 'region_communication', returnTab: 'election' });
  const news = readEventAddParams({ mode: 'reward', submitSource: 'reward_market' });
  expect(registrationKindOf(news)).toBe('region');
  // A mark among the screen's own parameters still outranks the stored kind, for this reading
  // only.
  expect(registrationKindOf(readEventAddParams({ mode: 'election' }))).toBe('election');
  clearAllEventAddParams();
});
