/*
 * Checks how a candidate gets into the form, from a listed promotion, a search or their own
 * typing, and what the form then tells and sends. The functions under test share the form, the
 * election bundle and the session atoms as module state, so the form, the promotion and the name
 * are reset before each test. The HTTP call and the logos' base address are replaced, and the code
 * between them runs for real. Many cases ask which text wins when a found one meets one that the
 * candidate wrote.
 */
import { nameState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { resetAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { readElectionBundle } from '../identity/electionBundle';
import { forgetElectionPromotion } from '../registration/candidateDraft';
import { applyCandidateSearchToForm, candidateRefusal, findContradicted, tellRegion } from './candidateForm';
import { extractNecFormFieldsFromRow } from './candidateRow';
import { extractCandidateNameFromChatMessage } from './candidateSearch';
import { fillCandidate } from './fillCandidate';
import { followCandidate } from './followCandidate';

jest.mock('@/core/http/calls');
// Only the logos' base address is replaced, so that the URL expected in the logo test doesn't
// depend on the configuration.
jest.mock('@/core/config/services', () => ({
  ...jest.requireActual('@/core/config/services'),
  PARTY_LOGO_BASE_URL: 'https://logos.example',
}));

// Without these resets, what one test wrote would make the form count as begun in the next, and
// fillCandidate would leave it alone.
beforeEach(() => {
  resetForm();
  forgetElectionPromotion();
  resetAtom(nameState);
});

/**
 * election_meta is a JSON string, as in a listed row. meta is spread last, so a test can override
 * the region or the code and add further fields.
 */
const row = (candidateName: string, meta: object = {}) => ({
  candidateName,
  partyName: '새봄당',
  election_meta: JSON.stringify({ sdName: '경기도', sggName: '성남시', sgTypecode: 4, ...meta }),
});

/**
 * Answers only the next request, so a test has to call it right before the code that fetches the
 * list.
 */
const listed = (...items: object[]) =>
  jest.mocked(APIfetch).mockResolvedValueOnce({ ok: true, status: 200, data: { items } } as never);

test('a listed promotion is read as the form that a candidate fills in', () => {
  expect(extractNecFormFieldsFromRow(row('한누리'))).toMatchObject({
    candidateName: '한누리',
    mainAddress: '경기도',
    districtName: '성남시',
    regionKey: '성남시',
    electionMeta: { sgTypecode: '4', source: 'nec_api', necSynced: true },
  });
  // An office address in necAddr is taken before the name of the province, and the code '0' counts
  // as no race, so sgTypecode stays undefined.
  const office = row('한누리', { necAddr: '경기도 수원시 장안구 1', sggName: '', sgTypecode: '0' });
  expect(extractNecFormFieldsFromRow(office)).toMatchObject({ mainAddress: '경기도 수원시 장안구 1' });
  expect(extractNecFormFieldsFromRow(office).electionMeta.sgTypecode).toBeUndefined();
  const ofAssembly = { sdName: '서울특별시', sggName: '강남구', sgTypecode: 2 };
  const districtIn = (region: string) =>
    extractNecFormFieldsFromRow(row('한누리', { ...ofAssembly, region })).districtName;
  // region is used only where it says more than sggName. With 갑 at its end it is kept whole;
  // without that, or when empty, the district is plain 강남구.
  expect(['서울특별시 강남구 갑', '서울특별시 강남구', ''].map(districtIn)).toEqual([
    ...['서울특별시 강남구 갑', '강남구', '강남구'],
  ]);
});

// A name is filled in only if exactly one row bears it. Two rows named 한누리 may be two people, so
// neither is taken.
test.each([
  ['the member, whom the list names once', '한누리', [row('한누리'), row('도가람')], '한누리'],
  ['nobody who only shares a name with two others', '한누리', [row('한누리'), row('한누리')], ''],
  ['no stranger', '박이웃', [row('한누리')], ''],
])('the form begins with %s', async (who, member, rows, businessName) => {
  // Another login: what was listed for the former one is gone.
  writeAtom(tokenState, who);
  writeAtom(nameState, member);
  listed(...rows);
  await fillCandidate();
  expect(readForm().businessName).toBe(businessName);
});

test('what somebody has begun to write is never filled over, not even for practice', async () => {
  // Replaced by the promise's own resolve as soon as the request is made, which lets the test
  // decide when the answer comes.
  let answer = (_list: object) => {};
  jest.mocked(APIfetch).mockReturnValueOnce(new Promise((resolve) => (answer = resolve as typeof answer)));
  const filling = fillCandidate({ fillPracticeCandidate: true });
  // Written after the filling has started and before the answer. A homepage alone is enough to
  // count as begun, so businessName stays empty although a practice candidate was asked for.
  writeForm({ homepageUrl: 'https://me.kr' });
  answer({ ok: true, status: 200, data: { items: [] } });
  await filling;
  expect(readForm()).toMatchObject({ businessName: '', homepageUrl: 'https://me.kr' });
});

// Each row holds the typed district, the hint and the refusal. 정자동 isn't taken as a region, so the
// hint falls back on the city in the office address, while 분당구 을 is added to that city. A full 경기도
// 성남시 needs no hint. 고성군 alone can't be placed, so its hint is a refusal as well.
test.each([
  ['정자동', '유권자에게는 ‘경기도 성남시’로 보여요. 다르면 지역 이름으로 적어 주세요.', ''],
  ['분당구 을', '유권자에게는 ‘경기도 성남시 분당구 을’로 보여요. 다르면 지역 이름으로 적어 주세요.', ''],
  ['경기도 성남시', '', ''],
  // There are two.
  ['고성군', ...Array(2).fill('선거구를 지역 이름으로 적어 주세요. 예: 경기도 성남시')],
])('beneath "%s" a candidate reads at once: %s', (detailAdress, told, refusal) => {
  writeForm({ businessName: '한누리', partyName: '새봄당', adress: '경기도 성남시 분당구 정자일로 140', detailAdress });
  const { region = '' } = readElectionBundle()?.election_meta ?? {};
  expect([tellRegion(readForm(), String(region)), candidateRefusal(readForm())]).toEqual([told, refusal]);
});

const found = {
  candidateName: '한누리',
  address: '경기도 성남시 분당구 정자일로 140',
  coordinate: { latitude: 37.36, longitude: 127.1 },
  partyName: '푸른내일당',
  districtName: '',
  homepage: '',
  youtube: 'https://tube.example/1',
};

test('a found candidate fills what is known of them, and is sent as whoever stands in the form then', () => {
  writeForm({ homepageUrl: 'https://me.kr' });
  applyCandidateSearchToForm(found, null);
  expect(readForm()).toMatchObject({ homepageUrl: 'https://me.kr', youtubeUrl: ['https://tube.example/1'] });
  expect(candidateRefusal(readForm())).toBe('');

  // The spaces and the new name show that followCandidate trims and reads the form as it is now:
  // the title, the organizer and the bundle say 도가람, while the found party stays.
  writeForm({ businessName: ' 도가람 ' });
  followCandidate();
  expect(readForm()).toMatchObject({ title: '도가람', organizer: '도가람' });
  expect(readElectionBundle()?.election_meta).toMatchObject({
    candidateName: '도가람',
    partyName: '푸른내일당',
    region: '경기도 성남시',
  });
});

test('a late answer fills what is still empty, and tells which of the candidate’s own words it contradicts', () => {
  writeForm({
    businessName: '한누리',
    partyName: '무소속',
    adress: '정자로 5',
    coordinate: { latitude: 1, longitude: 2 },
  });
  // The second argument is what an earlier search found. With null, everything in the form counts
  // as the candidate's own words.
  expect(findContradicted(found, null)).toEqual(['선거사무소 주소', '정당']);
  // keepsOwn fills only what is empty: the video link goes in, while the typed address keeps its
  // point 1, 2, because the two belong together.
  applyCandidateSearchToForm(found, null, { keepsOwn: true });
  expect(readForm()).toMatchObject({
    ...{ businessName: '한누리', partyName: '무소속', adress: '정자로 5', coordinate: { latitude: 1, longitude: 2 } },
    youtubeUrl: ['https://tube.example/1'],
  });
  applyCandidateSearchToForm(found, null);
  expect(readForm()).toMatchObject({ partyName: '푸른내일당', adress: found.address, coordinate: found.coordinate });
  // The form now holds what found put there, so a new answer with another party differs from an
  // earlier finding and not from the candidate's own words.
  expect(findContradicted({ ...found, partyName: '무소속' }, found)).toEqual([]);
});

test('nothing that was found of one candidate stays with the next', () => {
  applyCandidateSearchToForm(found, null);
  writeForm({ homepageUrl: 'https://me.kr' });
  // Passing the former finding tells which values came from it: its address, point and video are
  // cleared, while the homepage that was typed stays.
  applyCandidateSearchToForm({ ...found, candidateName: '도가람', address: '', youtube: '' }, found);
  expect(readForm()).toMatchObject({
    ...{ businessName: '도가람', adress: '', coordinate: '', homepageUrl: 'https://me.kr' },
    youtubeUrl: [''],
  });
});

test('whoever is named otherwise is somebody else: the form tells of one of them, and never of both', () => {
  const written = { businessName: '박하나', partyName: '하나당', homepageUrl: 'https://hana.kr' };
  writeForm(written);
  expect(findContradicted(found, null)).toEqual(['이름', '정당']);
  // Another name means another person, so nothing at all is filled, not even the empty address,
  // and null reports it.
  expect(applyCandidateSearchToForm(found, null, { keepsOwn: true })).toBeNull();
  expect(readForm()).toMatchObject({ ...written, adress: '', coordinate: '', youtubeUrl: [] });
  expect(applyCandidateSearchToForm(found, null)).toBe(found);
  // The homepage was written for 박하나, so it goes with the name, although found brings none to
  // replace it.
  expect(readForm()).toMatchObject({ businessName: '한누리', adress: found.address, homepageUrl: '' });
});

test('the logo of the party stands in for the candidate’s own symbol, and goes with the party', () => {
  const logoAfter = (partyName: string) => {
    writeForm({ businessName: '한누리', adress: '경기도 성남시', partyName });
    followCandidate();
    return readForm().logo;
  };
  // These calls share one form, so their order matters. The unknown party has to clear the logo
  // that 무소속 brought, and the candidate's own file then has to survive the same 무소속.
  expect(logoAfter('무소속')).toBe('https://logos.example/independent_thumb.webp?v=1');
  expect(logoAfter('아무도 모르는 당')).toBe('');
  writeForm({ logo: 'file:///symbol.jpg' });
  expect(logoAfter('무소속')).toBe('file:///symbol.jpg');
});

// The label, a full-width colon, the ending 입니다 and a second line are all cut away from the name.
// A single syllable is too short to be searched for, so 한 gives nothing.
test.each([
  ['후보자 이름: 한누리', '한누리'],
  ['검색：한누리입니다', '한누리'],
  ['한누리\n부탁해요', '한누리'],
  ['한', ''],
  ['', ''],
])('"%s" asks for "%s"', (message, name) => {
  expect(extractCandidateNameFromChatMessage(message)).toBe(name);
});
