import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { noticesState } from '@/core/notice';
import { readForm, resetForm, writeFields } from '@/eventForm/formFields';
import { applyElectionNecDraftPrefill } from '../commission/draftPrefill';
import { contextOfForm } from '../copy/aiContext';
import { typePledge, writePledge } from '../copy/ownPledge';
import { buildSmartVictorySlogans } from '../copy/slogans';
import { chooseSlogan } from '../copy/titleSlogan';
import { addKnown, electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { persistElectionInternalQuiz } from '../profile/electionQuiz';
import { changeIntroduction, renewIntroduction } from '../profile/introduction';
import { changeProfile, profileText, proposeProfile } from '../profile/profileText';
import { forgetElectionPromotion } from '../registration/candidateDraft';
import { TOWN_RANGE } from '../targeting/exposureRange';
import { targetRegionOf } from '../targeting/targetRegion';
import { settleReach } from '../targeting/zeroTouch';
import { followCandidate } from './followCandidate';

jest.mock('@/core/http/calls');

const region = { sdName: '경기도', sggName: '성남시', emdName: '정자동' };
const proposal = targetRegionOf(region, 'candidate_address');
const chosen = targetRegionOf({ ...region, sggName: '수원시', emdName: '영통동' }, 'user_picker');

/** A promotion whose texts the app has written. */
beforeEach(() => {
  resetForm();
  forgetElectionPromotion();
  writeFields({ businessName: '김이웃', partyName: '이웃땅', adress: '경기도 성남시 분당구 정자동 95' });
  followCandidate();
  chooseSlogan(buildSmartVictorySlogans({ candidateName: '김이웃', region: '경기도 성남시' })[1]);
  proposeProfile('경기도 성남시 김이웃 후보 (이웃땅)입니다.');
  renewIntroduction('김이웃과 함께 걷는 성남시');
  writePledge('김이웃 후보의 단계별 계획을 확인해 보세요.');
  persistElectionInternalQuiz({ question: '김이웃 후보의 공약은?', choices: ['1', '2', '3', '4'], correctIndex: 0 });
  settleReach(TOWN_RANGE, proposal, proposal);
});

const reachNow = () => electionMetaOf(readElectionBundle()).targetRegionLabel;

test('a corrected party is corrected in all that the app wrote, and nothing else changes', () => {
  settleReach(TOWN_RANGE, chosen, proposal);
  const { title, originPrice } = readForm();
  writeFields({ partyName: '이웃당' });
  followCandidate();
  expect(readForm()).toMatchObject({ title, originPrice, host: '김이웃', organizer: '김이웃', name: '김이웃' });
  expect(profileText()).toBe('경기도 성남시 김이웃 후보 (이웃당)입니다.');
  expect(readElectionBundle()?.internal_quiz_json).toBeUndefined();
  expect(reachNow()).toBe(chosen.displayLabel);
});

test('a corrected name takes nothing away that was chosen, and is corrected in it', () => {
  chooseSlogan({ text: '김이웃, 이웃의 말부터 듣습니다', smartSuggest: true });
  writePledge('마을버스를 늘립니다. 김이웃은 약속을 지킵니다.');
  writeFields({ businessName: '김하나' });
  followCandidate();
  expect(readForm()).toMatchObject({
    title: '김하나, 이웃의 말부터 듣습니다',
    originPrice: '마을버스를 늘립니다. 김하나는 약속을 지킵니다.',
  });
});

test('a corrected name is corrected in the app’s pledge, also where the candidate has written others beside it', () => {
  const told = readAtom(noticesState).length;
  changeIntroduction(`「${readForm().originPrice}」`);
  typePledge(`${readForm().originPrice}\n김이웃의 마을버스 증편`);
  writeFields({ businessName: '김하나' });
  followCandidate();
  followCandidate();
  expect(readAtom(noticesState)).toHaveLength(told);
  expect(readForm().originPrice).toBe('김하나 후보의 단계별 계획을 확인해 보세요.\n김이웃의 마을버스 증편');
});

test('a text of the app’s own goes on telling the candidate’s pledge when their name is corrected', () => {
  typePledge('김이웃이 여는 야간 소아과');
  writePledge('김이웃이 여는 야간 소아과, 김이웃 후보가 약속합니다.');
  writeFields({ businessName: '김하나' });
  followCandidate();
  expect(contextOfForm({}).pledges).toBe('김하나가 여는 야간 소아과');
});

test('a meeting is held in the candidate’s own name', () => {
  writeFields({ businessName: '김하나' });
  followCandidate();
  expect(readForm()).toMatchObject({ host: '김하나', organizer: '김하나' });
});

test('a district that is named more closely leaves the slogan its city', () => {
  const { title } = readForm();
  writeFields({ detailAdress: '성남시 분당구' });
  followCandidate();
  expect(readForm().title).toBe(title);
  expect(profileText()).toMatch(/^경기도 성남시 분당구 김이웃 후보/);
});

test('the introduction follows a changed pledge, and a candidate is told once where their own words still promise it', () => {
  typePledge('1. 정자일로 보행등 200개 설치\n2. 도서관 연장');
  renewIntroduction('김이웃 후보입니다. 「정자일로 보행등 200개 설치」를 약속합니다.');
  typePledge('1. 소아과 야간 진료\n2. 도서관 연장');
  followCandidate();
  expect(readForm().introduce).toBe('김이웃 후보입니다. 「소아과 야간 진료」를 약속합니다.');
  typePledge('');
  followCandidate();
  expect(readForm().introduce).toBe('김이웃 후보입니다.');

  typePledge('소아과 야간 진료');
  changeIntroduction('밤에도 소아과를 열어 야간 진료를 하겠습니다.');
  writeFields({ title: '소아과 야간 진료부터' });
  changeProfile('소아과 의사로 야간 진료를 해 왔고, 이번에 꼭 늘리겠습니다.');
  followCandidate();
  typePledge('도서관 연장');
  followCandidate();
  followCandidate();
  expect(readForm().introduce).toMatch(/소아과/);
  expect(readAtom(noticesState).map(({ message }) => message)).toEqual([
    '‘홍보 제목’, ‘홍보 문구’, ‘소개글’에 지금은 공약에 없는 ‘소아과 야간 진료’ 내용이 남아 있어요.',
  ]);
});

test('a picture that was placed for one candidate isn’t the next one’s, and an own picture stays', () => {
  const [photo, own] = ['https://nec.example/photo.jpg', 'file:///own.jpg'];
  addKnown({ profileImage: photo });
  writeFields({ images: [{ uri: photo }, { uri: own }] });
  writeFields({ businessName: '박다른' });
  followCandidate();
  expect(readForm().images.map(({ uri }) => uri)).toEqual([own]);
});

test('nothing of a former candidate is said of the next', () => {
  writeFields({ businessName: '박다른', adress: '부산광역시 해운대구 중동 11' });
  followCandidate();
  const { title, introduce, originPrice, name, target } = readForm();
  expect([title, name, target]).toEqual(['약속은 지키는 사람, 박다른', '박다른', '부산광역시 해운대구 유권자']);
  expect(`${introduce}${profileText()}${originPrice}${JSON.stringify(readElectionBundle())}`).not.toMatch(
    /김이웃|성남/,
  );
  expect(reachNow()).toBe('부산광역시 해운대구 중동');
});

test('a draft of the commission’s data lends nothing to whoever takes its place', () => {
  const pledges = ['산책로 조명', '횡단보도'];
  applyElectionNecDraftPrefill({
    election_meta: { candidateName: '한누리', partyName: '푸른내일당', region: '경기도 성남시', pledges },
    event_registration_draft: { title: '한누리 후보의 공약', introduce: '학력: 한강대학교', benefit: pledges },
  });
  followCandidate();
  writePledge('한누리 후보가 산책로에 조명을 놓습니다.');
  typePledge(`${readForm().originPrice}\n마을버스 증편`);
  writeFields({ businessName: '박다른' });
  followCandidate();
  expect(JSON.stringify(readForm())).not.toMatch(/한누리|산책로|한강대학교/);
  expect(readForm().originPrice).toBe('마을버스 증편');
});

test.each([
  ['party', { partyName: '무소속' }, '4'],
  ['name', { businessName: '한누림' }, undefined],
  ['name and office in another city', { businessName: '한누림', adress: '경기도 수원시 영통구 영통동 11' }, undefined],
  ['name and party, as somebody else has them', { businessName: '박다른', partyName: '이웃당' }, undefined],
])('a candidate whom the commission knows changes their %s: their race', (_, change, race) => {
  writeFields({ businessName: '한누리', partyName: '푸른내일당' });
  followCandidate();
  addKnown({ sgTypecode: '4', region: '경기도 성남시', career: ['성남시의원'] });
  const raceNow = () => electionMetaOf(readElectionBundle()).sgTypecode;
  expect(raceNow()).toBe('4');
  writeFields(change);
  followCandidate();
  expect(raceNow()).toBe(race);
  persistElectionInternalQuiz({ question: '공약은?', choices: ['1', '2', '3', '4'], correctIndex: 0 });
  followCandidate();
  expect(readElectionBundle()?.internal_quiz_json).toBeDefined();
});

test('an introduction that told official data is written anew for the corrected candidate', async () => {
  writeFields({ businessName: '한누리', partyName: '푸른내일당' });
  followCandidate();
  addKnown({ region: '경기도 성남시', career: ['성남시의원'] });
  typePledge('소아과 야간 진료');
  renewIntroduction('성남시의원 한누리, 「소아과 야간 진료」를 약속합니다.');
  jest.mocked(APIfetch).mockImplementation((async (
    _path: string,
    { context }: { context: Record<string, string> },
  ) => ({
    status: 200,
    data: { ok: true, text: `${context.party}: ${context.pledges}` },
  })) as never);
  writeFields({ partyName: '푸른내일' });
  followCandidate();
  expect(readForm().introduce).toBe('경기도 성남시 한누리 후보 (푸른내일)입니다.');
  await new Promise((resolve) => setTimeout(resolve));
  jest.mocked(APIfetch).mockReset();
  expect(readForm().introduce).toBe('푸른내일: 소아과 야간 진료');
});

test('official pledges that one candidate has taken out leave the next one theirs', () => {
  const election_meta = {
    candidateName: '한누리',
    partyName: '푸른내일당',
    region: '경기도 성남시',
    pledges: ['산책로 조명'],
  };
  applyElectionNecDraftPrefill({ election_meta, event_registration_draft: { title: '한누리 후보의 공약' } });
  followCandidate();
  typePledge('');
  writeFields({ businessName: '도가람' });
  followCandidate();
  expect(contextOfForm({}).pledges).toBe('');
  addKnown({ pledges: ['새벽 도서관'] });
  expect(contextOfForm({}).pledges).toBe('새벽 도서관');
});

test('what the candidate wrote themselves, of a meeting too, stays whoever holds it', () => {
  const own = {
    ...{ title: '골목에서 만나요', introduce: '김이웃입니다.', originPrice: '김이웃의 약속' },
    ...{ name: '정자역 골목 유세', host: '선거사무소', organizer: '선거사무소', target: '청년' },
  };
  writeFields(own);
  writeFields({ businessName: '김이옥', partyName: '이웃당' });
  followCandidate();
  expect(readForm()).toMatchObject({ ...own, partyName: '이웃당' });
});
