/*
 * Tests how a candidate's official profile is looked up, turned into text and merged into the
 * election bundle, with the HTTP call mocked. The form, the session token and the bundle are
 * shared state outside the tests, so they are set up before each one. Most cases run the whole
 * pipeline and then read the bundle, because what was stored matters as much as what was returned.
 */
import { tokenState } from '@/core/atoms/session';
import { resetAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { resetForm, writeForm } from '@/eventForm/formFields';
import { changeElectionBundle, readElectionBundle } from '../identity/electionBundle';
import {
  completeCorrectedCandidate,
  resolveNecLookupFromRegistration,
  runNecAgenticProfilePipeline,
} from './loadOfficialProfile';
import { curateProfileFromNecMeta } from './officialProfile';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

const serve = (data: unknown, status = 200) => jest.mocked(APIfetch).mockResolvedValue({ status, data } as never);

const official = {
  candidateName: '김이웃',
  education: '한강대학교',
  career: ['시의원'],
  huboId: 1001,
  sgTypecode: '4',
};

// The form and the stored official data name the same person, which the pipeline needs to accept a
// record. The mock is reset too, so a test that reaches the server has to serve its own answer.
beforeEach(() => {
  resetForm();
  // Without a token the lookup ends as unknown before any request is made.
  writeAtom(tokenState, 'token');
  writeForm({ businessName: '김이웃', detailAdress: '분당구', partyName: '한빛당' });
  changeElectionBundle({ election_meta: official, official: undefined });
  jest.mocked(APIfetch).mockReset();
});
afterEach(() => resetAtom(tokenState));

test('a profile says what somebody did, not what they promise, and claims no clean record that nobody read', () => {
  const meta = { candidateName: '김이웃', job: '교사', career: ['시의원'], pledges: ['버스'], huboId: 1001 };
  const { intro, topCareers, integrityNote } = curateProfileFromNecMeta(meta);
  // The job leads the list, ahead of the career entries, and the pledge is left out.
  expect(topCareers).toEqual(['교사', '시의원']);
  expect(intro).toMatch(/^김이웃 후보입니다\.\n\n핵심 경력\n• 교사\n• 시의원\n\n공적 기록: /);
  expect(integrityNote).not.toMatch('없');
  // Of whom the commission doesn't know there is no record to look up.
  const { intro: own, profileSections } = curateProfileFromNecMeta({ candidateName: '김이웃' });
  expect([own, profileSections.publicRecord.items]).toEqual(['김이웃 후보입니다.', []]);

  // No name is given here, so the intro falls back to a general word for a candidate. Bullets and
  // blank lines are stripped from the education, and of four career entries three are kept.
  const full = curateProfileFromNecMeta({
    ...{ region: '분당구', party: '한빛당', education: '- 초등학교\n• 고등학교\n\n· 대학교' },
    ...{ career: ['하나', '둘', '셋', '넷'], job: '교사', criminalRecord: '벌금 100만원' },
  });
  expect(full.intro).toMatch(/^분당구 후보자 후보 \(한빛당\)입니다\./);
  expect(Object.values(full.profileSections).map(({ items }) => items)).toEqual([
    ['초등학교', '고등학교', '대학교'],
    ['하나', '둘', '셋'],
    ['벌금 100만원'],
  ]);
});

test('the candidate is looked up by what is known of them, and the answer joins it', async () => {
  const quiz = { question: '공약은?', choices: ['가', '나', '다', '라'], correctIndex: 1 };
  const profileSections = { education: { items: ['한강대학교'] } };
  serve(
    JSON.stringify({
      ...{ ok: true, found: true, election_meta: { partyName: '한빛당' }, quiz_json: quiz },
      curatedProfile: { intro: '소개입니다.', profileSections },
    }),
  );
  const { source, curatedProfile } = await runNecAgenticProfilePipeline({});
  // The params are empty, so the lookup comes from the bundle alone: type code 4 becomes
  // municipalMayor, and the numeric huboId 1001 is sent as text.
  expect(jest.mocked(APIfetch).mock.lastCall?.[1]).toEqual({
    electionCategory: 'municipalMayor',
    candidateId: '1001',
    candidateName: '김이웃',
  });
  // The server sent only items for the education; key and label were added while reading.
  expect([source, curatedProfile.intro, curatedProfile.profileSections.education]).toEqual([
    'nec_api',
    '소개입니다.',
    { key: 'education', label: '학력', items: ['한강대학교'] },
  ]);
  // The answer's party joins the official fields without displacing them. The quiz arrived as
  // quiz_json, is stored as internal_quiz_json, and takes its phase from the source.
  expect(readElectionBundle()).toMatchObject({
    election_meta: { ...official, partyName: '한빛당', necAgenticCurated: true },
    internal_quiz_json: { ...quiz, phase: 'nec_api' },
  });
});

test('where no race is named, the governors’ is looked through', () => {
  changeElectionBundle({ election_meta: {} });
  expect(resolveNecLookupFromRegistration({}).electionCategory).toBe('metropolitanMayor');
});

// Of the four outcomes only the first is a real answer that nobody was found, so it alone expects
// isNobodyKnown to be true. A status of 500 counts as a refusal even though its body says found.
test.each<[string, () => void, boolean?]>([
  ['knows nobody of that name', () => serve({ ok: true, found: false, message: 'candidate_not_found' }), true],
  ['refuses', () => serve({ ok: true, found: true }, 500)],
  ['sends a page', () => serve('<html>')],
  ['is silent', () => jest.mocked(APIfetch).mockRejectedValue(new Error('timeout'))],
])(
  'where the server %s, the official data stay and a profile is there all the same',
  async (_name, prepare, isNobody = false) => {
    prepare();
    const { source, isNobodyKnown, curatedProfile } = await runNecAgenticProfilePipeline({});
    expect([source, isNobodyKnown, curatedProfile.topCareers]).toEqual(['local_fallback', isNobody, ['시의원']]);
    // The fallback carries an empty election_meta, so the stored official data come through
    // unchanged.
    expect(readElectionBundle()).toMatchObject({
      election_meta: official,
      internal_quiz_json: { phase: 'local_fallback' },
    });
  },
);

test('a candidate who is corrected at the end gets their own official data, and no namesake’s', async () => {
  serve({ ok: true, found: true, election_meta: { candidateName: '김이웃', partyName: '한빛당', job: '교사' } });
  await completeCorrectedCandidate({});
  expect(readElectionBundle()?.election_meta).toMatchObject({ job: '교사' });
  // The same record is served again; only the party in the form differs now, so the record no
  // longer belongs to this candidate and its job must not be there.
  writeForm({ partyName: '새봄당' });
  await completeCorrectedCandidate({});
  expect(readElectionBundle()?.election_meta).not.toHaveProperty('job');
});

test('an answer about somebody else comes too late', async () => {
  // The setup before each test doesn't touch this key, so a profile stored by an earlier test
  // would otherwise still be there.
  changeElectionBundle({ necCuratedProfile: undefined });
  // Changes the name while the request is under way. The pipeline compares the candidate from
  // before the request with the one after it, and stores nothing when they differ.
  jest.mocked(APIfetch).mockImplementation(async () => {
    writeForm({ businessName: '박다른' });
    return { status: 200, data: { ok: true, found: true, election_meta: { candidateName: '김이웃' } } } as never;
  });
  await runNecAgenticProfilePipeline({});
  expect(readElectionBundle()?.necCuratedProfile).toBeUndefined();
});
