import { PILOT_CANDIDATE } from '@/core/config/flags';
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { forgetElectionPromotion } from '../registration/candidateDraft';
import { readElectionBundle } from './electionBundle';
import { freezePilotRegistration } from './pilot';

const SLIDES = ['https://img.kr/1.jpg', 'https://img.kr/2.jpg'];

beforeEach(() => {
  resetForm();
  forgetElectionPromotion();
  jest.replaceProperty(PILOT_CANDIDATE, 'name', '김시범');
  const promotion = {
    partyName: '시범당',
    address: '서울특별시 종로구 1',
    slogan: '함께',
    slides: SLIDES,
    sgTypecode: 2,
  };
  jest.replaceProperty(PILOT_CANDIDATE, 'promotion', JSON.stringify(promotion));
});

afterEach(() => jest.restoreAllMocks());

test('the pilot’s own promotion keeps the office and the pictures of the build, and its own texts', () => {
  writeForm({ businessName: '김시범', adress: '부산', copywrite: '내가 쓴 문구', images: [{ uri: 'file://one.jpg' }] });
  freezePilotRegistration();
  expect(readForm()).toMatchObject({ adress: '서울특별시 종로구 1', copywrite: '내가 쓴 문구', partyName: '시범당' });
  expect(readForm().images.map(({ uri, type }) => [uri, type])).toEqual([
    [SLIDES[0], 'REPRESENTATIVE'],
    [SLIDES[1], 'CAMPAIGN_CONTENT'],
  ]);
  expect(readElectionBundle()?.election_meta).toMatchObject({ candidateName: '김시범', sgTypecode: '2' });
});

test.each([
  ['another candidate', '박이웃', '김시범'],
  ['nobody, where a build has no pilot,', '', ''],
])('%s gets none of it', (_who, businessName, pilot) => {
  jest.replaceProperty(PILOT_CANDIDATE, 'name', pilot);
  writeForm({ businessName, adress: '부산' });
  const before = [readForm(), readElectionBundle()];
  freezePilotRegistration();
  expect([readForm(), readElectionBundle()]).toEqual(before);
});
