import type { SentEventDetails } from '@/core/wire/rest/sentEvent';
import { type RegistrationForm, readForm, resetForm, writeFields } from '@/eventForm/formFields';
import { joinElection, loadElectionPart } from '@/registration/parts/electionPart';
import { findRefusal } from '@/registration/parts/registrationParts';
import { noteRead } from '../copy/ownTexts';
import { changeElectionBundle, changeElectionMeta } from '../identity/electionBundle';
import { renewIntroduction } from '../profile/introduction';
import { changeProfile, renewProfile } from '../profile/profileText';
import { agreeToStrategy } from '../strategy/strategyAgreement';
import { TOWN_RANGE } from '../targeting/exposureRange';
import { forgetElectionPromotion } from './candidateDraft';
import { candidatePart } from './candidatePart';
import { buildElectionMetaForRegister, buildElectionMetaForValidation } from './electionMeta';
import { completeRegistration, electionSubmitSource } from './electionRegistration';

const refused = () => findRefusal(true);

beforeAll(async () => {
  joinElection(async () => candidatePart);
  await loadElectionPart();
});

beforeEach(() => {
  resetForm();
  forgetElectionPromotion();
  changeProfile('마을 도서관장으로 열 해를 일한 김이웃입니다.');
});

test('nothing is made up of a candidate before it is checked, and all is filled in where it is sent', () => {
  const { necCandidateId, ...nobody } = buildElectionMetaForValidation(null);
  expect(Object.values(nobody).join('')).toBe('');
  expect(buildElectionMetaForRegister(null)).toMatchObject({
    candidateName: '후보자명 미입력',
    partyName: '정당 미입력',
    region: '지역미입력',
    sgId: '20260603',
    electionTypeCode: '99',
  });
  const known = { election_meta: { sgTypeCode: 3, electionId: '20240410', source: 'nec_api', region: '종로구' } };
  const held = buildElectionMetaForRegister(known);
  expect(held).toMatchObject({
    sgTypecode: '3',
    electionTypeCode: '3',
    sgId: '20240410',
    source: 'nec_api',
    regionName: '종로구',
  });
});

test.each([
  [{ rm_submit_source: 'NEC_API' }, 'nec_api'],
  [{ submitSource: 'election_promo_fab' }, 'election_promo'],
  [{ submitSource: 'Election_Tab_Home' }, 'Election_Tab_Home'],
  [{}, 'election_tab_t1'],
])('%j is sent as %s', (params, source) => expect(electionSubmitSource(params, 't1')).toBe(source));

const registration = { traceId: 't1', businessName: '김이웃' } as SentEventDetails;
const params = { mode: 'election', submitSource: 'election_promo' };

const WHOLE = {
  businessName: '김이웃',
  adress: '서울특별시 종로구 세종대로 1',
  coordinate: { latitude: 37.57, longitude: 126.98 },
  logo: 'https://img.kr/symbol.png',
  partyName: '이웃당',
  category: { name: '핵심 공약 안내', tag: 'pledge' },
  locationShowRange: { name: '전국', tag: 'nationwide' },
  title: '함께하는 변화',
  productName: '마을버스 증편',
  images: [{ uri: 'https://img.kr/a.jpg' }],
  startDate: '2099-05-01',
  endDate: '2099-06-02',
  openHour: '09:00',
  closeHour: '18:00',
  introduce: '안녕하세요, 김이웃입니다.',
  homepageUrl: 'blog.naver.com/neighbor',
  youtubeUrl: ['@이웃TV'],
};

test('a promotion goes out in its own candidate’s name, with a quiz that voters can answer', async () => {
  const meeting = { name: '골목 유세', method: '종각역 1번 출구', benefit: ['비가 오면 취소합니다', '', '', '', ''] };
  writeFields({ ...WHOLE, ...meeting });
  changeElectionMeta({ huboId: 12, sgTypecode: '3' });
  changeElectionBundle({ quiz_json: { question: '공약은?', choices: ['하나'], correctIndex: 0 } });
  const sent = await completeRegistration({ ...registration, ...meeting, host: '이웃당' }, params);
  expect(sent).toMatchObject({
    businessName: '김이웃',
    ...{ name: '김이웃', target: '서울특별시 유권자', method: '', host: '', benefit: ['', '', '', '', ''] },
    election_mode: 1,
    rm_submit_source: 'election_promo',
    election_meta: { candidateName: '김이웃', partyName: '이웃당', sgTypecode: '3', practiceMode: false, huboId: 12 },
    quiz_json: { question: '김이웃 후보의 핵심 슬로건은 무엇일까요?' },
  });
});

test.each([
  [false, null],
  [true, '010-1234-5678'],
])('a number that voters may call: %s, goes out as %s', async (isInquirePhone, phoneNumber) => {
  writeFields({ ...WHOLE, isInquirePhone });
  const known = { ...registration, phoneNumber: '010-1234-5678' };
  expect(await completeRegistration(known, params)).toMatchObject({ phoneNumber });
});

test('a promotion can be sent once each step would lead on, also by who has jumped past its strategy', () => {
  writeFields(WHOLE);
  expect(refused()).toMatchObject({
    field: 'eventType',
    message: '「이 전략으로 진행」을 눌러 AI 전략을 확정해 주세요.',
  });
  agreeToStrategy(true);
  expect(refused()).toBeNull();
  writeFields({ isExceptProduct: true, name: '골목 유세', target: '이웃', method: '3시', host: '김이웃' });
  expect(refused()).toMatchObject({ field: 'eventType' });
});

test.each<[field: string, left: Partial<RegistrationForm>, said: string]>([
  ['logo', { logo: '' }, '후보자 심볼을 먼저 등록해 주세요.'],
  // A slogan is no candidate.
  ['name', { businessName: ' ' }, '후보자 이름을 입력해 주세요.'],
  ['name', { coordinate: '' }, '선거사무소 주소의 위치를 찾지 못했습니다. 주소를 다시 선택해 주세요.'],
  ['category', { category: '' }, '카테고리를 선택해주세요.'],
  ['category', { locationShowRange: TOWN_RANGE }, '동네 홍보를 위해 시·군·구 → 읍·면·동을 등록해 주세요.'],
  ['title', { title: '' }, '제목은 3글자 이상 입력해주세요.'],
  ['title', { title: '김이웃' }, '홍보 제목을 정해 주세요.'],
  ['eventType', { productName: '' }, '선거 홍보·공약 요약을 입력해주세요.'],
  ['eventType', { isExceptProduct: true, name: '골목 유세' }, '대상 유권자를 입력해주세요.'],
  ['eventType', { isExceptProduct: true, name: '김이웃' }, '유권자를 초대하는 행사의 이름을 입력해 주세요.'],
  ['images', { images: [] }, '최소 한 장 이상의 이벤트 이미지를 업로드해 주세요.'],
  ['schedule', { startDate: '', endDate: '' }, '진행 기간을 정해 주세요.'],
  ['schedule', { startDate: '2026-05-01', endDate: '2026-06-02' }, '시작일은 오늘 이후로 선택해 주세요.'],
  ['hours', { openHour: '' }, '홍보 노출 시간을 정해 주세요.'],
  ['copywrite', { introduce: ' ' }, '홍보 내용은 5글자 이상 입력해주세요.'],
  ['links', { homepageUrl: 'asdf' }, '홈페이지를 확인해 주세요. 예: https://example.com 또는 @채널이름'],
  ['links', { youtubeUrl: ['없음'] }, '유튜브 채널을 확인해 주세요. 예: https://example.com 또는 @채널이름'],
])('a jump past the step of the %s doesn’t send a promotion with %j', (field, left, message) => {
  writeFields({ ...WHOLE, ...left });
  agreeToStrategy(true);
  expect(refused()).toMatchObject({ field, message });
});

test('nothing that the app wrote in a candidate’s name goes out before they have read it', () => {
  writeFields(WHOLE);
  agreeToStrategy(true);
  renewIntroduction('김이웃 후보입니다. 「마을버스 증편」을 약속합니다.');
  expect(refused()).toMatchObject({ field: 'copywrite', message: 'AI가 쓴 홍보 문구를 읽고 확인해 주세요.' });
  noteRead('introduce', readForm().introduce);
  expect(refused()).toBeNull();
  renewProfile('서울특별시 종로구 김이웃 후보 (이웃당)입니다.');
  expect(refused()).toMatchObject({ field: 'profile' });
  changeProfile('종로구에서 마을 도서관을 꾸려 온 김이웃입니다.');
  expect(refused()).toBeNull();
});

test('a jump past the candidate’s profile doesn’t send a promotion of somebody whom voters don’t get to know', () => {
  writeFields(WHOLE);
  changeProfile('김이웃입니다.               ');
  expect(refused()).toMatchObject({ field: 'profile', message: '소개글을 20자 이상 작성해 주세요.' });
});
